/**
 * Tests the climbing tower, where players beat guards and take treasures, from its icon in the city to the last stage.
 */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { staffOf } from '../../../../sandbox/game/talents';
import { climbingRef } from '../../../../sandbox/tables/climbing';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { stage } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ClimbingProxy } from '../../../model/climbing/ClimbingProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
let server: GameServer;

/**
 * Looked up at each call, because the activity is known only after the player has entered the
 * game. Returns an empty string if there is no such activity.
 */
const activityId = () => DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.Climbing)?.activityId ?? '';
const menu = `MainCityIconItem${eFnId.WeekendFrenzy}`;
const icon = `MainCitySmallIconItem${eFnId.Climbing}`;

/** Enters the game with all talents at the given level, after `passed` stages of the climbing tower. */
async function start(talentLevel: number, passed = 0) {
  // The order matters: the first login makes the activity ID available, then the state is changed
  // on the server, and the second login lets the client load it.
  ({ player, server } = await game({ player: { level: 13 } }));
  for (const talent of staffOf(server, player.record).talents) talent.level = talentLevel;
  server.stateOf<any>(player.record, 'activities', () => ({}))[activityId()] = { done: {}, own: { passed } };
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
}

/**
 * Starts a fight and returns the name of the result screen. It checks every 500 ms, up to 90
 * times, so for at most 45 seconds. If no result appears, it returns another screen's name, and
 * the caller's expectation fails.
 */
async function fight() {
  await player.tap('btnChallenge');
  for (let tries = 0; tries < 90 && !/Fight(Win|Lose)View/.test(player.screen); tries++) await player.wait(500);
  // Kept before the tap on `btnOK`, which leaves the result screen.
  const { screen } = player;
  await player.tap('btnOK');
  await player.wait(1_000);
  return screen;
}

/**
 * The walk itself takes at most three legs of 200 ms, but then the tower may scroll by 3 pixels a
 * frame. The view ignores its buttons until this ends, so the wait is generous.
 */
async function go() {
  await player.tap('btnGoto');
  await player.wait(8_000);
}

it('opens the climbing tower from the city, and shows two guards before the first treasure', async () => {
  await start(200);
  await player.tap(menu);
  await player.tap(icon);
  await player.wait(500);
  await go();
  // The entries are evaluated from left to right, so the fight takes place between the two
  // readings of `player.screen`.
  expect([player.screen, await fight(), player.screen]).toEqual([
    'ClimbingMainView',
    'FightWinView',
    'ClimbingMainView',
  ]);
  await go();
  await fight();
  await go();
  // The third stage has a treasure instead of a guard, so `btnReward` takes the place of
  // `btnChallenge`. The balance is read first to measure only this reward.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('btnReward');
  expect([player.screen, player.owns(eItem.DIAMONDS) - before]).toEqual(['ItemRewardDialog', 30]);
  await player.close();
  await player.wait(300);
  expect([player.sees('btnGoto'), ClimbingProxy.re.refIds]).toEqual([true, [1, 2, 3]]);
});

it('lets the player fight again after a defeat or an error reply', async () => {
  // Talents of level 1 are too weak for the first guard, while the other tests use level 200 to
  // win.
  await start(1);
  await player.open('ClimbingMainView');
  await player.wait(500);
  await go();
  expect(await fight()).toBe('FightLoseView');
  server.answer(CmdCode.Climbing, error(103));
  // There is no `go()` here: after a defeat the player still stands in front of the same guard.
  await player.tap('btnChallenge');
  // Read before the next fight, which could replace the tip. The length of 0 shows that neither
  // the defeat nor the error counted as a passed stage.
  const refused = [player.tip(), ClimbingProxy.re.refIds.length];
  server.answer(CmdCode.Climbing, null);
  expect([...refused, await fight()]).toEqual(['功能尚未开启', 0, 'FightLoseView']);
});

it('refuses requests that skip a stage or contain an unknown activity ID', async () => {
  await start(200);
  const tips: unknown[] = [];
  // No stage is passed yet, so only stage 1 would be accepted. The first two requests have the
  // right activity but the wrong stage, and the third has the right stage but an unknown activity.
  for (const [id, refId] of [
    [activityId(), 2],
    [activityId(), 99],
    ['climbing_99', 1],
  ] as const) {
    ClimbingProxy.re.sendClimbing(id, refId);
    await player.wait(50);
    tips.push(player.tip());
  }
  expect([...tips, ClimbingProxy.re.refIds]).toEqual(['要一关一关地闯', '要一关一关地闯', expect.any(String), []]);
});

it('hides the badge and the icon of the climbing tower when all stages are passed', async () => {
  // Leaves exactly one stage, so that a single request completes the tower.
  await start(200, climbingRef.length - 1);
  await player.wait(500);
  const badge = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.Climbing));
  // Opens the menu, looks for the icon and closes the menu again, so that the second call starts
  // from the same state as the first.
  const isOffered = async () => {
    await player.tap(menu);
    const isShown = player.sees(icon);
    // A tap outside the menu closes it.
    tap(stage, 5, 5);
    await player.wait(100);
    return isShown;
  };
  const seen = [badge(), await isOffered()];
  // Sends the request for the last stage directly, without opening the tower and walking there.
  ClimbingProxy.re.sendClimbing(activityId(), climbingRef.length);
  await player.wait(500);
  await player.close();
  await player.wait(500);
  seen.push(badge(), await isOffered());
  await player.open('ClimbingMainView');
  await player.wait(500);
  // With no stage left, the button stays visible but gray, and a tap on it only shows a tip.
  await player.tap('btnChallenge');
  expect([...seen, player.tip()]).toEqual([true, true, false, false, '已通关']);
});
