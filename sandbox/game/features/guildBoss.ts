/** Server side of the guild trial (试炼塔): each week, the members of a guild together beat one boss after another. */
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eGuildLog } from '../../../src/core/defs/eGuildLog';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdGuildBossInfo } from '../../../src/gen/proto/guild_pb';
import type { EnemyRef } from '../../../src/model/fight/config/EnemyRefMgr';
import type { GuildBossRankRewardRef } from '../../../src/model/guild/config/GuildBossRankRewardRefMgr';
import type { GuildBossRef } from '../../../src/model/guild/config/GuildBossRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdRankType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant, table } from '../../tables';
import { enemySide, fight, sideOf, woundsOf } from '../battle';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import {
  allGuilds,
  describeMember,
  type Guild,
  guildOf,
  ledGuild,
  log,
  memberOf,
  NO_MEMBER,
  ownGuild,
  peopleOf,
  person,
  playersOf,
  tellGuild,
  townsfolkOf,
} from '../guilds';
import type { Player } from '../Player';
import { CLAIMED } from '../refusals';
import { startOfWeek, weekdayOf, weekOf } from '../serverZone';
import { standing } from '../standing';
import { sayAs } from './chat';
import { sendLetter } from './email';

/**
 * Declaration merging adds the key that `strike` counts once per battle, for real and simulated
 * members alike.
 */
declare global {
  interface Deeds {
    /** Number of times that the player has fought a boss in the guild trial. */
    guildBoss: true;
  }
}

const TOO_SMALL = 2941;
const ALL_DEAD = 2942;
const NO_RECORD = 2943;
const LIVES = 2944;
const NOBODY = 2945;
const REMINDED = 2924;

const REMINDERS = 2;
/**
 * Caps both kinds of members: real players hold this many challenge items, while simulated ones
 * are limited by the `guildBossFought` counter.
 */
const CHALLENGES = 3;
const MONDAY = 1;

const opensAt = constant('GUILD_BOSS_OPEN_TARGET_GUILD_LEVEL');
/**
 * Row order is the order of the fights, because `Trial.at` is an index into this table. Reordering
 * rows would shift the progress of a running week.
 */
const bosses = table<GuildBossRef>('GuildBossRef');
const enemies = table<EnemyRef>('EnemyRef');
const tiers = table<GuildBossRankRewardRef>('GuildBossRankRewardRef');

/** A guild's progress in one week of the guild trial. */
interface Trial {
  week: number;
  /** Index of the current boss in `bosses`. */
  at: number;
  /** Damage that the current boss has taken. */
  damage: number;
  /** Ids of the bosses that have been beaten. */
  dead: number[];
  /** Damage that each member has dealt, in total and in their best battle, by player id. */
  blows: Record<number, { sum: number; best: number }>;
}

const trialsOf = (server: GameServer) => server.world.state<Record<number, Trial>>('guildTrials', () => ({}));

/**
 * Returns the live record of the current week, which callers change in place. A record from
 * another week is replaced by a blank one, so code that still needs the old week has to read
 * `trialsOf` instead, as `endWeek` does.
 */
function trialOf(server: GameServer, { guildId }: Guild): Trial {
  const trials = trialsOf(server);
  const week = weekOf(server.now());
  if (trials[guildId]?.week !== week) trials[guildId] = { week, at: 0, damage: 0, dead: [], blows: {} };
  return trials[guildId];
}

/**
 * Creates the member's entry on first use, so `strike` can add to the returned object directly.
 * Code that only reads uses `trial.blows[id]?.` and leaves no empty entries behind.
 */
const blowsOf = (trial: Trial, { playerId }: Player) => {
  trial.blows[playerId] ??= { sum: 0, best: 0 };
  return trial.blows[playerId];
};

/** Returns the ids of the bosses whose reward the player has claimed in this `week`, no matter in which guild. */
function rewardedOf(server: GameServer, player: Player, week = weekOf(server.now())): number[] {
  const rewarded = server.stateOf(player, 'guildBossRewards', () => ({ week: 0, refIds: [] as number[] }));
  if (rewarded.week !== week) Object.assign(rewarded, { week, refIds: [] });
  return rewarded.refIds;
}

/**
 * A boss can consist of several enemies that share a group id, and its health is their sum: rows
 * with 300 and 200 hp make a boss of 500.
 */
const fullOf = ({ enemyId }: GuildBossRef) =>
  enemies.filter(({ groupId }) => groupId === enemyId).reduce((sum, { hp }) => sum + hp, 0);

/**
 * `totalDamage` covers the current boss alone, not the whole week. `BigInt` throws on fractions,
 * so the damage has to be a whole number.
 */
const bossRecord = ({ at, damage, dead }: Trial): Init<CmdGuildBossInfo> => ({
  refId: bosses[at].refId,
  guildBossDeadIds: dead,
  addRate: 0,
  totalDamage: BigInt(damage),
});

/** Adds a member's damage to the current boss, and tells all members. */
function strike(server: GameServer, guild: Guild, player: Player, damage: number) {
  const trial = trialOf(server, guild);
  const blows = blowsOf(trial, player);
  blows.sum += damage;
  blows.best = Math.max(blows.best, damage);
  const boss = bosses[trial.at];
  // Damage beyond the boss's health counts for the member but isn't carried over to the next boss.
  // With 1000 health and 900 damage taken, a blow of 300 adds 300 to the member's sum, stops the
  // boss at 1000, and the next boss starts at 0.
  trial.damage = Math.min(fullOf(boss), trial.damage + damage);
  if (trial.damage >= fullOf(boss)) {
    trial.dead.push(boss.refId);
    log(server, guild, eGuildLog.BossKilled, enemies.find(({ groupId }) => groupId === boss.enemyId)?.title ?? '');
    // After the last boss is beaten, it stays the current one.
    if (bosses[trial.at + 1]) Object.assign(trial, { at: trial.at + 1, damage: 0 });
  }
  server.count(player, 'guildBoss');
  // Sent after the switch to the next boss, so a killing blow shows members the new boss with no
  // damage.
  tellGuild(server, guild, CmdCode.GuildBossUpdateBc, { bossInfo: bossRecord(trial) });
}

/**
 * True only once the last boss is beaten, because `strike` moves `at` past every other boss as
 * soon as it dies.
 */
const isOver = ({ at, dead }: Trial) => dead.includes(bosses[at].refId);

/** Leaderboard of a guild by damage in the guild trial, including members who haven't fought yet. */
export const rosters: Feature['rosters'] = {
  [CmdRankType.guildBossDamage](server, player) {
    const guild = guildOf(server, player);
    if (!guild) return [];
    const trial = trialOf(server, guild);
    return peopleOf(server, guild).map((member) => {
      const { online, offlineTime } = describeMember(server, member);
      const besides = { online, offline: Number(offlineTime), guildBossTips: server.used(member, 'guildBossReminded') };
      return { player: member, score: trial.blows[member.playerId]?.sum ?? 0, besides };
    });
  },
};

export const startItems: Feature['startItems'] = { [eItem.GUILD_TRIAL_CHALLENGE]: CHALLENGES };

export const handlers: Handlers = {
  [CmdCode.GuildBossList](_, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    const trial = trialOf(server, guild);
    const best = trial.blows[player.playerId]?.best ?? 0;
    // The sum may have a fraction, which `BigInt` rejects, hence the rounding down below.
    const power = peopleOf(server, guild).reduce((sum, member) => sum + standing(server, member, 'power'), 0);
    return {
      bossInfo: bossRecord(trial),
      bossRewardIds: rewardedOf(server, player),
      totalMemberPower: BigInt(Math.floor(power)),
      bossMaxDamage: BigInt(best),
    };
  },

  // All refusals come before the challenge item is taken, so a refused battle costs nothing. A
  // fast battle is fought and counted like a normal one, but the answer leaves out its course.
  [CmdCode.GuildBossBattle]({ isFast = false }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    if (guild.level < opensAt) throw error(TOO_SMALL);
    const trial = trialOf(server, guild);
    // Kept from before `strike`, which may move the trial to the next boss. The reward must come
    // from the boss that was fought, while `bossInfo` below shows the state afterwards.
    const boss = bosses[trial.at];
    if (isOver(trial)) throw error(ALL_DEAD);
    const { best } = blowsOf(trial, player);
    // A fast battle requires an earlier one this week in which the player dealt damage in this
    // guild.
    if (isFast && !best) throw error(NO_RECORD);
    const self = sideOf(server, player);
    if (!self.fighters.length) throw error(NOBODY);
    call.take([[eItem.GUILD_TRIAL_CHALLENGE, 1]]);
    const battleResult = fight(self, enemySide(boss.enemyId));
    const damage = woundsOf(battleResult);
    strike(server, guild, player, damage);
    const reward = call.give(boss.battleReward);
    const bossInfo = bossRecord(trial);
    return { reward, bossInfo, damage: BigInt(damage), battleResult: isFast ? undefined : battleResult };
  },

  // Each member can claim the reward of a beaten boss, even without having fought. An unknown id
  // gets the same refusal as a boss that is still alive.
  [CmdCode.GuildBossKillReward]({ refId = 0 }, call) {
    const trial = trialOf(call.server, ownGuild(call));
    const boss = bosses.find((row) => row.refId === refId);
    if (!boss || !trial.dead.includes(refId)) throw error(LIVES);
    const taken = rewardedOf(call.server, call.player);
    if (taken.includes(refId)) throw error(CLAIMED);
    taken.push(refId);
    return { bossRewardIds: taken, rewards: call.give(boss.reward) };
  },

  // A `playerId` of 0 means all members. Those who have dealt damage this week, the sender, and
  // members already reminded twice are left out; if nobody remains, the request is refused, even
  // for a single named member.
  [CmdCode.GuildBossTips]({ playerId = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    if (playerId && !memberOf(guild, playerId)) throw error(NO_MEMBER);
    const { blows } = trialOf(server, guild);
    const idle = (playerId ? [playerId] : guild.members.map((member) => member.playerId))
      .filter((id) => id !== player.playerId && !blows[id]?.sum)
      .map((id) => person(server, id))
      .filter((member) => server.used(member, 'guildBossReminded') < REMINDERS);
    if (!idle.length) throw error(REMINDED);
    for (const member of idle) {
      server.use(member, 'guildBossReminded', REMINDERS);
      // Simulated members react after 20 seconds, through `due.fights` below.
      if (!member.openId) server.later(server.now() + 20_000, 'guildBoss.fights', member);
    }
    const names = playerId ? idle[0].nickname : '各位';
    sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildBossTips, [names]);
    return {};
  },
};

// ---- simulated players, and the week's end

function fightOnce(server: GameServer, guild: Guild, player: Player) {
  const trial = trialOf(server, guild);
  if (guild.level < opensAt || isOver(trial) || server.used(player, 'guildBossFought') >= CHALLENGES) return false;
  server.use(player, 'guildBossFought', CHALLENGES);
  player.lastSeenTime = server.now();
  strike(server, guild, player, woundsOf(fight(sideOf(server, player), enemySide(bosses[trial.at].enemyId))));
  return true;
}

export const due: Feature['due'] = {
  fights(server, player) {
    // Looked up again here, because the member may have left the guild since the reminder.
    const guild = guildOf(server, player);
    if (guild) fightOnce(server, guild, player);
  },
};

export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const guild = guildOf(server, neighbour);
  const isSeen = !!guild && playersOf(server, guild).some(({ playerId }) => server.isOnline(playerId));
  return isSeen && places.includes('guild') && fightOnce(server, guild, neighbour);
};

export const hourly: Feature['hourly'] = (server, hour) => {
  // Has to run before the battles below: `fightOnce` calls `trialOf`, which would replace last
  // week's record before its rewards are sent.
  if (hour === 0 && weekdayOf(server.now()) === MONDAY) endWeek(server);
  for (const guild of allGuilds(server)) {
    if (!playersOf(server, guild).length) continue;
    // Spreads the battles over the day by player id. For id 5, 15 + hour is divisible by 7 at
    // hours 6, 13 and 20.
    for (const member of townsfolkOf(server, guild))
      if ((member.playerId * 3 + hour) % 7 === 0) fightOnce(server, guild, member);
  }
};

/** Sends last week's rewards by mail: rewards for ranks, and unclaimed rewards for beaten bosses. */
function endWeek(server: GameServer) {
  for (const guild of allGuilds(server)) {
    const trial = trialsOf(server)[guild.guildId];
    // Skips guilds without a record, and records that already belong to the new week.
    if (!trial || trial.week === weekOf(server.now())) continue;
    // Ranks current members only, so the damage of those who left doesn't count. Simulated members
    // take up ranks although they get no mail. Equal sums keep the order of the member list and
    // still get different ranks.
    const ranked = guild.members
      .map(({ playerId }) => ({ playerId, sum: trial.blows[playerId]?.sum ?? 0 }))
      .filter(({ sum }) => sum > 0)
      .sort((a, b) => b.sum - a.sum);
    for (const [index, { playerId }] of ranked.entries()) {
      const rank = index + 1;
      // Both ends of a tier's range are included: a row with `rank` 2 and `rank2` 5 covers ranks 2
      // to 5. A rank without a matching row gets no letter.
      const tier = tiers.find((row) => row.guildLevel === guild.level && row.rank <= rank && rank <= row.rank2);
      const player = server.world.byId(playerId);
      if (tier && player?.openId)
        sendLetter(server, player, {
          title: '试炼塔周榜',
          text: '上周您在试炼塔的伤害位列商会第{0}名，这是会里的一份心意。',
          values: [String(rank)],
          goods: tier.reward,
        });
    }
    for (const player of playersOf(server, guild)) sendUnclaimed(server, player, trial);
    // Deleting the record keeps a second run from sending the same rewards again, since
    // `sendUnclaimed` doesn't mark them as claimed.
    delete trialsOf(server)[guild.guildId];
  }
}

/**
 * Sends the player the rewards that they haven't claimed for bosses beaten in the given week. Players who haven't been
 * online since that week began get nothing.
 */
function sendUnclaimed(server: GameServer, player: Player, { week, dead }: Trial) {
  if (player.lastSeenTime < startOfWeek(week)) return;
  // Passes the trial's week, since the default would be the new week and clear the list of claims
  // that is needed here.
  const claimed = rewardedOf(server, player, week);
  const left = bosses.filter(({ refId }) => dead.includes(refId) && !claimed.includes(refId));
  if (left.length)
    sendLetter(server, player, {
      title: '试炼塔·击倒奖励',
      text: '上周商会在试炼塔的击倒奖励还没有领取，随信奉上。',
      goods: left.map(({ reward }) => reward).join(','),
    });
}

/** Refills the player's daily attempts at the guild trial. */
export const daily: Feature['daily'] = (server, player) => {
  // Fills up to the limit instead of adding a fixed amount: a player with 1 left gets 2, and one
  // with 3 or more gets none.
  const missing = CHALLENGES - (player.items[eItem.GUILD_TRIAL_CHALLENGE] ?? 0);
  if (player.openId && missing > 0) server.stack(player, eItem.GUILD_TRIAL_CHALLENGE, missing);
};
