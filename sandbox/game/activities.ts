/**
 * The calendar of timed activities. A feature exports `activities`; each runs in rounds that follow each other from the
 * midnight of the server's opening day on, so every question about them is answered by the clock alone.
 */
import { DynamicActivityState } from '../../src/core/defs/DynamicActivityState';
import { type ActivityMarks, activityPhase } from '../../src/core/util/activityPhase';
import type { CmdDynamicActivityVO } from '../../src/gen/proto/activity_pb';
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import type { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { joined } from './allFeatures';
import { kindOf } from './conditions';
import type { Contest } from './contests';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import { forgetUses } from './limits';
import type { Player } from './Player';
import { type GrowingFigure, growthOf, isGrowing } from './records';
import { dayOf, openDayOf, startOfDay } from './serverZone';
import { turnOf, WEEK } from './turns';
import { dataOf } from './Watch';

type Shown = Omit<
  Init<CmdDynamicActivityVO>,
  'activityId' | 'activityType' | 'isOpen' | 'extJsons' | keyof ActivityMarks
>;

export interface Activity {
  type: CmdEnumActivityType;
  /** What players see of it: its name, its texts, its pictures. */
  shown: Shown & { activityName: string };
  /** How long it is played, in milliseconds; whole days begin at midnight. */
  played: number;
  /** How long it is announced before. */
  announced?: number;
  /** How long its awards can be fetched after. */
  awarded?: number;
  /** How long there is none, before the next round. */
  pause?: number;
  /** How long after the opening day the first round begins, for those that take turns. */
  since?: number;
  tables: { readonly [Table in keyof ActivityTables]?: readonly ActivityTables[Table][] };
  /** What is counted while it is played: see `doneIn`. */
  counts?: readonly (Deed | Figure)[];
  /** The same for what a player has: only what goes beyond the most she ever had. */
  gains?: readonly GrowingFigure[];
  /** Such a deed of a player was counted: tells her what it brought nearer. */
  counted?(server: GameServer, player: Player, round: Round): void;
  /** Hands out what she has left lying, as an item string: at its close that goes to her by letter. */
  unclaimed?(server: GameServer, player: Player, round: Round): string | undefined;
  /** The same of what is reached by the day: that goes to her at the end of a day on which something counted. */
  unclaimedToday?(server: GameServer, player: Player, round: Round): string | undefined;
  /** What it ranks players by, where it is a contest. */
  contest?: Contest;
  /** Items that are worth something in it only; they go at its close. */
  currency?: readonly number[];
}

export type Activities = Record<string, Activity>;

/** One time that an activity runs. */
export interface Round extends ActivityMarks {
  activityId: string;
  activity: Activity;
}

export const OVER = 2101;

interface Reckoned {
  round: Round;
  /** When it was reckoned: from then until its close it is the one. */
  since: number;
}

/** What players were told: kept under `calendar`. */
export interface Calendar {
  /** The ids of the rounds that players were told of. */
  listed: string[];
  /** The contests among them whose end was told. */
  ended?: string[];
  /** When the next one opens or closes. */
  next: number;
}

/** The last one of each since the town's opening: many ask for the same ones. */
const known = new WeakMap<GameServer, { openTime: number; rounds: Map<string, Reckoned> }>();

/** The round that is listed now, or the next one. */
function roundOf(server: GameServer, name: string): Round {
  const { openTime } = server.world;
  const before = known.get(server);
  const rounds = before?.openTime === openTime ? before.rounds : new Map<string, Reckoned>();
  if (rounds !== before?.rounds) known.set(server, { openTime, rounds });
  const now = server.now();
  const last = rounds.get(name);
  if (last && last.since <= now && now < last.round.closeTime && last.round.activity === joined.activities[name])
    return last.round;
  const round = reckonRound(server, name);
  rounds.set(name, { round, since: now });
  return round;
}

function reckonRound(server: GameServer, name: string): Round {
  const activity = joined.activities[name];
  if (!server.takesTurns) return roundIn(server, name, activity);
  const told = toldRound(server, name);
  if (told && server.now() < told.closeTime) return told;
  const turn = turnOf(name, lengthOf(activity));
  if (!turn) return roundIn(server, name, activity);
  const round = roundIn(server, name, turn);
  // Named by its first day: a number would come again once the activity has another week.
  return { ...round, activityId: `${name}_${openDayOf(server.world.openTime, round.openTime) - 1}` };
}

/** The round that players were told of last. It goes on to its end, though its activity has another week by now. */
function toldRound(server: GameServer, name: string): Round | undefined {
  const { listed, next } = server.world.known<Calendar>('calendar') ?? {};
  const activityId = listed?.find((id) => nameOf(id) === name);
  if (!activityId || !next) return undefined;
  // Until then nothing has closed.
  const last = next - 1;
  const own = roundIn(server, name, joined.activities[name], last);
  if (own.activityId === activityId) return own;
  const since = last - openingDay(server);
  return { ...roundIn(server, name, { since: since - (since % WEEK) }, last), activityId };
}

const openingDay = (server: GameServer) => startOfDay(dayOf(server.world.openTime));

const lengthOf = ({ announced = 0, played, awarded = 0 }: Activity) => announced + played + awarded;

/** The one that is listed at a time, or the next one. */
function roundIn(
  server: GameServer,
  name: string,
  { since: wait = 0, pause = 0 }: Pick<Activity, 'since' | 'pause'>,
  time = server.now(),
): Round {
  const activity = joined.activities[name];
  const { announced = 0, played, awarded = 0 } = activity;
  const length = lengthOf(activity);
  const first = openingDay(server) + wait;
  const since = time - first;
  const period = length + pause;
  const latest = Math.floor(since / period);
  const number = latest < 0 || since % period >= length ? latest + 1 : latest;
  const openTime = first + number * period;
  const startTime = openTime + announced;
  const endTime = startTime + played;
  const closeTime = endTime + awarded;
  const marks = { openTime, startTime, endTime, awardStartTime: endTime, awardEndTime: closeTime, closeTime };
  return { ...marks, activityId: `${name}_${number}`, activity };
}

const nextRounds = (server: GameServer, names = Object.keys(joined.activities)) =>
  names.map((name) => roundOf(server, name));

/** All that are listed now. */
export const rounds = (server: GameServer, names?: string[]) =>
  nextRounds(server, names).filter(({ openTime }) => openTime <= server.now());

export const roundsOf = (server: GameServer, type: CmdEnumActivityType) =>
  rounds(
    server,
    Object.keys(joined.activities).filter((name) => joined.activities[name].type === type),
  );

export const phaseOf = (server: GameServer, round: Round) => activityPhase(round, server.now()).state;

export const isPlayed = (server: GameServer, round: Round) => phaseOf(server, round) === DynamicActivityState.ongoing;

/** The current day of a round, 1 on its first. */
export const dayIn = (server: GameServer, { startTime }: Round) => dayOf(server.now()) - dayOf(startTime) + 1;

/** For what clients ask by themselves, at midnights and for badges: an activity that is over gets an empty answer. */
export const findRound = (server: GameServer, type: CmdEnumActivityType, activityId: string | undefined) =>
  roundsOf(server, type).find((round) => round.activityId === activityId);

/** The round that a request means; refuses it unless that is in one of these phases. */
export function checkRound(
  server: GameServer,
  type: CmdEnumActivityType,
  activityId: string | undefined,
  phases: readonly DynamicActivityState[] = [DynamicActivityState.ongoing],
): Round {
  const round = findRound(server, type, activityId);
  if (!round || !phases.includes(phaseOf(server, round))) throw error(OVER);
  return round;
}

// ---- what a player has in a round, until it closes

interface Part {
  done: Record<string, number>;
  own?: any;
  /** What she left lying was looked for. */
  isSettled?: boolean;
}

const partsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<string, Part>>(player, 'activities', () => ({}));

function partIn(server: GameServer, player: Player, { activityId }: Round): Part {
  const parts = partsOf(server, player);
  parts[activityId] ??= { done: {} };
  return parts[activityId];
}

/** What the feature keeps, made at its first use: plain data without 64-bit values. */
export function stateIn<T>(server: GameServer, player: Player, round: Round, make: () => T): T {
  const part = partIn(server, player, round);
  if (part.own === undefined) {
    part.own = make();
    if (round.activity.unclaimed && player.openId) awaitEnd(server, null, round, 'activity.unclaimed', round.closeTime);
  }
  return part.own;
}

/** Looks just before then what somebody has left lying, or all who take part. */
function awaitEnd(server: GameServer, player: Player | null, { activityId }: Round, name: string, end: number) {
  // A refused request takes her part back, but not a deadline that is nobody's.
  const isAwaited = server.world.deadlines.has(name, player?.playerId ?? 0, activityId);
  if (!isAwaited) server.later(end - 1, name, player, activityId);
}

/** The players who take part in a round and whose rewards weren't looked for yet. */
export function settle(server: GameServer, { activityId }: Round): Player[] {
  const players = server.world.players.filter((player) => {
    const part: Part | undefined = dataOf(player).features.activities?.[activityId];
    return player.openId && part?.own !== undefined && !part.isSettled;
  });
  for (const player of players) partsOf(server, player)[activityId].isSettled = true;
  return players;
}

/** What she has done, or won of something, while it was played; the activity names the kind in `counts`. */
export function doneIn(
  server: GameServer,
  player: Player,
  round: Round,
  kind: Deed | Figure,
  detail?: number | string,
) {
  return partsOf(server, player)[round.activityId]?.done[keyOf(kind, detail)] ?? 0;
}

export function countIn(
  server: GameServer,
  player: Player,
  kind: Deed | Figure,
  amount: number,
  detail?: number | string,
) {
  const growth = isGrowing(kind) ? growthOf(server, player, kind) : 0;
  for (const [name, { counts, gains, counted, unclaimedToday }] of Object.entries(joined.activities)) {
    const isGained = growth > 0 && gains?.some((figure) => figure === kind);
    if (!(counts?.includes(kind) || isGained)) continue;
    const round = roundOf(server, name);
    if (!isPlayed(server, round)) continue;
    const { done } = partIn(server, player, round);
    for (const key of new Set([keyOf(kind), keyOf(kind, detail)]))
      done[key] = (done[key] ?? 0) + (isGained ? growth : amount);
    counted?.(server, player, round);
    if (unclaimedToday && player.openId)
      awaitEnd(server, player, round, 'activity.unclaimedToday', startOfDay(dayOf(server.now()) + 1));
  }
}

/** How far she is with a task that counts from the beginning of the round. */
export function progressIn(server: GameServer, player: Player, round: Round, condition: FinishCondition) {
  const done = doneIn(server, player, round, kindOf(condition), condition.condition || undefined);
  return Math.min(Math.max(done, 0), condition.target);
}

const keyOf = (kind: Deed | Figure, detail?: number | string) => (detail === undefined ? kind : `${kind} ${detail}`);

// ---- its turns

/** The activity's, of a round's id. */
const nameOf = (activityId: string) => activityId.replace(/_\d+$/, '');

/** Lets players' parts in closed rounds go, with all that was counted there. */
export function tidy(server: GameServer, closed: readonly string[]) {
  const listed = new Set(rounds(server).map(({ activityId }) => activityId));
  const isGone = (word: string) => /_\d+$/.test(word) && nameOf(word) in joined.activities && !listed.has(word);
  for (const player of server.world.players) {
    if (player.openId) forgetUses(server, player, isGone);
    const parts = partsOf(server, player);
    for (const activityId of closed) {
      delete parts[activityId];
      for (const item of joined.activities[nameOf(activityId)]?.currency ?? []) {
        server.stack(player, item, -(player.items[item] ?? 0));
      }
    }
  }
}

/** When the next round opens or closes, or a contest ends. */
export function nextTurn(server: GameServer) {
  const now = server.now();
  const marks = nextRounds(server).flatMap(({ activity, openTime, endTime, closeTime }) =>
    activity.contest ? [openTime, endTime, closeTime] : [openTime, closeTime],
  );
  return Math.min(...marks.filter((time) => time > now));
}

/** Its tables as they travel: each login brings those of all activities. */
const packedTables = new WeakMap<Activity['tables'], string>();

function packed(tables: Activity['tables']) {
  const known = packedTables.get(tables);
  if (known) return known;
  const texts = Object.entries(tables).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)]);
  const text = JSON.stringify(Object.fromEntries(texts));
  packedTables.set(tables, text);
  return text;
}

export function recordOf({ activity, activityId, ...marks }: Round): Init<CmdDynamicActivityVO> {
  const times = Object.entries(marks).map(([mark, time]) => [mark, BigInt(time)]);
  return {
    ...activity.shown,
    ...Object.fromEntries(times),
    activityId,
    activityType: activity.type,
    isOpen: true,
    extJsons: packed(activity.tables),
  };
}
