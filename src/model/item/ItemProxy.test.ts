/** Tests the player's items: updates from the server, gift codes, and what the player sees after using an item. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { error } from '../../../sandbox/game/GameError';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { table } from '../../../sandbox/tables';
import type { ItemRef } from '../../core/config/ItemRefMgr';
import { eItem } from '../../core/defs/eItem';
import { NotifyName } from '../../core/defs/NotifyName';
import { AppFacade } from '../../framework/AppFacade';
import { EventCenter } from '../../framework/EventCenter';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdItemType } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { BagProxy } from './BagProxy';
import { ItemProxy } from './ItemProxy';
import type { ItemVO } from './ItemVO';

/**
 * Each test starts a new game on a sandbox server whose item table has three extra rows. It then
 * sends item messages or prepares answers, and compares what `ItemProxy` and `BagProxy` report,
 * which events went out, or what the player sees. `player`, `server` and `heard` are shared, so
 * they are set up again before each test.
 */
const CHAIR = 300001;
const [GIFT, PILED] = [300002, 300003];
const items = table<ItemRef>('ItemRef');
const [common] = items;
/**
 * The copies keep the `type` of the first row, so a search by that type finds the chair too. With
 * `useType` 1 and `effectType` 9, `onUsed` returns before it shows anything.
 */
const rows = [
  ...items,
  { ...common, refId: CHAIR, name: '椅子', order: 4, maxPile: 10 },
  { ...common, refId: GIFT, name: '礼盒', maxPile: 5 },
  { ...common, refId: PILED, name: '香囊', maxPile: 10, useType: 1, effectType: 9 },
];

let player: TestPlayer;
let server: GameServer;
/**
 * Collects the IDs from each `ItemBc` event, one array per message. It is also the caller under
 * which the listener is registered, so it must stay the same array and is emptied in place.
 */
const heard: unknown[] = [];

beforeEach(async () => {
  ({ player, server } = await game({ tables: { ItemRef: rows } }));
  heard.length = 0;
  EventCenter.ED.on(CmdCode.ItemBc, heard, (ids) => heard.push(ids));
});
afterEach(() => {
  vi.restoreAllMocks();
  EventCenter.ED.offAllCaller(heard);
});

/**
 * Waits after sending, so that the client has handled the message before a test checks the result.
 */
async function push(...itemList: Init<CmdItemVO>[]) {
  server.push(player.id, CmdCode.ItemBc, { itemList });
  await player.wait(20);
}

const gift = (count: number, code: object) => ({
  itemRefId: GIFT,
  count: BigInt(count),
  itemType: CmdItemType.cdkeyGift,
  ext: JSON.stringify(code),
});

describe('the bag', () => {
  it('adds up several entries for the same item, and divides the number of spirit pearls by 100', async () => {
    const records = [
      { itemRefId: 200011, count: 3n },
      { itemRefId: 200011, count: 4n },
      { itemRefId: eItem.GOD_JADE, count: 12_345n },
    ];
    // The answer must be ready before the player enters again, because the client loads the list
    // then. Entries in this list add up (3 + 4 = 7), whereas an `ItemBc` message replaces the
    // number.
    server.answer(CmdCode.ItemList, { item: records });
    await player.leave();
    await player.enter('another');
    const { re: items } = ItemProxy;
    expect([items.getCount(200011), items.getCount(eItem.GOD_JADE), items.hasItem(200012)]).toEqual([7, 123.45, false]);
  });

  it('updates how many items the player has, and sends notifications about the changes', async () => {
    const told: string[] = [];
    // Stores text instead of the `ItemVO`, because later updates change the same object. The mock
    // doesn't affect `heard`, which gets its IDs through `EventCenter`.
    vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name, body) => {
      if (name === NotifyName.ItemRefresh) told.push(`${(body as ItemVO).itemName} ${(body as ItemVO).count}`);
    });
    await push({ itemRefId: 200011, count: 9n }, { itemRefId: CHAIR, count: 2n, itemType: CmdItemType.furniture });
    const { re: items } = ItemProxy;
    expect([heard, told]).toEqual([[[200011, CHAIR]], ['银钱袋 9', '椅子 2']]);
    expect([items.getCount(200011), items.getFurnitureCount(4), items.getFurnitureCount(1)]).toEqual([9, 2, 0]);
  });

  // For 25 pieces, three cells are needed and the last gets 25 - 20 = 5. Exactly 30 must not
  // produce an empty fourth cell.
  it.each([
    [25, [10, 10, 5]],
    [30, [10, 10, 10]],
    [7, [7]],
    [0, []],
  ])('splits %i pieces of an item into cells of 10', async (count, piles) => {
    await push({ itemRefId: CHAIR, count: BigInt(count) });
    const chairs = BagProxy.re.getTypeItemVOs(common.type).filter((cell) => cell.itemRefId === CHAIR);
    expect(chairs.map((cell) => cell.count)).toEqual(piles);
  });
});

describe('gift codes', () => {
  it('shows each gift code in its own cell of the bag, and removes codes that are used up or have expired', async () => {
    const [soon, late] = [5, 9].map((hour) => String(Date.UTC(2026, 2, 5, hour)));
    await push(
      gift(1, { uuid: 'a', cdkey: '', expiration: soon }),
      gift(1, { uuid: 'b', cdkey: 'XYZ', expiration: late }),
      gift(1, { uuid: 'c', cdkey: 'XYZ', expiration: late }),
    );
    const { re: items } = ItemProxy;
    const codes = () => BagProxy.re.getCdkItemVOs().map((cell) => cell.cdkInfo?.uuid);
    // The count is 0 because gift codes are kept by `uuid`, apart from the ordinary items.
    const all = [codes(), items.getCount(GIFT), items.hasCdkGiftsRp()];
    await push(gift(0, { uuid: 'b', cdkey: 'XYZ' }));
    const two = [codes(), heard.at(-1)];
    await player.wait(3_600_000);
    // Time alone removes nothing: expired codes are dropped only when this hourly message arrives.
    server.push(player.id, CmdCode.HourRefreshBc, { hour: 13 });
    await player.wait(0);
    expect([all, two]).toEqual([
      [['a', 'b', 'c'], 0, true],
      [['a', 'c'], [GIFT]],
    ]);
    expect(codes()).toEqual(['c']);
  });

  it("ignores gift codes whose data can't be read", async () => {
    // The readable third entry shows that a bad one doesn't stop the rest of the message. Its
    // count replaces the 5 pieces that the player starts with.
    await push({ ...gift(1, {}), ext: '' }, { ...gift(1, {}), ext: '{"uuid":' }, { itemRefId: 200011, count: 1n });
    expect([ItemProxy.re.getCdkGifts(), ItemProxy.re.getCount(200011)]).toEqual([[], 1]);
  });
});

describe('using an item', () => {
  it.each([
    ['shows the rewards', 200011, 1, undefined],
    ['shows only a message if the effect is visible elsewhere', eItem.CUOSHANGMENGPIAO, 0, '使用成功'],
    ['shows only a message if it restores stamina', eItem.ENERGY_DAN, 0, '使用成功'],
    ['shows nothing if it raises the intimacy with a soulmate', PILED, 0, undefined],
  ])('%s', async (_, itemRefId, rewards, tip) => {
    // Every case gets a reward in the answer, so a missing dialog proves that `onUsed` stopped
    // before showing it.
    server.answer(CmdCode.ItemUse, { itemRefId, reward: [{ itemRefId: eItem.DOLLAR, count: 5n }] });
    await ItemProxy.re.sendItemUse(itemRefId, 1);
    expect([Number(player.screen === 'ItemRewardDialog'), player.tip()]).toEqual([rewards, tip]);
  });

  it('changes nothing if the server refuses the request', async () => {
    server.answer(CmdCode.ItemUse, error(102, '道具不足'));
    // The promise rejects with the server's error code, so `onUsed` never runs.
    await expect(ItemProxy.re.sendItemUse(200011, 99)).rejects.toBe(102);
    expect([ItemProxy.re.getCount(200011), player.tip()]).toEqual([5, '道具不足']);
  });
});
