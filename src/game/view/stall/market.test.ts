/**
 * Tests the cross-server market (南唐商圈), where players of several servers fight for stalls: attacks, the replay of
 * battles, income, and last week's best players.
 */
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { marketRows, seatsOf } from '../../../../sandbox/game/stalls';
import { staffOf } from '../../../../sandbox/game/talents';
import { Day, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { tap } from '../../../engine/testing/pointer';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { KFStallMgr, type KFStallRef } from '../../../model/stall/KFStallMgr';
import { KFStallProxy } from '../../../model/stall/KFStallProxy';
import { StallProxy } from '../../../model/stall/StallProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/** ID of a stall whose defenders recover once after a defeat. */
const STARRED = 9001;
/**
 * Has eight entries, two more than the six talents that ids() picks for a team.
 */
const STAFF = '1_900002_1,1_900003_1,1_900004_1,1_900005_1,1_900006_1,1_900008_1,1_900009_1,1_900010_1';

let player: TestPlayer;
let server: GameServer;
/**
 * Looks up the server's side of slot 1 at each call, because its run changes during a test: it
 * belongs to the player after a victory, and is null once the team has finished.
 */
const seat = () => seatsOf(server)[`${STARRED}_1`];
/**
 * The client's side of the same stall. Comparing it with what the screens show proves that the
 * client has learned of a change.
 */
const stall = () => KFStallMgr.it.getStallVOByRefId(STARRED);

/**
 * Sets the level of all the player's talents. At level 300, they win every battle. At level 50, they only weaken the
 * defenders.
 */
function train(level: number) {
  // Writes straight into the server's records, so the level counts from the next battle on.
  for (const talent of staffOf(server, player.record).talents) talent.level = level;
  // Removes chance from the battles at level 300 only. The mock stays in place until afterEach
  // restores it.
  if (level === 300) vi.spyOn(Math, 'random').mockReturnValue(0);
}

// Without this, a fixed Math.random would leak from one test into the next.
afterEach(() => vi.restoreAllMocks());

beforeEach(async () => {
  const started = await game({ open: 'StallArenaView', player: { level: 15 } });
  player = started.player;
  server = started.server as GameServer;
  server.give(player.record, STAFF);
  await player.wait(1_500);
  // Other dialogs can open on top of the stall screen at the start. The tests need that screen in
  // front, so this closes whatever covers it.
  while (player.screen !== 'StallArenaView') await player.close();
});

/**
 * Attacks through the screens, as players do, and returns once the result of the first battle is
 * in front. If another battle follows, the test has to confirm the result and call watch() itself.
 */
async function attack() {
  const stallVo = stall();
  await player.open('KFStallSingleInfoView', { stallVo });
  await player.tap('btnGrab');
  await player.tap('btnOneKey');
  await player.tap('btnStart');
  await watch();
}

async function watch() {
  await player.wait(3_000);
  // Matches FightView, FightLoadingView and FightSkillView. The wait before the loop gives the
  // replay time to appear; otherwise the loop could end before the battle has begun.
  while (/^Fight(Loading|Skill)?View$/.test(player.screen)) await player.wait(500);
  // The result dialog is still opening.
  await player.wait(500);
}

// The second visit must stay on the stall screen, since the start of the game already counts as
// this week's visit.
it("shows last week's best players once a week", async () => {
  await player.close();
  await player.open('StallArenaView');
  await player.wait(500);
  expect(player.screen).toBe('StallArenaView');
  // Moves the saved time of the last showing back by seven days, which spares the test a week of
  // waiting.
  await CommonProxy.re.sendPlayerAppendInfoSave(CommonName.KfStallWeekPush, String(server.now() - 7 * Day));
  await player.close();
  await player.open('StallArenaView');
  await player.wait(500);
  expect(player.screen).toBe('KFStallWeekPushView');
  await player.tap('btnRank');
  expect(player.screen).toBe('StallRankNewView');
});

// Attacks the same slot twice, first with a weak team and then with a strong one. The health left
// after the defeat has to lie between 0 and 1, and the battle report has to name the same value.
it("doesn't heal the defenders between two attacks", async () => {
  train(50);
  await attack();
  expect(player.screen).toBe('KFStallLoseView');
  await player.tap('btnOK');
  await player.wait(500);
  // Falls back to full health, so that a missing stall or slot fails the check for worn < 1.
  const worn = stall()?.getInfo(1)?.health ?? 1;
  expect([player.screen, worn < 1, worn > 0]).toEqual(['StallArenaView', true, true]);
  await player.tap('btnHistory');
  await player.wait(500);
  // The report rounds to whole percent: a health of 0.637 appears as 64%.
  expect(player.text('txtReport', { row: 0 })).toContain(`${Math.round(100 * worn)}%`);
  await player.close();

  train(300);
  await attack();
  // The defenders recover once, so another battle follows.
  expect([player.screen, player.sees('lblNext'), player.sees('boxSuc')]).toEqual(['KFStallWinView', true, false]);
  await player.tap('btnOK');
  await watch();
  expect([player.screen, player.sees('boxSuc'), player.text('lblValue')]).toEqual(['KFStallWinView', true, '45/分钟']);
  // Taps without awaiting anything, so that the next check runs before any time has passed. After
  // a wait, the dialog would be gone and the check would prove nothing.
  tap(player.find('btnOK'));
  // While the last result disappears, the player doesn't see the battle again.
  expect(ViewMgr.it.getMediator('FightView')?.isVisible()).toBe(false);
  await player.wait(500);
  expect([player.screen, seat().run?.playerId, player.owns(eItem.STALL_STRENGTH)]).toEqual([
    'StallArenaView',
    player.id,
    8,
  ]);
});

it('pays for each minute in a slot, and allows only one slot at each stall', async () => {
  train(300);
  // Sends the request directly, because this test is about payment and not about the screens
  // before a battle.
  await KFStallProxy.re.sendKFStallBattle(STARRED, 1, ids());
  await watch();
  // Each confirmed victory can start another battle, so this goes on until the stall screen is
  // back in front.
  while (player.screen !== 'StallArenaView') {
    await player.tap('btnOK');
    await watch();
  }
  const again = { refId: STARRED, index: 1, talentRefId: ids() };
  // The player's team still holds a slot at this stall, so the server refuses another attack there
  // with code 3204.
  await expect(SocketClient.it.send(CmdCode.KfStallBattle, again)).rejects.toBe(3204);
  await player.wait(2 * Minute);
  const before = player.owns(eItem.STALL_ITEM);
  // A tap on the team in this list opens the cross-server market, and then the dialog for the team's slot.
  await player.choose('list', 0);
  const shown = [player.screen, player.text('lbTotal'), player.text('lbDelays')];
  expect(shown).toEqual(['KFStallMyInfoView', '21600', '3/3']);
  await player.tap('btnFinish');
  await player.tap('btnConfirm');
  await player.wait(300);
  // Two minutes at 45 a minute make 90. The check allows more, because time also passes while the
  // battles play and the dialogs open.
  expect([
    player.owns(eItem.STALL_ITEM) - before >= 90,
    seat().run,
    StallProxy.re.teams.some(({ isOut }) => isOut),
  ]).toEqual([true, null, false]);
});

it('shows and pays the income of the slot that the player has taken', async () => {
  train(300);
  const [refId, index] = [9005, 2];
  // The server pays by its own table and the client shows income from its own, so the test changes
  // the row in both.
  const rows = [marketRows.get(refId) as KFStallRef, KFStallMgr.it.getKFStallRef(refId) as KFStallRef];
  const { income } = rows[0];
  // The second number belongs to slot 2, so this slot has to show and pay 20 a minute.
  for (const row of rows) row.income = '60_20';
  // Runs even if an expectation fails, so that later tests find the old income in both tables.
  onTestFinished(() => {
    for (const row of rows) row.income = income;
  });
  await KFStallProxy.re.sendKFStallBattle(refId, index, ids());
  await watch();
  expect(player.text('lblValue')).toBe('20/分钟');
  const [team] = StallProxy.re.teams.filter(({ isOut }) => isOut);
  expect(StallProxy.re.getARPM(team)).toBe(20);
  await player.wait(10 * Minute);
  const before = player.owns(eItem.STALL_ITEM);
  await KFStallProxy.re.sendKFStallReward(refId);
  // Ten minutes at 20 a minute make 200. The seconds spent on watching the battle must not add to
  // this.
  expect(player.owns(eItem.STALL_ITEM) - before).toBe(200);
});

it("closes the dialog of the player's slot when another player takes the slot", async () => {
  train(240);
  // The player needs a sure victory with talents below level 300, and train() fixes the random
  // numbers only for level 300.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // The defenders of this stall don't recover after a defeat.
  const [refId, index] = [9009, 1];
  await KFStallProxy.re.sendKFStallBattle(refId, index, ids());
  await watch();
  await player.tap('btnOK');
  await player.wait(500);
  await player.open('KFStallMyInfoView', { stallVo: KFStallMgr.it.getStallVOByRefId(refId) });
  const before = player.screen;
  const friend = await server.join('friend', { level: 16 });
  const other = server.world.byId(friend.id) as Player;
  server.give(other, STAFF);
  const { talents } = staffOf(server, other);
  // Makes the friend stronger than the player, whose talents are at level 240, so that the friend
  // takes the slot in a single battle.
  for (const talent of talents) talent.level = 300;
  const talentRefId = talents.slice(0, 6).map((talent) => talent.talentRefId);
  const { occupy } = await friend.ask(CmdCode.KfStallBattle, { refId, index, talentRefId });
  await player.wait(500);
  // Nobody taps a close button after the friend's attack, so a return to the stall screen shows
  // that the dialog has closed by itself.
  expect([before, occupy, player.screen]).toEqual(['KFStallMyInfoView', true, 'StallArenaView']);
});

/**
 * Takes the first six talents in the server's order, not the six strongest.
 */
const ids = () =>
  staffOf(server, player.record)
    .talents.slice(0, 6)
    .map(({ talentRefId }) => talentRefId);
