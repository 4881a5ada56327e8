/** Tests stalls (摆摊) on the player's own server: players send teams there, earn items and attack each other. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { type Run, runsOf } from '../../../../sandbox/game/stalls';
import { staffOf } from '../../../../sandbox/game/talents';
import { Hour, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { type Image, stage } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { RPStallPath } from '../../../model/stall/RPStallPath';
import { StallProxy } from '../../../model/stall/StallProxy';
import { stallTeam } from '../../../model/stall/stallTeam';
import { strongest } from '../../../model/talent/teams';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { StallSpotItem } from './item/StallSpotItem';

/** ID of the stall that `takeStall` takes. If another team holds this stall, `takeStall` removes that team first. */
const FREE = 110;
const STAFF = '1_900002_1,1_900003_1,1_900004_1,1_900005_1,1_900006_1,1_900008_1,1_900009_1,1_900010_1';

let player: TestPlayer;
let server: GameServer;
/**
 * The client's record of the team that is out, or undefined if all teams are at home. The tests
 * compare it with run(), which reads the server's record.
 */
const team = () => StallProxy.re.teams.find(({ isOut }) => isOut);
/**
 * Undefined while nobody holds the stall. It is looked up at each call, because a run can be
 * replaced or removed during a test.
 */
const run = () => runsOf(server)[FREE];

// Starts each test with 500 diamonds and the talents for a team. The diamonds pay for a longer
// stay, and show in the test of wrong requests that nothing was taken.
beforeEach(async () => {
  const started = await game({
    open: 'StallArenaView',
    player: { level: 11, items: { [eItem.DIAMONDS]: 500 } },
  });
  player = started.player;
  server = started.server as GameServer;
  server.give(player.record, STAFF);
  await player.wait(1_000);
  // Closes the dialogs that present the new talents, however many there are, since they would
  // cover the buttons that the tests tap.
  while (player.screen === 'TalentGetDialog') await player.close();
});

/** Waits until the replay of a battle has ended. */
async function watch() {
  // Gives the replay time to open. Without this wait, the loop could find no battle screen yet and
  // end too early.
  await player.wait(3_000);
  while (/^Fight(Loading|Skill)?View$/.test(player.screen)) await player.wait(500);
  // The result dialog is still opening.
  await player.wait(500);
}

/** Takes a stall by tapping through the screens, as players do. */
async function takeStall() {
  await player.tap('btnEnter');
  // Removes the holder on the server only after the street is open. The client still has the old
  // state then, so the next line loads the page again before the tap on the spot.
  delete runsOf(server)[FREE];
  await StallProxy.re.sendCmdStallPageInfoReqMsg(1, 1);
  await player.wait(500);
  await player.tap('spot10');
  await player.tap('btnOneKey');
  await player.tap('btnStart');
  await watch();
}

it('shows a badge once the player has enough talents for a team', async () => {
  // Starts another game with a fresh account, because beforeEach has already given the first
  // player enough talents for a team.
  const lonely = await game({ account: 'lonely', open: 'StallArenaView', player: { level: 11 } });
  await lonely.player.wait(1_000);
  const isLit = () => RPMgr.isShow(RPStallPath.mainPath());
  const before = isLit();
  lonely.server.give(lonely.player.record, STAFF);
  await lonely.player.wait(2_000);
  expect([before, isLit()]).toEqual([false, true]);
});

// Checks both screens that show the number of teams. The screen has to stay the same, which proves
// that the text changes in place and not through reopening.
it.each(['StallArenaView', 'StallStreetView'])('%s shows a new team when a payment unlocks it', async (screen) => {
  if (screen === 'StallStreetView') await player.tap('btnEnter');
  const before = player.text('lbTeams');
  // Pushes the new payment total as the server would after a purchase, so the test needs no shop.
  // The middle number of the text then rises from 1 to 2.
  server.push(player.id, CmdCode.PlayerBc, { attr: [{ key: 'accCharge', type: 'int', intValue: 328 }] });
  await player.wait(100);
  expect([player.screen, before, player.text('lbTeams')]).toEqual([screen, '0/1/7', '0/2/7']);
});

it('keeps the text field of the chat within the screen', async () => {
  await player.tap('btnEnter');
  await player.tap('lbLine');
  const field = player.find('inputMsg');
  // Converts the lower edge of the field, not its upper one, to coordinates of the stage. A field
  // that begins on the screen but ends below it therefore fails.
  expect(field.toGlobal({ x: 0, y: field.height }).y).toBeLessThanOrEqual(stage.height);
});

it("sends the player's first six talents to the stall, and pays the income that the dialog has shown", async () => {
  expect(RPMgr.isShow(RPStallPath.mainPath())).toBe(true);
  await takeStall();
  expect([player.screen, player.text('txtStall')]).toEqual(['FightWinView', '4/每分钟']);
  await player.tap('btnOK');
  await player.wait(500);
  // The attack has cost one of ten units of strength, and the first number of the text now counts
  // the team that is out.
  expect([player.screen, player.owns(eItem.STALL_STRENGTH), player.text('lbTeams')]).toEqual([
    'StallStreetView',
    9,
    '1/1/7',
  ]);
  // Makes all attacks by simulated players fail.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await player.wait(10 * Minute);
  await player.tap('spot10');
  const shown = Number(player.text('lbCounted'));
  // Ten minutes at 4 a minute make 40.
  expect(shown).toBe(40);
  const before = player.owns(eItem.STALL_ITEM);
  await player.tap('btnEnd');
  await player.tap('btnConfirm');
  // Compares the payment with the number read from the dialog, so that the client's count and the
  // server's sum can't drift apart.
  expect([player.owns(eItem.STALL_ITEM) - before, team()]).toEqual([shown, undefined]);
});

it("frees the stall when the team's time is over, and reports this at the player's next visit", async () => {
  await takeStall();
  await player.tap('btnOK');
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await player.tap('spot10');
  await player.tap('btnDelay');
  // Without a team, the end time becomes 0 and the next check fails with a clear difference.
  const { endTime } = team() ?? { endTime: 0 };
  // The client has to take over the end time that the server has set for the longer stay.
  expect(endTime).toBe(run().endTime);
  await player.close();
  // Just under five hours are left after the extension. The pattern leaves out the seconds, which
  // depend on how long the taps took.
  expect(player.find<StallSpotItem>('spot10').lbTime.text).toMatch(/^04:59/);
  await player.tap('spot10');
  await player.wait(5 * Hour);
  // At 4 a minute, the team earns 240 an hour and 1200 in five hours. The items arrive without a
  // tap on btnEnd, and both sides have dropped the team.
  expect([player.owns(eItem.STALL_ITEM), team(), run()?.playerId]).toEqual([5 * 240, undefined, undefined]);
  // The dialog has been open all the time, so it has to switch from ending a run to starting one.
  expect([player.sees('btnEnd'), player.sees('btnStart')]).toEqual([false, true]);
  // Leaves the stall screens, so that opening them again counts as the next visit, which brings up
  // the report.
  await player.close();
  await player.close();
  await player.close();
  await player.open('StallArenaView');
  await player.wait(500);
  expect([player.screen, player.text('lbTotal')]).toEqual(['StallTipsView', '1200']);
});

it('reports an attack at the next visit, and lets the player attack in return', async () => {
  await takeStall();
  await player.tap('btnOK');
  await player.close();
  await player.close();
  // Leaves only one defender, so that the attackers are sure to win.
  run().talents = run().talents.slice(0, 1);
  // Lets the simulated players attack. With 0, as in the other tests, all their attacks would
  // fail.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  await player.wait(10 * Minute);
  // Brings back real random numbers once the attack is over, before the screens open.
  vi.restoreAllMocks();
  await player.open('StallArenaView');
  await player.wait(500);
  expect(player.screen).toBe('StallTipsView');
  await player.tap('btnAttack');
  // Follows the way from the report to the attack: the team screen has to offer the button, and
  // the button has to lead to the details of the stall.
  expect([player.screen, player.sees('btnAttack')]).toEqual(['StallTeamView', true]);
  await player.tap('btnAttack');
  expect(player.screen).toBe('StallDetailsView');
  await player.close();
  await player.tap('btnHistory');
  expect([player.screen, player.sees('btnAct')]).toEqual(['StallHistoryView', true]);
});

// Breaks one rule at a time and then checks that strength, diamonds and teams are as before. A
// server that took the price before checking the request would fail here.
it('refuses wrong requests, and takes no items for them', async () => {
  const six = strongest(stallTeam);
  const ask = (stallRefId: number, talentRefId: number[]) =>
    SocketClient.it.send(CmdCode.StallBattle, { stallRefId, talentRefId });
  // Sends five talents instead of six.
  await expect(ask(FREE, six.slice(1))).rejects.toBe(3201);
  // Sends six again, but with six[1] twice, so that counting the entries alone would not notice
  // it.
  await expect(ask(FREE, [...six.slice(1), six[1]])).rejects.toBe(3201);
  // Replaces one talent with an ID that isn't in STAFF, so the player doesn't own it.
  await expect(ask(FREE, [...six.slice(1), 900040])).rejects.toBe(3201);
  await expect(ask(999, six)).rejects.toBeDefined();
  const finish = { stallRefId: FREE, finish: true };
  // The player has no team at this stall, so there is nothing to finish.
  await expect(SocketClient.it.send(CmdCode.StallReward, finish)).rejects.toBe(3205);
  await expect(SocketClient.it.send(CmdCode.StallDelayBuy, { type: 1, teamRefId: 1 })).rejects.toBeDefined();
  expect([player.owns(eItem.STALL_STRENGTH), player.owns(eItem.DIAMONDS), team()]).toEqual([10, 500, undefined]);
});

it('gives part of the income to another player who takes the stall, and the rest to the former holder', async () => {
  await takeStall();
  await player.tap('btnOK');
  vi.spyOn(Math, 'random').mockReturnValue(0);
  await player.wait(60 * Minute);
  const friend = await server.join('friend', { level: 11 });
  const other = server.world.byId(friend.id) as Player;
  server.give(other, STAFF);
  // Raises the friend's talents so that this team beats the player's, whose levels stay as they
  // were given.
  for (const talent of staffOf(server, other).talents) talent.level = 60;
  const talentRefId = staffOf(server, other)
    .talents.slice(0, 6)
    .map((talent) => talent.talentRefId);
  const { result, reward } = await friend.ask(CmdCode.StallBattle, { stallRefId: FREE, talentRefId });
  await player.wait(500);
  // An hour at 4 a minute makes 240. The friend gets a fifth of it, 48, and the player keeps the
  // other 192, so nothing is lost or paid twice.
  expect([result?.isVictory, Number(reward?.count), player.owns(eItem.STALL_ITEM)]).toEqual([true, 48, 192]);
  // The stall has changed hands on the server, and the client has dropped its own team.
  expect([(run() as Run).playerId, team()]).toEqual([friend.id, undefined]);
});

it('changes the background when the player goes from street 1 of one area to street 1 of another', async () => {
  await player.open('StallStreetView', [1, 1]);
  await player.wait(500);
  const street = () => player.find<Image>('imgStreet').skin;
  const before = street();
  // Supplies a page of area 2 in place of the server's own answer, since the player is in area 1.
  // The street number stays 1, so a screen that compared only this number would keep the old
  // picture.
  server.answer(CmdCode.StallPageInfo, { stallArenaRefId: 2, stallPage: 1, infos: [{ stallRefId: 201 }] });
  await StallProxy.re.sendCmdStallPageInfoReqMsg(2, 1);
  await player.wait(500);
  // Compares only the part of the path that names the street, and so ignores folders and file
  // endings.
  expect([before, street()].map((path) => path.match(/street_\d/)?.[0])).toEqual(['street_1', 'street_2']);
});
