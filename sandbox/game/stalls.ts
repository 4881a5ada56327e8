/**
 * Rules for stalls (摆摊), which earn while a player's team of talents (staff members) holds them. Other players can
 * attack the team and take the stall. There are stalls on each server, and a cross-server market whose stalls have
 * several slots.
 */
import { Hour, Minute } from '../../src/core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../src/core/defs/eDestinyPrivigeEffect';
import { eItem } from '../../src/core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../src/core/defs/ePrivilegeEffectRefId';
import type { CmdBattlePlayerVO } from '../../src/gen/proto/battle_pb';
import type { CmdStallBattleInfo } from '../../src/gen/proto/stall_pb';
import type { KFStallRef } from '../../src/model/stall/KFStallMgr';
import type { StallRef } from '../../src/model/stall/StallRefMgr';
import type { StallTeamRef } from '../../src/model/stall/StallTeamRefMgr';
import { earnedSince, perMinute, privilegeBonus, seatIncome } from '../../src/model/stall/stallIncome';
import { isTeamOpen } from '../../src/model/stall/stallRules';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { constant, constantText, table } from '../tables';
import { type BattleResult, enemySide, type Fighter, fightersOf, healthAfter, powerOf } from './battle';
import type { Call } from './Call';
import { destiny } from './features/destiny';
import { privilege } from './features/privilege';
import { paidBy } from './features/recharge';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { itemRecord } from './goods';
import { guildOf } from './guilds';
import type { Player } from './Player';
import { BAD_REQUEST, USED_UP } from './refusals';
import { startOfWeek, weekOf } from './serverZone';

declare global {
  interface Deeds {
    /** Name of a counter: how often the player has taken over a stall, also in the cross-server market. */
    stall: true;
    /** Name of a counter: how often the player has fought for a stall. */
    stallFight: true;
  }
}

const NOT_SIX = 3201;
const BUSY = 3202;
const NO_TEAM = 3203;
export const OWN_STALL = 3204;
const NOT_HERS = 3205;

export const TEAM_SIZE = 6;
/** Lowest level at which simulated players hold stalls. Below this level, they have too few talents for a team. */
export const TRADES_FROM = 9;
const DIAMONDS = 1;
/** Milliseconds that an extension adds to a team's time at a stall. */
const DELAY = Hour;

export const teamRows = table<StallTeamRef>('StallTeamRef');
export const stallRows = new Map(table<StallRef>('StallRef').map((row) => [row.stallRefId, row]));
export const marketRows = new Map(table<KFStallRef>('KFStallRef').map((row) => [row.stallRefId, row]));

/** Number of simulated players who can hold stalls. */
const TRADERS = 60;

export function townTraders({ neighbours }: GameServer): Player[] {
  const ids = neighbours.strangersFrom(TRADES_FROM);
  return Array.from({ length: TRADERS }, () => neighbours.stranger(ids.next().value as number));
}

/** A team that holds a stall, or a slot in the cross-server market, from `since` to `endTime`. */
export interface Run {
  playerId: number;
  /** ID of the player's team in `StallTeamRef`; 0 for simulated players. */
  teamRefId: number;
  talents: number[];
  since: number;
  endTime: number;
  /** Bonus on the income, in ten-thousandths. */
  addition: number;
  delays: number;
}

/** Slot at a stall of the cross-server market. If `run` is null, guards from the data tables defend it. */
export interface Seat {
  run: Run | null;
  /**
   * Share of health that each defending talent has left, by talent ID. Talents that are missing here have full health.
   */
  health: Record<number, number>;
  /** How many more times the defenders recover after a defeat. */
  stars: number;
}

/** Teams at the stalls of this server, by stall ID. */
export const runsOf = (server: GameServer) => server.world.state<Record<number, Run>>('stalls', () => ({}));
/** Slots in the cross-server market: "9001_2" is slot 2 of the stall 9001. */
export const seatsOf = (server: GameServer) => server.world.state<Record<string, Seat>>('market', () => ({}));

// ---- a player's teams

interface Out extends Run {
  stallRefId: number;
  /** Number of the slot in the cross-server market; 0 for a stall on the player's own server. */
  index: number;
}

/** Returns all teams of a player that are at a stall now. */
export function teamsOut(server: GameServer, { playerId }: Player): Out[] {
  const now = server.now();
  const isHers = (run: Run | null): run is Run => run?.playerId === playerId && run.endTime > now;
  const home = Object.entries(runsOf(server)).flatMap(([id, run]) =>
    isHers(run) ? [{ ...run, stallRefId: Number(id), index: 0 }] : [],
  );
  const market = Object.entries(seatsOf(server)).flatMap(([key, { run }]) => {
    const [stallRefId, index] = key.split('_').map(Number);
    return isHers(run) ? [{ ...run, stallRefId, index }] : [];
  });
  return [...home, ...market];
}

/** Returns the teams that the player has unlocked. */
export function openTeams(server: GameServer, player: Player) {
  const { level, vipLevel } = player;
  const hasPrivilege = privilege(server, player, ePrivilegeEffectRefId.Privige12) > 0;
  const owner = { level, vipLevel, accCharge: paidBy(server, player) / 100, hasPrivilege };
  return teamRows.filter((row) => isTeamOpen(row, owner));
}

/**
 * Forms a team from the chosen talents. Refuses the request if there aren't exactly six, if one of them is already at a
 * stall, or if the player has no free team slot.
 */
export function sendTeam({ server, player }: Call, ids: readonly number[] = []) {
  const out = teamsOut(server, player);
  const fighters = fightersOf(server, player).filter(({ talentRefId }) => ids.includes(talentRefId));
  if (ids.length !== TEAM_SIZE || fighters.length !== TEAM_SIZE) throw error(NOT_SIX);
  if (out.some(({ talents }) => talents.some((id) => ids.includes(id)))) throw error(BUSY);
  const team = openTeams(server, player).find((row) => !out.some((one) => one.teamRefId === row.stallTeamRefId));
  if (!team) throw error(NO_TEAM);
  return { teamRefId: team.stallTeamRefId, fighters: forward(fighters) };
}

/** Puts all fighters in the battle team. Otherwise, some of them would only support the others. */
export const forward = (fighters: readonly Fighter[]) => fighters.map((fighter) => ({ ...fighter, onBattle: true }));

export const beginRun = (server: GameServer, player: Player, minutes: number, own: Partial<Run> = {}): Run => ({
  playerId: player.playerId,
  teamRefId: 0,
  talents: [],
  since: server.now(),
  delays: 0,
  endTime: server.now() + minutes * Minute,
  addition: player.openId ? destiny(server, player, eDestinyPrivigeEffect.Privige7) : 0,
  ...own,
});

/**
 * Returns the talents who defend a stall. If a simulated player holds the stall, the total power of these talents is
 * about `strength`.
 */
export function guardsOf(server: GameServer, player: Player, { talents }: Run, strength: number): Fighter[] {
  const own = fightersOf(server, player);
  if (player.openId) return forward(own.filter(({ talentRefId }) => talents.includes(talentRefId)));
  const luck = 0.9 + ((player.playerId * 31) % 40) / 100;
  return scaled(own, strength * luck);
}

export const bestOf = (fighters: readonly Fighter[], count: number) =>
  [...fighters].sort((a, b) => b.power - a.power).slice(0, count);

/** Returns the best fighters, with their values changed so that their total power is `strength`. */
export function scaled(fighters: readonly Fighter[], strength: number, count = TEAM_SIZE): Fighter[] {
  const best = bestOf(fighters, count);
  const factor = strength / Math.max(1, powerOf({ fighters: best }));
  return best.map((fighter) => ({
    ...fighter,
    onBattle: true,
    level: Math.max(1, Math.round(fighter.level * Math.sqrt(factor))),
    power: Math.round(fighter.power * factor),
    atk: Math.round(fighter.atk * factor),
    hp: Math.round(fighter.hp * factor),
  }));
}

/** Returns what a battle shows about a player, such as the name and the guild. */
export function standsAs(server: GameServer, player: Player): Init<CmdBattlePlayerVO> {
  const { playerId, serverId, nickname, personality } = player;
  return { playerId, serverId, nickname, playerPersonality: personality, guildName: guildOf(server, player)?.name };
}

// ---- income

/** A stall, or a slot of a stall in the cross-server market. */
interface Place {
  stallRefId: number;
  /**
   * Number of the slot in the cross-server market, 1 for the best; 0 or missing for a stall on the player's own server.
   */
  index?: number;
}

/** Returns the income per minute, without any bonus. */
function baseOf({ stallRefId, index }: Place) {
  const market = marketRows.get(stallRefId);
  return market ? seatIncome(market.income, index) : Number(stallRows.get(stallRefId)?.reward.split('_')[2] ?? 0);
}

/**
 * Returns what a team has earned at a stall so far. `player` is the player who receives this income. Their privilege
 * card adds a bonus, except in the cross-server market.
 */
export function earnedBy(server: GameServer, place: Place, run: Run, player = server.world.byId(run.playerId)) {
  const rate = perMinute(baseOf(place), run.addition);
  const effect =
    player?.openId && stallRows.has(place.stallRefId) ? privilege(server, player, ePrivilegeEffectRefId.Privige14) : 0;
  return earnedSince(rate + privilegeBonus(rate, effect), run.since, Math.min(server.now(), run.endTime));
}

export const coins = (count: number) => itemRecord(eItem.STALL_ITEM, count);

/** A player's income from stalls this week (`sums`) and last week (`before`), for the leaderboards. */
interface Week {
  week: number;
  sums: [home: number, market: number];
  before: [home: number, market: number];
}

const HOME = 0;
const MARKET = 1;

/** Gives a player the income of a stall, and counts it for the leaderboards. */
export function pay(server: GameServer, player: Player, count: number, stallRefId: number) {
  if (!player.openId || count <= 0) return;
  const week = weekOf(server.now());
  const own = server.stateOf<Week>(player, 'stallWeek', () => ({ week, sums: [0, 0], before: [0, 0] }));
  Object.assign(own, weekAt(own, week));
  own.sums[marketRows.has(stallRefId) ? MARKET : HOME] += count;
  server.give(player, [[eItem.STALL_ITEM, count]]);
}

function weekAt(own: Week | undefined, week: number): Week {
  if (own?.week === week) return own;
  return { week, sums: [0, 0], before: own?.week === week - 1 ? own.sums : [0, 0] };
}

/**
 * Weekly income from stalls of a simulated player at level 10: on the player's own server, and in the cross-server
 * market.
 */
const PACE = [9_000, 14_000];

/** Returns a player's income from stalls, for this week or for last week. */
export function earnedIn(server: GameServer, player: Player, isMarket: boolean, isLast: boolean) {
  const [now, place] = [server.now(), isMarket ? MARKET : HOME];
  const week = weekOf(now);
  const { openId, playerId, level, features } = player;
  if (openId) return weekAt(features.stallWeek, week)[isLast ? 'before' : 'sums'][place];
  if (level < TRADES_FROM) return 0;
  const part = isLast ? 1 : (now - startOfWeek(week)) / (startOfWeek(week + 1) - startOfWeek(week));
  const luck = 0.3 + ((playerId * 53 + (isLast ? week - 1 : week) * 17) % 61) / 50;
  return Math.floor((PACE[place] * level * part * luck) / 10);
}

// ---- end and extension of a team's time

/** Ends a team's time at a stall, and gives the player its income. */
export function finish(server: GameServer, player: Player, place: Place, end: () => unknown, run: Run) {
  const earned = earnedBy(server, place, run);
  end();
  pay(server, player, earned, place.stallRefId);
  return earned;
}

/** Returns the player's team at a stall, or refuses the request if there is none. */
export function ownRun({ server, player }: Call, stallRefId: number | undefined, isMarket: boolean) {
  const out = teamsOut(server, player).find((one) => one.stallRefId === stallRefId && one.index > 0 === isMarket);
  if (!out) throw error(NOT_HERS);
  return out;
}

/** Extends a team's time at a stall, and takes the price. */
export function delay(call: Call, run: Run, type: number | undefined) {
  if (type !== DIAMONDS) throw error(BAD_REQUEST);
  if (run.delays >= constant('stallOvertime1BuyMax')) throw error(USED_UP);
  call.take(constantText('stallOvertime1Consume'));
  run.delays++;
  run.endTime += DELAY;
}

export function teamRecord(server: GameServer, player: Player, out: Out): Init<CmdStallBattleInfo> {
  return {
    teamRefId: out.teamRefId,
    talentRefId: out.talents,
    diamondDelayCount: out.delays,
    endTime: BigInt(out.endTime),
    showTime: BigInt(out.since),
    reward: coins(0),
    stallRefId: out.stallRefId,
    addition: out.addition,
    power: BigInt(Math.floor(powerOf({ fighters: guardsOf(server, player, out, strengthOf(out.stallRefId)) }))),
  };
}

/** Returns the power of a stall's guards. Simulated players who hold the stall have about the same power. */
export const strengthOf = (stallRefId: number) =>
  powerOf(enemySide((stallRows.get(stallRefId) ?? marketRows.get(stallRefId))?.groupId ?? 0));

/** Returns how much health a side has left after a battle, in percent. */
export function healthLeft(result: BattleResult, isEnemy: boolean) {
  const left = [...healthAfter(result, isEnemy).values()];
  return Math.round((100 * left.reduce((sum, part) => sum + part, 0)) / Math.max(1, left.length));
}
