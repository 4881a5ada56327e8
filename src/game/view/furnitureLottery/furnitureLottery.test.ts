/** Tests the furniture draw (家具赏): winning furniture with tickets, buying tickets, and the next activity round. */
import { beforeEach, expect, it, vi } from 'vitest';
import { recordOf, rounds } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { FURNITURE_PRODUCTS } from '../../../../sandbox/tables/support/furniturePools';
import { pieceId } from '../../../../sandbox/tables/support/manorPieces';
import { Minute, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Image } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { FurnitureLotteryProxy } from '../../../model/furnitureLottery/FurnitureLotteryProxy';
import { ManorFurnitureDirection } from '../../../model/manor/ManorEnum';
import { ManorFurnitureInfo } from '../../../model/manor/ManorFurnitureInfo';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { furnitureLotteryCtrl } from './furnitureLotteryCtrl';

/**
 * Runs the real screens and proxies against the sandbox server. Each test starts on the screen of
 * the draw with a new game, 12 tickets for the first pool and none for the second, so expected
 * amounts count from there. The helpers below read the pools from the proxy on each call, because
 * activities end and start during the tests. Waits move time forward to let notifications and
 * closing dialogs finish before the checks.
 */
const { FurnitureLotteryItem2: MOON, FurnitureLotteryItem3: CLOUD, DIAMONDS, PLANK } = eItem;
const VIEW = 'FurnitureLotteryMainView';
const RESULT = 'FurnitureLotteryDressDetailDialog';
const HALL = 1;

let player: TestPlayer;
let server: GameServer;

const state = () => FurnitureLotteryProxy.re.getFurnitureLotteryVO();
const pools = () => state().getFurnitureLotteryTimeRefs();
/**
 * Id of the activity that owns the first pool. It changes when that activity ends, so tests that
 * need the old id store it beforehand.
 */
const id = () => pools()[0].ActivityId;

beforeEach(async () => {
  ({ player, server } = await game({
    player: { level: 14, items: { [DIAMONDS]: 2_000, [MOON]: 12, [PLANK]: 200 } },
    open: VIEW,
  }));
  await player.wait(100);
  // The returned function runs after each test, so a fixed `Math.random` doesn't leak into the
  // next one.
  return () => vi.restoreAllMocks();
});

// This test must run first: other tests also choose pools, which then aren't new any more.
it('marks a prize pool as new until the player chooses it, and lists each of its rewards once', async () => {
  const isNew = () => [0, 1].map((row) => player.sees('imgNew', { row }));
  // The first pool is chosen as soon as the screen opens, so only the second one is still new.
  expect(isNew()).toEqual([false, true]);
  await player.choose('listItem', 1);
  expect(isNew()).toEqual([false, false]);
  const ids = state()
    .getAllReward(id(), 2)
    .map(({ itemRefId }) => itemRefId);
  // The set drops duplicates, so equal sizes mean that none of the 19 rewards is listed twice.
  expect([ids.length, new Set(ids).size]).toEqual([19, 19]);
});

it('takes the displayed price, and gives furniture that the player can place in the manor', async () => {
  const plant = pieceId(6, 'plant');
  await ManorProxy.re.requestHomeInfo();
  // Adds the plant to a copy of the hall and asks the server to save it. The copy keeps a refused
  // attempt from changing the player's own room.
  const place = () => {
    const room = ManorProxy.re.getDecoration(HALL)!.clone();
    room.infoList.push(new ManorFurnitureInfo(plant, { x: 0, y: 0, z: 0 }, ManorFurnitureDirection.Positive));
    return ManorProxy.re.requestHomeSave(room);
  };
  // The server refuses furniture that the player doesn't own. The same call succeeds after the
  // draw, which shows that the prize really arrived.
  await expect(place()).rejects.toBeTruthy();
  // With a constant 0, each draw in this test yields the same plant, so the prizes can be counted
  // exactly.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  expect([player.text('labOne'), player.text('labTen')]).toEqual(['×1', '×10']);
  await player.tap('btnOne');
  // Asking for confirmation costs nothing yet: all 12 tickets are still there.
  expect([player.screen, player.owns(MOON)]).toEqual(['CommonAlertDialog', 12]);
  // A double tap pays for only one prize draw, although the button to draw again appears under the finger.
  await player.tapTwice('btnConfirm');
  await player.wait(1000);
  expect([player.screen, player.owns(MOON), player.owns(plant)]).toEqual([RESULT, 11, 1]);
  await place();
  await player.tapTwice('btnAgain');
  await player.wait(1000);
  // The repeated draw also takes just one ticket despite the double tap: 11 becomes 10, and the
  // plants go from 1 to 2.
  expect([player.screen, player.owns(MOON), player.owns(plant)]).toEqual([RESULT, 10, 2]);
  await player.close();
  await player.tap('btnTen');
  await player.tap('btnConfirm');
  await player.wait(1000);
  // Ten draws use up the last 10 tickets and add 10 plants to the 2 from before.
  expect([player.owns(MOON), player.owns(plant)]).toEqual([0, 12]);
});

it('sends players without enough tickets to the gift shop, which offers tickets in three ways', async () => {
  // The second pool takes other tickets, of which the player has none, so confirming leads to the
  // shortage alert instead of a draw.
  await player.choose('listItem', 1);
  await player.tap('btnOne');
  await player.tap('btnConfirm');
  expect(player.screen).toBe('FurnitureCommonAlertDialog');
  await player.tap('btnConfirm');
  expect(player.screen).toBe('FurnitureLotteryGiftDialog');
  await player.tap('btnBuy', { row: 0 });
  await player.tap('btnConfirm');
  // First way: 20 planks buy one ticket (200 - 20 = 180), and the label counts 1 of 2 purchases
  // for the day.
  expect([player.owns(CLOUD), player.owns(PLANK), player.text('lbLimit', { row: 0 })]).toEqual([
    1,
    180,
    '本日库存:1/2',
  ]);
  await player.choose('listTab', 1);
  await player.tap('btnBuy', { row: 0 });
  // Second way: the first pack on the other tab adds one more ticket.
  expect(player.owns(CLOUD)).toBe(2);
  // Third way: a purchase with real money, for which the test SDK stands in for the platform. The
  // products have to be requested before one can be looked up by its id.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const product = RechargeProxy.re.getRechargeVOByProductId(FURNITURE_PRODUCTS + 2);
  RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.furnitureLotteryDirectBuy, true);
  await player.wait(1000);
  // The paid pack adds 6 tickets to the 2 from before, and the purchase is counted under shop row
  // 212.
  expect([player.owns(CLOUD), state().getBuyCount(id(), 212)]).toEqual([8, 1]);
});

it('takes no items for refused draws and purchases, for example above the purchase limit', async () => {
  const { re } = FurnitureLotteryProxy;
  // This purchase is accepted, which makes the same request in the list below a repeated one. It
  // adds 1 ticket and 40 planks, hence 13 and 240 at the end.
  await re.sendFurnitureLotteryBuy(id(), 111);
  const refused = [
    () => re.sendFurnitureLottery(id(), 9, true),
    () => re.sendFurnitureLottery(id(), 2, true),
    () => re.sendFurnitureLottery('furnitureLottery_99', 1, true),
    () => re.sendFurnitureLotteryBuy(id(), 111),
    () => re.sendFurnitureLotteryBuy(id(), 112),
    () => re.sendFurnitureLotteryBuy(id(), 101, 3),
    () => re.sendFurnitureLotteryBuy(id(), 103, -1),
    () => re.sendFurnitureLotteryBuy(id(), 999),
  ];
  // The requests run one after another, and each has to fail by itself. The amounts checked
  // afterwards would reveal a refused request that still took or gave something.
  for (const ask of refused) await expect(ask()).rejects.toBeTruthy();
  expect([MOON, CLOUD, PLANK, DIAMONDS].map(player.owns)).toEqual([13, 0, 240, 2_000]);
});

it('ends the furniture draw on time, and then starts its next activity round', async () => {
  const first = pools()[0];
  await FurnitureLotteryProxy.re.sendFurnitureLotteryBuy(first.ActivityId, 111);
  const path = furnitureLotteryCtrl.pathOf(first);
  expect(RPMgr.isShow(path)).toBe(true);
  const { endTime } = DynamicActivityProxy.re.getActivityVOById(first.ActivityId)!;
  // Stops one minute before the end, so the old round must still be shown and its remaining time
  // must start with zero hours.
  await player.wait(endTime - TimerUtils.serverTime - Minute);
  // Other screens can open during the long wait; they are closed until the draw is in front again.
  while (player.screen !== VIEW) await player.close();
  expect([id(), player.text('labTime', { row: 0 }).slice(0, 3)]).toEqual([first.ActivityId, '00:']);
  // A new day has begun, so the free ticket can be claimed again, even though the screen hasn't been reopened.
  expect(state().getBuyCount(first.ActivityId, 111)).toBe(0);
  // Passes the end by one second. The next round has 2 pools under a new activity id, the badge of
  // the old pool is gone, and the new first pool has one.
  await player.wait(Minute + Second);
  expect([pools().length, id() === first.ActivityId, RPMgr.isShow(path)]).toEqual([2, false, false]);
  expect(RPMgr.isShow(furnitureLotteryCtrl.pathOf(pools()[0]))).toBe(true);
});

it('hides prize pools if their data tables are missing, but not if only their gift shop is empty', () => {
  const whole = DynamicActivityProxy.re.getActivityVOById(id())!;
  const without = (missing: string) => {
    const rows = (table: keyof ActivityTables) => (table.includes(missing) ? [] : whole.rows(table));
    // The copy inherits everything from the real activity except `rows`, which returns nothing for
    // tables whose name contains the given text. The original stays intact and can be used beside
    // it.
    return Object.assign(Object.create(whole), { rows });
  };
  // Both entries have the same id, but only the complete one may contribute pools, so the result
  // is 1 and 2 once each.
  state().setDynamicActivityVO([without('Ref'), whole]);
  const seen = pools().map(({ refId }) => refId);
  state().setDynamicActivityVO([without('ShopRef')]);
  expect([seen, pools().length]).toEqual([[1, 2], 2]);
});

it('keeps the chosen prize pool when an unrelated activity ends', async () => {
  const chosen = () => player.find<Image>('imgSelectBg').skin;
  const first = chosen();
  // Chooses the second pool because the first is the default: a selection that was reset would go
  // unnoticed there.
  await player.choose('listItem', 1);
  const before = chosen();
  const other = rounds(server).find(({ activityId }) => activityId !== id())!;
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId: other.activityId });
  await player.wait(400);
  // The first value proves that the two pools have different backgrounds; without that, the second
  // comparison would mean little.
  expect([before !== first, chosen()]).toEqual([true, before]);
});

it('shows another furniture draw when the current one ends, and closes the screen after the last one', async () => {
  const ending = id();
  const round = rounds(server).find(({ activityId }) => activityId === ending)!;
  // A copy of the running activity under another id adds 2 pools to the existing 2, which gives
  // the 4 expected below.
  server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, {
    dynamicActivityInfo: { ...recordOf(round), activityId: 'other' },
  });
  await player.wait(400);
  // The gift shop belongs to the activity that is about to end, so it must close with it, while
  // the screen below stays open for the other one.
  await player.tap('btnGift');
  const before = [pools().length, player.screen];
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId: ending });
  await player.wait(400);
  expect([before, player.screen, id()]).toEqual([[4, 'FurnitureLotteryGiftDialog'], VIEW, 'other']);
  // No pool is left after this, so the screen itself has to close.
  server.push(player.id, CmdCode.DynamicActivityDelete, { activityId: 'other' });
  await player.wait(400);
  expect(player.screen).not.toBe(VIEW);
});
