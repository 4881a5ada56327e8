/**
 * Tests functions for items: reading texts such as "1_200011_5", finding recipes, and checking whether the player can
 * pay a price.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { AppFacade } from '../../framework/AppFacade';
import { BaseProxy } from '../../framework/BaseProxy';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ItemComposeRefMgr } from './ItemComposeRefMgr';
import { ItemProxy } from './ItemProxy';
import { ItemUtils } from './ItemUtils';
import { ItemVO } from './ItemVO';

/**
 * The amount is always 2, so an item that comes from a reward group can be told apart from one
 * whose number stands in the item string.
 */
const reward = (rewardGroupId: number, itemId: number, isShowPreview: number) => ({
  rewardGroupId,
  itemId,
  amount: 2,
  weight: 500,
  isShowPreview,
});
const recipe = (refId: number, consumeGoods: string) => ({ refId, consumeGoods, show: refId % 2 });

let player: TestPlayer;

beforeEach(async () => {
  // Recipes 1 and 3 both need item 200011, while recipe 2 has no ingredients. Reward group 8 has
  // no row marked for previews, so nothing of it may appear in one.
  ({ player } = await game({
    player: { items: { 100001: 20_000, 200011: 5, 200012: 2 } },
    tables: {
      RewardGroupRef: [reward(7, 200011, 1), reward(7, 200012, 0), reward(8, 200012, 0)],
      ItemComposeRef: [recipe(1, '1_200011_5'), recipe(2, ''), recipe(3, '1_200011_3,1_200012_1')],
    },
  }));
});

/**
 * For a reward group, `itemRefId` holds the ID of the group, so the prefix keeps group 7 from
 * looking like item 7.
 */
const short = (items: readonly ItemVO[]) =>
  items.map(({ itemRefId, count, rewardGroup }) => `${rewardGroup ? 'group ' : ''}${itemRefId} x${count}`);

it('reads item strings, and finds the items in reward groups', () => {
  const text = '1_200011_10,2_7_1,2_8_1';
  expect(short(ItemUtils.design2itemList(text))).toEqual(['200011 x10', 'group 7 x1', 'group 8 x1']);
  // Plain items keep the number from the text (10). Group 7 gives only its marked row, with that
  // row's amount of 2, and group 8 gives nothing.
  expect(short(ItemUtils.getPreviewItem(text))).toEqual(['200011 x10', '200011 x2']);
  expect(ItemUtils.design2itemList('')).toEqual([]);
});

it('finds a recipe by its ingredients', () => {
  const { it: recipes } = ItemComposeRefMgr;
  // Item 200011 is in recipes 1 and 3, and the later one is expected, together with its amount of
  // 3 instead of 5. No recipe uses 200118.
  const found = [200011, 200012, 200118].map((refId) => ItemProxy.re.getItemComposeRef({ refId })?.refId);
  expect([found, recipes.composeCountByItemRefId.get(200011)]).toEqual([[3, 3, undefined], 3]);
});

describe('a price', () => {
  let opened: string[];
  const missing = vi.fn();

  beforeEach(() => {
    opened = [];
    // `push` returns the new length, so the mock returns true while it only records the name of
    // the screen.
    vi.spyOn(ViewMgr.it, 'pushByName').mockImplementation((name) => !!opened.push(name));
    missing.mockReset();
    // Bound before the spy replaces the method. Otherwise `send` would be the mock itself and call
    // itself without end. Passing the notification on lets its real listeners run.
    const send = AppFacade.it.sendNotification.bind(AppFacade.it);
    vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name, ...rest) => {
      if (name === NotifyName.ITEM_NOT_ENOUGH) missing(rest[0]);
      send(name, ...rest);
    });
  });

  // The player has 20,000 coins, 5 silver purses and 2 gold purses.
  it.each([
    ['that the player can pay is accepted', '1_100001_100,1_200011_5', 1, true, undefined, []],
    ['of nothing is accepted', '', 1, true, undefined, []],
    ['in coins opens the dialog with money cards', '1_100001_5000', 5, false, '铜钱不足', ['ItemMoneyCardDialog']],
    ['in another item shows where to get that item', '1_200011_6', 1, false, '银钱袋不足', ['ItemInfoDialog']],
  ])('%s', async (_, costs, times, passes, tip, screens) => {
    // The price is multiplied by `times`: 5,000 coins five times are 25,000, more than the 20,000
    // that the player has.
    expect(ItemUtils.checkAndShowConsumeEnough(costs, times)).toBe(passes);
    await player.wait(20);
    expect([player.tip(), opened, missing.mock.calls.length]).toEqual([tip, screens, passes ? 0 : 1]);
  });

  it('reports the index of the first missing item to a callback, and shows no message', () => {
    // The player lacks both purses (5 of 6, and 2 of 6), but the search stops at the first, so the
    // callback gets only index 1.
    const costs = [new ItemVO(eItem.DOLLAR, 1), new ItemVO(200011, 6), new ItemVO(200012, 6)];
    expect(ItemUtils.isCostEnough(costs, 1, 1, missing)).toBe(false);
    expect([missing.mock.calls, player.tip()]).toEqual([[[1]], undefined]);
  });
});

it('counts only the vehicles that no talent (staff member) uses', () => {
  class VehicleProxy extends BaseProxy {
    static override readonly NAME = 'VehicleProxy';
    getIdleVehicleNum = () => 4;
  }
  const horse = ItemProxy.re.getItemVO(200011)?.getItemConfig() as { type: number };
  // Changes the row in the item table itself, which `getResItemNum` reads again. The item then
  // counts as a vehicle, so the 5 pieces in the bag no longer matter: the result is 0 until the
  // proxy below reports 4.
  horse.type = 4;
  const before = ItemUtils.getResItemNum(200011);
  AppFacade.it.registerProxy(new VehicleProxy());
  expect([before, ItemUtils.getResItemNum(200011)]).toEqual([0, 4]);
});
