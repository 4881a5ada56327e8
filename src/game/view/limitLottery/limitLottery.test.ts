/** Tests of the magpie tree (鹊桥许愿): players throw rings to win prizes and pearls, and exchange pearls for rewards. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { magpieTables } from '../../../../sandbox/tables/support/magpieRound';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { Tab } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitLotteryProxy } from '../../../model/limitLottery/LimitLotteryProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { RPProxy } from '../../../redpoint/RPProxy';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { limitLotteryCtrl } from './limitLotteryCtrl';

const { LimitLotteryRing: RING, LimitLotteryPearl: PEARL, DIAMONDS } = eItem;
const TREE = 'LimitLotteryTreeView';

/**
 * Both are replaced before each test. The test that follows a link early starts the game a second
 * time on the same server.
 */
let player: TestPlayer;
let server: GameServer;

const state = () => LimitLotteryProxy.re.getLimitLotteryVO();
const id = () => state().getDynamicVO()?.activityId ?? '';
/** Closes dialogs until the one with all prizes of the draw is on top. */
const toResult = async () => {
  // The wait lets the draw finish and its dialogs open. The loop closes whatever is on top, so the
  // result dialog must already be among the open screens, or it would be passed by.
  await player.wait(1500);
  while (player.screen !== 'LimitLotteryDressDetailDialog') await player.close();
};
const back = async () => {
  while (player.screen !== TREE) await player.close();
};

// The counts expected in the tests build on this start: 3 rings, 2,000 diamonds and no pearls.
beforeEach(async () => {
  ({ player, server } = await game({
    player: { level: 14, items: { [DIAMONDS]: 2_000, [RING]: 3 } },
    open: TREE,
  }));
  await player.wait(100);
});

it('gives one free draw a day, and asks for confirmation before a draw costs rings or diamonds', async () => {
  await player.tap('btnOnce');
  await toResult();
  // The free draw leaves all 3 rings, yields the first pearl and is counted as today's free draw.
  expect([player.owns(RING), player.owns(PEARL), state().getDailyFreeTimes()]).toEqual([3, 1, 1]);
  await player.tap('btnAgain');
  // Opening the confirmation costs nothing yet, so there are still 3 rings. The one ring goes
  // after the tap on btnConfirm.
  expect([player.screen, player.owns(RING)]).toEqual(['CommonAlertDialog', 3]);
  await player.tap('btnConfirm');
  await toResult();
  expect([player.owns(RING), player.owns(PEARL)]).toEqual([2, 2]);
  await back();
  // Read just before the ten draws, so that the comparison covers their cost alone.
  const diamonds = player.owns(DIAMONDS);
  await player.tap('btnTen');
  expect(player.screen).toBe('WishTreeTenAlertDialog');
  await player.tap('btnConfirm');
  await toResult();
  // The player had two rings, so eight of the ten draws cost diamonds.
  expect([player.owns(RING), player.owns(PEARL), player.owns(DIAMONDS) <= diamonds - 800]).toEqual([0, 12, true]);
  // The cast gets a value past the type checker that the method's signature doesn't accept, so the
  // refusal is tested at run time.
  await expect(LimitLotteryProxy.re.sendLimitLottery(id(), 7 as never)).rejects.toBeTruthy();
  await back();
  // Must be read before the wait. Inside the final array, both values would describe the next day.
  const wasFree = player.sees('lbFree');
  await player.wait(Day);
  await back();
  expect([wasFree, player.sees('lbFree')]).toEqual([false, true]);
});

it('gives rings for tasks, sells packs with rings, and limits how often pearls can be exchanged', async () => {
  // The badge on the city screen comes from the server, so it is requested here and given time to
  // arrive before isLit is read.
  await RPProxy.re.sendRedPointList();
  await player.wait(500);
  const isLit = RPMgr.isShow(RPPathMgr.prePath(eFnId.LimitLottery));
  await player.tap('btnTask');
  await player.tap('btnTake', { row: 0 });
  while (player.screen !== 'LimitLotteryActivityTaskDialog') await player.close();
  // The task gave one ring, which makes 4.
  expect([isLit, player.owns(RING)]).toEqual([true, 4]);
  const { re } = LimitLotteryProxy;
  await re.sendLimitLotteryBuy(id(), 1, 1);
  // Pack 1 has just been taken, so a second one is refused. Pack 2 is still locked and is accepted
  // further down, after the payment. Pack 4 can't be had by this request; the order below is what
  // counts as buying it.
  for (const refId of [1, 2, 4]) await expect(re.sendLimitLotteryBuy(id(), refId, 1)).rejects.toBeTruthy();
  SdkPlatform.instance = new SdkForTest();
  // The products have to be loaded before one can be looked up by its id, and the test SDK has to
  // be in place before the order.
  await RechargeProxy.re.requestRechargeProducts();
  const product = RechargeProxy.re.getRechargeVOByProductId(5230);
  RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.LimitLotteryActivityType, true);
  // The order isn't awaited, so this gives the payment time to reach the server and the state.
  await player.wait(1000);
  await re.sendLimitLotteryBuy(id(), 2, 1);
  // From 4 rings to 20: packs 1, 2 and 4 gave 16 together. The payment also raised the paid total
  // to 680, which unlocked pack 2.
  expect([player.owns(RING), state().getVipExp(), state().getBuyCountDaily(4)]).toEqual([20, 680, 1]);
  server.give(player.record, [[PEARL, 60]]);
  await re.sendLimitLotteryExchange(id(), 1, 1);
  // The first exchange took 20 of the 60 pearls. The 40 left would pay for another, so it is the
  // limit on exchanges that refuses the second.
  await expect(re.sendLimitLotteryExchange(id(), 1, 1)).rejects.toBeTruthy();
  expect([player.owns(PEARL), state().getExchangInfo(1)]).toEqual([40, 1]);
});

it('opens the tasks if a reward can be claimed, even if the link was followed before the data had loaded', async () => {
  // Opening the dialog directly on a fresh client stands for following a link before the
  // activity's data has arrived. Tab 0 holds the tasks.
  ({ player } = await game({ server, open: 'LimitLotteryActivityTaskDialog' }));
  await player.wait(100);
  expect((player.find('tab') as Tab).selectedIndex).toBe(0);
});

it("says that a task hasn't begun if it has no link", async () => {
  // Takes the second task and removes its link before the dialog opens. Entries count from 0, so
  // it is row 1, and row 2 keeps its link for comparison.
  const [, task] = state().getDynamicVO()!.rows('limitLotteryTaskRef');
  task.targetLocation = '0';
  await player.tap('btnTask');
  expect([1, 2].map((row) => player.sees('btnGo', { row }))).toEqual([false, true]);
  expect(player.text('btnTake', { row: 1 })).toBe('未开启');
});

it("gives a prize instead of a ring for a task when rings can't be thrown any more", async () => {
  // Six days on is the activity's last day: there is no free draw, and the draw button is grey.
  await player.wait(6 * Day);
  await back();
  expect([player.sees('lbFree'), player.find('btnOnce').gray]).toEqual([false, true]);
  // With a random value of 0 the draw picks the first entry of the pool, which makes the prize
  // predictable. Its item id is the second part of the reward text, between underscores.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const prize = Number(magpieTables.limitLotteryPoolRef[0].reward.split('_')[1]);
  const before = player.owns(prize);
  await player.tap('btnTask');
  expect(player.text('btnTake', { row: 0 })).toBe('抽取');
  await player.tap('btnTake', { row: 0 });
  while (player.screen !== 'LimitLotteryActivityTaskDialog') await player.close();
  const { re } = LimitLotteryProxy;
  await expect(re.sendLimitLotteryBuy(id(), 1, 1)).rejects.toBeTruthy();
  // The prize arrived once, the 3 rings are unchanged because the task gave none and pack 1 was
  // refused, and free packs light no badge.
  expect([player.owns(prize) - before, player.owns(RING), limitLotteryCtrl.checkTypeRed(1)]).toEqual([1, 3, false]);
});

// Closing the exchange dialog leads back to the prize screen, where btnWish is tapped to reach the
// tree.
it('opens the dialog for exchanging pearls from the prize screen, then returns to the magpie tree', async () => {
  await player.tap('btnMain');
  await player.tap('btnExchange');
  expect(player.screen).toBe('LimitLotteryActivityExchangeDialog');
  await player.close();
  await player.tap('btnWish');
  expect(player.screen).toBe(TREE);
});
