/**
 * The seasons of the star tower: a week each, with auditions and a play. Here stand who competes for the roles, in what,
 * and who has which place; `features/buildingStarNew.ts` answers the players.
 */
import { Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import type { BuildingStarNewConfigRef } from '../../src/model/buildingStar/BuildingStarNewConfigRefMgr';
import type { BuildingStarNewRankRef } from '../../src/model/buildingStar/BuildingStarNewRankRefMgr';
import type { BuildingStarNewTimeRef } from '../../src/model/buildingStar/BuildingStarNewTimeRefMgr';
import {
  type BuildingStarNewPartnerEffectRef,
  matchingLabels,
  partnerBonus,
} from '../../src/model/buildingStar/partnerBonus';
import { totalOf } from '../../src/model/dress/judge';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';
import { table } from '../tables';
import { everydayClothes, suitsOfClothes } from '../tables/support/garments';
import { scripts } from '../tables/support/newStarPlays';
import type { GameServer } from './GameServer';
import { outfitJudge } from './judge';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { startOfWeek, weekOf } from './serverZone';
import { findTalent } from './talents';

export interface Partner {
  refId: number;
  star: number;
}

/** What somebody auditions with, and what it is worth. */
export interface Scheme {
  look: number[];
  partners: Partner[];
  clothingScore: number;
  /** What the partners add, in percent. */
  percent: number;
}

/** A place of the heat rank, as it was when the auditions ended. */
export interface StarPlace {
  rank: number;
  playerId: number;
  heat: number;
  scheme: Scheme;
}

/** What a player has in a season. */
export interface Star {
  season: number;
  look: number[];
  partners: number[];
  hasReward: boolean;
  duels: number;
  reports: Report[];
  lastReport: number;
  /** The place that she last knew of, 0 for none, and when somebody's passing her was last told. */
  place: number;
  toldAt: number;
  play: StagePlay;
}

export interface Report {
  id: number;
  result: number;
  enemyId: number;
  rank: number;
  heat: number;
  change: number;
  time: number;
  scheme: Scheme;
}

export interface StagePlay {
  /** The stage in progress, 0 for none. */
  current: number;
  hasHeard: boolean;
  /** Brought by the choices of that stage. */
  buffs: number[];
  stages: Record<number, { star: number; score: number }>;
  rewards: number[];
}

interface Seasons {
  /** By season, from the end of its auditions on; of those long past, only the leading part. */
  places: Record<number, StarPlace[]>;
  /** What neighbours have won in duels with players, in this season. */
  won: { season: number; heat: Record<number, number> };
}

export const [AUDITION, PLAY] = [1, 2];
export const HEAT = eItem.AUDITION_HEAT;

/** So many seasons were played before the town was opened. */
const EARLIER = 2;
/** From each city. */
const RIVALS = 12;
/** What the best and the last of them gather in a whole season. */
const [MOST_HEAT, LEAST_HEAT] = [2300, 90];
const STEP = 10;

const windows = new Map(table<BuildingStarNewTimeRef>('BuildingStarNewTimeRef').map((row) => [row.refId, row]));
const roles = [...table<BuildingStarNewRankRef>('BuildingStarNewRankRef')].sort((a, b) => a.rank1 - b.rank1);
const effects = table<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef');
const talents = table<TalentRef>('TalentRef').filter(({ available }) => available);
const talentOf = new Map(table<TalentRef>('TalentRef').map((row) => [row.talentId, row]));

export const [settings] = table<BuildingStarNewConfigRef>('BuildingStarNewConfigRef');
export const PLACES = roles.at(-1)?.rank2 ?? 0;

// ---- time

export const seasonAt = (server: GameServer, time = server.now()) =>
  weekOf(time) - weekOf(server.world.openTime) + 1 + EARLIER;

/** The week's first midnight. */
const beginOf = (server: GameServer, season: number) =>
  startOfWeek(season - 1 - EARLIER + weekOf(server.world.openTime));

export function windowOf(server: GameServer, refId: number, season = seasonAt(server)) {
  const { startTime = 0, endTime = 0 } = windows.get(refId) ?? {};
  const begin = beginOf(server, season);
  return { start: begin + startTime * Second, end: begin + endTime * Second };
}

export function isTime(server: GameServer, refId: number) {
  const { start, end } = windowOf(server, refId);
  return start <= server.now() && server.now() < end;
}

/** One after another. */
export const scriptOf = (season: number) => scripts[(season - 1) % scripts.length];

// ---- what somebody auditions with

export const clothingScoreOf = (look: readonly number[], season: number) =>
  totalOf(outfitJudge.judge(look, scriptOf(season)));

function percentOf(partners: readonly Partner[], season: number) {
  const { partnerLables } = scriptOf(season);
  return partners.reduce((sum, { refId, star }) => {
    const row = talentOf.get(refId);
    return sum + (row ? partnerBonus(effects, matchingLabels(partnerLables, row.partnerLabel), star, row.order) : 0);
  }, 0);
}

export const totalScoreOf = ({ clothingScore, percent }: Scheme) => Math.floor(clothingScore * (1 + percent / 100));

const schemeFrom = (look: number[], partners: Partner[], season: number): Scheme => ({
  look,
  partners,
  clothingScore: clothingScoreOf(look, season),
  percent: percentOf(partners, season),
});

const newStar = (season: number): Star => ({
  season,
  look: [],
  partners: [],
  hasReward: false,
  duels: 0,
  reports: [],
  lastReport: 0,
  place: 0,
  toldAt: 0,
  play: { current: 0, hasHeard: false, buffs: [], stages: {}, rewards: [] },
});

/** What she has in this season. */
export function starOf(server: GameServer, player: Player): Star {
  const season = seasonAt(server);
  const star = server.stateOf<Star>(player, 'stars', () => newStar(season));
  if (star.season !== season) Object.assign(star, newStar(season));
  return star;
}

/** What she had in another one, as long as that is known. */
export const starIn = ({ features }: Player, season: number): Star | undefined =>
  features.stars?.season === season ? features.stars : undefined;

function ownScheme(server: GameServer, player: Player, { look, partners, season }: Star): Scheme {
  const team = partners.map((refId) => ({ refId, star: findTalent(server, player, refId)?.starRefId ?? 0 }));
  return schemeFrom([...look], team, season);
}

// ---- rivals

/** The same for everybody who asks, and another one each season. */
const luckOf = ({ playerId }: Player, season: number) => (playerId * 7919 + season * 104_729) % 1009;

interface Rival {
  player: Player;
  scheme: Scheme;
  /** From 1 for the best to almost 0. */
  strength: number;
}

/** By season: they stay the same, and every board asks for them. */
const known = new WeakMap<GameServer, Map<number, Rival[]>>();

/** The town's people who compete in a season, the strongest first. */
function rivalsOf(server: GameServer, season: number): Rival[] {
  const seasons = known.get(server) ?? new Map<number, Rival[]>();
  known.set(server, seasons);
  let rivals = seasons.get(season);
  if (!rivals) {
    rivals = drawRivals(server, season).map((player, index, { length }) => {
      const strength = 1 - index / length;
      return { player, scheme: rivalScheme(player, strength, season), strength };
    });
    seasons.set(season, rivals);
  }
  return rivals;
}

function drawRivals(server: GameServer, season: number): Player[] {
  const neighbours = server.neighbours.of('boards');
  const chosen = SERVERS.flatMap((serverId) => {
    const own = neighbours.filter((player) => player.serverId === serverId);
    const others = server.neighbours.strangers(3 * RIVALS, serverId);
    const drawn = [...others].sort((a, b) => luckOf(a, season) - luckOf(b, season));
    return [...own, ...drawn].slice(0, RIVALS);
  });
  return chosen.sort((a, b) => luckOf(b, season) - luckOf(a, season));
}

const sorted = new Map<number, { look: number[]; score: number }[]>();

/** What there is to wear for a script, the plainest first; nobody auditions in what doesn't suit it at all. */
function looksFor(season: number) {
  const { refId } = scriptOf(season);
  let looks = sorted.get(refId);
  if (!looks) {
    const all = [...everydayClothes, ...suitsOfClothes].map(({ garments }) => {
      const look = garments.map((garment) => garment.refId);
      return { look, score: clothingScoreOf(look, season) };
    });
    looks = all.filter(({ score }) => score > 0).sort((a, b) => a.score - b.score);
    sorted.set(refId, looks);
  }
  return looks;
}

function rivalScheme(player: Player, strength: number, season: number): Scheme {
  const looks = looksFor(season);
  const { look } = looks[Math.min(looks.length - 1, Math.floor(strength * looks.length))];
  const partners = Array.from({ length: settings.partner }, (_, index) => ({
    refId: talents[(player.playerId * 3 + season + index * 11) % talents.length].talentId,
    star: Math.floor(strength * 4),
  }));
  return schemeFrom(look, partners, season);
}

/** They duel at their own pace, and are done when the auditions are. */
function rivalHeat(server: GameServer, { player, strength }: Rival, season: number) {
  const { start, end } = windowOf(server, AUDITION, season);
  const part = Math.min(1, Math.max(0, (server.now() - start) / (end - start)));
  const goal = LEAST_HEAT + (MOST_HEAT - LEAST_HEAT) * strength ** 1.6;
  const { won } = seasonsOf(server);
  const more = won.season === season ? (won.heat[player.playerId] ?? 0) : 0;
  return Math.floor((goal * part) / STEP) * STEP + more;
}

// ---- places

const seasonsOf = (server: GameServer) =>
  server.world.state<Seasons>('stars', () => ({ places: {}, won: { season: 0, heat: {} } }));

export interface Contender {
  player: Player;
  heat: number;
  scheme: Scheme;
}

/** Everybody who auditions with something, players among them. */
export function contendersIn(server: GameServer, season: number): Contender[] {
  const town = rivalsOf(server, season).map((rival) => ({
    player: rival.player,
    heat: rivalHeat(server, rival, season),
    scheme: rival.scheme,
  }));
  const players = server.world.players.flatMap((player) => {
    const star = player.openId ? starIn(player, season) : undefined;
    if (!star?.look.length) return [];
    return { player, heat: player.items[HEAT] ?? 0, scheme: ownScheme(server, player, star) };
  });
  return [...town, ...players];
}

/** Each has the best place that is free and whose heat she has: others stay vacant. */
function rank(contenders: readonly Contender[]): StarPlace[] {
  const inOrder = contenders
    .filter(({ heat }) => heat > 0)
    .sort((a, b) => b.heat - a.heat || a.player.playerId - b.player.playerId);
  const places: StarPlace[] = [];
  let next = 1;
  for (const { player, heat, scheme } of inOrder) {
    while (next <= PLACES && (roleOf(next)?.heat ?? 0) > heat) next++;
    if (next > PLACES) break;
    places.push({ rank: next++, playerId: player.playerId, heat, scheme });
  }
  return places;
}

export const roleOf = (place: number) => roles.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);

/** Who has which place, the first ones first. */
export function starPlaces(server: GameServer, season = seasonAt(server)): StarPlace[] {
  if (season < 1 || season > seasonAt(server)) return [];
  const { places } = seasonsOf(server);
  if (places[season]) return places[season];
  if (season === seasonAt(server)) return rank(contendersIn(server, season));
  return fix(server, season);
}

export const placeIn = (server: GameServer, player: Player, season = seasonAt(server)) =>
  starPlaces(server, season).find(({ playerId }) => playerId === player.playerId);

/** The auditions are over: from now on the places stay. */
export function fix(server: GameServer, season: number): StarPlace[] {
  const { places } = seasonsOf(server);
  places[season] ??= rank(contendersIn(server, season));
  for (const past of Object.keys(places).map(Number))
    if (past < season - 1) places[past].length = Math.min(1, places[past].length);
  return places[season];
}

/** A neighbour has won against a player. */
export function addHeat(server: GameServer, player: Player, heat: number) {
  const seasons = seasonsOf(server);
  const season = seasonAt(server);
  if (seasons.won.season !== season) seasons.won = { season, heat: {} };
  seasons.won.heat[player.playerId] = (seasons.won.heat[player.playerId] ?? 0) + heat;
}
