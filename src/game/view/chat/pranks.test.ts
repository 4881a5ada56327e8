/** Tests pranks, which change how their victim looks in the chat for some minutes. */
import { beforeEach, expect, it, vi } from 'vitest';
import { noteDeed } from '../../../../sandbox/game/deeds';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { allGuilds, person } from '../../../../sandbox/game/guilds';
import type { OtherPlayer } from '../../../../sandbox/game/OtherPlayer';
import { dayOf, startOfDay } from '../../../../sandbox/game/serverZone';
import { Hour, Minute, Second } from '../../../core/defs/Constants';
import { eCHAT_TAB } from '../../../core/defs/eCHAT_TAB';
import { Lang } from '../../../core/text/Lang';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { ChatProxy } from '../../../model/chat/ChatProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * These IDs select the separate counts that `getPrankCount` returns. In `listTricks`, row 0
 * belongs to the first and row 1 to the second.
 */
const [FACES, SIGNBOARDS] = [1, 2];

let player: TestPlayer;
let server: GameServer;
let other: OtherPlayer;
const nameOf = (id: number) => server.world.byId(id)?.nickname ?? '';

// Each test starts in the dialog for `other`, who is on server 1 like the player, and with no
// prank played yet.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'ChatDialogView', args: [eCHAT_TAB.WORLD] }));
  other = await server.join('other');
  await player.open('ChatInteractDialog', { playerId: other.id, name: nameOf(other.id), serverId: 1 });
});

it('tells all players about a prank, and ends it after some minutes', async () => {
  // Read before the prank, because the label has to show the full number of attempts for the
  // comparison below.
  const before = player.text('lbCount', { list: 'listTricks', row: 0 });
  await player.tap('imgSign', { list: 'listTricks', row: 0 });
  expect(player.screen).toBe('ChatInteractPrank2Dialog');
  await player.tap('btnOk');
  // Reads what the other client received, so this fails if the server answers only the player who
  // sent the prank.
  const [{ prank }] = other.heard(CmdCode.PlayerPrankBc);
  expect([prank?.targetId, ChatProxy.re.getPrank(other.id)?.prankOptId]).toEqual([other.id, prank?.prankOptId]);
  // Only the count of the kind that was played goes down, from 3 to 2. The other kind keeps its 3.
  expect([before, GlobalData.player.getPrankCount(FACES), GlobalData.player.getPrankCount(SIGNBOARDS)]).toEqual([
    '×3',
    2,
    3,
  ]);
  // The extra second takes the clock past the ten-minute mark, so that the check doesn't fall
  // exactly on the moment when the prank ends.
  await player.wait(10 * Minute + Second);
  expect(ChatProxy.re.getPrank(other.id)).toBeNull();
});

it('shows the animation of a prank only once, even if the prank lasts beyond midnight', async () => {
  await player.open('MainCityView');
  const play = vi.spyOn(EffectHelper, 'playPrankEffect');
  // Waits until one minute before the next midnight on the server's clock. At 15:00, for example,
  // this is 8 hours and 59 minutes.
  await player.wait(startOfDay(dayOf(server.now()) + 1) - Minute - server.now());
  // Sent before midnight, so that the count of 3 at the end is the one for the new day, whatever
  // was used up before.
  await ChatProxy.re.sendPrankOther(other.id, 20);
  await other.ask(CmdCode.PrankOther, { targetId: player.id, prankOptId: 10 });
  // From 23:59 to 00:01. This crosses midnight but is much shorter than the ten minutes of a
  // prank, so option 10 must still be active afterwards.
  await player.wait(2 * Minute);
  // Counts only option 10, because the spy may also record the prank that the player sent.
  expect(play.mock.calls.filter(([optionId]) => optionId === 10)).toHaveLength(1);
  expect([ChatProxy.re.getPrank(player.id)?.prankOptId, GlobalData.player.getPrankCount(SIGNBOARDS)]).toEqual([10, 3]);
});

it('lists each prank with the guild of the player who played it', async () => {
  const [{ name, members }] = allGuilds(server);
  const victim = server.world.byId(other.id)!;
  noteDeed(server, victim, player.record, FACES);
  noteDeed(server, victim, person(server, members[0].playerId), FACES);
  const { history } = await other.ask(CmdCode.PrankQuery, { type: 2 });
  // The deed noted last comes first. The player has no guild, which gives the empty name.
  expect(history.map(({ guildName }) => guildName)).toEqual([name, '']);
});

it('sends the signboard prank only if the player has chosen a signboard, and at most three times a day', async () => {
  // Plays one signboard prank and returns to the first dialog. A negative `row` leaves out the
  // choice of a signboard. The loop closes whatever is still open, because the number of open
  // dialogs depends on whether the prank was sent.
  const play = async (row: number) => {
    await player.tap('imgSign', { list: 'listTricks', row: 1 });
    if (row >= 0) await player.choose('list', row);
    await player.tap('btnOk');
    while (player.screen !== 'ChatInteractDialog') await player.close();
  };
  await play(-1);
  expect([player.tip(), other.heard(CmdCode.PlayerPrankBc).length]).toEqual([Lang.p932, 0]);
  // Four attempts with a limit of three, so the last one must not reach the other player.
  for (const row of [0, 1, 2, 3]) await play(row);
  expect(other.heard(CmdCode.PlayerPrankBc)).toHaveLength(3);
  // A function, because the label is read twice: once when the attempts are used up and once on
  // the next day.
  const left = () => player.text('lbCount', { list: 'listTricks', row: 1 });
  const today = left();
  // The wait has to cross midnight on the server's clock, which 13 hours do from any time after
  // 11:00.
  await player.wait(13 * Hour);
  expect([today, left()]).toEqual(['×0', '×3']);
});

it('offers only pranks if the other player is on another server', async () => {
  expect([player.sees('btnFlower'), player.sees('btnBanned')]).toEqual([true, false]);
  await player.tap('btnFlower');
  expect(player.tip()).toBe(Lang.xf87);
  await player.close();
  // The different `serverId` is what marks this player as being on another server, as the setup
  // uses 1.
  await player.open('ChatInteractDialog', { playerId: 112, name: '远客', serverId: 2 });
  expect([player.sees('listTricks'), player.sees('btnFlower')]).toEqual([true, false]);
});
