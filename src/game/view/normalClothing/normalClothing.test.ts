/** Tests clothing activities (节气华裳), where players do tasks for tokens, and exchange the tokens for a suit. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { season } from '../../../../sandbox/tables/support/clothingRounds';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../model/normalClothing/NormalClothingProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Each test starts from a fresh game, which `beforeEach` puts into the shared `player` and
 * `server`. Progress and items are written to the player's record on the server. The tests then
 * act through taps on the screens or through direct requests to `NormalClothingProxy`, and compare
 * labels, tips, owned items and badges. `player.wait` moves the clock past the daily limit or the
 * end of the activity.
 */
let player: TestPlayer;
let server: GameServer;

const { NORMAL_CLOTHING_COIN: COIN, CLOTHING_LETTER: LETTER } = eItem;
/**
 * Looks up the activity at each call, so `id()` changes once another activity takes over. A test
 * that needs the old id has to store it first.
 */
const state = () => NormalClothingProxy.re.findFirstOpenActivity()!;
const id = () => state().activityId;

/** Closes everything above the activity's main screen. */
const back = async () => {
  // The main screen must be open somewhere below, because the loop ends only when it is on top.
  while (player.screen !== 'NormalClothingMainView') await player.close();
};

beforeEach(async () => {
  ({ player, server } = await game({
    player: { level: 9, items: { [eItem.DOLLAR]: 20_000, [eItem.DIAMONDS]: 500 } },
    open: 'NormalClothingMainView',
  }));
});

it('lets a new player get a piece of the suit on the first day', async () => {
  // Sets task progress directly in the server's record instead of playing it. The wait then comes
  // before the first tap on the task screen.
  server.count(player.record, 'hire', 40);
  server.count(player.record, 'extend', 1);
  await player.wait(0);
  await player.tap('btnTask');
  // Takes rewards from the top row until its button has another label, so the test doesn't depend
  // on how many tasks are complete.
  while (player.text('btnTake', { row: 0 }) === '领 奖') await player.tap('btnTake', { row: 0 });
  await player.close();
  expect(player.owns(LETTER)).toBeGreaterThanOrEqual(7);
  await player.tap('btnGift');
  await player.choose('listTab', 1);
  await player.tap('btnBuy', { row: 0 });
  await back();
  await player.tap('imgUse');
  await player.tap('btnMax', { row: 0 });
  await player.tap('btnUse', { row: 0 });
  await back();
  // Counted just before the exchange, so the tokens won from opened items don't affect the price
  // check of 30.
  const coins = player.owns(COIN);
  await player.tap('btnExchange', { row: 0 });
  await player.tap('btnConfirm');
  expect([ItemProxy.re.hasItem(season.garments[0].refId), coins - player.owns(COIN)]).toEqual([true, 30]);
  await back();
  expect([player.text('lbStatus', { row: 0 }), player.text('lbStatus', { row: 2 })]).toEqual(['已兑换', '未解锁']);
});

it('refuses items that are locked, sold out, too expensive or unknown, and takes nothing for them', async () => {
  server.give(player.record, [[COIN, 100]]);
  await player.wait(0);
  const { re } = NormalClothingProxy;
  // This first purchase succeeds and gives 3 items. The same request in the list below must fail,
  // because the day's purchase is used up.
  await re.requestNormalClothingDirectBuy(id(), 1);
  // Functions, not promises, so that each request is sent only after the one before it has been
  // refused.
  const refused = [
    () => re.requestNormalClothingExchange(id(), 3),
    () => re.requestNormalClothingExchange(id(), 999),
    () => re.requestNormalClothingExchange(id(), 1, 2),
    () => re.requestNormalClothingDirectBuy(id(), 1),
    () => re.requestNormalClothingDirectBuy(id(), 3),
    () => re.requestNormalClothingBuy(id(), 1, 1, true),
    () => re.requestNormalClothingUse(id(), 2),
    () => re.requestNormalClothingTakeTaskReward(id(), 13),
    () => re.requestNormalClothingTakeRankReward(id()),
    () => re.requestNormalClothingInfo('gone').then(() => re.requestNormalClothingExchange('gone', 1)),
  ];
  for (const ask of refused) await expect(ask()).rejects.toBeTruthy();
  expect([player.owns(COIN), player.owns(LETTER), player.owns(eItem.DIAMONDS)]).toEqual([100, 3, 500]);
  // A day later the purchase is possible again, which raises the count from 3 to 6.
  await player.wait(Day);
  await re.requestNormalClothingDirectBuy(id(), 1);
  expect(player.owns(LETTER)).toBe(6);
});

it("sells packs for real money, and names the activity's items after the season", async () => {
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  RechargeProxy.re.requestGetGameOrderId(
    RechargeProxy.re.getRechargeVOByProductId(5210),
    CmdPayType.normalClothingType,
    true,
  );
  // The order request above isn't awaited, so this wait gives the payment and the delivery time to
  // finish.
  await player.wait(1000);
  expect([player.owns(eItem.CLOTHING_CASKET), state().packages[2].canBuyMax]).toEqual([3, 2]);
  expect(new ItemVO(LETTER, 1).itemName).toBe('谷雨花笺');
});

it('lets players pay only with tokens after the activity has ended, even if the shop was already open', async () => {
  await player.tap('btnShop');
  const labels = () => [0, 1].map((row) => player.text('btnBuy', { list: 'list', row }));
  // Read while the activity is still running, to compare with the same two rows after its end.
  const before = labels();
  // 6 days less 12 hours is 132 hours. The extra 1000 puts the clock just past the end.
  await player.wait(6 * Day - 12 * Hour + 1000);
  await player.tap('btnBuy', { list: 'list', row: 0 });
  expect([before, labels(), player.tip()]).toEqual([['兑换', '兑换'], ['已结束', '兑换'], '活动已结束']);
});

it('gives the rank reward a single time after the activity has ended, and later removes unused tokens', async () => {
  server.give(player.record, [[eItem.CLOTHING_FAME, 5_000]]);
  server.give(player.record, [[COIN, 40]]);
  server.count(player.record, 'extend', 1);
  await player.wait(6 * Day - 12 * Hour + 1000);
  const { re } = NormalClothingProxy;
  // Built from the id of the ended activity, so the last check still looks at the old badge after
  // `id()` has changed.
  const path = NormalClothingActivityVO.getRankRewardRpPath(id());
  await player.wait(1000);
  expect([state().inActivityTime(), RPMgr.isShow(path), RPMgr.isShow(RPPathMgr.prePath(eFnId.NormalClothing))]).toEqual(
    [false, true, true],
  );
  await back();
  await player.tap('btnGift');
  expect([player.screen, player.tip()]).toEqual(['NormalClothingMainView', '活动已结束']);
  // The reward would be two items (花笺) that can't be used any more, so the player gets tokens instead.
  await re.requestNormalClothingTakeTaskReward(id(), 14);
  // The 40 tokens from the setup plus 20 for the two items, so 10 for each.
  expect([player.owns(LETTER), player.owns(COIN)]).toEqual([0, 60]);
  await back();
  // Read after the task reward, so the difference of 300 is the rank reward alone. The refused
  // second request must add nothing to it.
  const diamonds = player.owns(eItem.DIAMONDS);
  await player.tap('btnRankReward');
  await player.tap('btnTake');
  await expect(re.requestNormalClothingTakeRankReward(id())).rejects.toBeTruthy();
  expect(player.owns(eItem.DIAMONDS) - diamonds).toBe(300);
  const before = id();
  await player.wait(Day);
  expect([player.owns(COIN), id() === before, RPMgr.isShow(path)]).toEqual([0, false, false]);
});
