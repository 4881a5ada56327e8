/**
 * Calendar of timed activities, which are open for some days and come back later. Features export them as `activities`.
 * One period in which an activity is open is called an activity round. The rounds repeat at fixed intervals from the
 * midnight of the server's opening day, so the clock alone decides which round is open.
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
  /** Name, texts and pictures that the client shows. */
  shown: Shown & { activityName: string };
  /** Milliseconds for which players can take part. Activities that last whole days begin at midnight. */
  played: number;
  /** Milliseconds for which the activity is announced before it begins. */
  announced?: number;
  /** Milliseconds after the activity's end during which players can still claim rewards. */
  awarded?: number;
  /** Milliseconds between two activity rounds. */
  pause?: number;
  /** Milliseconds from the server's opening day to the first activity round. */
  since?: number;
  tables: { readonly [Table in keyof ActivityTables]?: readonly ActivityTables[Table][] };
  /** Actions or values that are counted for each player during the activity. Read the counts with `doneIn`. */
  counts?: readonly (Deed | Figure)[];
  /**
   * Values that can rise and fall, such as income. Only growth beyond the highest value that the player ever had is
   * counted.
   */
  gains?: readonly GrowingFigure[];
  /** Called when something in `counts` or `gains` was counted, for example to tell the player about reached goals. */
  counted?(server: GameServer, player: Player, round: Round): void;
  /**
   * Returns the rewards that the player hasn't claimed, as an item string, and marks them as claimed. Called when the
   * activity closes; the player gets them by mail.
   */
  unclaimed?(server: GameServer, player: Player, round: Round): string | undefined;
  /**
   * Returns the rewards that the player has earned today but not claimed, as an item string. Called just before
   * midnight; the player gets the rewards by mail.
   */
  unclaimedToday?(server: GameServer, player: Player, round: Round): string | undefined;
  /** Score and reward tiers, if the activity is a ranking contest. */
  contest?: Contest;
  /** Items that are only useful in this activity. Players lose them when it closes. */
  currency?: readonly number[];
}

export type Activities = Record<string, Activity>;

/** One activity round: the activity, with the times at which its phases begin and end. */
export interface Round extends ActivityMarks {
  activityId: string;
  activity: Activity;
}

export const OVER = 2101;

interface Reckoned {
  round: Round;
  /** When the activity round was calculated. The result is valid from then until the round closes. */
  since: number;
}

/** Activity rounds that the server has announced to players. Stored in the world under `calendar`. */
export interface Calendar {
  /** Ids of the announced activity rounds that are still open. */
  listed: string[];
  /** Ids of ranking contests in `listed` whose end has been announced. */
  ended?: string[];
  /** When the next activity round opens or closes, or the next ranking contest ends. */
  next: number;
}

/** Cache of each activity's current activity round. Only valid as long as the server's opening time is the same. */
const known = new WeakMap<GameServer, { openTime: number; rounds: Map<string, Reckoned> }>();

/** Returns the current activity round or, during a pause, the next one. */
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
  // The id ends with the number of days from the server's opening to this round, such as "flop_15". If the rounds were
  // simply counted, a new round could get the id of an old one when the schedule changes.
  return { ...round, activityId: `${name}_${openDayOf(server.world.openTime, round.openTime) - 1}` };
}

/**
 * Returns the activity round that was announced to players. If the schedule in `turns.ts` changes, this round still
 * runs to its end.
 */
function toldRound(server: GameServer, name: string): Round | undefined {
  const { listed, next } = server.world.known<Calendar>('calendar') ?? {};
  const activityId = listed?.find((id) => nameOf(id) === name);
  if (!activityId || !next) return undefined;
  // The last moment at which this activity round is still open.
  const last = next - 1;
  const own = roundIn(server, name, joined.activities[name], last);
  if (own.activityId === activityId) return own;
  const since = last - openingDay(server);
  return { ...roundIn(server, name, { since: since - (since % WEEK) }, last), activityId };
}

const openingDay = (server: GameServer) => startOfDay(dayOf(server.world.openTime));

const lengthOf = ({ announced = 0, played, awarded = 0 }: Activity) => announced + played + awarded;

/** Returns the activity round at this time or, during a pause, the next one. */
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

/** Returns all open activity rounds, including those that are only announced or only give out rewards. */
export const rounds = (server: GameServer, names?: string[]) =>
  nextRounds(server, names).filter(({ openTime }) => openTime <= server.now());

export const roundsOf = (server: GameServer, type: CmdEnumActivityType) =>
  rounds(
    server,
    Object.keys(joined.activities).filter((name) => joined.activities[name].type === type),
  );

export const phaseOf = (server: GameServer, round: Round) => activityPhase(round, server.now()).state;

export const isPlayed = (server: GameServer, round: Round) => phaseOf(server, round) === DynamicActivityState.ongoing;

/** Returns the current day of an activity round, counted from 1. */
export const dayIn = (server: GameServer, { startTime }: Round) => dayOf(server.now()) - dayOf(startTime) + 1;

/**
 * Returns an open activity round, or undefined. Use this for requests that clients send automatically, because those
 * must not fail after the activity.
 */
export const findRound = (server: GameServer, type: CmdEnumActivityType, activityId: string | undefined) =>
  roundsOf(server, type).find((round) => round.activityId === activityId);

/** Finds an open activity round, and refuses the request unless the activity is in one of these phases. */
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

// ---- players' data in an activity round

interface Part {
  /**
   * How much the player has done or gained in this activity round. For example, the key "spend" counts all spent items,
   * and "spend 100002" only one kind of item. Read the counts with `doneIn`.
   */
  done: Record<string, number>;
  /** Data that the feature stores for the player. Read it with `stateIn`. */
  own?: any;
  /** True if the player's unclaimed rewards have been sent. */
  isSettled?: boolean;
}

const partsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<string, Part>>(player, 'activities', () => ({}));

function partIn(server: GameServer, player: Player, { activityId }: Round): Part {
  const parts = partsOf(server, player);
  parts[activityId] ??= { done: {} };
  return parts[activityId];
}

/**
 * Returns the state that a feature stores for the player until the activity round closes. `make` creates it at the
 * first use. The state must be plain data without 64-bit values.
 */
export function stateIn<T>(server: GameServer, player: Player, round: Round, make: () => T): T {
  const part = partIn(server, player, round);
  if (part.own === undefined) {
    part.own = make();
    if (round.activity.unclaimed && player.openId) awaitEnd(server, null, round, 'activity.unclaimed', round.closeTime);
  }
  return part.own;
}

/**
 * Schedules a check for unclaimed rewards shortly before `end`, either for this player or, if `player` is null, for
 * everybody who takes part.
 */
function awaitEnd(server: GameServer, player: Player | null, { activityId }: Round, name: string, end: number) {
  // The check may be scheduled already: after a failed request, the player's data is restored, but a check for all
  // players stays scheduled.
  const isAwaited = server.world.deadlines.has(name, player?.playerId ?? 0, activityId);
  if (!isAwaited) server.later(end - 1, name, player, activityId);
}

/** Returns the players who take part and whose unclaimed rewards haven't been sent yet, and marks them as sent. */
export function settle(server: GameServer, { activityId }: Round): Player[] {
  const players = server.world.players.filter((player) => {
    const part: Part | undefined = dataOf(player).features.activities?.[activityId];
    return player.openId && part?.own !== undefined && !part.isSettled;
  });
  for (const player of players) partsOf(server, player)[activityId].isSettled = true;
  return players;
}

/**
 * Returns how much the player has done or gained in an activity round. The result is 0 for everything that the activity
 * doesn't list in `counts` or `gains`.
 */
export function doneIn(
  server: GameServer,
  player: Player,
  round: Round,
  kind: Deed | Figure,
  detail?: number | string,
) {
  return partsOf(server, player)[round.activityId]?.done[keyOf(kind, detail)] ?? 0;
}

/**
 * Counts something that a player has done or gained, in every running activity that lists it in `counts` or `gains`.
 */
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

/** Returns the player's progress in a task that counts from the beginning of the activity round. */
export function progressIn(server: GameServer, player: Player, round: Round, condition: FinishCondition) {
  const done = doneIn(server, player, round, kindOf(condition), condition.condition || undefined);
  return Math.min(Math.max(done, 0), condition.target);
}

const keyOf = (kind: Deed | Figure, detail?: number | string) => (detail === undefined ? kind : `${kind} ${detail}`);

// ---- beginning and end of activity rounds

/** Returns the activity's name, which is the first part of an activity round's id. */
const nameOf = (activityId: string) => activityId.replace(/_\d+$/, '');

/** Deletes what players have in closed activity rounds: their data, and items that are only useful there. */
export function tidy(server: GameServer, closed: readonly string[]) {
  const listed = new Set(rounds(server).map(({ activityId }) => activityId));
  const isGone = (word: string) => /_\d+$/.test(word) && nameOf(word) in joined.activities && !listed.has(word);
  for (const player of server.world.players) {
    if (player.openId) forgetUses(server, player, isGone);
    const parts = partsOf(server, player);
    // Writes nothing to the data of players who had no part in an activity, because all changed data is saved.
    for (const activityId of closed) {
      if (activityId in parts) delete parts[activityId];
      for (const item of joined.activities[nameOf(activityId)]?.currency ?? []) {
        if (player.items[item]) server.stack(player, item, -player.items[item]);
      }
    }
  }
}

/** Returns when the next activity round opens or closes, or the next ranking contest ends. */
export function nextTurn(server: GameServer) {
  const now = server.now();
  const marks = nextRounds(server).flatMap(({ activity, openTime, endTime, closeTime }) =>
    activity.contest ? [openTime, endTime, closeTime] : [openTime, closeTime],
  );
  return Math.min(...marks.filter((time) => time > now));
}

/** Cache of each activity's data tables as JSON, because every login needs the tables of all activities. */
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
