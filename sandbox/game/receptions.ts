/** Receptions as they go on: what everybody gave for which tables, and how suppliers and the merchant stand. */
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

// ---- what is kept

export interface Own {
  searches: number;
  /** Since when one has been coming back, 0 for none. */
  since: number;
  event: number;
  strength: number;
  talks: number;
  /** Of her own: donations and purchases, and the guild that the last ones were for. */
  score: number;
  gaveFor: number;
  talkRewards: number[];
  tableRewards: number[];
  bought: Record<number, number>;
  hasRank: boolean;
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
  /** The guild that knows of him, 0 for nobody else. */
  guildId: number;
  hp: number;
  found: number;
  /** Talks, by player. */
  talks: Record<number, number>;
  isPaid: boolean;
}

export interface Log extends Omit<Init<CmdReceptionBossLog>, 'logTime' | '$typeName'> {
  uuid: string;
  time: number;
}

/** The merchant in one of his windows. */
export interface Visit {
  refId: number;
  day: number;
  /** By players. */
  wounds: number;
  /** What players won, and what anybody lost or gained by robberies. */
  scores: Record<number, number>;
  robbed: Record<number, number>;
  robberies: Record<number, number>;
  lastTalk: Record<number, number>;
  skipped: Record<number, number>;
  logs: Log[];
}

interface Hall {
  suppliers: Supplier[];
  visits: Visit[];
  /** By guild: what its players gave, and what was given last. */
  given: Record<number, number>;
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

export const limit = ({ activityId }: Round, name: string) => `reception ${name} ${activityId}`;
export const priceOf = (rows: readonly { count: number; cost: string }[], n: number) =>
  (rows.findLast(({ count }) => count === n) ?? rows.at(-1))?.cost ?? '';

/** Only members of a guild play, and only while it runs. */
export function open(call: Call, activityId: string | undefined, phases = [ongoing]) {
  const round = checkRound(call.server, reception, activityId, phases);
  const guild = ownGuild(call);
  return { round, guild, own: ownIn(call.server, call.player, round), hall: hallOf(call.server, round) };
}

// ---- the tables: the town's people give something every few hours, each as much as she can

const EVERY = 6;

function donationOf({ playerId }: Player) {
  const { itemRefId, feastScore } = tables.receptionItemRef[playerId % tables.receptionItemRef.length];
  const count = Math.max(1, Math.round((12 + (playerId % 7) * 4) / feastScore));
  return { itemRefId, count, score: count * feastScore };
}

export const hoursOf = (server: GameServer, { startTime, endTime }: Round) =>
  Math.max(0, Math.floor((Math.min(server.now(), endTime - 1) - startTime) / Hour));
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

/** Counts what a player gave, for her and for her guild. */
export function credit(server: GameServer, round: Round, player: Player, guild: Guild | undefined, score: number) {
  const own = ownIn(server, player, round);
  own.score += score;
  if (!guild) return;
  own.gaveFor = guild.guildId;
  const { given } = hallOf(server, round);
  given[guild.guildId] = (given[guild.guildId] ?? 0) + score;
}

/** All members hear of it, who gave it as well. */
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

// ---- ranks

/** As many places as a board shows. */
export const SHOWN = 50;

/** What a place brings. */
export const bandOf = (rows: readonly { min: number; max: number; reward: string }[], rank: number) =>
  rows.find(({ min, max }) => min <= rank && rank <= max)?.reward ?? '';

// ---- battles

/** Wounds are kept beside the battle: who comes worn out is the weaker for it. */
export function worn(group: number, health: number): Side {
  const side = enemySide(group);
  return { ...side, fighters: side.fighters.map((fighter) => ({ ...fighter, health: Math.max(0.25, health) })) };
}

/** A battle tells who is stronger; this many of them it takes to wear somebody down. */
export const ROUNDS = 4;
export const woundsIn = (result: ReturnType<typeof fight>, blood: number) => {
  const most = (result.enemyLineup?.talent ?? []).reduce((sum, { hp }) => sum + Number(hp), 0);
  return Math.max(1, Math.ceil((woundsOf(result) / Math.max(1, most)) * (blood / ROUNDS)));
};
