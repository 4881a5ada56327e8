/**
 * Leaderboards of the guild war (商会争锋). Players score by donating items to their guild's buildings, and guilds by the
 * levels of these buildings.
 */
import type { CmdInvestGuildPointVO } from '../../src/gen/proto/invest_pb';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { stackOf } from '../tables/support/stacks';
import type { GameServer } from './GameServer';
import { guestGuilds, guestsOf } from './guestGuilds';
import { allGuilds, guildById, guildIdOf, guildOf, memberOf, playersOf, presidentOf, tellGuild } from './guilds';
import { SERVERS } from './Neighbours';
import type { Player } from './Player';
import { type Place, ranking } from './ranking';
import { startOfWeek, weekOf } from './serverZone';
import { figureRecord, hoursOfWar, refs, WHOLE_WAR } from './war';

interface Building {
  level: number;
  /** Donated items that count towards the next level, by item ID. */
  items: Record<number, number>;
}

type Buildings = Record<number, Building>;

interface Scores {
  week: number;
  /** Scores of real players this week, by player ID. Simulated players' scores aren't stored, but calculated. */
  people: Record<number, number>;
  /** Buildings of the guilds that have real players, by guild ID. */
  buildings: Record<number, Buildings>;
  /** Final scores of last week. */
  last: { people: Record<number, number>; guilds: Record<number, number> };
}

/** Number of items that a simulated player donates in one hour of fighting. */
const PIECES = 56;
/** Typical score of a simulated player in a whole week, per player level. */
const PACE = 2_500;

/** Returns this week's scores. In a new week, they start at 0, and the old ones move to `last`. */
export function scoresOf(server: GameServer): Scores {
  const week = weekOf(server.now());
  const scores = server.world.state<Scores>('warScores', () => {
    const guilds = Object.fromEntries(guildIds(server).map((id) => [id, typicalScore(server, id, WHOLE_WAR)]));
    return { week, people: {}, buildings: {}, last: { people: {}, guilds } };
  });
  if (scores.week !== week) {
    const isNext = scores.week === week - 1;
    const guilds = guildIds(server).map((id) => {
      const buildings = scores.buildings[id];
      return [id, buildings ? prosperityOf(buildings) : typicalScore(server, id, WHOLE_WAR)];
    });
    const last = { people: isNext ? scores.people : {}, guilds: Object.fromEntries(guilds) };
    Object.assign(scores, { week, people: {}, buildings: {}, last });
  }
  return scores;
}

const guildIds = (server: GameServer) => [...allGuilds(server), ...guestGuilds].map(({ guildId }) => guildId);

// ---- guild buildings

const costOf = (buildingId: number, level: number) =>
  (refs.getGuildPointLevelRef(buildingId, level)?.cost ?? '').split(',').filter(Boolean).map(stackOf);

/**
 * Returns the IDs of the items that players can donate to a building. All levels need the same kinds of items, so this
 * reads the cost of the first level.
 */
export const takenBy = (buildingId: number) => costOf(buildingId, 0).map(([refId]) => refId);

/** Upgrades a building as often as its donated items allow. The remaining items count towards the next level. */
function build(buildingId: number, building: Building) {
  for (;;) {
    const cost = costOf(buildingId, building.level);
    if (!cost.length || cost.some(([refId, count]) => (building.items[refId] ?? 0) < count)) return;
    for (const [refId, count] of cost) building.items[refId] -= count;
    building.level++;
  }
}

/** Adds donated items to a guild's buildings, in equal shares. */
function add(buildings: Buildings, pieces: number) {
  for (const { pointId } of refs.getGuildPointRefs()) {
    buildings[pointId] ??= { level: 0, items: {} };
    const goods = takenBy(pointId);
    for (const refId of goods) {
      const share = pieces / refs.getGuildPointRefs().length / goods.length;
      buildings[pointId].items[refId] = Math.round((buildings[pointId].items[refId] ?? 0) + share);
    }
    build(pointId, buildings[pointId]);
  }
  return buildings;
}

/** Returns the score of a guild with these buildings. */
const prosperityOf = (buildings: Buildings) =>
  Object.entries(buildings).reduce(
    (sum, [id, { level }]) => sum + (refs.getGuildPointLevelRef(Number(id), level)?.prosperity ?? 0),
    0,
  );

/** Returns the number of simulated players in a guild. */
function townsmenOf(server: GameServer, guildId: number) {
  const guild = guildById(server, guildId);
  if (guild) return guild.members.length - playersOf(server, guild).length;
  return guestGuilds.find((one) => one.guildId === guildId)?.members ?? 0;
}

/** Returns the state of a guild's buildings after `hours` of war if only simulated players have donated items. */
const typical = (server: GameServer, guildId: number, hours: number) =>
  add({}, townsmenOf(server, guildId) * PIECES * hours);
const typicalScore = (server: GameServer, guildId: number, hours: number) =>
  prosperityOf(typical(server, guildId, hours));

/**
 * Returns the buildings of a guild that has real players. At first, the buildings contain what the guild's simulated
 * players have donated since the week began.
 */
function buildingsOf(server: GameServer, guildId: number) {
  const { buildings } = scoresOf(server);
  buildings[guildId] ??= typical(server, guildId, hoursOfWar(server.now()));
  return buildings[guildId];
}

export const buildingRecord = (buildingId: number, { level, items }: Building): Init<CmdInvestGuildPointVO> => ({
  pointRefId: buildingId,
  level,
  items: Object.entries(items).map(([refId, count]) => ({ itemRefId: Number(refId), count })),
});

export const buildingRecords = (server: GameServer, guildId: number) =>
  Object.entries(buildingsOf(server, guildId)).map(([id, building]) => buildingRecord(Number(id), building));

/** Adds a player's donation to a building, and tells the other guild members about the building. */
export function donate(server: GameServer, player: Player, buildingId: number, refId: number, count: number) {
  const guildId = guildIdOf(server, player);
  const building = buildingsOf(server, guildId)[buildingId];
  building.items[refId] = (building.items[refId] ?? 0) + count;
  build(buildingId, building);
  const { people } = scoresOf(server);
  const score = refs.getItemDonateRef(refId)?.personalScore ?? 0;
  people[player.playerId] = (people[player.playerId] ?? 0) + score * count;
  tellBuilding(server, guildId, buildingId, player);
  return building;
}

function tellBuilding(server: GameServer, guildId: number, buildingId: number, except?: Player) {
  const guild = guildById(server, guildId);
  const vo = buildingRecord(buildingId, buildingsOf(server, guildId)[buildingId]);
  if (guild) tellGuild(server, guild, CmdCode.InvestGuildPointBc, { vo }, except);
}

/** Adds what all simulated players donate to their guilds in one hour. */
export function workOn(server: GameServer) {
  for (const [id, buildings] of Object.entries(scoresOf(server).buildings)) {
    const guildId = Number(id);
    add(buildings, townsmenOf(server, guildId) * PIECES);
    for (const { pointId } of refs.getGuildPointRefs()) tellBuilding(server, guildId, pointId);
  }
}

// ---- leaderboards

/**
 * Returns a simulated player's score after some hours of fighting. It differs from player to player and from week to
 * week.
 */
function typicalOf({ playerId, level }: Player, week: number, hours: number) {
  const luck = 0.4 + ((playerId * 53 + week * 17) % 61) / 50;
  return Math.floor((PACE * level * luck * hours) / WHOLE_WAR);
}

export function people(server: GameServer, isLast: boolean): Place[] {
  const { week, people: own, last } = scoresOf(server);
  const hours = isLast ? WHOLE_WAR : hoursOfWar(server.now());
  const scores = isLast ? last.people : own;
  return ranking(server, SERVERS, (_, player) =>
    player.openId ? (scores[player.playerId] ?? 0) : typicalOf(player, week - (isLast ? 1 : 0), hours),
  );
}

export const scoreOf = (server: GameServer, { playerId }: Player) => scoresOf(server).people[playerId] ?? 0;

interface Standing {
  guildId: number;
  score: number;
}

export function guilds(server: GameServer, isLast: boolean): Standing[] {
  const { buildings, last } = scoresOf(server);
  const hours = hoursOfWar(server.now());
  return guildIds(server)
    .map((guildId) => {
      const now = () => (buildings[guildId] ? prosperityOf(buildings[guildId]) : typicalScore(server, guildId, hours));
      return { guildId, score: isLast ? (last.guilds[guildId] ?? 0) : now() };
    })
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || a.guildId - b.guildId);
}

export const placeOf = (server: GameServer, player: Player, isLast: boolean) =>
  people(server, isLast).findIndex((place) => place.player === player) + 1;

/**
 * Returns the ID of the guild whose rank counts for the player, or 0 if there is none. Last week's rank doesn't count
 * for players who joined the guild this week.
 */
function guildAtWar(server: GameServer, player: Player, isLast: boolean) {
  const guild = guildOf(server, player);
  const joined = (guild && memberOf(guild, player.playerId)?.joined) ?? 0;
  return guild && !(isLast && joined >= startOfWeek(weekOf(server.now()))) ? guild.guildId : 0;
}

export function placeOfGuild(server: GameServer, player: Player, isLast: boolean) {
  const guildId = guildAtWar(server, player, isLast);
  return guilds(server, isLast).findIndex((standing) => standing.guildId === guildId) + 1;
}

/** Rank of players and guilds that aren't on the leaderboard. */
const NONE = -1;

const page = <T>(rows: readonly T[], index: number, size: number) => {
  const first = (index - 1) * size;
  return rows.slice(first, first + size).map((row, place) => ({ row, rank: first + place + 1 }));
};

export function peopleBoard(server: GameServer, player: Player, isLast: boolean, index: number, size: number) {
  const places = people(server, isLast);
  const own = places.find((place) => place.player === player);
  const record = ({ playerId }: Player, rank: number, score: number) => ({
    rank,
    score: BigInt(score),
    playerInfo: figureRecord(server, playerId),
  });
  return {
    playerInfo: page(places, index, size).map(({ row, rank }) => record(row.player, rank, row.score)),
    myInfo: record(player, own ? places.indexOf(own) + 1 : NONE, own?.score ?? 0),
  };
}

function guildRecord(server: GameServer, guildId: number) {
  const guest = guestGuilds.find((guild) => guild.guildId === guildId);
  const guild = guest ?? guildById(server, guildId);
  if (!guild) return undefined;
  const leaderId = guest
    ? guestsOf(server, guest)[guest.members - 1].playerId
    : (presidentOf(guild as NonNullable<ReturnType<typeof guildById>>)?.playerId ?? 0);
  const { name, serverId, badgeRefId } = guild;
  return {
    guildId: BigInt(guildId),
    guildName: name,
    serverId,
    badgeRefId,
    leaderInfo: leaderId ? figureRecord(server, leaderId, guildId) : undefined,
  };
}

export function guildBoard(server: GameServer, player: Player, isLast: boolean, index: number, size: number) {
  const standings = guilds(server, isLast);
  const record = ({ guildId, score }: Standing, rank: number) => ({
    rank,
    score: BigInt(score),
    guildInfo: guildRecord(server, guildId),
  });
  const guildId = guildIdOf(server, player);
  const hers = guildAtWar(server, player, isLast);
  const own = standings.findIndex((standing) => standing.guildId === hers);
  return {
    guildInfo: page(standings, index, size).map(({ row, rank }) => record(row, rank)),
    myInfo: guildId ? record(standings[own] ?? { guildId, score: 0 }, own < 0 ? NONE : own + 1) : undefined,
  };
}
