/**
 * The city's spokesmen. Twice a month the title is settled: who gathered the most wealth holds it until the next time.
 * Here stand the terms, the wealth, and whom the holder punishes; `features/spokesman.ts` answers the players.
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
  /** When its holder was settled. */
  time: number;
  /** The first ones; of terms long past, the holder alone. */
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
  /** What players have gathered since the last settlement; the town's people gather by themselves. */
  wealth: Record<number, number>;
  /** Given by the holder, the oldest first. */
  bans: Ban[];
  lastBan: number;
}

/** Not a word in the world's chat; no flowers, neither given nor received. */
export const [SILENT, ALONE] = [1, 2];
/** So long after a settlement nobody holds the title yet. */
const RECKONING = 6 * Hour;
/** So many spokesmen the town had before anybody came. */
const EARLIER = 3;
/** The last terms keep all their places. */
const [KEPT_PLACES, KEPT_TERMS] = [100, 2];
/** What the richest of the town gathers in a term: less than a won contest brings. */
const MOST = 900;

export const [settings] = table<SpokesmanRef>('SpokesmanRef');
const lasts: Record<number, number> = { [SILENT]: settings.shutupT * Minute, [ALONE]: settings.restrictionT * Minute };

// ---- terms

/** Counts half months. */
function halfOf(time: number) {
  const dayOfMonth = new Date(time + ZONE * Hour).getUTCDate();
  return 2 * monthOf(time) + (dayOfMonth < 15 ? 0 : 1);
}

function startOf(half: number) {
  const month = half >> 1;
  return Date.UTC(Math.floor(month / 12), month % 12, half % 2 ? 15 : 1) - ZONE * Hour;
}

export const nextSettlement = (server: GameServer) => startOf(halfOf(server.now()) + 1);

/** Whatever fell due is settled first. */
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
  // A punishment lasts its time, whoever holds the title by then.
  Object.assign(office, { wealth: {}, bans: office.bans.filter((ban) => !isOver(server, ban)) });
}

/** Those whose holder is known, the oldest first. */
export const heldTerms = (server: GameServer) =>
  officeOf(server).terms.filter(({ time }) => time + RECKONING <= server.now());

export const holderOf = (server: GameServer, { places: [first] }: Term) =>
  server.world.byId(first.playerId) ?? undefined;

/** Nobody, while it is reckoned who comes next. */
export function spokesmanOf(server: GameServer): Player | undefined {
  const term = officeOf(server).terms.at(-1);
  return term && term.time + RECKONING <= server.now() ? holderOf(server, term) : undefined;
}

/** How often she has held the title. */
export const termsOf = (server: GameServer, { playerId }: Player) =>
  heldTerms(server).filter(({ places: [first] }) => first.playerId === playerId).length;

// ---- wealth

function rank(server: GameServer, { wealth }: Office, half: number, part: number): Place[] {
  return ranking(server, SERVERS, (_, { playerId, openId }) => {
    if (openId) return wealth[playerId] ?? 0;
    const luck = ((playerId * 7919 + half * 104_729) % 997) / 997;
    return Math.floor((MOST * luck ** 3 * part) / 10) * 10;
  });
}

/** Who leads towards the next settlement. */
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

// ---- punishments

const isOver = (server: GameServer, { time, type }: Ban) => time + lasts[type] <= server.now();

export const banOn = (server: GameServer, { playerId }: Player, type: number) =>
  officeOf(server).bans.find((ban) => ban.targetId === playerId && ban.type === type && !isOver(server, ban));
