/**
 * Seasons of the star tower (造星楼): each week, players fight outfit duels for a role, and then act in a theatre play.
 * This file has the duels' contenders and ranks; `features/buildingStarNew.ts` answers requests.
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

/** Talent (staff member) who supports a player in the outfit duels. */
export interface Partner {
  refId: number;
  star: number;
}

/** Clothes and partners that a player chose for the outfit duels, with their score. */
export interface Scheme {
  look: number[];
  partners: Partner[];
  clothingScore: number;
  /** Percentage that the partners add to the score. */
  percent: number;
}

/**
 * A player's rank in the auditions. Players win heat, the score of the week, in outfit duels. Those with the most heat
 * get the best roles.
 */
export interface StarPlace {
  rank: number;
  playerId: number;
  heat: number;
  scheme: Scheme;
}

/** State of a player in one season. */
export interface Star {
  season: number;
  look: number[];
  partners: number[];
  hasReward: boolean;
  duels: number;
  reports: Report[];
  lastReport: number;
  /** Player's rank that the client last received, 0 for none. */
  place: number;
  /** When the player was last told that somebody overtook them. */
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
  /** ID of the act that the player is performing now, 0 for none. */
  current: number;
  /** True if the player has read the dialogue of this act. */
  hasHeard: boolean;
  /** IDs of the bonuses that the player has got for their choices in the dialogue of this act. */
  buffs: number[];
  stages: Record<number, { star: number; score: number }>;
  rewards: number[];
}

interface Seasons {
  /** Final ranks of the latest two seasons whose auditions are over. For earlier seasons, only the winner is kept. */
  places: Record<number, StarPlace[]>;
  /**
   * Heat (score of the auditions) that simulated players have gained this season by challenging real players to duels.
   * The keys of `heat` are the ids of the simulated players.
   */
  won: { season: number; heat: Record<number, number> };
}

/** IDs of the data rows that say when the auditions and the play take place. */
export const [AUDITION, PLAY] = [1, 2];
export const HEAT = eItem.AUDITION_HEAT;

/** Number of past weekly seasons that a new server invents, with only simulated players. */
const EARLIER = 2;
/** Number of simulated players from each server who compete in a season. */
const RIVALS = 12;
/** Heat (score of the auditions) that the strongest and the weakest simulated player reach in a season. */
const [MOST_HEAT, LEAST_HEAT] = [2300, 90];
const STEP = 10;

const windows = new Map(table<BuildingStarNewTimeRef>('BuildingStarNewTimeRef').map((row) => [row.refId, row]));
const roles = [...table<BuildingStarNewRankRef>('BuildingStarNewRankRef')].sort((a, b) => a.rank1 - b.rank1);
const effects = table<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef');
const talents = table<TalentRef>('TalentRef').filter(({ available }) => available);
const talentOf = new Map(table<TalentRef>('TalentRef').map((row) => [row.talentId, row]));

export const [settings] = table<BuildingStarNewConfigRef>('BuildingStarNewConfigRef');
export const PLACES = roles.at(-1)?.rank2 ?? 0;

// ---- weekly schedule

export const seasonAt = (server: GameServer, time = server.now()) =>
  weekOf(time) - weekOf(server.world.openTime) + 1 + EARLIER;

/** Returns when a season begins: Monday at midnight. */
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

/** Returns the theatre play of a season. The plays take turns. */
export const scriptOf = (season: number) => scripts[(season - 1) % scripts.length];

// ---- the player's clothes, partners and score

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

/** Returns the player's state in the current season. */
export function starOf(server: GameServer, player: Player): Star {
  const season = seasonAt(server);
  const star = server.stateOf<Star>(player, 'stars', () => newStar(season));
  if (star.season !== season) Object.assign(star, newStar(season));
  return star;
}

/**
 * Returns the player's state in this season, or undefined if it isn't saved. Only the latest season in which the player
 * took part is saved.
 */
export const starIn = ({ features }: Player, season: number): Star | undefined =>
  features.stars?.season === season ? features.stars : undefined;

function ownScheme(server: GameServer, player: Player, { look, partners, season }: Star): Scheme {
  const team = partners.map((refId) => ({ refId, star: findTalent(server, player, refId)?.starRefId ?? 0 }));
  return schemeFrom([...look], team, season);
}

// ---- simulated players

/** Returns a number that looks random, but stays the same for a player during a season. */
const luckOf = ({ playerId }: Player, season: number) => (playerId * 7919 + season * 104_729) % 1009;

interface Rival {
  player: Player;
  scheme: Scheme;
  /** Strength of the simulated player: 1 for the strongest, almost 0 for the weakest. */
  strength: number;
}

/** Cached results of `rivalsOf`, by season. All leaderboards need them, and they never change. */
const known = new WeakMap<GameServer, Map<number, Rival[]>>();

/** Returns the simulated players who compete in a season, the strongest first. */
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

/** Cached results of `looksFor`, by the ID of the season's theatre play. */
const sorted = new Map<number, { look: number[]; score: number }[]>();

/** Returns all ready-made outfits that get points in a season's auditions, the worst first. */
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

/** Returns a simulated player's heat (score of the auditions), which grows steadily until the auditions end. */
function rivalHeat(server: GameServer, { player, strength }: Rival, season: number) {
  const { start, end } = windowOf(server, AUDITION, season);
  const part = Math.min(1, Math.max(0, (server.now() - start) / (end - start)));
  const goal = LEAST_HEAT + (MOST_HEAT - LEAST_HEAT) * strength ** 1.6;
  const { won } = seasonsOf(server);
  const more = won.season === season ? (won.heat[player.playerId] ?? 0) : 0;
  return Math.floor((goal * part) / STEP) * STEP + more;
}

// ---- contenders and their ranks

const seasonsOf = (server: GameServer) =>
  server.world.state<Seasons>('stars', () => ({ places: {}, won: { season: 0, heat: {} } }));

export interface Contender {
  player: Player;
  heat: number;
  scheme: Scheme;
}

/**
 * Returns everybody who takes part in a season's auditions: simulated players, and players who have chosen an outfit.
 */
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

/**
 * Ranks contenders by heat, the score of the auditions. A rank stays empty if nobody has the heat that its role
 * requires.
 */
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

/** Returns the role that belongs to a rank. */
export const roleOf = (place: number) => roles.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);

/** Returns the ranks of a season, the best first. */
export function starPlaces(server: GameServer, season = seasonAt(server)): StarPlace[] {
  if (season < 1 || season > seasonAt(server)) return [];
  const { places } = seasonsOf(server);
  if (places[season]) return places[season];
  if (season === seasonAt(server)) return rank(contendersIn(server, season));
  return fix(server, season);
}

export const placeIn = (server: GameServer, player: Player, season = seasonAt(server)) =>
  starPlaces(server, season).find(({ playerId }) => playerId === player.playerId);

/** Saves the final ranks of a season. Call this only after its auditions. */
export function fix(server: GameServer, season: number): StarPlace[] {
  const { places } = seasonsOf(server);
  places[season] ??= rank(contendersIn(server, season));
  for (const past of Object.keys(places).map(Number))
    if (past < season - 1) places[past].length = Math.min(1, places[past].length);
  return places[season];
}

/** Raises the heat (score of the auditions) of a simulated player who won a duel against a player. */
export function addHeat(server: GameServer, player: Player, heat: number) {
  const seasons = seasonsOf(server);
  const season = seasonAt(server);
  if (seasons.won.season !== season) seasons.won = { season, heat: {} };
  seasons.won.heat[player.playerId] = (seasons.won.heat[player.playerId] ?? 0) + heat;
}
