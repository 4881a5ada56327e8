/** Tests bargaining (带货), where players sell products and then fight a rich buyer. */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { staffOf } from '../../../../sandbox/game/talents';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { BargainProxy } from '../../../model/bargain/BargainProxy';
import { BargainRefMgr } from '../../../model/bargain/BargainRefMgr';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { costOfTrick } from './item/BargainTrickItem';
import { scoreWidth } from './scoreWidth';

/**
 * Plays bargaining through the client's screens and proxy against the sandbox server. `start`
 * replaces the shared `player` and `server`, so each test that uses them must call it first.
 * `enter`, `sell` and `attack` then lead from the city to the end of a fight, in this order. Tests
 * compare money with an amount noted earlier, and attempts with the 3 that the player has after
 * `start`.
 */
const [WEAK, STRONG] = [1, 60];

let player: TestPlayer;
let server: GameServer;

/**
 * Adds up the dollars spent so far, so a test must note the value before an action and subtract it
 * afterwards.
 */
const spent = () => server.sum(player.record, 'spend', eItem.DOLLAR);
/**
 * Gives access to the server's own bargaining data. Tests write to it directly, for example to set
 * the score of the running attempt.
 */
const state = () => server.stateOf<any>(player.record, 'bargain', () => ({}));

/**
 * Logs in a player whose talents (staff members) have the level `talentLevel`, and who has the grades `stars` in the
 * bargaining stages.
 */
async function start(talentLevel: number, stars = [0], level = 12) {
  ({ player, server } = await game({ player: { level, items: { [eItem.DOLLAR]: 1_000_000 } } }));
  for (const talent of staffOf(server, player.record).talents) talent.level = talentLevel;
  // Entry 0 of `stars` belongs to stage 1. Setting `run` to null means that there is no unfinished
  // attempt to continue.
  Object.assign(state(), { stars, run: null });
  // The talent levels and grades were changed directly on the server, so the player logs in again
  // to get them in the client.
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
}

async function enter() {
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.Bargain);
  await player.wait(600);
}

/** Uses the most expensive sales trick again and again, until the opponent (a rich buyer) appears. */
async function sell() {
  while (player.sees('boxTrick')) {
    await player.tap('item3');
    // Longer than the 1,500 for which `BargainSelectTrickDialog` runs its tween, so that dialog is
    // gone before the loop looks for the tricks again.
    await player.wait(2_500);
    if (player.screen === 'BargainAppearDialog') await player.wait(2_500);
  }
}

async function attack() {
  await player.tap('imgBargain');
  // Polls until the fight is won or lost, but gives up without an error after 90 × 500 = 45,000.
  // Callers therefore have to check the screen themselves.
  for (let tries = 0; tries < 90 && !/Fight(Win|Lose)View/.test(player.screen); tries++) await player.wait(500);
  await player.tap('btnOK');
  await player.wait(1_000);
}

it('unlocks the second bargaining stage after the player has passed the first one', async () => {
  await start(STRONG);
  const before = spent();
  await enter();
  await player.tap('btnStart');
  // `item3` is the button for the fourth trick on offer, which has index 3. The price depends on
  // the current stage, so it is worked out while the attempt is running.
  const first = BargainProxy.re.info?.trickRefId[3] ?? 0;
  const [price] = costOfTrick(first);
  await player.tap('item3');
  expect([player.screen, spent() - before, player.owns(eItem.BargainNum)]).toEqual([
    'BargainSelectTrickDialog',
    price.count,
    2,
  ]);
  await player.wait(2_500);
  await sell();
  // Sets a score that is enough for the best grade, because the sales tricks on offer are random.
  state().run.score = 3_000;
  await attack();
  // The final score is expected to be 1.5 times the 3,000 set before the fight. Grade 5 is the SS
  // that quick clears require.
  expect([player.screen, player.text('lbScore'), BargainProxy.re.getLevelStar(1)]).toEqual([
    'BargainFinishDialog',
    '4500',
    5,
  ]);
  await player.close();
  await player.wait(300);
  expect(player.screen).toBe('BargainUnlockStageView');
  await player.close();
  await player.wait(600);
  // The main view already shows the second stage, while `getCurStage` is back at 0 because no
  // attempt is running.
  expect([player.screen, player.text('lblLv'), BargainProxy.re.getCurStage()]).toEqual([
    'BargainMainView',
    '巷口花集',
    0,
  ]);
});

it('uses only one sales trick after a double tap', async () => {
  await start(STRONG);
  // With this setting, choosing a trick is expected to leave the player in `BargainBattleView`. In
  // the first test, the same tap leads to `BargainSelectTrickDialog`.
  await CommonProxy.re.sendPlayerAppendInfoSave('BargainSkip', 'true', true);
  await enter();
  await player.tap('btnStart');
  const before = spent();
  const [price] = costOfTrick(BargainProxy.re.info?.trickRefId[3] ?? 0);
  await player.tapTwice('item3');
  // If the second tap counted too, the amount spent would include the price of another trick.
  expect([player.screen, spent() - before]).toEqual(['BargainBattleView', price.count]);
});

it('continues an unfinished bargaining attempt for free, even after a lost battle', async () => {
  await start(WEAK);
  await enter();
  await player.tap('btnStart');
  // With talents at level 1, starting asks for a confirmation, which the tests with strong talents
  // don't have to tap.
  await player.tap('btnConfirm');
  await player.wait(600);
  if (player.screen === 'CommonAlertDialog') await player.tap('btnConfirm');
  await sell();
  await attack();
  expect([player.screen, player.sees('boxBoss')]).toEqual(['BargainBattleView', true]);
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await enter();
  // After the new login, `enter` leads straight back to the battle. The player still has 2
  // attempts, so continuing hasn't taken another one.
  expect([player.screen, player.sees('boxBoss'), player.owns(eItem.BargainNum)]).toEqual([
    'BargainBattleView',
    true,
    2,
  ]);
  // Ends the attempt without beating the buyer, which still gives the stage grade 1.
  await player.tap('imgFinish');
  await player.tap('btnConfirm');
  await player.wait(600);
  expect([player.screen, BargainProxy.re.getLevelStar(1)]).toEqual(['BargainFinishDialog', 1]);
});

it('passes a stage automatically, and collects the rewards of an earlier stage without playing it again', async () => {
  await start(STRONG, [5, 0], 13);
  await enter();
  await player.tap('cbAuto');
  expect([player.text('btnStart'), player.hasBadge('btnQuick')]).toEqual(['一键带货', false]);
  await player.tap('btnStart');
  // Grade 4 is S, the lowest grade that unlocks the next stage. The automatic run takes one of the
  // 3 attempts.
  expect([player.screen, BargainProxy.re.getLevelStar(2) >= 4, player.owns(eItem.BargainNum)]).toEqual([
    'BargainFinishDialog',
    true,
    2,
  ]);
  await player.close();
  await player.wait(300);
  await player.close();
  await player.wait(600);
  // Goes back to an earlier stage, because the quick clear is for a stage that already has its
  // grade.
  await player.tap('btnLeft');
  await player.wait(400);
  await player.tap('btnQuick');
  await player.tap('btnConfirm');
  // `BargainQuickDialog` sets the count to the largest number allowed. Both remaining attempts go
  // into one request, which leaves 0.
  await player.tap('btnMax');
  await player.tap('btnOK');
  await player.wait(1_500);
  expect([player.screen, player.owns(eItem.BargainNum)]).toEqual(['BargainFastRewardView', 0]);
});

it('offers to buy attempts if the player has completed all stages and has no attempts left', async () => {
  const stages = BargainRefMgr.it.getStages().length;
  await start(WEAK, Array(stages).fill(5), 20);
  // Adds the negative of what the player owns, which brings the number of attempts to exactly 0.
  server.stack(player.record, eItem.BargainNum, -player.owns(eItem.BargainNum));
  await enter();
  await player.tap('btnStart');
  expect(player.screen).toBe('CommonBuySelectAdDialog');
});

it.each<[what: string, stars: number[], steps: number, button: string, tip: string]>([
  ['the previous stage has a grade below S', [5, 3], 1, 'btnStart', '前一关卡达到s解锁'],
  ['there is no previous stage for a quick clear', [0], 0, 'btnQuick', '无可扫荡关卡'],
  ['a quick clear needs grade SS in the previous stage', [4, 0], 0, 'btnQuick', '需要上一关达到ss才能扫荡上关'],
  ["the player's level is too low for a quick clear", [5, 5, 5, 5, 0], 0, 'btnQuick', '身份等级不足'],
])("shows why the player can't start: %s", async (_, stars, steps, button, tip) => {
  await start(WEAK, stars);
  await enter();
  // `steps` counts the taps to the right from the stage that is shown first. With grades 5 and 3,
  // one tap leads to the stage that is locked because of the 3.
  for (let step = 0; step < steps; step++) {
    await player.tap('btnRight');
    await player.wait(400);
  }
  await player.tap(button);
  expect([player.tip(), player.screen, player.owns(eItem.BargainNum)]).toEqual([tip, 'BargainMainView', 3]);
});

it('takes nothing from the player if the server refuses a request', async () => {
  // Grade 4 in stage 1 is enough to start stage 2 but too low for a quick clear, so both rules can
  // be checked with the same player.
  await start(STRONG, [4, 0]);
  const { re } = BargainProxy;
  const before = spent();
  // These are functions, so that each request is sent only after the previous one has been
  // refused.
  const refused = [
    () => re.send3603(3),
    () => re.send3603(99),
    () => re.send3602(1, 1),
    () => re.send3604(1),
    () => re.send3605(false),
  ];
  const tips: unknown[] = [];
  for (const ask of refused) tips.push(await player.refusal(ask()));
  // This request succeeds and uses one attempt. The requests after it are refused for reasons that
  // need a running attempt.
  await re.send3603(2);
  // Finds an id that isn't on offer, which works as long as the offer doesn't contain all five
  // ids.
  const foreign = [1, 2, 3, 4, 5].find((id) => !re.info?.trickRefId.includes(id)) as number;
  for (const ask of [() => re.send3604(foreign), () => re.send3605(true), () => re.send3603(1), () => re.send3609(1)])
    tips.push(await player.refusal(ask()));
  expect([...tips, spent() - before, player.owns(eItem.BargainNum)]).toEqual([
    '关卡尚未解锁',
    '没有这一关',
    '关卡达到SS评级才能扫荡',
    '现在没有带货',
    '现在没有带货',
    '这个带货方式现在用不了',
    '大富豪还没有露面',
    '另一场带货还没有结束',
    '另一场带货还没有结束',
    0,
    2,
  ]);
});

it('lets the player choose a sales trick again after the server has refused the request', async () => {
  await start(STRONG);
  await enter();
  await player.tap('btnStart');
  server.answer(CmdCode.BargainSelectTrick, error(103));
  await player.tap('item0');
  // Noted before the second tap, because that tap changes the screen.
  const refused = [player.screen, player.tip()];
  // Removes the prepared error, so the server handles the next request normally.
  server.answer(CmdCode.BargainSelectTrick, null);
  await player.tap('item0');
  expect([...refused, player.screen]).toEqual(['BargainBattleView', '功能尚未开启', 'BargainSelectTrickDialog']);
});

it('shows the badge for bargaining until the player uses an attempt', async () => {
  await start(STRONG);
  const badge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.Bargain));
  await player.wait(500);
  const seen = [badge()];
  await BargainProxy.re.send3603(1);
  // The badge follows the number of attempts with a throttle, so it needs time to change. It shows
  // with 3 attempts and disappears with 2.
  await player.wait(500);
  expect([...seen, badge()]).toEqual([true, false]);
});

// Each of the four steps between grades is worth 456 / 4 = 114. A score of 3,500 fills one and a
// half steps: 124 + 1.5 × 114 = 295. Scores outside the thresholds stay at 124 or 580.
it.each([
  [1_000, 124],
  [3_500, 295],
  [7_000, 580],
])('for a score of %i, makes the score bar %i layout pixels long', (score, width) => {
  expect(scoreWidth(score, [2_000, 3_000, 4_000, 5_000, 6_000])).toBe(width);
});
