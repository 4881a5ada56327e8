/**
 * Server side of guild donations (营造司): members donate to raise the guild's level. The donations of a day also unlock
 * chests for all members.
 */
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { Day, Hour, Minute } from '../../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eGuildLog } from '../../../src/core/defs/eGuildLog';
import { eGuildSkill } from '../../../src/core/defs/eGuildSkill';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdGuildConstructHistoryVO, CmdGuildConstructVO } from '../../../src/gen/proto/guild_pb';
import type { GuildConstructionBoxRef } from '../../../src/model/guild/config/GuildConstructionBoxRefMgr';
import type { GuildConstructionRef } from '../../../src/model/guild/config/GuildConstructionRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { skillEffect } from '../guildSkills';
import {
  allGuilds,
  describeMember,
  type Guild,
  guildOf,
  ledGuild,
  levelOf,
  log,
  memberOf,
  NO_MEMBER,
  ownGuild,
  peopleOf,
  person,
  playersOf,
  raise,
  todayOf,
} from '../guilds';
import type { Player } from '../Player';
import { CLAIMED, CLOSED } from '../refusals';
import { dayOf, hourOf, startOfDay } from '../serverZone';
import { sayAs } from './chat';
import { sendLetter } from './email';
import { holdsCard } from './monthCard';

declare global {
  interface Deeds {
    /** Number of times that the player has donated something to the guild. */
    guildConstruct: true;
  }
}

const ALL_DONATED = 2921;
const RESTS = 2922;
const TOO_EARLY = 2923;
const REMINDED = 2924;

const [HAMMER, GREAT_HAMMER] = [200110, 200111];
/** How many times a day the same member can be reminded to donate. */
const REMINDERS = 2;
const WEEK = 7;

const options = table<GuildConstructionRef>('GuildConstructionRef');
const boxes = table<GuildConstructionBoxRef>('GuildConstructionBoxRef');
const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));

interface Builder {
  /** When the player can use each kind of donation again, by its id. */
  next: Record<number, number>;
  /** Guild experience from the player's donations on each day of the past week, by day number. */
  days: Record<number, number>;
}

const builderOf = (server: GameServer, player: Player) =>
  server.stateOf<Builder>(player, 'guildConstruction', () => ({ next: {}, days: {} }));

const donationOf = (refId: number) => `guildDonation${refId}`;
const boxOf = (refId: number) => `guildBox${refId}`;

// ---- donations

/** Returns true if the player can donate now. Only a limited number of members can do so on one day. */
const hasPlace = (server: GameServer, guild: Guild, { playerId }: Player) => {
  const { donors } = todayOf(server, guild);
  return donors.includes(playerId) || donors.length < levelOf(guild).dailyGuildPeopleLimit;
};

/** Adds `exp` to the guild's experience and to its supplies after a donation, and tells all members. */
function build(server: GameServer, guild: Guild, player: Player, what: string, exp: number, contribution: number) {
  const today = todayOf(server, guild);
  if (!today.donors.includes(player.playerId)) today.donors.push(player.playerId);
  guild.supplies += exp;
  today.supplies += exp;
  const { days } = builderOf(server, player);
  const day = dayOf(server.now());
  days[day] = (days[day] ?? 0) + exp;
  for (const past of Object.keys(days).map(Number)) if (past <= day - WEEK) delete days[past];
  log(server, guild, eGuildLog.Construct, player.nickname, what, exp, contribution);
  raise(server, guild, exp);
  server.count(player, 'guildConstruct');
  if (!server.world.deadlines.has('guildConstruction.endsDay', 0, undefined))
    server.later(startOfDay(day + 1) - 1, 'guildConstruction.endsDay', null);
}

/**
 * Returns what the player earns for a donation: an amount of guild contribution (a currency), with the bonus of their
 * guild skills.
 */
function rewardOf(server: GameServer, player: Player, { reward }: GuildConstructionRef) {
  const [refId, count] = stackOf(reward);
  const share = Number(skillEffect(server, player, eGuildSkill.Construction) ?? 0) / 10_000;
  return [refId, Math.floor(count * (1 + share))] as const;
}

function optionRecord(server: GameServer, player: Player, { refId }: GuildConstructionRef): Init<CmdGuildConstructVO> {
  const nextConstructTime = BigInt(builderOf(server, player).next[refId] ?? 0);
  return { refId, dailyCount: server.used(player, donationOf(refId)), nextConstructTime };
}

const useHammer: Feature['uses'][number] = (call, itemRefId, count) => {
  const { server, player } = call;
  const guild = ownGuild(call);
  if (!hasPlace(server, guild, player)) throw error(ALL_DONATED);
  const { effectValue, name } = items.get(itemRefId) as ItemRef;
  const [exp, contribution] = effectValue.split('_').map(Number);
  call.take([[itemRefId, count]]);
  build(server, guild, player, name, exp * count, contribution * count);
  return call.give([[eItem.GUILD_CONTRIBUTION, contribution]], count);
};

export const uses: Feature['uses'] = { [HAMMER]: useHammer, [GREAT_HAMMER]: useHammer };

/** The client reads the guild's supplies from the player's bag, so the bag must contain the same number. */
export const follow: Feature['follow'] = (server, player) => {
  const change = (guildOf(server, player)?.supplies ?? 0) - (player.items[eItem.GUILD_GOLD] ?? 0);
  if (change) server.stack(player, eItem.GUILD_GOLD, change);
};

// ---- history of donations

function historyOf(server: GameServer, guild: Guild): Init<CmdGuildConstructHistoryVO>[] {
  const day = dayOf(server.now());
  return guild.members.map(({ playerId, type }) => {
    const player = person(server, playerId);
    const { days } = builderOf(server, player);
    const { nickname: name, playerPersonality, online, offlineTime } = describeMember(server, player);
    const week = Object.entries(days).filter(([past]) => Number(past) > day - WEEK);
    return {
      playerId,
      name,
      type,
      playerPersonality,
      online,
      offlineTime,
      daily: BigInt(days[day] ?? 0),
      sevenDays: BigInt(week.reduce((sum, [, exp]) => sum + exp, 0)),
      constructTips: server.used(player, 'guildReminded'),
    };
  });
}

export const handlers: Handlers = {
  [CmdCode.GuildConstructInfo](_, call) {
    ownGuild(call);
    return {
      constructInfos: options.map((row) => optionRecord(call.server, call.player, row)),
      boxRefIds: boxes.flatMap(({ refId }) => (call.used(boxOf(refId)) ? [refId] : [])),
    };
  },

  [CmdCode.GuildConstruct]({ refId = 0 }, call) {
    const { server, player, now } = call;
    const guild = ownGuild(call);
    const row = options.find((option) => option.refId === refId);
    if (!row) throw error(CLOSED);
    if (!hasPlace(server, guild, player)) throw error(ALL_DONATED);
    const { next } = builderOf(server, player);
    if ((next[refId] ?? 0) > now) throw error(RESTS);
    call.use(donationOf(refId), row.count);
    if (!holdsCard(server, player, refId)) call.take(row.cost);
    if (row.cd) next[refId] = now + row.cd * Minute;
    const [item, count] = rewardOf(server, player, row);
    build(server, guild, player, row.name, row.guildExp, count);
    return { constructInf: optionRecord(server, player, row), reward: call.give([[item, count]]) };
  },

  [CmdCode.GuildConstructBoxReward]({ boxRefId = 0 }, call) {
    const guild = ownGuild(call);
    const box = boxes.find(({ refId }) => refId === boxRefId);
    if (!box) throw error(CLOSED);
    if (todayOf(call.server, guild).exp < box.targetDailyGuildExp) throw error(TOO_EARLY);
    if (call.used(boxOf(boxRefId))) throw error(CLAIMED);
    call.use(boxOf(boxRefId), 1);
    return { boxRefId, reward: call.give(box.reward) };
  },

  [CmdCode.GuildConstructHistory]: (_, call) => ({ history: historyOf(call.server, ownGuild(call)) }),

  [CmdCode.GuildConstructTips]({ playerId = 0 }, call) {
    const { server, player } = call;
    const guild = ledGuild(call);
    if (playerId && !memberOf(guild, playerId)) throw error(NO_MEMBER);
    const { donors } = todayOf(server, guild);
    const meant = playerId ? [playerId] : guild.members.map((member) => member.playerId);
    const idle = meant
      .filter((id) => id !== player.playerId && !donors.includes(id))
      .map((id) => person(server, id))
      .filter((member) => server.used(member, 'guildReminded') < REMINDERS);
    if (!idle.length) throw error(REMINDED);
    for (const member of idle) {
      server.use(member, 'guildReminded', REMINDERS);
      // Simulated members donate soon after a reminder.
      if (!member.openId) server.later(server.now() + 20_000, 'guildConstruction.donates', member);
    }
    const names = idle.length === guild.members.length - 1 ? '各位' : idle.map(({ nickname }) => nickname).join('、');
    sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildConstructTips, [names]);
    return { history: historyOf(server, guild) };
  },
};

// ---- donations by simulated players

function donate(server: GameServer, guild: Guild, player: Player) {
  const row = options.find(({ refId, count }) => refId < 3 && server.used(player, donationOf(refId)) < count);
  if (!row || !hasPlace(server, guild, player)) return false;
  server.use(player, donationOf(row.refId), row.count);
  player.lastSeenTime = server.now();
  const [item, count] = rewardOf(server, player, row);
  server.give(player, [[item, count]]);
  build(server, guild, player, row.name, row.guildExp, count);
  return true;
}

export const due: Feature['due'] = {
  donates(server, player) {
    const guild = guildOf(server, player);
    if (guild) donate(server, guild, player);
  },

  /** Sends the rewards of unopened chests by mail to members who were online today. Runs just before midnight. */
  endsDay(server) {
    const midnight = startOfDay(dayOf(server.now()));
    for (const guild of allGuilds(server)) {
      const { exp } = todayOf(server, guild);
      const filled = boxes.filter(({ targetDailyGuildExp }) => targetDailyGuildExp <= exp);
      for (const player of playersOf(server, guild)) {
        const left = filled.filter(({ refId }) => !server.used(player, boxOf(refId)));
        if (!left.length || player.lastSeenTime < midnight) continue;
        for (const { refId } of left) server.use(player, boxOf(refId), 1);
        sendLetter(server, player, {
          title: '营造司·宝箱奖励',
          text: '今日商会营造的宝箱还没有领取，随信奉上。',
          goods: left.map(({ reward }) => reward).join(','),
        });
      }
    }
  },
};

const busyAt = ({ members }: Guild, hour: number) => members.filter(({ playerId }) => (playerId * 5 + hour) % 6 === 0);

function donateAt(server: GameServer, guild: Guild, hour: number) {
  for (const { playerId } of busyAt(guild, hour)) {
    const player = person(server, playerId);
    const isGone = server.now() - (player.lastSeenTime || server.now()) > 5 * Day;
    if (!player.openId && !isGone) donate(server, guild, player);
  }
}

/** Lets some simulated members donate each hour. Guilds without real players just gain guild experience. */
export const hourly: Feature['hourly'] = (server, hour) => {
  for (const guild of allGuilds(server)) {
    if (playersOf(server, guild).length) donateAt(server, guild, hour);
    else raise(server, guild, 20 * busyAt(guild, hour).length);
  }
};

/**
 * Called before a player joins a guild. If the guild has no real players yet, adds the donations that its simulated
 * members would have made today.
 */
export function showToday(server: GameServer, guild: Guild) {
  if (playersOf(server, guild).length) return;
  // Takes off the experience that `hourly` has added instead of donations. Donations also add supplies.
  const today = todayOf(server, guild);
  guild.exp -= today.exp - today.supplies;
  today.exp = today.supplies;
  const midnight = startOfDay(dayOf(server.now()));
  for (let hour = 1; hour <= hourOf(server.now()); hour++) {
    const start = server.now();
    const then = midnight + hour * Hour;
    donateAt(server, guild, hour);
    for (const entry of guild.logs) if (entry.time >= start) entry.time = then;
    for (const member of peopleOf(server, guild)) if (member.lastSeenTime >= start) member.lastSeenTime = then;
  }
}

export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const guild = guildOf(server, neighbour);
  const isSeen = !!guild && playersOf(server, guild).some(({ playerId }) => server.isOnline(playerId));
  return isSeen && places.includes('guild') && donate(server, guild, neighbour);
};
