/**
 * The spokesman (代言人): twice a month, the player who has earned the most wealth wins this title.
 * This file has the terms, the wealth, and the bans that the spokesman gives to other players. `features/spokesman.ts`
 * answers the requests.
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
  /** The wealthiest players at that time, the best first. Old terms keep only the first one, who held the title. */
  places: { playerId: number; score: number }[];
}

export interface Ban {
  id: number;
  targetId: number;
  time: number;
  type: number;
}

interface Office {
  /** The oldest first. */
  terms: Term[];
  /** Wealth that real players have earned since the term began, by player id. */
  wealth: Record<number, number>;
  /** Bans by the spokesman, the oldest first. */
  bans: Ban[];
  lastBan: number;
}

/** Types of bans: no messages in the world channel, or no flowers from and to other players. */
export const [SILENT, ALONE] = [1, 2];
/** At the beginning of a term, nobody holds the title for this time. */
const RECKONING = 6 * Hour;
/** How many terms a new server has already had, with simulated players as spokesmen. */
const EARLIER = 3;
/** How many players are kept for a term, and for how many of the latest terms. */
const [KEPT_PLACES, KEPT_TERMS] = [100, 2];
/** Most wealth that a simulated player earns in a term. Players who win a contest get more. */
const MOST = 900;

export const [settings] = table<SpokesmanRef>('SpokesmanRef');
/** How long each type of ban lasts, in milliseconds. */
const lasts: Record<number, number> = { [SILENT]: settings.shutupT * Minute, [ALONE]: settings.restrictionT * Minute };

// ---- terms

/** Returns the number of a half month. A term lasts half a month. */
function halfOf(time: number) {
  const dayOfMonth = new Date(time + ZONE * Hour).getUTCDate();
  return 2 * monthOf(time) + (dayOfMonth < 15 ? 0 : 1);
}

/** Returns when a half month begins, by its number. */
function startOf(half: number) {
  const month = half >> 1;
  return Date.UTC(Math.floor(month / 12), month % 12, half % 2 ? 15 : 1) - ZONE * Hour;
}

export const nextSettlement = (server: GameServer) => startOf(halfOf(server.now()) + 1);

/** Returns the stored state, after beginning all terms that are due. */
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
  // Bans last their full time, even if somebody else holds the title by then.
  Object.assign(office, { wealth: {}, bans: office.bans.filter((ban) => !isOver(server, ban)) });
}

/** Returns the terms whose spokesman is known, the oldest first. */
export const heldTerms = (server: GameServer) =>
  officeOf(server).terms.filter(({ time }) => time + RECKONING <= server.now());

export const holderOf = (server: GameServer, { places: [first] }: Term) =>
  server.world.byId(first.playerId) ?? undefined;

/** Returns the current spokesman, or undefined in the first hours of a term. */
export function spokesmanOf(server: GameServer): Player | undefined {
  const term = officeOf(server).terms.at(-1);
  return term && term.time + RECKONING <= server.now() ? holderOf(server, term) : undefined;
}

/** Returns how often the player has held the title. */
export const termsOf = (server: GameServer, { playerId }: Player) =>
  heldTerms(server).filter(({ places: [first] }) => first.playerId === playerId).length;

// ---- wealth

/** Ranks all players by wealth. `part` is how much of the half month is over, for the wealth of simulated players. */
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
