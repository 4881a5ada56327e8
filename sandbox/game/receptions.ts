/**
 * State of the welcome feast (接风宴), a timed activity for guilds: donations to the guild, suppliers that players find
 * and bargain with, and visits of a merchant.
 */
import { Minute } from '../../src/core/defs/Constants';
import { DynamicActivityState } from '../../src/core/defs/DynamicActivityState';
import type { CmdReceptionBossLog, CmdReceptionDonation } from '../../src/gen/proto/reception_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { receptionTables as tables } from '../tables/support/receptionRound';
import { checkRound, findRound, phaseOf, type Round, roundsOf, stateIn } from './activities';
import { enemySide, type fight, type Side, woundsOf } from './battle';
import type { Call } from './Call';
import type { GameServer } from './GameServer';
import { type Guild, ownGuild, peopleOf, tellGuild } from './guilds';
import type { Player } from './Player';

const { reception } = CmdEnumActivityType;
const { ongoing } = DynamicActivityState;
export const [config] = tables.receptionConfigRef;
const KEPT = 40;
const Hour = 60 * Minute;

export const running = (server: GameServer) =>
  roundsOf(server, reception).find((round) => phaseOf(server, round) === ongoing);

// ---- stored data

/** State of one player during the feast. */
export interface Own {
  /** How many more times the player can search for suppliers and other events. */
  searches: number;
  /**
   * Players regain searches over time. This is when the wait for the next one began, or 0 if they have the maximum
   * number.
   */
  since: number;
  /** Id of the event that the player has found by a search and not finished yet, or 0. */
  event: number;
  /** How often the player has paid to strengthen their talents (staff members) before robbing another player. */
  strength: number;
  /** How often the player has bargained with suppliers. */
  talks: number;
  /** Score for the player's own donations and purchases. */
  score: number;
  /** Id of the guild for which the player last scored. */
  gaveFor: number;
  talkRewards: number[];
  tableRewards: number[];
  bought: Record<number, number>;
  /** True once the player has claimed the reward for their rank. */
  hasRank: boolean;
  /** True once the player has claimed the reward for their guild's rank. */
  hasGuildRank: boolean;
}

export const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({
    searches: config.searchCountMax,
    since: 0,
    event: 0,
    strength: 0,
    talks: 0,
    score: 0,
    gaveFor: 0,
    talkRewards: [],
    tableRewards: [],
    bought: {},
    hasRank: false,
    hasGuildRank: false,
  }));

export interface Supplier {
  id: string;
  refId: number;
  finder: number;
  /** Guild whose members can also bargain with the supplier, or 0 if only the finder can. */
  guildId: number;
  /**
   * The supplier's remaining health. Players lower it by bargaining, which works like a battle. At 0, the supplier
   * gives in.
   */
  hp: number;
  /** When the supplier was found. */
  found: number;
  /** How often each player has bargained with the supplier, by player id. */
  talks: Record<number, number>;
  /** True once the player who found the supplier has claimed the reward. */
  isPaid: boolean;
}

export interface Log extends Omit<Init<CmdReceptionBossLog>, 'logTime' | '$typeName'> {
  uuid: string;
  time: number;
}

/** One visit of the merchant, who comes at fixed hours. */
export interface Visit {
  refId: number;
  day: number;
  /** Damage that real players have done to the merchant. Bargaining works like a battle. */
  wounds: number;
  /** Score that real players got for bargaining with the merchant, by player id. */
  scores: Record<number, number>;
  /** Score that each player has won by robbing others, minus the score lost to robbers, by player id. */
  robbed: Record<number, number>;
  /** How often each player was robbed, by player id. */
  robberies: Record<number, number>;
  /** When each player last bargained with the merchant, by player id. */
  lastTalk: Record<number, number>;
  /** How often each player has paid to bargain again without waiting, by player id. */
  skipped: Record<number, number>;
  logs: Log[];
}

interface Hall {
  suppliers: Supplier[];
  visits: Visit[];
  /** Score that real players have earned for each guild, by guild id. */
  given: Record<number, number>;
  /** Latest donations to each guild, by guild id. */
  logs: Record<number, (Omit<Init<CmdReceptionDonation>, 'time'> & { time: number })[]>;
  lastId: number;
}

export function hallOf(server: GameServer, { activityId }: Round): Hall {
  const halls = server.world.state<Record<string, Hall>>('receptions', () => ({}));
  if (!halls[activityId]) {
    for (const other of Object.keys(halls)) if (!findRound(server, reception, other)) delete halls[other];
    halls[activityId] = { suppliers: [], visits: [], given: {}, logs: {}, lastId: 0 };
  }
  return halls[activityId];
}

/** Returns the name under which `server.use` counts how often a player does something in this activity round. */
export const limit = ({ activityId }: Round, name: string) => `reception ${name} ${activityId}`;
/**
 * Returns the price of the player's n-th purchase. If the table has no row for it, the price of the last row applies.
 */
export const priceOf = (rows: readonly { count: number; cost: string }[], n: number) =>
  (rows.findLast(({ count }) => count === n) ?? rows.at(-1))?.cost ?? '';

/**
 * Returns the activity round, the player's guild, and the saved data of the player and of the feast. Refuses the
 * request if the player has no guild, or if the feast isn't in one of these `phases`.
 */
export function open(call: Call, activityId: string | undefined, phases = [ongoing]) {
  const round = checkRound(call.server, reception, activityId, phases);
  const guild = ownGuild(call);
  return { round, guild, own: ownIn(call.server, call.player, round), hall: hallOf(call.server, round) };
}

// ---- donations to guilds

/** Hours between two donations of a simulated player. */
const EVERY = 6;

function donationOf({ playerId }: Player) {
  const { itemRefId, feastScore } = tables.receptionItemRef[playerId % tables.receptionItemRef.length];
  const count = Math.max(1, Math.round((12 + (playerId % 7) * 4) / feastScore));
  return { itemRefId, count, score: count * feastScore };
}

export const hoursOf = (server: GameServer, { startTime, endTime }: Round) =>
  Math.max(0, Math.floor((Math.min(server.now(), endTime - 1) - startTime) / Hour));
/** Returns true if a simulated player donates in this hour of the feast. */
export const givesIn = ({ playerId }: Player, hour: number) => (playerId * 5 + hour) % EVERY === 0;

function townScore(server: GameServer, round: Round, player: Player) {
  const times = Math.floor((hoursOf(server, round) + ((player.playerId * 5) % EVERY)) / EVERY);
  return times * donationOf(player).score;
}

export const scoreOf = (server: GameServer, round: Round, player: Player) =>
  player.openId ? ownIn(server, player, round).score : townScore(server, round, player);

export const guildScore = (server: GameServer, round: Round, guild: Guild) =>
  peopleOf(server, guild)
    .filter(({ openId }) => !openId)
    .reduce((sum, member) => sum + townScore(server, round, member), hallOf(server, round).given[guild.guildId] ?? 0);

export function tablesLaid(server: GameServer, round: Round, guild: Guild | undefined) {
  const score = guild ? guildScore(server, round, guild) : 0;
  return { count: Math.floor(score / config.feastScore), process: score % config.feastScore };
}

/** Adds `score` to the player's own score, and to the score of their guild if they have one. */
export function credit(server: GameServer, round: Round, player: Player, guild: Guild | undefined, score: number) {
  const own = ownIn(server, player, round);
  own.score += score;
  if (!guild) return;
  own.gaveFor = guild.guildId;
  const { given } = hallOf(server, round);
  given[guild.guildId] = (given[guild.guildId] ?? 0) + score;
}

/** Adds a donation to the guild's log, and tells all members, including the player who gave it. */
export function noteDonation(
  server: GameServer,
  round: Round,
  guild: Guild,
  player: Player,
  gift = donationOf(player),
) {
  const { logs } = hallOf(server, round);
  const entry = { playerName: player.nickname, ...gift, time: server.now() };
  logs[guild.guildId] = [...(logs[guild.guildId] ?? []), entry].slice(-KEPT);
  const log = { ...entry, time: BigInt(entry.time) };
  tellGuild(server, guild, CmdCode.ReceptionFeastBc, { ...tablesLaid(server, round, guild), log });
  return log;
}

// ---- ranks and their rewards

/** How many ranks the leaderboards show. */
export const SHOWN = 50;

/** Returns the reward for a rank, or an empty string. */
export const bandOf = (rows: readonly { min: number; max: number; reward: string }[], rank: number) =>
  rows.find(({ min, max }) => min <= rank && rank <= max)?.reward ?? '';

// ---- battles with suppliers and the merchant

/**
 * Returns the opponents for a battle, weakened by earlier battles. `health` is the share of their health that is left,
 * from 0 to 1.
 */
export function worn(group: number, health: number): Side {
  const side = enemySide(group);
  return { ...side, fighters: side.fighters.map((fighter) => ({ ...fighter, health: Math.max(0.25, health) })) };
}

/** Minimum number of battles that it takes to defeat a supplier. The merchant takes `ROUNDS` times as many battles. */
export const ROUNDS = 4;
/**
 * Returns how much health an opponent has lost in this battle: at most `blood / ROUNDS`.
 * `blood` is a supplier's full health, or the merchant's full health divided by `ROUNDS`.
 */
export const woundsIn = (result: ReturnType<typeof fight>, blood: number) => {
  const most = (result.enemyLineup?.talent ?? []).reduce((sum, { hp }) => sum + Number(hp), 0);
  return Math.max(1, Math.ceil((woundsOf(result) / Math.max(1, most)) * (blood / ROUNDS)));
};
