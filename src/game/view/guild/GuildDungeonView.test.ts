/** Tests the guild trial (试炼塔): each week, all members of a guild fight the same bosses, one after another. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { enter, type Guild, guildById, guildOf, leave } from '../../../../sandbox/game/guilds';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { longToNumber } from '../../../core/util/longToNumber';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { EmailProxy } from '../../../model/email/EmailProxy';
import { GuildBossRefMgr } from '../../../model/guild/config/GuildBossRefMgr';
import { GuildProxy } from '../../../model/guild/GuildProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * The 20 challenge tokens are the base for the counts below: a battle leaves 19, and a skipped
 * battle after it leaves 18.
 */
const fighter = { level: 12, items: { [eItem.DIAMONDS]: 500, [eItem.GUILD_TRIAL_CHALLENGE]: 20 } };

let player: TestPlayer;
let server: GameServer;
let guild: GuildProxy;

/**
 * The server's own trial records, keyed by guild id. The tests write to them directly to set up a
 * week's progress without fighting for it, and have to reload the boss list before the client sees
 * the change.
 */
const trials = () => server.world.state<Record<number, { damage: number }>>('guildTrials', () => ({}));
/**
 * The total as the client last received it, not the server's current value.
 */
const damage = () => longToNumber(guild.guildTrialInfoData?.totalDamage);

// Every test starts with a new game, a player who has applied to guild 2, and the trial screen
// open. The open screen matters even for tests that only talk to the proxy, because its reactions
// request the boss list after a battle.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: fighter }));
  guild = GuildProxy.re;
  await guild.sendGuildApplyReqMsg(2);
  await player.wait(200);
  await player.open('GuildDungeonView');
});

it("sums up the members' damage, and lets players skip battles only against bosses that they have fought", async () => {
  // No battle has been fought yet, so this tap must only produce the tip, which is the first value
  // in seen.
  await player.tap('btnSweep');
  const seen: unknown[] = [player.tip()];
  await guild.sendGuildBossBattleReqMsg();
  await player.wait(50);
  // Noted before the friend fights, so that the total can be shown to grow through somebody else's
  // battle.
  const own = damage();
  const friend = await server.join('friend', { level: 12 });
  await friend.ask(CmdCode.GuildApply, { guildId: 2 });
  await friend.ask(CmdCode.GuildBossBattle, {});
  await player.wait(50);
  seen.push(own > 0, damage() > own, player.owns(eItem.GUILD_TRIAL_CHALLENGE));
  const best = guild.bossMaxDamage;
  // The argument true skips the battle. It works now because the first battle has left a best
  // damage above 0, and it costs one token like a normal fight.
  await guild.sendGuildBossBattleReqMsg(true);
  seen.push(best > 0, player.owns(eItem.GUILD_TRIAL_CHALLENGE));
  expect(seen).toEqual(['本周无该关卡挑战记录，无法扫荡', true, true, 19, true, 18]);
});

it('gives the reward for a beaten boss once, and resets all bosses after a week', async () => {
  // Other members have dealt so much damage that the player's next fight beats the first boss.
  trials()[2].damage = Number.MAX_SAFE_INTEGER;
  await guild.sendGuildBossBattleReqMsg();
  await guild.sendGuildBossListReqMsg();
  // The guild has moved on to boss 2, which shows that boss 1 was beaten.
  const seen: unknown[] = [guild.guildTrialInfoData?.refId];
  await guild.sendGuildBossKillReward(1);
  seen.push(guild.bossRewardIds);
  // A second claim for the same boss must be refused by the server.
  await expect(guild.sendGuildBossKillReward(1)).rejects.toThrow();
  // Waits from Thursday to Sunday, and then to Monday, when the bosses are reset.
  await player.wait(3 * Day);
  await guild.sendGuildBossListReqMsg();
  // On Sunday, boss 1 must still count as beaten. Only the step to Monday may clear the claimed
  // rewards and the best damage.
  seen.push(guild.guildTrialInfoData?.guildBossDeadIds.includes(1));
  await player.wait(Day);
  await guild.sendGuildBossListReqMsg();
  expect([...seen, guild.bossRewardIds, guild.bossMaxDamage]).toEqual([2, [1], true, [], 0]);
});

it('sends unclaimed rewards for beaten bosses by mail when the week is over', async () => {
  // Copied because pop below would otherwise remove the last boss from the shared config list.
  const bosses = [...GuildBossRefMgr.it.bossRefList];
  Object.assign(trials()[2], { at: bosses.length - 1, dead: bosses.map(({ refId }) => refId) });
  const left = bosses.pop()!;
  // Claims every reward except that of the last boss, so exactly one mail is expected, with that
  // boss's reward attached.
  for (const { refId } of bosses) await guild.sendGuildBossKillReward(refId);
  const mails = () => EmailProxy.re.getEmailList().filter(({ vo }) => vo.title === '试炼塔·击倒奖励');
  // Moves the clock from Thursday to Sunday, and then to Monday, when the rewards are sent.
  server.ahead(3 * Day);
  await player.wait(1000);
  // Counted before the week ends. It has to be 0, or the mail would have been sent too early.
  const early = mails().length;
  server.ahead(Day);
  await player.wait(1000);
  expect([early, mails().map(({ vo }) => vo.attachment)]).toEqual([0, [left.reward]]);
});

it('gives a player the reward for a boss once a week, even if they change guilds', async () => {
  const won = { ...trials()[2], at: 1, dead: [1] };
  // Both guilds have beaten boss 1. Guild 1 gets a deep copy, so a claim recorded under guild 2
  // can't appear under guild 1 through a shared object.
  Object.assign(trials(), { 1: JSON.parse(JSON.stringify(won)), 2: won });
  await guild.sendGuildBossKillReward(1);
  leave(server, guildOf(server, player.record) as Guild, player.record);
  enter(server, guildById(server, 1) as Guild, player.record);
  // Reloads the data as a member of guild 1. The claim made in guild 2 must still be listed, and a
  // new claim must fail.
  await guild.sendGuildBossListReqMsg();
  expect(guild.bossRewardIds).toEqual([1]);
  await expect(guild.sendGuildBossKillReward(1)).rejects.toThrow();
});

it('keeps the selected boss when other members fight and when the player gets coins', async () => {
  Object.assign(trials()[2], { at: 1, dead: [1] });
  await guild.sendGuildBossListReqMsg();
  // The screen has selected boss 1, because its reward is unclaimed. The test then moves to the
  // second boss by hand.
  const waiting = player.text('lblFBName');
  await player.choose('listZj', 1);
  const next = player.text('lblFBName');
  // Coins and the friend's battle trigger two different redraws, and neither may jump back to boss
  // 1.
  server.give(player.record, [[eItem.DOLLAR, 5]]);
  const friend = await server.join('friend', { level: 12 });
  await friend.ask(CmdCode.GuildApply, { guildId: 2 });
  await friend.ask(CmdCode.GuildBossBattle, {});
  await player.wait(500);
  // The first value proves that the two names differ. Without it, the test would also pass if the
  // choice of the second boss had no effect.
  expect([next === waiting, player.text('lblFBName')]).toEqual([false, next]);
});

it("refuses to skip the battle against a boss that is already beaten, and doesn't use up an attempt", async () => {
  // The recorded blow gives the player a best damage. Otherwise the tap would stop at the tip
  // about a missing record and never reach the check for a beaten boss.
  Object.assign(trials()[2], { at: 1, dead: [1], blows: { [player.id]: { sum: 1, best: 1 } } });
  await guild.sendGuildBossListReqMsg();
  const tokens = player.owns(eItem.GUILD_TRIAL_CHALLENGE);
  await player.tap('btnSweep');
  const spent = tokens - player.owns(eItem.GUILD_TRIAL_CHALLENGE);
  expect([spent, player.tip()]).toEqual([0, '当前BOSS已经死，无法扫荡']);
});

it('ranks only members who have damaged a boss this week', async () => {
  const others = guildById(server, 2)?.members.filter(({ playerId }) => playerId !== player.id) ?? [];
  // Only one other member has dealt damage, and the player has none.
  Object.assign(trials()[2], { blows: { [others[0].playerId]: { sum: 5, best: 5 } } });
  await player.open('GuildTrialDialog', TabArgs.create({ tabIndex: 0 }));
  await player.wait(200);
  // The first row holds that member and has no text in lbRank. The other two are placeholders that
  // read 未上榜 (not ranked), as does the player's own rank.
  const ranks = [0, 1, 2].map((row) => player.text('lbRank', { row }));
  expect([...ranks, player.text('lbMyRank')]).toEqual(['', '未上榜', '未上榜', '未上榜']);
});
