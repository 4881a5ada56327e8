/**
 * The spokesman (代言人): twice a month, the player who has earned the most wealth in contests wins this title for half a
 * month, called a term.
 * This file saves the terms, the wealth of players, and the bans with which the spokesman restricts other players.
 * `features/spokesman.ts` answers the requests.
 */
import { Hour, Minute } from '../../src/core/defs/Constants';
import type { SpokesmanRef } from '../../src/model/spokesman/SpokesmanRefMgr';
import { table } from '../tables';
import type { GameServer } from './GameServer';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { type Place, ranking } from './ranking';
import { monthOf, ZONE } from './serverZone';

export interface Term {
  /** When the term began. */
  time: number;
  /**
   * The wealthiest players when the term began, the best first. For old terms, only the first of them is kept: the
   * spokesman.
   */
  places: { playerId: number; score: number }[];
}

export interface Ban {
  id: number;
  targetId: number;
  time: number;
  type: number;
}

interface Office {
  /** Terms of all spokesmen so far, the oldest first. */
  terms: Term[];
  /** Wealth that real players have earned since the term began, by player id. */
  wealth: Record<number, number>;
  /** Bans by the spokesman, the oldest first. */
  bans: Ban[];
  lastBan: number;
}

/** Types of bans: no messages in the world channel, or no flowers from and to other players. */
export const [SILENT, ALONE] = [1, 2];
/** Milliseconds from the beginning of a term until its spokesman is announced. */
const RECKONING = 6 * Hour;
/** Number of past terms that a new server invents, with simulated players as spokesmen. */
const EARLIER = 3;
/**
 * `KEPT_PLACES`: how many of the wealthiest players are saved for each term.
 * `KEPT_TERMS`: how many terms keep this list. For older terms, only the spokesman is saved.
 */
const [KEPT_PLACES, KEPT_TERMS] = [100, 2];
/** Maximum wealth that a simulated player earns in a term. Real players get more than this for winning one contest. */
const MOST = 900;

export const [settings] = table<SpokesmanRef>('SpokesmanRef');
/** How long each type of ban lasts, in milliseconds. */
const lasts: Record<number, number> = { [SILENT]: settings.shutupT * Minute, [ALONE]: settings.restrictionT * Minute };

// ---- terms of the spokesmen

/** Returns how many half months have passed since the year 0. Each term lasts half a month. */
function halfOf(time: number) {
  const dayOfMonth = new Date(time + ZONE * Hour).getUTCDate();
  return 2 * monthOf(time) + (dayOfMonth < 15 ? 0 : 1);
}

/** Returns the time at which a half month begins. `half` is its number from `halfOf`. */
function startOf(half: number) {
  const month = half >> 1;
  return Date.UTC(Math.floor(month / 12), month % 12, half % 2 ? 15 : 1) - ZONE * Hour;
}

export const nextSettlement = (server: GameServer) => startOf(halfOf(server.now()) + 1);

/** Returns the saved data about spokesmen. First adds a term for each half month that has begun since the last call. */
export function officeOf(server: GameServer): Office {
  const office = server.world.state<Office>('spokesmen', () => ({ terms: [], wealth: {}, bans: [], lastBan: 0 }));
  const now = halfOf(server.now());
  const last = office.terms.at(-1);
  for (let half = last ? halfOf(last.time) + 1 : now - EARLIER + 1; half <= now; half++) settle(server, office, half);
  return office;
}

function settle(server: GameServer, office: Office, half: number) {
  const places = rank(server, office, half - 1, 1).slice(0, KEPT_PLACES);
  const past = office.terms.at(-KEPT_TERMS);
  if (past) past.places.length = 1;
  const known = places.map(({ player: { playerId }, score }) => ({ playerId, score }));
  office.terms.push({ time: startOf(half), places: known });
  // Bans last their full time, even if another player holds the title by then.
  Object.assign(office, { wealth: {}, bans: office.bans.filter((ban) => !isOver(server, ban)) });
}

/** Returns the terms whose spokesman is already known, the oldest first. */
export const heldTerms = (server: GameServer) =>
  officeOf(server).terms.filter(({ time }) => time + RECKONING <= server.now());

export const holderOf = (server: GameServer, { places: [first] }: Term) =>
  server.world.byId(first.playerId) ?? undefined;

/** Returns the current spokesman, or undefined in the first hours of a term. */
export function spokesmanOf(server: GameServer): Player | undefined {
  const term = officeOf(server).terms.at(-1);
  return term && term.time + RECKONING <= server.now() ? holderOf(server, term) : undefined;
}

/** Returns how often the player has been the spokesman. */
export const termsOf = (server: GameServer, { playerId }: Player) =>
  heldTerms(server).filter(({ places: [first] }) => first.playerId === playerId).length;

// ---- wealth that players earn in contests

/**
 * Ranks all players by wealth. The wealth of simulated players grows with `part`, the share of the half month that is
 * over.
 */
function rank(server: GameServer, { wealth }: Office, half: number, part: number): Place[] {
  return ranking(server, SERVERS, (_, { playerId, openId }) => {
    if (openId) return wealth[playerId] ?? 0;
    const luck = ((playerId * 7919 + half * 104_729) % 997) / 997;
    return Math.floor((MOST * luck ** 3 * part) / 10) * 10;
  });
}

/** Returns the wealthiest players of the current half month. */
export function wealthiest(server: GameServer): Place[] {
  const half = halfOf(server.now());
  const part = (server.now() - startOf(half)) / (startOf(half + 1) - startOf(half));
  return rank(server, officeOf(server), half, part).slice(0, KEPT_PLACES);
}

export const wealthOf = (server: GameServer, { playerId }: Player) => officeOf(server).wealth[playerId] ?? 0;

export function addWealth(server: GameServer, { playerId }: Player, amount: number) {
  const { wealth } = officeOf(server);
  wealth[playerId] = (wealth[playerId] ?? 0) + amount;
}

// ---- bans

const isOver = (server: GameServer, { time, type }: Ban) => time + lasts[type] <= server.now();

export const banOn = (server: GameServer, { playerId }: Player, type: number) =>
  officeOf(server).bans.find((ban) => ban.targetId === playerId && ban.type === type && !isOver(server, ban));
