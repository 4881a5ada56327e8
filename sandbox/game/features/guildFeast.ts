/** Server side of the guild feast (花朝宴): members choose a host, donate dishes, and attend the feast on Sunday. */
import { Minute, Second } from '../../../src/core/defs/Constants';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import type {
  CmdGuildFeastPlayerInfoVO,
  CmdGuildFeastPlayerVO,
  CmdGuildFeastVO,
} from '../../../src/gen/proto/guildFeast_pb';
import type {
  GuildFeastConfigRef,
  GuildFeastDonateRef,
  GuildFeastTaskRef,
  GuildFeastTimeRef,
} from '../../../src/model/guild/config/GuildFeastRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { ChatChannel, CmdGuildFeastStatus, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Records } from '../goods';
import {
  allGuilds,
  describeMember,
  type Guild,
  guildById,
  guildOf,
  isOfficer,
  lastSeen,
  memberOf,
  NO_RIGHT,
  ownGuild,
  peopleOf,
  person,
  playersOf,
  presidentOf,
  tellGuild,
  townsfolkOf,
} from '../guilds';
import { hasManor, mayHaveManor, moveIntoManor } from '../manors';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { dayOf, hourOf, startOfWeek, weekOf } from '../serverZone';
import { sayAs } from './chat';
import { sendLetter } from './email';
import { entry } from './rank';

const NOT_NOW = 2985;
const NO_MANOR = 2986;
const APPLIED = 2987;
const NO_CANDIDATE = 2988;
const NOT_HOST = 2989;
const BAD_TIME = 2990;
const SHUT = 2991;
const NOT_SERVED = 2992;
const NO_DISH = 2993;
const FEW_FIREWORKS = 2994;

const { Guild_Feast_Apply: APPLY, Guild_Feast_Vote: VOTE } = CmdGuildFeastStatus;
const { Guild_Feast_Task: TASK, Guild_Feast_Open: OPEN } = CmdGuildFeastStatus;

const [config] = table<GuildFeastConfigRef>('GuildFeastConfigRef');
const times = table<GuildFeastTimeRef>('GuildFeastTimeRef');
const dishes = table<GuildFeastTaskRef>('GuildFeastTaskRef');
const tiers = table<GuildFeastDonateRef>('GuildFeastDonateRef');
const [LASTS, INTERVAL] = [config.feastSustainTime * Second, config.feastBaseRewardInterval * Second];

/** How often a day each dish can be requested, and how many portions a simulated member donates each time. */
const [CALLS, BROUGHT] = [2, 2];
/** How many fireworks a player can set off in one request. */
const MOST_FIREWORKS = 10;
/**
 * How far in the past the feast's opening time can be. The member who hosts the feast can choose the current minute,
 * which has already begun.
 */
const BEHIND = Minute;

/** Member who wants to host the feast. */
interface Candidate {
  playerId: number;
  voters: number[];
}

/** A guild's feast in one week. */
interface Feast {
  week: number;
  /** Members who have applied to be the host, in the order of their applications. */
  candidates: Candidate[];
  /** Id of the host; 0 until one is chosen. */
  host: number;
  /** When the feast opens; 0 until the host has chosen a time. */
  openTime: number;
  hasBegun: boolean;
  /** How many portions of each dish were donated, by dish. */
  dishes: Record<number, number>;
  /** How often members were asked to donate each dish on this `day`, by the dish's id. */
  calls: { day: number; counts: Record<number, number> };
  /** Ids of the players at the feast, in the order in which they came. */
  guests: number[];
}

/** What a player has done for the guild feast in one week. The data is kept if the player changes to another guild. */
interface Part {
  week: number;
  votes: number;
  /** How many dishes the player has donated. */
  brought: number;
  /** Ids of the rewards that the player has claimed for donating dishes. */
  tiers: number[];
  /** Dishes that the player has eaten at the feast. */
  enjoyed: number[];
  fireworks: number;
  /** Milliseconds that the player has spent at the feast. */
  stay: number;
  /** How many rewards the player has received for time spent at the feast. */
  paid: number;
  seat: Seat | null;
}

interface Seat {
  guildId: number;
  /** ID of the login with which the player came to the feast. After another login, they must enter the feast again. */
  login: string | undefined;
  since: number;
  /** When the player was last known to be online. */
  seen: number;
  /** When the feast ends. */
  until: number;
}

function feastOf(server: GameServer, { guildId }: Guild): Feast {
  const feasts = server.world.state<Record<number, Feast>>('guildFeasts', () => ({}));
  const week = weekOf(server.now());
  if (feasts[guildId]?.week !== week)
    feasts[guildId] = {
      week,
      candidates: [],
      host: 0,
      openTime: 0,
      hasBegun: false,
      dishes: {},
      guests: [],
      calls: { day: 0, counts: {} },
    };
  return feasts[guildId];
}

const newPart = (week: number): Part => ({
  week,
  votes: 0,
  brought: 0,
  tiers: [],
  enjoyed: [],
  fireworks: 0,
  stay: 0,
  paid: 0,
  seat: null,
});

function partOf(server: GameServer, player: Player): Part {
  const week = weekOf(server.now());
  const part = server.stateOf(player, 'guildFeast', () => newPart(week));
  if (part.week !== week) Object.assign(part, newPart(week));
  return part;
}

// ---- schedule of the guild feast

/** Returns the time that is this many seconds after the beginning of the week. */
const timeOf = (server: GameServer, seconds: number) => startOfWeek(weekOf(server.now())) + seconds * Second;

const statusOf = (server: GameServer): CmdGuildFeastStatus =>
  times.find(({ endTime }) => server.now() < timeOf(server, endTime))?.refId ?? OPEN;

function requireStatus(server: GameServer, ...meant: CmdGuildFeastStatus[]) {
  if (!meant.includes(statusOf(server))) throw error(NOT_NOW);
}

const openTimeOf = (server: GameServer, guild: Guild) =>
  feastOf(server, guild).openTime || timeOf(server, config.defaultOpenTime);

function isOpen(server: GameServer, guild: Guild) {
  const since = server.now() - openTimeOf(server, guild);
  return since >= 0 && since < LASTS && !!hostOf(server, guild);
}

// ---- host of the guild feast

const canHost = (server: GameServer, guild: Guild) => peopleOf(server, guild).filter(hasManor);

/** If no member has a manor, gives one to a simulated member, because the feast takes place in the host's manor. */
function provideHost(server: GameServer, guild: Guild) {
  if (canHost(server, guild).length) return;
  const members = peopleOf(server, guild).filter((member) => !member.openId && mayHaveManor(member));
  const [host] = members.sort((a, b) => lastSeen(server, b) - lastSeen(server, a));
  if (host) moveIntoManor(server, host);
}

const candidatesOf = (server: GameServer, guild: Guild) =>
  feastOf(server, guild).candidates.filter(({ playerId }) => memberOf(guild, playerId));

const ranked = (server: GameServer, guild: Guild) =>
  candidatesOf(server, guild).sort((a, b) => b.voters.length - a.voters.length);

/**
 * Returns the host; undefined before the vote has ended. If necessary, chooses a member with a manor: the candidate
 * with the most votes, otherwise the president, otherwise anybody.
 */
export function hostOf(server: GameServer, guild: Guild): Player | undefined {
  const feast = feastOf(server, guild);
  if (statusOf(server) < TASK) return undefined;
  if (feast.host && memberOf(guild, feast.host)) return person(server, feast.host);
  const able = canHost(server, guild);
  const wanted = [ranked(server, guild)[0]?.playerId, presidentOf(guild)?.playerId];
  const host = wanted.map((id) => able.find(({ playerId }) => playerId === id)).find(Boolean) ?? able[0];
  feast.host = host?.playerId ?? 0;
  if (host) {
    const news = { host: describeHost(server, host), anyMemberHomeAreaUnlock: true };
    tellGuild(server, guild, CmdCode.GuildFeastHostChangeBc, news);
  }
  return host;
}

function describeHost(server: GameServer, player: Player): Init<CmdGuildFeastPlayerVO> {
  const { playerId, nickname, playerPersonality, vipLevel, power, identityRefId } = describeMember(server, player);
  return { playerId, nickname, playerPersonality, vipLevel, power, identityRefId };
}

// ---- data for the client

const voteRecords = (server: GameServer, guild: Guild) =>
  candidatesOf(server, guild).map(({ playerId, voters }) => ({
    playerId,
    playerName: person(server, playerId).nickname,
    num: voters.length,
  }));

const isServed = (feast: Feast, { refId, count }: GuildFeastTaskRef) => (feast.dishes[refId] ?? 0) >= count;

const taskRecord = (feast: Feast, dish: GuildFeastTaskRef) => ({
  refId: dish.refId,
  progress: feast.dishes[dish.refId] ?? 0,
  state: isServed(feast, dish) ? TaskState.Achieved : TaskState.Accepted,
});

const taskRecords = (feast: Feast) => dishes.map((dish) => taskRecord(feast, dish));

function callsOf(server: GameServer, { calls }: Feast) {
  const day = dayOf(server.now());
  if (calls.day !== day) Object.assign(calls, { day, counts: {} });
  return calls.counts;
}

const callRecords = (server: GameServer, feast: Feast) =>
  Object.entries(callsOf(server, feast)).map(([id, count]) => ({ taskRefId: Number(id), count }));

const guestRecord = ({ playerId, nickname }: Player) => ({ playerId, nickname });

const guestRecords = (server: GameServer, guild: Guild) =>
  feastOf(server, guild).guests.map((id) => guestRecord(person(server, id)));

function feastRecord(server: GameServer, guild: Guild): Init<CmdGuildFeastVO> {
  const feast = feastOf(server, guild);
  const host = hostOf(server, guild);
  return {
    status: statusOf(server),
    setOpen: !!feast.openTime,
    openTime: BigInt(openTimeOf(server, guild)),
    voteInfos: voteRecords(server, guild),
    tasks: taskRecords(feast),
    attendPlayers: guestRecords(server, guild),
    tipsInfo: callRecords(server, feast),
    host: host && describeHost(server, host),
    anyMemberHomeAreaUnlock: canHost(server, guild).length > 0,
  };
}

function playerRecord(server: GameServer, guild: Guild, player: Player): Init<CmdGuildFeastPlayerInfoVO> {
  const { brought, tiers: rewardDonate } = partOf(server, player);
  const votePlayerIds = candidatesOf(server, guild)
    .filter(({ voters }) => voters.includes(player.playerId))
    .map(({ playerId }) => playerId);
  return { voteTimes: votePlayerIds.length, votePlayerIds, donateCount: brought, rewardDonate };
}

function stayRecord(server: GameServer, player: Player) {
  const { stay, paid } = partOf(server, player);
  return { totalOnlineTime: Math.floor(stay / Second), baseRewardCount: paid };
}

// ---- donated dishes

function bring(server: GameServer, guild: Guild, dish: GuildFeastTaskRef, count: number, except?: Player) {
  const feast = feastOf(server, guild);
  feast.dishes[dish.refId] = (feast.dishes[dish.refId] ?? 0) + count;
  tellGuild(server, guild, CmdCode.GuildFeastTaskBc, { tasks: taskRecords(feast) }, except);
}

// ---- visits to the feast

/** Opens the feast: the host invites everybody in the guild chat, and simulated members come one after another. */
function begin(server: GameServer, guild: Guild) {
  const feast = feastOf(server, guild);
  const host = isOpen(server, guild) && hostOf(server, guild);
  if (feast.hasBegun || !host) return;
  feast.hasBegun = true;
  sayAs(server, host, ChatChannel.Guild, eGameServerMsgRefId.guildFeastOpen, []);
  for (const [index, member] of townsfolkOf(server, guild).entries())
    server.later(server.now() + (5 + 15 * index) * Second, 'guildFeast.comes', member);
  server.later(openTimeOf(server, guild) + LASTS, 'guildFeast.ends', null, guild.guildId);
}

function sitDown(server: GameServer, guild: Guild, player: Player) {
  const { guests } = feastOf(server, guild);
  if (!guests.includes(player.playerId)) guests.push(player.playerId);
  const news = { isEnter: true, player: guestRecord(player) };
  tellGuild(server, guild, CmdCode.GuildFeastEnterOrLeaveBc, news, player);
}

const isThere = (server: GameServer, { playerId }: Player, { login }: Seat) => server.loginOf(playerId) === login;

/**
 * Ends a player's visit to the feast, and gives rewards for the time spent there. If the connection was lost, the time
 * after that doesn't count.
 */
function riseUp(server: GameServer, player: Player): Records {
  const part = partOf(server, player);
  const { seat } = part;
  if (!seat) return [];
  part.seat = null;
  part.stay += Math.max(0, Math.min(isThere(server, player, seat) ? server.now() : seat.seen, seat.until) - seat.since);
  const guild = guildById(server, seat.guildId);
  if (guild) {
    const feast = feastOf(server, guild);
    feast.guests = feast.guests.filter((id) => id !== player.playerId);
    const news = { isEnter: false, player: guestRecord(player) };
    tellGuild(server, guild, CmdCode.GuildFeastEnterOrLeaveBc, news, player);
  }
  const due = Math.min(Math.floor(part.stay / INTERVAL), config.baseRewardCount) - part.paid;
  part.paid += due;
  return due ? server.give(player, config.feastBaseReward, due) : [];
}

/**
 * Returns the guild whose feast the player attends. This works even after the end of the feast, so that players who are
 * still there can eat and set off fireworks.
 */
function ownTable({ server, player }: Call): Guild {
  const { seat } = partOf(server, player);
  const guild = seat && guildById(server, seat.guildId);
  if (!guild || !memberOf(guild, player.playerId)) throw error(SHUT);
  return guild;
}

/** Sets off fireworks. All other players at the feast see them, and get a reward. */
function light(server: GameServer, guild: Guild, player: Player, count: number) {
  const { playerId, nickname: playerName } = player;
  for (const guest of playersOf(server, guild)) {
    const { seat } = partOf(server, guest);
    if (guest === player || seat?.guildId !== guild.guildId || !isThere(server, guest, seat)) continue;
    const reward = server.give(guest, config.fireworkWatchReward, count);
    server.tell(guest, CmdCode.GuildFeastFireworkBc, { playerId, playerName, count, reward });
  }
}

export const handlers: Handlers = {
  [CmdCode.GuildFeastInfo](_, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    provideHost(server, guild);
    return {
      guildFeast: feastRecord(server, guild),
      playerInfo: playerRecord(server, guild, player),
      baseRewardInfo: stayRecord(server, player),
    };
  },

  // ---- choosing the host and the time

  [CmdCode.GuildFeastApply](_, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    requireStatus(server, APPLY);
    if (!hasManor(player)) throw error(NO_MANOR);
    const { candidates } = feastOf(server, guild);
    if (candidates.some(({ playerId }) => playerId === player.playerId)) throw error(APPLIED);
    candidates.push({ playerId: player.playerId, voters: [] });
    return { voteInfos: voteRecords(server, guild) };
  },

  [CmdCode.GuildFeatsVote]({ targetId }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    requireStatus(server, VOTE);
    const wanted = candidatesOf(server, guild).find(({ playerId }) => playerId === targetId);
    if (!wanted) throw error(NO_CANDIDATE);
    if (wanted.voters.includes(player.playerId)) throw error(CLAIMED);
    if ((playerRecord(server, guild, player).voteTimes ?? 0) >= config.voteNum) throw error(USED_UP);
    wanted.voters.push(player.playerId);
    // Players who join another guild can vote again there, but get no more rewards for it.
    const isPaid = partOf(server, player).votes++ < config.voteNum;
    return {
      voteInfos: voteRecords(server, guild),
      playerInfo: playerRecord(server, guild, player),
      reward: isPaid ? call.give(config.voteReward) : [],
    };
  },

  [CmdCode.GuildFeastRank](_, call) {
    const { server, player } = call;
    const places = ranked(server, ownGuild(call));
    const own = places.findIndex(({ playerId }) => playerId === player.playerId);
    return {
      rankInfos: places.map(({ playerId, voters }) =>
        entry(server, { player: person(server, playerId), score: voters.length }),
      ),
      myRank: { myRank: own + 1, myScore: BigInt(places[own]?.voters.length ?? 0) },
    };
  },

  [CmdCode.GuildFeastSetOpenTime]({ openTime: wished = 0n }, call) {
    const { server, player, now } = call;
    const guild = ownGuild(call);
    requireStatus(server, TASK, OPEN);
    if (hostOf(server, guild) !== player) throw error(NOT_HOST);
    if (now >= openTimeOf(server, guild)) throw error(SHUT);
    const openTime = Math.max(now, Number(wished));
    const [first, last] = [TASK, OPEN].map((status) =>
      timeOf(server, times.find(({ refId }) => refId === status)?.endTime ?? 0),
    );
    if (Number(wished) < now - BEHIND || openTime < first || openTime + LASTS >= last) throw error(BAD_TIME);
    feastOf(server, guild).openTime = openTime;
    server.later(openTime, 'guildFeast.begins', null, guild.guildId);
    tellGuild(server, guild, CmdCode.GuildFeastSetTimeBc, { openTime: BigInt(openTime) }, player);
    const clock = `${hourOf(openTime)}:${String(Math.floor(openTime / Minute) % 60).padStart(2, '0')}`;
    sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildFeastSetOpen, [clock]);
    return { setOpen: true, openTime: BigInt(openTime) };
  },

  // ---- donated dishes

  [CmdCode.GuildFeastDonate]({ itemRefId, count = 0 }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    requireStatus(server, TASK);
    const dish = dishes.find(({ itemId }) => itemId === itemRefId);
    if (!dish) throw error(NO_DISH);
    if (!(count > 0)) throw error(BAD_REQUEST);
    call.take([[dish.itemId, count]]);
    bring(server, guild, dish, count, player);
    const part = partOf(server, player);
    part.brought += count;
    return { tasks: [taskRecord(feastOf(server, guild), dish)], donateCount: part.brought };
  },

  [CmdCode.GuildFeastDonateCount]({ refId }, call) {
    ownGuild(call);
    const part = partOf(call.server, call.player);
    const tier = tiers.find((row) => row.refId === refId);
    if (!tier || part.brought < tier.count) throw error(NOT_DONE);
    if (part.tiers.includes(tier.refId)) throw error(CLAIMED);
    part.tiers.push(tier.refId);
    return { refId, reward: call.give(tier.reward) };
  },

  [CmdCode.GuildFeastTaskTips]({ taskRefId }, call) {
    const { server, player } = call;
    const guild = ownGuild(call);
    requireStatus(server, TASK);
    if (!isOfficer(memberOf(guild, player.playerId)) && hostOf(server, guild) !== player) throw error(NO_RIGHT);
    const feast = feastOf(server, guild);
    const dish = dishes.find(({ refId }) => refId === taskRefId);
    if (!dish || isServed(feast, dish)) throw error(NO_DISH);
    const counts = callsOf(server, feast);
    if ((counts[dish.refId] ?? 0) >= CALLS) throw error(USED_UP);
    counts[dish.refId] = (counts[dish.refId] ?? 0) + 1;
    sayAs(server, player, ChatChannel.Guild, eGameServerMsgRefId.guildFeastRaise, [dish.name]);
    for (const [index, member] of townsfolkOf(server, guild).slice(0, 3).entries())
      server.later(server.now() + (15 + 10 * index) * Second, 'guildFeast.brings', member, dish.refId);
    return { tipsInfo: callRecords(server, feast) };
  },

  // ---- visits to the feast

  [CmdCode.GuildFeastEnter](_, call) {
    const { server, player, now } = call;
    const guild = ownGuild(call);
    if (!isOpen(server, guild)) throw error(SHUT);
    begin(server, guild);
    riseUp(server, player);
    const until = openTimeOf(server, guild) + LASTS;
    partOf(server, player).seat = {
      guildId: guild.guildId,
      login: server.loginOf(player.playerId),
      since: now,
      seen: now,
      until,
    };
    sitDown(server, guild, player);
    return {
      refIds: partOf(server, player).enjoyed,
      players: guestRecords(server, guild),
      baseRewardInfo: stayRecord(server, player),
    };
  },

  [CmdCode.GuildFeastEnjoyCuisine]({ refId }, call) {
    const { server, player, now } = call;
    const guild = ownTable(call);
    const dish = dishes.find((row) => row.refId === refId);
    if (!dish || !isServed(feastOf(server, guild), dish)) throw error(NO_DISH);
    if (now < openTimeOf(server, guild) + dish.refId * config.foodIntervalTime * Second) throw error(NOT_SERVED);
    const { enjoyed } = partOf(server, player);
    if (enjoyed.includes(dish.refId)) throw error(CLAIMED);
    enjoyed.push(dish.refId);
    return { refIds: enjoyed, reward: call.give(dish.reward) };
  },

  [CmdCode.GuildFeastFirework]({ count = 0 }, call) {
    const { server, player } = call;
    const guild = ownTable(call);
    const part = partOf(server, player);
    if (!(count > 0 && count <= MOST_FIREWORKS)) throw error(BAD_REQUEST);
    const left = config.fireworkLimit - part.fireworks;
    if (count > left) throw left > 0 ? error(FEW_FIREWORKS, `今晚只能再燃放${left}支烟花`) : error(USED_UP);
    call.take(config.fireworkCost, count);
    part.fireworks += count;
    light(server, guild, player, count);
    return { reward: call.give(config.fireworkReward, count) };
  },

  /** Clients send this when the player closes the screen. It always succeeds, so that no error message appears then. */
  [CmdCode.GuildFeastLeave]: (_, { server, player }) => ({ reward: riseUp(server, player) }),
};

/**
 * Saves once a minute that a player is still at the feast. If the connection is lost, `riseUp` uses the last saved time
 * as the end of the visit.
 */
export const follow: Feature['follow'] = (server, player) => {
  const known = player.features.guildFeast as Part | undefined;
  if (!known?.seat || server.now() - known.seat.seen < Minute) return;
  const { seat } = partOf(server, player);
  if (seat && isThere(server, player, seat)) seat.seen = server.now();
};

// ---- simulated players

export const due: Feature['due'] = {
  begins(server, _, guildId: number) {
    const guild = guildById(server, guildId);
    if (guild) begin(server, guild);
  },

  comes(server, player) {
    const guild = guildOf(server, player);
    if (!guild || !isOpen(server, guild)) return;
    player.lastSeenTime = server.now();
    sitDown(server, guild, player);
    server.later(server.now() + (2 + (player.playerId % 9)) * Minute, 'guildFeast.lights', player);
  },

  lights(server, player) {
    const guild = guildOf(server, player);
    if (guild && isOpen(server, guild)) light(server, guild, player, 1 + (player.playerId % 3));
  },

  /** Lets a simulated member donate a dish, because another member has asked for it. */
  brings(server, player, refId: number) {
    const guild = guildOf(server, player);
    const dish = dishes.find((row) => row.refId === refId);
    if (guild && dish && statusOf(server) === TASK) bring(server, guild, dish, BROUGHT);
  },

  /**
   * Ends the feast. Players who are still there get their reward when they leave, but at the latest when the week ends.
   */
  ends(server, _, guildId: number) {
    const guild = guildById(server, guildId);
    if (!guild) return;
    const feast = feastOf(server, guild);
    const last = timeOf(server, times.at(-1)?.endTime ?? 0) - Minute;
    const guests = feast.guests.map((id) => person(server, id)).filter(({ openId }) => !!openId);
    const staying = guests.filter((guest) => {
      const { seat } = partOf(server, guest);
      return !!seat && isThere(server, guest, seat) && server.now() < last;
    });
    for (const guest of guests) if (!staying.includes(guest)) riseUp(server, guest);
    feast.guests = staying.map(({ playerId }) => playerId);
    if (staying.length) server.later(last, 'guildFeast.ends', null, guildId);
  },
};

/** Lets a simulated member do what is possible on this weekday: apply as the host, vote, or donate a dish. */
function help(server: GameServer, guild: Guild, member: Player) {
  const { playerId } = member;
  const feast = feastOf(server, guild);
  const status = statusOf(server);
  if (status === APPLY) {
    const isIn = feast.candidates.some((one) => one.playerId === playerId);
    if (!isIn && hasManor(member)) feast.candidates.push({ playerId, voters: [] });
  } else if (status === VOTE) {
    const candidates = candidatesOf(server, guild);
    const wanted = candidates[(playerId + feast.week) % candidates.length];
    if (wanted && !wanted.voters.includes(playerId)) wanted.voters.push(playerId);
  } else if (status === TASK) {
    // Completes one dish after another. Otherwise all of them might stay incomplete.
    const dish = dishes.find((one) => !isServed(feast, one));
    if (dish) bring(server, guild, dish, 1);
  }
}

export const hourly: Feature['hourly'] = (server, hour) => {
  for (const guild of allGuilds(server)) {
    if (!playersOf(server, guild).length) continue;
    provideHost(server, guild);
    // If the feast has no host yet, `hostOf` chooses one and tells the members. Otherwise they would have no host until
    // somebody opens the feast's screen.
    const host = hostOf(server, guild);
    for (const member of townsfolkOf(server, guild))
      if ((member.playerId * 5 + hour) % 6 === 0) help(server, guild, member);
    const untilOpen = openTimeOf(server, guild) - server.now();
    if (host && untilOpen >= 0 && untilOpen < 60 * Minute)
      server.later(openTimeOf(server, guild), 'guildFeast.begins', null, guild.guildId);
  }
};

/** Sends players a mail with last week's rewards for donating dishes, if they haven't claimed them. */
export const daily: Feature['daily'] = (server, player) => {
  const last = player.features.guildFeast as Part | undefined;
  if (!last || last.week === weekOf(server.now())) return;
  const left = tiers.filter(({ refId, count }) => last.brought >= count && !last.tiers.includes(refId));
  partOf(server, player);
  if (left.length)
    sendLetter(server, player, {
      title: '花朝宴·捐献奖励',
      text: '上周您为花朝宴添菜的谢礼还没有领取，随信奉上。',
      goods: left.map(({ reward }) => reward).join(','),
    });
};

/** Lets a simulated member donate some dishes a day while a player of the same guild is online. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  const guild = guildOf(server, neighbour);
  const isSeen = !!guild && playersOf(server, guild).some(({ playerId }) => server.isOnline(playerId));
  if (!isSeen || !places.includes('guild') || statusOf(server) !== TASK) return false;
  if (server.used(neighbour, 'guildFeastBrought') >= BROUGHT) return false;
  server.use(neighbour, 'guildFeastBrought', BROUGHT);
  help(server, guild, neighbour);
  return true;
};
