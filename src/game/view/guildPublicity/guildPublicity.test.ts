/** Tests the guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Hour, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { GuildPublicityState } from '../../../core/defs/GuildPublicityState';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { GuildPublicityProxy } from '../../../model/guild/GuildPublicityProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPlayerGuildPublicityType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * These tests play the guild promotion alone, with a simulated partner and with a second real
 * connection. The setup joins guild 2 and opens the promotion from the city, so a test starts on
 * the main screen without a chosen type. State is read from the proxy, texts from the screen, and
 * what the partner learns from the messages they received.
 */
const { GUILD_PUBLICITY_COUNT, GUILD_CONTRIBUTION } = eItem;
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8, items: { [eItem.GOLD]: 5_000 } } }));
  await GuildProxy.re.sendGuildApplyReqMsg(2);
  await player.wait(500);
  await player.tap('imgPublicity');
  await player.wait(50);
});

const state = () => GuildPublicityProxy.re.guildPublicityState;

it('uses up the free daily promotions first, and then those that are restored over time', async () => {
  await player.tap('btnChoose');
  await player.tap('btnConfirm');
  await player.wait(50);
  // Kept before the loop, since the four starts below change all of these values except the state.
  const begun = [state(), player.text('lbCountTitle'), player.text('lbCount'), player.sees('boxConsume')];
  // Three starts use up the free promotions. The fourth takes one of the five restorable ones,
  // which leaves 4 and makes the price visible.
  for (let run = 0; run < 4; run++) {
    await player.tap('btnStart');
    await player.wait(50);
  }
  expect(begun).toEqual([GuildPublicityState.DOING, '每日免费次数:', '3', false]);
  expect([player.text('lbCountTitle'), player.text('lbCount'), player.sees('boxConsume')]).toEqual([
    '次数:',
    '4',
    true,
  ]);
  // The pattern needs hours, minutes and seconds. The panel leaves out the hours when less than
  // one is left, so this also checks that restoring takes at least an hour more.
  expect(player.text('lbRestore')).toMatch(/^\(\d\d:\d\d:\d\d后恢复1次\)$/);
  const before = player.owns(GUILD_PUBLICITY_COUNT);
  await player.wait(2 * Hour);
  expect([before, player.owns(GUILD_PUBLICITY_COUNT)]).toEqual([4, 5]);
  expect([player.owns(GUILD_CONTRIBUTION) > 0, GuildPublicityProxy.re.guildPublicityInfo?.progress]).toEqual([
    true,
    expect.any(Number),
  ]);
});

it('pairs the player with a simulated member if nobody else accepts the invitation', async () => {
  await player.tap('btnPartners');
  await player.wait(50);
  await player.tap('btnInvite');
  await player.wait(50);
  // An open invitation doesn't start the promotion: the state remains NO_START until somebody
  // joins.
  const waiting = [player.sees('boxInvite'), state()];
  await player.tap('btnAgain');
  // The second invitation comes too early, so the tip is read at once, before time moves on.
  const tip = player.tip();
  // Long enough for a simulated member to accept. The dialog then closes by itself, which is why
  // the main screen is expected below.
  await player.wait(16 * Second);
  expect([waiting, tip]).toEqual([[true, GuildPublicityState.NO_START], '30秒后才能再次发起邀请']);
  expect([player.screen, state(), GuildPublicityProxy.re.hasCoopPlayer()]).toEqual([
    'GuildPublicityMainView',
    GuildPublicityState.DOING,
    true,
  ]);
});

it('ends the guild promotion when the members have promoted the guild often enough', async () => {
  const { re } = GuildPublicityProxy;
  const count = re.row?.count ?? 0;
  const streets = server.world.state<Record<number, { progress: number }>>('guildStreets', () => ({}));
  // Fills up the streets directly on the server, whichever of them the guild is in. The client
  // doesn't notice this, so it has to request the info again.
  for (const street of Object.values(streets)) street.progress = count;
  await re.sendGuildPublicityInfo();
  expect([state(), player.sees('imgFinish'), player.sees('btnStart')]).toEqual([
    GuildPublicityState.FINISH,
    true,
    false,
  ]);
  // The refusal arrives as a tip. The request itself must not reject, or the await would fail the
  // test.
  await re.sendGuildPublicityCoChoose(5);
  expect(player.tip()).toBe('商会宣传已完成，不能参与');
});

it('pairs two players, and updates the progress for both when either of them promotes the guild', async () => {
  const friend = await server.join('friend', { level: 8 });
  await friend.ask(CmdCode.GuildApply, { guildId: 2 });
  // Choosing the cooperative type is what lists the friend as looking for a partner.
  await friend.ask(CmdCode.GuildPublicityTypeChoose, { type: CmdPlayerGuildPublicityType.GuildPublicityType_Coop });
  await player.tap('player2');
  await player.wait(50);
  const { hallInfos } = GuildPublicityProxy.re;
  // Finds the row by player id, since the friend's position among the entries isn't known.
  await player.tap('btnJoin', { row: hallInfos.findIndex((info) => info.player?.playerId === friend.id) });
  await player.tap('btnConfirm');
  await player.wait(50);
  // The newest broadcast to the friend must name the player as partner, so the pairing is checked
  // from both sides.
  const partner = friend.heard(CmdCode.PlayerGuildPublicityInfoBc).at(-1)?.playerInfo?.coopPlayer?.playerId;
  expect([player.screen, state(), partner]).toEqual(['GuildPublicityMainView', GuildPublicityState.DOING, player.id]);
  await friend.ask(CmdCode.GuildPublicityStart);
  await player.wait(50);
  const afterFriend = player.text('lbProgress');
  await player.tap('btnStart');
  await player.wait(50);
  // Only the part before the slash counts. The friend's start brings the total to 1 on the
  // player's screen, and the player's own start to 2.
  expect([afterFriend, player.text('lbProgress')].map((text) => text.split('/')[0])).toEqual(['1', '2']);
  expect(friend.heard(CmdCode.GuildPublicityInfoChangeBc).at(-1)?.guildInfo?.progress).toBe(2);
});

it('removes a cancelled invitation from the list when the player tries to accept it', async () => {
  const friend = await server.join('friend', { level: 8 });
  await friend.ask(CmdCode.GuildApply, { guildId: 2 });
  await friend.ask(CmdCode.GuildPublicityTypeChoose, { type: CmdPlayerGuildPublicityType.GuildPublicityType_Coop });
  await player.tap('player2');
  await player.wait(50);
  // Searches the current list at each call, so it gives the row while the invitation is listed and
  // -1 afterwards.
  const place = () => GuildPublicityProxy.re.hallInfos.findIndex((info) => info.player?.playerId === friend.id);
  const shown = place();
  // The friend cancels after the row was noted, so the player taps an invitation that no longer
  // exists. No pair is formed, and the partner dialog stays open.
  await friend.ask(CmdCode.GuildPublicityInviteCancel);
  await player.tap('btnJoin', { row: shown });
  await player.tap('btnConfirm');
  await player.wait(50);
  expect([shown >= 0, place(), player.screen]).toEqual([true, -1, 'GuildPublicityCooView']);
});
