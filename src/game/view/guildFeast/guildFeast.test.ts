/**
 * Tests the guild feast (花朝宴), from the vote for a host to the feast itself. The player leads the guild and is the
 * host.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { allGuilds, enter, leave } from '../../../../sandbox/game/guilds';
import { Day, Hour, Minute, Second } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { runCallback } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { ManorProxy } from '../../../model/manor/ManorProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdGuildFeastStatus } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { FireWorksEffectUtils } from '../building/FireWorksEffectUtils';
import { ManorFurnitureManager } from '../manor/view/ManorFurnitureManager';

/**
 * The feast's status follows the days of the week. The tests see Guild_Feast_Apply late on
 * Tuesday, Guild_Feast_Vote just after midnight, Guild_Feast_Task on Thursday and Guild_Feast_Open
 * on Sunday.
 */
const { Guild_Feast_Apply, Guild_Feast_Vote, Guild_Feast_Task, Guild_Feast_Open } = CmdGuildFeastStatus;
const merchant = {
  level: 9,
  items: { [eItem.DIAMONDS]: 2_000, [eItem.GOLD]: 50_000, [eItem.GUILD_CONTRIBUTION]: 500 },
};
/** Days counted from the Monday (0) of the week in which a test begins. Each test begins on Thursday at noon. */
const [THURSDAY, SUNDAY, NEXT_TUESDAY, NEXT_THURSDAY] = [3, 6, 8, 10];

/** Id of a simulated player who has a large manor. */
const NEIGHBOUR = 111;

/**
 * `comesOn` replaces both `player` and `server`, so a test must use these variables directly and
 * not keep a copy from before the jump.
 */
let player: TestPlayer;
let server: GameServer;
/**
 * Milliseconds from Thursday noon that `comesOn` has already skipped. Time spent in `player.wait`
 * isn't included, so the clock runs ahead of the hour named in `comesOn` by the sum of all waits,
 * beginning with the four minutes in `beforeEach`.
 */
let passed = 0;

/**
 * A function instead of a constant, so that each use reads the proxy as it is after the latest
 * login.
 */
const feast = () => GuildFeastProxy.re;
const status = () => feast().getGuildFeastVO()?.status;

beforeEach(async () => {
  // Each test gets a new server, so the skipped time must start from 0 again. Otherwise `comesOn`
  // would subtract the jump of the previous test.
  passed = 0;
  ({ player, server } = await game({ player: merchant }));
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  await GuildProxy.re.sendGuildCreateReqMsg(1, '青梅社', '煮酒论价', true);
  await player.wait(4 * Minute);
});

/** Logs the player in again at a later time, and opens the screen of the guild feast. */
async function comesOn(day: number, hour: number) {
  await player.leave();
  // Fractions of an hour work, too: 20.5 means 20:30. For NEXT_TUESDAY at 23, this gives (8 - 3)
  // days + 11 hours = 131 hours.
  const target = (day - THURSDAY) * Day + (hour - 12) * Hour;
  // Moves the clock only by the part that hasn't been skipped yet, so the calls in a test must go
  // forward in time. After THURSDAY at 13 (1 hour), SUNDAY at 13 (73 hours) adds 72 hours.
  server.ahead(target - passed);
  passed = target;
  // Passing the same server keeps the guild, its donations and the votes; only the client starts
  // again.
  ({ player, server } = await game({ server }));
  await player.open('GuildFeastMain');
}

it('lets members apply as host, and vote from the next day on', async () => {
  await comesOn(NEXT_TUESDAY, 23);
  const seen: unknown[] = [status(), player.sees('btnRank')];
  await player.tap('btnApply');
  seen.push(feast().getGuildFeastVO()?.getVoteInfos().length, player.text('lbState'));
  // Goes from about 23:04 on Tuesday to 00:04 on Wednesday, which ends the time for applications.
  await player.wait(Hour);
  ViewMgr.it.popAll();
  await player.open('GuildFeastMain');
  seen.push(status(), player.text('lbTickets'));
  // The player's own application is the only one, so row 0 is the player, who votes for themself.
  const vote = { list: 'listSimple', row: 0 };
  await player.tap('btnVote', vote);
  await player.tap('btnConfirm');
  await player.close();
  // The second vote for the same candidate must be refused without using up a ticket: the count
  // goes from 2 to 1 with the first vote and stays there.
  await player.tap('btnVote', vote);
  seen.push(player.text('lbTickets'), player.text('btnVote', vote), player.tip());
  expect(seen).toEqual([
    ...[Guild_Feast_Apply, false, 1, '您已报名，静候众人推选'],
    ...[Guild_Feast_Vote, '2', '1', '已投票', '已给该玩家投过票了'],
  ]);
  // The hour waited above comes on top of the jump of 157 - 131 = 26 hours, so this is about 02:04
  // on Thursday. The player wins as the only candidate.
  await comesOn(NEXT_THURSDAY, 1);
  expect([status(), feast().getGuildFeastVO()?.host?.playerId]).toEqual([Guild_Feast_Task, player.id]);
});

it('chooses a feast host with a manor in every guild of simulated players', async () => {
  const friend = await server.join('friend', { level: 8 });
  const her = server.world.byId(friend.id)!;
  const guilds = allGuilds(server).filter(({ members }) => members.every(({ playerId }) => playerId !== player.id));
  const seen = [];
  for (const guild of guilds) {
    // Joins through the server's own helpers, without an application. The friend must be a member
    // while she asks, because the request names no guild, and she leaves again before the next
    // one.
    enter(server, guild, her);
    const { guildFeast } = await friend.ask(CmdCode.GuildFeastInfo, {});
    const targetId = guildFeast?.host?.playerId;
    // Without a host there is no visit, and the guild counts as false below instead of stopping
    // the loop with an error.
    const visit = targetId ? await friend.ask(CmdCode.HomeVisitOther, { targetId }) : undefined;
    seen.push(!!visit?.open && visit.home.length > 0);
    leave(server, guild, her);
  }
  expect(seen).toEqual(guilds.map(() => true));
});

it('serves a dish once members have donated enough of it, and rewards the player for donations', async () => {
  await comesOn(THURSDAY, 13);
  const [first, second] = GuildFeastRefMgr.it.getTaskRefs();
  for (const { itemId } of [first, second]) server.give(player.record, [[itemId, 20]]);
  await player.wait(50);
  await player.tap('btnDonate', { list: 'listTask', row: 0 });
  await player.tap('btnMax');
  await player.tap('btnDonate');
  // Read before the tap on `btnAuto`, to show that donating the first dish by hand leaves the
  // second one locked.
  const given = [player.tip(), feast().isUnlockEnjoy(first.refId), feast().isUnlockEnjoy(second.refId)];
  await player.tap('btnAuto');
  await player.wait(50);
  expect([...given, feast().isUnlockEnjoy(second.refId)]).toEqual(['捐献成功', true, false, true]);
  await player.tap('btnAuto');
  expect(player.tip()).toBe('暂无可捐献料理');
  // Measured after all donations, so that the difference of 20 comes from the claimed reward
  // alone.
  const before = player.owns(eItem.GUILD_CONTRIBUTION);
  await player.tap('btnDonateReward');
  await player.tap('btnGet', { row: 0 });
  expect([player.owns(eItem.GUILD_CONTRIBUTION) - before, feast().getPlayerInfo()?.rewardDonate]).toEqual([20, [1]]);
});

it("holds the feast in the host's manor, at the time that the host chooses", async () => {
  await comesOn(THURSDAY, 13);
  const [cake] = GuildFeastRefMgr.it.getTaskRefs();
  server.give(player.record, [[cake.itemId, 20]]);
  // Unlocks one dish in advance. Without it, the check that dishes are served and the request to
  // eat the cake would depend on what other members donate.
  await feast().sendGuildFeastDonateReq(cake.itemId, 20);
  await comesOn(SUNDAY, 13);
  expect([status(), player.sees('boxTime'), player.find('btnEnter').gray]).toEqual([Guild_Feast_Open, true, true]);
  // Until now the feast has the status Guild_Feast_Open, but its countdown is still running and
  // the button to enter is gray. Choosing the present time lets the player in after the wait.
  await feast().sendGuildFeastSetOpenTime(server.now());
  await player.wait(90 * Second);
  await player.tap('btnEnter');
  await player.wait(2 * Second);
  const guests = feast().getGuildFeastVO()?.getAttendPlayers().length ?? 0;
  // Returns how many dishes the player has eaten, and how many the feast offers.
  const tables = () => player.text('lbTask').split('/').map(Number);
  const served = tables()[1];
  expect([player.screen, tables()[0], served > 0, guests > 1]).toEqual(['ManorGuildFeastView', 0, true, true]);

  await feast().sendGuildFeastEnjoyCuisine(cake.refId);
  // Each dish can be eaten only once, so the second request fails and the counter shows 1, not 2.
  await expect(feast().sendGuildFeastEnjoyCuisine(cake.refId)).rejects.toThrow();
  await player.close();
  expect(tables()).toEqual([1, served]);
  await player.wait(11 * Minute);
  // Closes whatever has opened on top during the eleven minutes, so that the next `close` leaves
  // the feast itself.
  while (player.screen !== 'ManorGuildFeastView') await player.close();
  // Leaving pays for the time spent at the feast. Measuring just before it separates these 30 from
  // what the player received earlier.
  const stayed = player.owns(eItem.GUILD_CONTRIBUTION);
  await player.close();
  await player.wait(500);
  expect([player.screen, player.owns(eItem.GUILD_CONTRIBUTION) - stayed, ManorProxy.re.isInMyHome()]).toEqual([
    'GuildFeastMain',
    30,
    true,
  ]);

  // When the player visits another manor, the feast's screen closes, and the other manor is shown with its furniture.
  await player.tap('btnEnter');
  await player.wait(2 * Second);
  ManorProxy.re.visitPlayerManor(NEIGHBOUR);
  await player.wait(2 * Second);
  // Closing the feast's screen calls `backToMyHome`. The checks below make sure that this neither
  // ends the new visit nor removes the furniture of the manor that is now shown.
  const isLeft = !ViewMgr.it.getMediator('ManorGuildFeastView');
  const room = ManorProxy.re.getFavourite();
  const piece = ManorFurnitureManager.ins(room?.areaId).getFurniture(room?.infoList[0]?.refId ?? 0, 0);
  expect([player.screen, isLeft, ManorProxy.re.isInMyHome(), !!piece]).toEqual(['ManorMain', true, false, true]);
});

it('tells members at once about new guests, fireworks, and guests who were removed from the guild', async () => {
  const friend = await server.join('friend', { level: 8 });
  await friend.ask(CmdCode.GuildApply, { guildId: GlobalData.player.guildId });
  const friendId = server.world.byOpenId('friend')?.playerId ?? 0;
  await comesOn(SUNDAY, 20);
  await feast().sendGuildFeastEnter();
  await player.wait(2 * Second);
  // Reads the guest list in the player's client, not on the server, so it changes only when news
  // about the friend has arrived.
  const isThere = () =>
    !!feast()
      .getGuildFeastVO()
      ?.getAttendPlayers()
      .some(({ playerId }) => playerId === friendId);
  const seen = [isThere()];
  await friend.ask(CmdCode.GuildFeastEnter, {});
  await player.wait(50);
  seen.push(isThere());
  // The friend's level is too low to own a manor, but they can visit the manors of other members.
  const { open } = await friend.ask(CmdCode.HomeVisitOther, { targetId: player.id });
  await feast().sendGuildFeastFirework(1);
  expect([open, friend.heard(CmdCode.GuildFeastFireworkBc).length]).toEqual([true, 1]);
  await GuildProxy.re.sendGuildKickMemberReqMsg(friendId);
  // The client sends this when the feast's screen closes, so it must succeed even without a guild.
  await friend.ask(CmdCode.GuildFeastLeave, {});
  await player.wait(50);
  expect([...seen, isThere()]).toEqual([false, true, false]);
});

it('shows the rewards for fireworks only after all fireworks have ended', async () => {
  await comesOn(SUNDAY, 20);
  await player.tap('btnEnter');
  await player.wait(2 * Second);
  await player.tap('btnFirework');
  // The replacement never calls its callback, so every firework counts as still playing until the
  // loop below ends it.
  const burst = vi.spyOn(FireWorksEffectUtils, 'playCyclicityFire').mockImplementation(() => undefined);
  // Another player's firework is still playing when the player sets off one.
  server.push(player.id, CmdCode.GuildFeastFireworkBc, { playerId: NEIGHBOUR, playerName: '温小炉', count: 1 });
  await player.tap('btnLight');
  const seen = [];
  // There are two calls, one for each firework. Ending the first lowers the view's count from 2 to
  // 1, so no dialog may appear yet; ending the second lowers it to 0 and opens the dialog.
  for (const [, ended] of burst.mock.calls) {
    await player.wait(Second);
    seen.push(player.screen);
    runCallback(ended);
  }
  burst.mockRestore();
  await player.wait(Second);
  // The rewards for the player's own firework come first, although the other player's was set off
  // earlier.
  expect([...seen, player.text('lbExtraReward')]).toEqual([
    'ManorGuildFeastView',
    'ManorGuildFeastView',
    '你燃放了1个烟花',
  ]);
});

it('tells the player how many fireworks are left if they try to set off more', async () => {
  await comesOn(SUNDAY, 20);
  await feast().sendGuildFeastEnter();
  await feast().sendGuildFeastFirework(10);
  await feast().sendGuildFeastFirework(5);
  // 15 are used up and 5 are left. A request for 10 is refused as a whole, so the next request for
  // 5 still succeeds and brings the total to 20.
  const refused = await player.refusal(feast().sendGuildFeastFirework(10));
  await feast().sendGuildFeastFirework(5);
  expect([refused, await player.refusal(feast().sendGuildFeastFirework(1))]).toEqual([
    '今晚只能再燃放5支烟花',
    '次数已用完',
  ]);
});

it('adds up the rewards for several fireworks of other players, and closes the feast at midnight', async () => {
  const friend = await server.join('friend', { level: 8, items: { [eItem.GOLD]: 10_000 } });
  await friend.ask(CmdCode.GuildApply, { guildId: GlobalData.player.guildId });
  await comesOn(SUNDAY, 20);
  await player.tap('btnEnter');
  await player.wait(2 * Second);
  await friend.ask(CmdCode.GuildFeastEnter, {});
  const seen: unknown[] = [];
  await player.open('ChatDialogView');
  await friend.ask(CmdCode.GuildFeastFirework, { count: 1 });
  await player.wait(2 * Second);
  // The rewards don't cover the chat while the player is writing there.
  seen.push(player.screen);
  // Closing the chat makes the view try again to show the rewards that it held back.
  await player.close();
  await player.wait(Second);
  // The dialog for the first firework is still open, so these two wait and are then shown
  // together, as 2 + 5 = 7.
  for (const count of [2, 5]) await friend.ask(CmdCode.GuildFeastFirework, { count });
  await player.wait(Second);
  // Cuts off everything up to the verb, so that the check doesn't depend on the friend's name.
  seen.push(player.text('lbExtraReward').replace(/.*燃放/, ''));
  await player.close();
  await player.wait(Second);
  seen.push(player.text('lbExtraReward'));
  await player.close();
  await player.wait(Second);
  seen.push(player.screen);
  // Passes midnight, when the refresh for hour 0 closes the screen.
  await player.wait(4 * Hour);
  expect([...seen, ViewMgr.it.getMediator('ManorGuildFeastView')]).toEqual([
    'ChatDialogView',
    '的1个烟花',
    '你观看了7个烟花',
    'ManorGuildFeastView',
    null,
  ]);
});

it('gives the rewards for time spent at the feast when the player leaves', async () => {
  await comesOn(SUNDAY, 20);
  await feast().sendGuildFeastEnter();
  await player.wait(8 * Minute);
  // With the waits of 4 and 8 minutes, this is about 20:42, and the 45 minutes below last until
  // about 21:27.
  await comesOn(SUNDAY, 20.5);
  await feast().sendGuildFeastEnter();
  const paid = feast().getBaseRewardInfo()?.baseRewardCount;
  // The feast ends during this time.
  await player.wait(45 * Minute);
  const { reward } = await feast().sendGuildFeastLeave();
  expect([paid, reward.length]).toEqual([1, 1]);
});

it('lets guests eat after the end of the feast, and mails unclaimed rewards for donations', async () => {
  const [{ itemId, count }] = GuildFeastRefMgr.it.getTaskRefs();
  server.give(player.record, [[itemId, count]]);
  await feast().sendGuildFeastDonateReq(itemId, count);
  // 20.9 is 20:54, so with the first four minutes the player enters at about 20:58 and eats an
  // hour later.
  await comesOn(SUNDAY, 20.9);
  await feast().sendGuildFeastEnter();
  await player.wait(Hour);
  await feast().sendGuildFeastEnjoyCuisine(1);
  expect(feast().isEnjoy(1)).toBe(true);
  await comesOn(NEXT_TUESDAY, 12);
  const letters = EmailProxy.re.getEmailList().map(({ vo }) => vo.title);
  // The reward for the donation was never claimed, so exactly one letter about the feast must have
  // arrived by Tuesday. Other letters are ignored.
  expect(letters.filter((title) => title.startsWith('花朝宴'))).toHaveLength(1);
});
