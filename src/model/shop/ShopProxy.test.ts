/** Tests of the item shops: limits, prices, confirmation dialogs, and random items. */
import { beforeEach, expect, it, vi } from 'vitest';
import { Hour, Second } from '../../core/defs/Constants';
import { eItem } from '../../core/defs/eItem';
import { eShopId } from '../../core/defs/eShopId';
import { Lang } from '../../core/text/Lang';
import type { CmdShopItemVO, CmdShopPurchaseItemRspMsg } from '../../gen/proto/shop_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { ShopExchangeLogic } from './ShopExchangeLogic';
import { ShopItemRefMgr } from './ShopItemRefMgr';
import { ShopProxy } from './ShopProxy';
import { ShopRefreshInfo } from './ShopRefreshInfo';

const { HundredGoodsShop, TalentRandomShop } = eShopId;
const TICKETS = 4002;
const TICKET_PRICE = 90;
let player: TestPlayer;

// Each test starts a new game, so purchases and refreshes don't carry over. 1000 diamonds is the
// starting balance for the sums below.
beforeEach(async () => {
  ({ player } = await game({ player: { level: 8, items: { [eItem.DIAMONDS]: 1000, 200907: 0 } } }));
});

/**
 * Looks the shop up on each call, so a test sees the state after the latest reply.
 */
const shop = (id: eShopId) => ShopProxy.re.getShopExchangeVO(id);
const drawn = () => shop(TalentRandomShop).getItems();

// Buying 4 of 5 leaves 1 and costs 4 * 90 = 360 diamonds, so 640 remain. The next purchase of 2
// exceeds the remaining 1: the player sees a tip and still has 640.
it('sells an item up to its daily limit', async () => {
  const seen: unknown[] = [shop(HundredGoodsShop).getSurplusCount(TICKETS)];
  // True only means that the request was sent. The count and the diamonds change with the reply,
  // hence the wait before they are read.
  expect(ShopProxy.re.requestShopPurchaseItem(HundredGoodsShop, TICKETS, 4)).toBe(true);
  await player.wait(Second);
  seen.push(shop(HundredGoodsShop).getSurplusCount(TICKETS), player.owns(eItem.DIAMONDS));
  ShopProxy.re.requestShopPurchaseItem(HundredGoodsShop, TICKETS, 2);
  await player.wait(Second);
  seen.push(player.tip(), player.owns(eItem.DIAMONDS));
  await player.wait(13 * Hour);
  await ShopProxy.re.requestShopInfo(HundredGoodsShop);
  seen.push(shop(HundredGoodsShop).getSurplusCount(TICKETS));
  const left = 1000 - 4 * TICKET_PRICE;
  expect(seen).toEqual([5, 1, left, '已售罄', left, 5]);
});

it("sends no purchase if the count is invalid or the player can't pay", async () => {
  const buy = (times: number) => ShopProxy.re.requestShopPurchaseItem(HundredGoodsShop, TICKETS, times);
  // Zero and NaN both fail the test `count > 0`. 100 tickets would cost 9000 diamonds, more than
  // the 1000 that the player has.
  expect([buy(0), buy(Number.NaN), buy(100)]).toEqual([false, false, false]);
});

it('replaces random items at set hours and on request, first for free, then for a rising price', async () => {
  const [first, refresh] = [() => drawn()[0].shopItemRefId, () => ShopProxy.re.requestShopRefresh(TalentRandomShop)];
  // Options keep the counts they were parsed with, so they are built again for each check.
  const current = () =>
    ShopRefreshInfo.current(
      ShopRefreshInfo.parse(TalentRandomShop, shop(TalentRandomShop).getCmdShopRefreshInfo() ?? {}),
    );
  await ShopProxy.re.requestShopInfo(TalentRandomShop);
  const offers: unknown[] = [];
  for (let time = 0; time < 4; time++) {
    // The price is read before the refresh that it belongs to. The first is free, then 20 + 20 +
    // 40 = 80 diamonds leave 920.
    offers.push(current().cost?.count);
    await refresh();
  }
  expect([offers, player.owns(eItem.DIAMONDS), first()]).toEqual([[undefined, 20, 20, 40], 920, 1001]);
  // Only a ticket could pay for another refresh today, and the player has none.
  await expect(refresh()).rejects.toBe(102);
  expect([ShopProxy.re.checkHasNewMark(TalentRandomShop), current().canRefresh]).toEqual([false, false]);
  const before = drawn().map(({ shopItemRefId, discount }) => shopItemRefId + discount);
  await player.wait(13 * Hour);
  // This check must come before the next `requestShopInfo`, which stores a new load time and so
  // clears the mark.
  expect(ShopProxy.re.checkHasNewMark(TalentRandomShop)).toBe(true);
  await ShopProxy.re.requestShopInfo(TalentRandomShop);
  expect(drawn().map(({ shopItemRefId, discount }) => shopItemRefId + discount)).not.toEqual(before);
});

it('sells a random item once, at its discounted price', async () => {
  await ShopProxy.re.requestShopInfo(TalentRandomShop);
  const { shopItemRefId, discount } = drawn()[1] as CmdShopItemVO;
  // The third part of a price is the amount: "1_100002_50" gives 50.
  const price = Number(ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)?.price.split('_')[2]);
  const buy = async () => {
    // The factor only serves the check whether the player can pay. The request carries just the
    // shop, the item and the count.
    ShopProxy.re.requestShopPurchaseItem(TalentRandomShop, shopItemRefId, 1, discount / 10_000);
    await player.wait(Second);
  };
  await buy();
  await buy();
  expect([player.owns(eItem.DIAMONDS), player.tip()]).toEqual([1000 - (price * discount) / 10_000, '已售罄']);
});

// Each row holds a title, the item's id, the diamonds left after the click and the last screen
// opened, empty if none.
it.each([
  ['a cheap item at once', 4006, 980, ''],
  ['a pack only after a confirmation', 3003, 1000, 'CommonBuyPackConfirmDialog'],
  ['no locked item', 3005, 1000, 'ShopExchangeView'],
])('buys %s', async (_, id, left, screen) => {
  const opened: string[] = [];
  const push = ViewMgr.it.pushByName.bind(ViewMgr.it);
  // Notes each name and still opens the screen, so the click runs its normal course.
  ViewMgr.it.pushByName = (name, ...rest) => {
    opened.push(name);
    return push(name, ...rest);
  };
  ShopExchangeLogic.clickBtnExchange(ShopItemRefMgr.it.getShopItemRefById(id));
  await player.wait(Second);
  expect([player.owns(eItem.DIAMONDS), opened.at(-1) ?? '']).toEqual([left, screen]);
});

it('asks for confirmation with the discounted price', () => {
  // Puts the offer into the shop's state without a request. A discount of 7000 means a factor of
  // 0.7, which turns a price of 100 into the expected 70.
  const item = { shopItemRefId: 1005, purchaseTimes: 0, discount: 7_000 } as CmdShopItemVO;
  shop(TalentRandomShop).setCmdShopPurchaseItem({ shopId: TalentRandomShop, item } as CmdShopPurchaseItemRspMsg);
  const push = vi.spyOn(ViewMgr.it, 'pushByName');
  ShopExchangeLogic.clickBtnExchange(ShopItemRefMgr.it.getShopItemRefById(1005));
  expect(push.mock.lastCall?.[1]).toContain(`1_${eItem.DIAMONDS}_70`);
});

it('shows a tip if the shop is unknown', async () => {
  // Without a row for the shop, the method shows the tip and returns before it opens a screen.
  ShopProxy.re.openShopViewById(999);
  await player.wait(20);
  expect(player.tip()).toBe(`${Lang.p29}id = 999`);
  expect(player.record.level).toBe(8);
});
