/** Tests timed activities with prize draws: each is opened from the city and played to its end. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { LUCKY_TOKEN } from '../../../../sandbox/tables/support/wheelRounds';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import type { PuckyBoxItemUI } from '../../../gen/ui/ui/pucky/item/PuckyBoxItemUI';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { EggMachineProxy } from '../../../model/eggMachine/EggMachineProxy';
import { GlazedPagodaProxy } from '../../../model/glazedPagoda/GlazedPagodaProxy';
import { HouseTurntableProxy } from '../../../model/houseTurntable/HouseTurntableProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { LuckyDrawProxy } from '../../../model/luckyDraw/LuckyDrawProxy';
import { LuckyTurnProxy } from '../../../model/luckyTurn/LuckyTurnProxy';
import { PuckyProxy } from '../../../model/pucky/PuckyProxy';
import { DynamicTreasureProxy } from '../../../model/treasureHunt/DynamicTreasureProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
let server: GameServer;
/**
 * The server's record of the player. Tests pass it to `server.count` and `server.give` to add
 * progress or items without playing for them.
 */
let her: Player;

/**
 * Opens a screen through the same jump that links in the game use, then gives it half a second to
 * appear.
 */
const go = async (way: eGetWay) => {
  GetWayMgr.it.pushMediatorOfId(way);
  await player.wait(500);
};
const home = async () => {
  while (player.screen !== 'MainCityView') await player.close();
};

/**
 * Pictures of the mystery boxes in the list. Read again at each call, because the cells can change
 * after a draw.
 */
const opened = () => (player.find('list') as List).cells.map((cell) => (cell as PuckyBoxItemUI).imgBox);

beforeEach(async () => {
  // Enough for all draws below, so that no test fails for lack of currency.
  const items = { [eItem.XiangNang]: 200, [eItem.DIAMONDS]: 60_000 };
  ({ player, server } = await game({ player: { level: 14, items }, open: 'MainCityView' }));
  her = player.record;
});

it('glazed pagoda: draws one reward at a time, and ends when the player has the rewards of all floors', async () => {
  const { re } = GlazedPagodaProxy;
  await go(eGetWay.GLAZED_PAGODA);
  await player.tap('btnSummon');
  expect([player.owns(eItem.XiangNang), re.rewardRefId.length, player.screen]).toEqual([199, 1, 'GlazedPagodaView']);
  // Taps are ignored until the animation ends.
  await player.tap('btnSummon');
  expect(re.rewardRefId).toHaveLength(1);
  // Waits until the animation is over, since the reward dialog opens only then. With `boxSkip`
  // ticked, the next draw shows it without a wait.
  await player.wait(9_000);
  expect(player.screen).toBe('ItemRewardDialog');
  await player.close();
  await player.tap('boxSkip');
  await player.tap('btnSummon');
  expect(player.screen).toBe('ItemRewardDialog');
  const all = re.getRef('glazedPagodaRewardRef').length;
  // Sends requests directly instead of tapping, which avoids the animations and dialogs of the
  // remaining draws.
  while (re.rewardRefId.length < all) await re.sendSummon();
  // A price of null means that nothing is left to draw, and a further request must fail.
  expect([re.layer, re.price]).toEqual([7, null]);
  await expect(re.sendSummon()).rejects.toBeTruthy();
  // Gives the progress that task 11 needs. Its reward can then be claimed once, and the second
  // claim must fail.
  server.count(her, 'visitor', 5);
  await re.sendTakeTask(11);
  await expect(re.sendTakeTask(11)).rejects.toBeTruthy();
});

// `moved` is a function because this table is built before `beforeEach` has set `player`.
it.each<[name: string, way: eGetWay, button: string, moved: () => boolean]>([
  ['glazed pagoda', eGetWay.GLAZED_PAGODA, 'btnSummon', () => player.sees('imgSelect', { list: 'listItem1', row: 0 })],
  ['mystery boxes', eGetWay.PUCKY, 'btnOpen', () => opened().some(({ alpha }) => alpha < 1)],
  ['lucky wheel', eGetWay.LuckyTurn, 'btnOne', () => player.find('imgHand1').rotation > 0],
  ['mansion wheel', eGetWay.HouseTurntable, 'btnOne', () => player.find('imgHand1').rotation > 0],
  [
    'treasure hunt',
    eGetWay.DynamicTreasure,
    'btnFree',
    () => player.find('imgSelect').x !== player.find('slot1').x - 8,
  ],
])('%s: the animation starts within a tenth of a second after the first tap', async (_, way, button, moved) => {
  await go(way);
  // Makes sure that the check is false before the tap; otherwise it would also pass without any
  // animation.
  expect(moved()).toBe(false);
  // Not awaited, so the 100 ms below are all the time that passes between the tap and the check.
  tap(player.find(button));
  // The test server replies immediately, so the animation has the whole 100 ms to start.
  await player.wait(100);
  expect(moved()).toBe(true);
});

it('mystery boxes: one is free each day, payments unlock more, and new boxes follow when all are opened', async () => {
  const { re } = PuckyProxy;
  await go(eGetWay.PUCKY);
  await player.tap('btnOpen');
  // The free box doesn't use up one of the three paid for by other means: `count` is still 3 after
  // opening it.
  expect([re.free, re.count, re.opened.size]).toEqual([false, 3, 1]);
  await player.wait(2_500);
  expect(player.screen).toBe('ItemRewardDialog');
  await player.close();
  server.count(her, 'pay', 800);
  await player.wait(100);
  // A payment of 800 adds eight boxes to the three that were left.
  expect(re.count).toBe(11);
  // With the free box these eleven make twelve, which completes the round. The next round starts
  // with no box open and no draws left.
  for (let box = 0; box < 11; box++) await re.sendCmdPuckySummonReqMsg();
  expect([re.round, re.count, re.opened.size]).toEqual([2, 0, 0]);
  await player.wait(3_000);
  while (player.screen !== 'PuckyView') await player.close();
  await player.tap('btnOpen');
  // No draws are left and the free one is used, so the tap opens a dialog instead of a box.
  expect(player.screen).toBe('CommonAlertDialog');
  await player.wait(Day);
  await re.sendCmdPuckySummonReqMsg();
  // The free box is back on the next day and is the first one opened in round 2.
  expect(re.opened.size).toBe(1);
});

it('the next activity round has new mystery boxes, and the egg machine has a badge on a new day', async () => {
  const { re } = PuckyProxy;
  const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.EggMachine));
  await go(eGetWay.EggMachine);
  await player.wait(500);
  // Opening the machine's screen has put out its badge. It must be lit again after the days that
  // pass below.
  expect(isLit()).toBe(false);
  await player.close();
  await go(eGetWay.PUCKY);
  // Pays for 60 boxes. With the three at the start and the free one, that makes 64 draws, while
  // five rounds of twelve boxes need 60. Four are therefore left over.
  server.count(her, 'pay', 6_000);
  await player.wait(100);
  while (!re.isDone) await re.sendCmdPuckySummonReqMsg();
  // When all boxes have been opened, the player must not be asked to pay for more.
  await player.wait(3_000);
  while (player.screen !== 'PuckyView') await player.close();
  await player.tap('btnOpen');
  expect([re.round, re.count, player.screen, player.tip()]).toEqual([5, 4, 'PuckyView', '所有盲盒都已开启']);
  await player.close();
  // Long enough for the current round to end and the next to begin, which resets the round, the
  // draws, the free box and the opened boxes.
  await player.wait(5 * Day);
  await player.wait(1_000);
  expect(isLit()).toBe(true);
  await home();
  await go(eGetWay.PUCKY);
  expect([re.round, re.count, re.free, re.opened.size]).toEqual([1, 3, true, 0]);
});

it('egg machine: each draw reduces the stock, and nothing can be drawn from an empty machine', async () => {
  const { re } = EggMachineProxy;
  await go(eGetWay.EggMachine);
  const stock = re.getEggSurplusNum();
  const diamonds = player.owns(eItem.DIAMONDS);
  // Fixes the random numbers so that the draws have the same outcome in every run.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await player.tap('btnOne');
  expect([re.getEggSurplusNum(), diamonds - player.owns(eItem.DIAMONDS)]).toEqual([stock - 1, 60]);
  const activityId = 'eggMachine_0';
  // Draws ten at a time while at least ten are left. A stock of 100 would go from 99 to 9 in nine
  // requests.
  for (let left = stock - 1; left >= 10; left -= 10) await re.sendEggMachineBuy(activityId, 10);
  const left = re.getEggSurplusNum();
  // Fewer than ten are left, so a request for ten is refused as a whole and the message names the
  // remainder. Single draws then empty the machine.
  expect(await player.refusal(re.sendEggMachineBuy(activityId, 10))).toBe(`扭蛋机里只剩${left}枚扭蛋了`);
  while (re.getEggSurplusNum()) await re.sendEggMachineBuy(activityId, 1);
  await expect(re.sendEggMachineBuy(activityId, 1)).rejects.toBeTruthy();
  expect(re.getPrizeRecords()).toContain('奖池金额');
  vi.restoreAllMocks();
});

it('prize wheels: the first spin is free, others cost tokens, or diamonds if the player has no tokens', async () => {
  const wheels = LuckyTurnProxy.re;
  await go(eGetWay.LuckyTurn);
  const diamonds = player.owns(eItem.DIAMONDS);
  // Fixes the prize, so that the hand stops at a known angle, which is checked below.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await player.tap('btnOne');
  const { activityId = '' } = wheels.getAcviyityVo(eFnId.LuckyTurn) ?? {};
  // `dailyFreeCount` counts the free spins already used, not those left. It is 1 after this spin,
  // and no diamonds were spent.
  expect([wheels.getInfo(activityId)?.dailyFreeCount, diamonds - player.owns(eItem.DIAMONDS)]).toEqual([1, 0]);
  // The wheel's hand starts to turn immediately, and no dialog covers the wheel while the hand is turning.
  const hand = player.find('imgHand1');
  await player.wait(100);
  expect([player.screen, hand.rotation > 0]).toEqual(['LuckyTurnMain', true]);
  await player.wait(6_000);
  expect([player.screen, hand.rotation]).toEqual(['ItemRewardDialog', 330]);
  await player.close();
  await player.tap('btnOne');
  // The free spin is gone and there are no tokens yet, so this one costs 60 diamonds and raises
  // `diamondCount` to 1.
  expect([wheels.getInfo(activityId)?.diamondCount, diamonds - player.owns(eItem.DIAMONDS)]).toEqual([1, 60]);
  await player.wait(6_000);
  await player.close();
  await player.close();
  server.give(her, [[LUCKY_TOKEN, 10]]);
  await player.wait(100);
  await wheels.sendLuckyTurnDigs(activityId, 10);
  // Ten spins use up exactly the ten tokens. `diamondCount` stays at 1, which shows that tokens
  // are taken before diamonds.
  expect([player.owns(LUCKY_TOKEN), wheels.getInfo(activityId)?.diamondCount]).toEqual([0, 1]);
  await wheels.sendLuckyTurnProcessReward(activityId, 1);
  await expect(wheels.sendLuckyTurnProcessReward(activityId, 1)).rejects.toBeTruthy();
  await wheels.sendLuckyTurnRankLocalInfo(activityId);
  // The rank counts all spins alike: one free, one for diamonds and ten for tokens.
  expect(wheels.getRanks()[0].getValue()).toBe(12);
  await go(eGetWay.HouseTurntable);
  await player.tap('btnTen');
  // Ten spins at once don't use the free spin.
  expect(HouseTurntableProxy.re.getInfo()?.dailyFreeCount).toBe(0);
  vi.restoreAllMocks();
});

it('shows a badge for free spins and for tickets to claim, until the player has used or claimed them', async () => {
  // The order matters: each row of the expected result lists the badges in this order.
  const icons = [eFnId.LuckyTurn, eFnId.LuckyTurn159, eFnId.LuckyDraw];
  const lit = () => icons.map((fnId) => RPMgr.isShow(RPPathMgr.prePath(fnId)));
  await player.wait(2_000);
  // `seen` gets three snapshots: at the start, after the free spin and after claiming the tickets.
  // At each step one badge goes out and the others keep their state.
  const seen = [lit()];
  await go(eGetWay.LuckyTurn476);
  await player.tap('btnOne');
  await player.wait(1_000);
  seen.push(lit());
  await go(eGetWay.LuckyDraw);
  // Claims until no button is left, because a single unclaimed reward would keep the badge lit.
  while (player.sees('btnTake')) {
    await player.tap('btnTake');
    while (player.screen !== 'LuckyDrawMainView') await player.close();
  }
  seen.push(lit());
  expect(seen).toEqual([
    [true, true, true],
    [true, false, true],
    [true, false, false],
  ]);
});

it('lucky draw: tickets pay for draws, tasks give more tickets, and a button opens the cross-server contest', async () => {
  const { re } = LuckyDrawProxy;
  // Exactly enough for one single draw and one draw of ten.
  server.give(her, [[eItem.LUCK_DRAE_QUAN, 11]]);
  await player.wait(100);
  await go(eGetWay.LuckyDraw);
  await player.tap('btnOne');
  while (player.screen !== 'LuckyDrawMainView') await player.close();
  await player.tap('btnTen');
  while (player.screen !== 'LuckyDrawMainView') await player.close();
  expect(player.owns(eItem.LUCK_DRAE_QUAN)).toBe(0);
  // Taps again without tickets. The number must stay at 0, and whatever the tap opens is closed
  // before the next step.
  await player.tap('btnTen');
  expect(player.owns(eItem.LUCK_DRAE_QUAN)).toBe(0);
  while (player.screen !== 'LuckyDrawMainView') await player.close();
  await player.tap('btnTake', { row: 0 });
  // The reward of the first task is five tickets.
  expect(player.owns(eItem.LUCK_DRAE_QUAN)).toBe(5);
  while (player.screen !== 'LuckyDrawMainView') await player.close();
  await player.tap('btnCjRank');
  expect([player.screen, re.getDynamicActivityRank(701)?.activityName]).toEqual([
    'KFChallengeRankDetailView',
    '三城鸿运榜',
  ]);
});

it('treasure hunt: the first draw is free, others cost compasses, and many draws a day earn a reward', async () => {
  const { re } = DynamicTreasureProxy;
  server.give(her, [[eItem.TREASURE, 60]]);
  await go(eGetWay.DynamicTreasure);
  expect(player.screen).toBe('WelfareDialog');
  // Read from the player instead of assuming 60, so the checks below hold whatever the player
  // owned before.
  const compasses = player.owns(eItem.TREASURE);
  vi.spyOn(Math, 'random').mockReturnValue(0.3);
  await player.tap('btnFree');
  await player.wait(2_000);
  // The free draw leaves the number of compasses unchanged but counts towards the daily total.
  expect([player.screen, player.owns(eItem.TREASURE), re.countDaily]).toEqual(['ItemRewardDialog', compasses, 1]);
  await player.close();
  expect([player.sees('btnFree'), player.sees('btnOne')]).toEqual([false, true]);
  // With this box ticked the reward dialog is there right after the tap, without the two seconds
  // of the first draw.
  await player.tap('cbAnimation');
  await player.tap('cbTen');
  await player.tap('btnOne');
  // Ten draws cost nine compasses, and the daily total rises from 1 to 11.
  expect([player.screen, player.owns(eItem.TREASURE), re.countDaily]).toEqual(['ItemRewardDialog', compasses - 9, 11]);
  await player.close();
  await player.tap('btnReward');
  await player.tap('btnConfirm', { row: 0 });
  // The daily reward contains one compass, so the player is now 8 below the starting number
  // instead of 9.
  expect(player.owns(eItem.TREASURE)).toBe(compasses - 8);
  const { activityId } = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Treasure)!;
  // This reward was claimed through the dialog above, so a second claim must fail.
  await expect(re.sendDynamicTreasureDailyReward(activityId, 1)).rejects.toBeTruthy();
  await expect(re.sendDynamicTreasure(activityId, 1)).rejects.toBeTruthy();
  const letters = player.owns(eItem.WISH_DIAMOND_COIN);
  await re.sendDynamicTreasure(activityId, 3);
  expect(player.owns(eItem.WISH_DIAMOND_COIN)).toBe(letters + 3);
  vi.restoreAllMocks();
});
