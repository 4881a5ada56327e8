/**
 * Guild war (商会争锋): teams hold locations (`point` in the code) in six cities. Every minute, they pay coins for their
 * location and earn items. Prices depend on how many teams are in a city, so `settle` charges all teams at the old
 * price before one comes or leaves.
 */
import { Hour, Minute } from '../../src/core/defs/Constants';
import { eFnId } from '../../src/core/defs/eFnId';
import type { CmdInvestPointVO, CmdInvestTeamVO } from '../../src/gen/proto/invest_pb';
import { type InvestPointRef, InvestTables } from '../../src/model/invest/InvestTables';
import { costPerMinute, type Front, mostCoins, outputPerMinute } from '../../src/model/invest/warFormulas';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType, InvestState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table } from '../tables';
import { stackOf } from '../tables/support/stacks';
import { lookOf } from './features/dress';
import type { GameServer } from './GameServer';
import { levelOf } from './gates';
import { itemRecord } from './goods';
import { type GuestGuild, guestGuilds, guestsOf } from './guestGuilds';
import { allGuilds, guildById, guildIdOf, person } from './guilds';
import type { Player } from './Player';
import { dayOf, hourOf, openDayOf, startOfDay, weekdayOf } from './serverZone';
import { dataOf } from './Watch';

const { show, truce, fight } = InvestState;

export const refs = new InvestTables(table);
export const config = refs.getConfig();
const talents = table<TalentRef>('TalentRef').filter(({ available }) => available);

/** Team that holds a location. */
export interface Post {
  pointId: number;
  playerId: number;
  guildId: number;
  teamId: number;
  /**
   * IDs of the talents (staff members) in a player's team. Empty for simulated players, whose talents are calculated
   * from `teamId`.
   */
  talentIds: readonly number[];
  since: number;
  /** Time up to which the team has paid for its location. */
  last: number;
  /** Coins that the team had left after its last payment. */
  coin: number;
  /** Number of items that the team had earned when it last paid for its location. */
  output: number;
}

export interface Battle {
  attackerId: number;
  defenderId: number;
  pointId: number;
  time: number;
  win: boolean;
  atkCoin: number;
  atkLossCoin: number;
  defCoin: number;
  defLossCoin: number;
}

interface War {
  posts: Record<number, Post>;
  /** ID of the weather in each city, by city ID; 0 for none. */
  weather: Record<number, number>;
  isBlessed: boolean;
  /** Latest battles, the newest first. */
  battles: Battle[];
  /** When any player last opened the map. */
  seen: number;
  /** True while `stir` keeps changing the teams of simulated players on the map. */
  isAstir: boolean;
}

const LOGS = 50;

// ---- weekly schedule and weather

/**
 * Returns the phase of the war at a given time. On Monday, results are shown. Each other day begins with a truce, and
 * then there is fighting until midnight.
 */
export function phaseAt(time: number): InvestState {
  if (weekdayOf(time) === 1) return show;
  return hourOf(time) * 60 < config.end ? truce : fight;
}

/** Returns how many hours of fighting there have been in this week's war. */
export function hoursOfWar(time: number) {
  const today = Math.max(0, hourOf(time) - config.end / 60);
  const perDay = 24 - config.end / 60;
  return weekdayOf(time) === 1 ? 0 : (weekdayOf(time) - 2) * perDay + today;
}
/** Hours of fighting in a whole week. */
export const WHOLE_WAR = 6 * (24 - config.end / 60);

export const isOpen = ({ level }: Player) => level >= levelOf(eFnId.Invest);

export const openDays = (server: GameServer) => openDayOf(server.world.openTime, server.now());

function isBlessedAt(time: number) {
  const minute = (time - startOfDay(dayOf(time))) / Minute;
  return refs.getBlessings().some(([from, to]) => from <= minute && minute < to);
}

const WEATHER_HOURS = 4;

/** Returns the ID of the weather in each city at a given time, by city ID; 0 for none. */
function weatherAt(time: number) {
  const turn = dayOf(time) * (24 / WEATHER_HOURS) + Math.floor(hourOf(time) / WEATHER_HOURS);
  const count = refs.getWeatherRefs().length + 1;
  return Object.fromEntries(refs.getCityRefs().map(({ refId }) => [refId, (turn * 5 + refId * 7) % count]));
}

// ---- locations on the map

export const warOf = (server: GameServer) =>
  server.world.state<War>('war', () => {
    const now = server.now();
    const sky = { weather: weatherAt(now), isBlessed: isBlessedAt(now) };
    return { posts: {}, ...sky, battles: [], seen: 0, isAstir: false };
  });

export const postsOf = (server: GameServer, { playerId }: Pick<Player, 'playerId'>) =>
  Object.values(warOf(server).posts).filter((post) => post.playerId === playerId);

export const pointOf = (pointId: number) => refs.getPointRef(pointId) as InvestPointRef;
const cityOf = (pointId: number) => pointOf(pointId).cityId;

export function postsIn(server: GameServer, cityId: number) {
  const { posts } = warOf(server);
  const points = Object.keys(posts).map(Number);
  return points.filter((pointId) => cityOf(pointId) === cityId).map((pointId) => posts[pointId]);
}

/**
 * Returns the conditions in a city on which a guild's prices and earnings depend. `posts` are all teams in the city.
 */
function frontFor(server: GameServer, cityId: number, guildId: number, posts = postsIn(server, cityId)): Front {
  const { weather, isBlessed } = warOf(server);
  const ofGuild = posts.filter((post) => post.guildId === guildId).length;
  return { held: posts.length, ofGuild, weatherId: weather[cityId] ?? 0, isBlessed };
}

/** Returns the price that a team pays for its location, in coins a minute. */
export const priceOf = (server: GameServer, { pointId, guildId }: Pick<Post, 'pointId' | 'guildId'>) =>
  costPerMinute(refs, pointId, openDays(server), frontFor(server, pointOf(pointId).cityId, guildId));

/**
 * Charges all teams in a city for the whole minutes since the last call, and adds their earnings. Call this before
 * prices change. Returns the teams that can't pay for another minute.
 */
export function settle(server: GameServer, cityId: number): Post[] {
  const now = server.now();
  const days = openDays(server);
  const fronts = new Map<number, Front>();
  const spent: Post[] = [];
  const posts = postsIn(server, cityId);
  for (const post of posts) {
    const front = fronts.get(post.guildId) ?? frontFor(server, cityId, post.guildId, posts);
    fronts.set(post.guildId, front);
    const price = Math.max(1, costPerMinute(refs, post.pointId, days, front));
    const minutes = Math.min(Math.floor((now - post.last) / Minute), Math.floor(post.coin / price));
    post.coin -= minutes * price;
    post.output += minutes * outputPerMinute(refs, post.pointId, front);
    post.last += minutes * Minute;
    if (post.coin < price) spent.push(post);
  }
  return spent;
}

export const settleAll = (server: GameServer) => refs.getCityRefs().flatMap(({ refId }) => settle(server, refId));

/** Returns when the team will have no coins left if the price that it pays per minute stays the same. */
export const endOf = (server: GameServer, post: Post) =>
  post.last + Math.floor(post.coin / Math.max(1, priceOf(server, post))) * Minute;

/** Returns the items that a team has earned, as item ID and count. */
export const goodsAt = ({ pointId, output }: Pick<Post, 'pointId' | 'output'>): [refId: number, count: number][] => {
  const refId = stackOf(pointOf(pointId).output)[0];
  return output ? [[refId, output]] : [];
};

/**
 * Charges all teams at the old prices. Then updates the weather, which changes prices and earnings, and the blessing,
 * which is a bonus on earnings at certain hours.
 */
export function changeSky(server: GameServer) {
  settleAll(server);
  const now = server.now();
  const war = warOf(server);
  Object.assign(war, { isBlessed: isBlessedAt(now), weather: weatherAt(now) });
}

// ---- teams of simulated players

/**
 * Power of each talent (staff member) in the teams of simulated players, by type of location. Plain locations have weak
 * teams, so that new players can win there.
 */
const might = [0, 50, 400, 2_000];
/** Simulated players send teams to a city until each guild has this many there. */
const PER_CITY = 7;
/** Number of locations of each type that simulated players leave free in a city. */
const FREE = 3;

export function teamOn(server: GameServer, { pointId, playerId, teamId, talentIds }: Post): Init<CmdInvestTeamVO> {
  const troops = talentIds.length ? person(server, playerId).features.invest.troops : {};
  const strangers = (index: number) => {
    const luck = 0.9 + ((teamId * 7 + index * 3) % 20) / 100;
    const operate = Math.round(might[pointOf(pointId).type] * luck);
    return { talentId: talents[(teamId * 5 + index) % talents.length].talentId, operate, level: 12 + (teamId % 9) };
  };
  const members = talentIds.length
    ? talentIds.map((talentId) => ({ talentId, ...(troops[talentId] as { operate: number; level: number }) }))
    : Array.from({ length: config.teamLimit }, (_, index) => strangers(index));
  return {
    id: BigInt(teamId),
    talents: members.map(({ talentId, operate, level }) => ({ talentId, operate: BigInt(operate), level })),
  };
}

export const powerOn = (server: GameServer, post: Post) =>
  (teamOn(server, post).talents ?? []).reduce((sum, { operate }) => sum + Number(operate), 0);

/** A guild in the war, with the simulated players who lead its teams. */
interface Camp {
  guildId: number;
  people: readonly Player[];
}

const campOf = (server: GameServer, guild: GuestGuild): Camp => ({
  guildId: guild.guildId,
  people: guestsOf(server, guild),
});

const isTowns = ({ talentIds }: Post) => !talentIds.length;

/**
 * Returns all guilds in the war: two from other servers, and all guilds with real players. If real players have fewer
 * than two guilds, the largest other guilds of this server join.
 */
function camps(server: GameServer): Camp[] {
  const players = server.world.players.filter((player) => player.openId && isOpen(player));
  const guildIds = new Set(players.map((player) => guildIdOf(server, player)).filter(Boolean));
  const others = [...allGuilds(server)].sort((a, b) => b.members.length - a.members.length);
  for (const { guildId } of others) if (guildIds.size < 2) guildIds.add(guildId);
  const own = [...guildIds].map((guildId) => ({
    guildId,
    people: (guildById(server, guildId)?.members ?? [])
      .map(({ playerId }) => person(server, playerId))
      .filter(({ openId }) => !openId),
  }));
  return [...guestGuilds.slice(0, 2).map((guild) => campOf(server, guild)), ...own];
}

const oneOf = <T>(list: readonly T[]): T | undefined => list[Math.floor(Math.random() * list.length)];

/** Returns how many teams each player has on the map, by player ID. */
function teamCounts(server: GameServer) {
  const counts = new Map<number, number>();
  for (const { playerId } of Object.values(warOf(server).posts)) counts.set(playerId, (counts.get(playerId) ?? 0) + 1);
  return counts;
}

/** Adds a simulated player's team to a city. Returns the location's ID, or 0 if no location or no leader is free. */
function addTeam(server: GameServer, cityId: number, { guildId, people }: Camp, counts = teamCounts(server)) {
  const { posts } = warOf(server);
  // A location that a player has just won stays free, because the player may still move a team there.
  const won = new Set(server.world.players.map(({ features }) => features.invest?.won?.pointId));
  const free = [1, 2, 3].flatMap((type) => {
    const points = refs.getPointRefByType(cityId, type).filter(({ refId }) => !posts[refId] && !won.has(refId));
    return points.length > FREE ? points : [];
  });
  const teamsOf = ({ playerId }: Player) => counts.get(playerId) ?? 0;
  const point = oneOf(free);
  const leader = oneOf(people.filter((one) => teamsOf(one) < config.teamCount));
  if (!point || !leader) return 0;
  counts.set(leader.playerId, teamsOf(leader) + 1);
  return station(server, leader, guildId, point.refId);
}

/** Puts a simulated player's team on a location. */
export function station(server: GameServer, { playerId }: Pick<Player, 'playerId'>, guildId: number, pointId: number) {
  const { posts } = warOf(server);
  const taken = new Set(Object.values(dataOf(posts)).map((post) => post.teamId));
  let teamId = playerId * 1000 + 1;
  while (taken.has(teamId)) teamId++;
  const now = server.now();
  const coin = Math.round(mostCoins(refs, 60, openDays(server)) * (0.5 + Math.random() / 2));
  posts[pointId] = { pointId, playerId, guildId, teamId, talentIds: [], since: now, last: now, coin, output: 0 };
  return pointId;
}

/**
 * Removes simulated players' teams that have run out of coins, and adds new teams until each guild has enough in every
 * city. Returns the IDs of all changed locations.
 */
export function muster(server: GameServer): number[] {
  const { posts } = warOf(server);
  const gone = settleAll(server).filter(isTowns);
  for (const { pointId } of gone) delete posts[pointId];
  const counts = teamCounts(server);
  const all = camps(server);
  const come = refs.getCityRefs().flatMap(({ refId }, _, cities) => {
    const there = postsIn(server, refId).map(({ guildId }) => guildId);
    return all.flatMap((camp) => {
      const most = Math.min(PER_CITY, Math.floor((camp.people.length * config.teamCount) / cities.length));
      const lack = most - there.filter((guildId) => guildId === camp.guildId).length;
      return Array.from({ length: Math.max(0, lack) }, () => addTeam(server, refId, camp, counts));
    });
  });
  return [...gone.map(({ pointId }) => pointId), ...come.filter(Boolean)];
}

/** Makes one random change on the map: a simulated player's team comes, leaves, or attacks another. */
export function stir(server: GameServer) {
  const { refId: cityId } = oneOf(refs.getCityRefs()) as { refId: number };
  const { posts } = warOf(server);
  settle(server, cityId);
  const rivals = postsIn(server, cityId).filter(isTowns);
  const luck = Math.random();
  const post = oneOf(rivals);
  if (luck < 0.35 || !post) {
    const camp = oneOf(camps(server).filter(({ people }) => people.length));
    const pointId = camp ? addTeam(server, cityId, camp) : 0;
    return { cityId, pointIds: pointId ? [pointId] : [], battles: [] };
  }
  // May remove the team, but each guild keeps at least one team of simulated players in the city.
  if (luck < 0.6 && rivals.filter(({ guildId }) => guildId === post.guildId).length > 1) {
    delete posts[post.pointId];
    return { cityId, pointIds: [post.pointId], battles: [] };
  }
  const enemies = camps(server).filter(({ guildId, people }) => guildId !== post.guildId && people.length);
  const camp = oneOf(enemies);
  const attacker = camp && oneOf(camp.people);
  if (!camp || !attacker) return { cityId, pointIds: [], battles: [] };
  const atkCoin = mostCoins(refs, 60, openDays(server));
  const battle = { ...duel(0.5 + Math.random(), 1, atkCoin, post.coin), attackerId: attacker.playerId };
  const report = noteBattle(server, { ...battle, defenderId: post.playerId, pointId: post.pointId });
  if (report.win) station(server, attacker, camp.guildId, post.pointId);
  else post.coin -= report.defLossCoin;
  return { cityId, pointIds: [post.pointId], battles: [report] };
}

/**
 * Returns a random simulated player from a guild other than `guildId`, and the ID of that player's guild. Returns
 * undefined if there is none.
 */
export function rivalOf(server: GameServer, guildId: number) {
  const camp = oneOf(camps(server).filter((one) => one.guildId !== guildId && one.people.length));
  const leader = camp && oneOf(camp.people);
  return camp && leader ? { leader, guildId: camp.guildId } : undefined;
}

// ---- battles

/**
 * Limits for the attacker's power divided by the defender's. From `SURE` on, the attacker always wins. Up to
 * `HOPELESS`, the defender always wins.
 */
const [SURE, HOPELESS] = [1.2, 0.5];
/** Share of its coins that a defeated team loses. */
const LOST = 0.8;

/**
 * Decides a battle by power, and by chance if both sides are similarly strong. The loser loses most of its coins. The
 * closer the battle, the more coins the winner loses.
 */
export function duel(attack: number, defence: number, atkCoin: number, defCoin: number) {
  const ratio = attack / Math.max(1e-6, defence);
  const win = ratio >= SURE || (ratio > HOPELESS && Math.random() < (ratio - HOPELESS) / (SURE - HOPELESS));
  const cost = 0.5 * Math.min(ratio, 1 / Math.max(ratio, 1e-6));
  const [atkShare, defShare] = win ? [cost, LOST] : [LOST, cost];
  const losses = { atkLossCoin: Math.floor(atkCoin * atkShare), defLossCoin: Math.floor(defCoin * defShare) };
  return { win, atkCoin, defCoin, ...losses };
}

/**
 * Returns how many coins each side lost in each duel between two talents (staff members). Splits the battle's total
 * losses at random.
 */
export function turnsOf({ atkLossCoin, defLossCoin }: Battle) {
  const parts = Array.from({ length: config.teamLimit }, () => 0.5 + Math.random());
  const sum = parts.reduce((a, b) => a + b, 0);
  const split = (total: number) => {
    const shares = parts.slice(1).map((part) => Math.floor((total * part) / sum));
    return [total - shares.reduce((a, b) => a + b, 0), ...shares];
  };
  const [atk, def] = [split(atkLossCoin), split(defLossCoin)];
  return atk.map((loss, index) => ({ atkLoss: BigInt(loss), defLoss: BigInt(def[index]) }));
}

export function noteBattle(server: GameServer, battle: Omit<Battle, 'time'>): Battle {
  const war = warOf(server);
  const noted = { ...battle, time: server.now() };
  war.battles = [noted, ...war.battles].slice(0, LOGS);
  return noted;
}

// ---- data for clients

const { avatar, avatarFrame } = CmdPlayerPersonalityType;

const nameOfGuild = (server: GameServer, guildId: number) =>
  guildById(server, guildId)?.name ?? guestGuilds.find((guild) => guild.guildId === guildId)?.name;

/**
 * Returns what the guild war shows about a player. Simulated players from other servers are shown as members of a guild
 * from their server.
 */
export function playerRecord(server: GameServer, playerId: number, guildId?: number) {
  const player = person(server, playerId);
  const { nickname, vipLevel, serverId, personality } = player;
  const worn = (kind: CmdPlayerPersonalityType) => personality.find(({ type }) => type === kind)?.refId ?? 0;
  const home = guestGuilds.find((guild) => guild.serverId === serverId)?.guildId;
  const id = guildId ?? (guildIdOf(server, player) || (player.openId ? 0 : (home ?? 0)));
  return {
    playerId,
    playerName: nickname,
    serverId,
    vipLevel,
    guildId: BigInt(id),
    guildName: nameOfGuild(server, id),
    avatar: worn(avatar),
    avatarFrame: worn(avatarFrame),
  };
}

/** Returns the data of `playerRecord`, and the clothes that the player wears. */
export const figureRecord = (server: GameServer, playerId: number, guildId?: number) => ({
  ...playerRecord(server, playerId, guildId),
  clothingRefIds: lookOf(server, person(server, playerId)),
});

export function pointRecord(server: GameServer, pointId: number): Init<CmdInvestPointVO> {
  const post = warOf(server).posts[pointId];
  if (!post) return { refId: pointId };
  return {
    refId: pointId,
    coin: BigInt(post.coin),
    teamInfo: teamOn(server, post),
    playerInfo: playerRecord(server, post.playerId, post.guildId),
  };
}

export const outputRecord = (post: Post) => ({
  pointId: post.pointId,
  lastOutputTime: BigInt(post.last),
  totalReward: goodsAt(post).map(([refId, count]) => itemRecord(refId, count)),
});

export const battleRecord = (server: GameServer, battle: Battle) => {
  const { attackerId, defenderId, pointId, time, win, ...coins } = battle;
  return {
    pointId,
    win,
    time: BigInt(time),
    atkInfo: playerRecord(server, attackerId),
    defInfo: playerRecord(server, defenderId),
    atkCoin: BigInt(coins.atkCoin),
    atkLossCoin: BigInt(coins.atkLossCoin),
    defCoin: BigInt(coins.defCoin),
    defLossCoin: BigInt(coins.defLossCoin),
  };
};

/** Returns the players who have unlocked the guild war and can receive messages. */
export const warriors = (server: GameServer) =>
  server.world.players.filter((player) => player.openId && isOpen(player) && server.hears(player.playerId));

/**
 * Sends changed locations to all players: those in `pointIds`, and those of real players' teams in `cityIds`. In these
 * cities, the price that a team pays for its location has changed.
 */
export function announce(
  server: GameServer,
  cityIds: readonly number[],
  pointIds: readonly number[],
  battles: readonly Battle[] = [],
) {
  const players = warriors(server);
  if (!players.length) return;
  const posts = Object.values(warOf(server).posts).filter(
    (post) => !isTowns(post) && cityIds.includes(cityOf(post.pointId)),
  );
  const changed = new Set([...pointIds, ...posts.map(({ pointId }) => pointId)]);
  if (!changed.size && !battles.length) return;
  const vos = [...changed].map((pointId) => pointRecord(server, pointId));
  const battleLogs = battles.map((battle) => battleRecord(server, battle));
  for (const player of players) {
    const own = posts.filter(({ playerId }) => playerId === player.playerId);
    server.tell(player, CmdCode.InvestPointBc, { vos, battleLogs, outputInfos: own.map(outputRecord) });
  }
}

export const cityRecords = (server: GameServer) => {
  const { weather, isBlessed } = warOf(server);
  return refs
    .getCityRefs()
    .map(({ refId: cityId }) => ({ cityId, weatherId: weather[cityId] ?? 0, blessing: isBlessed }));
};

/** Milliseconds for which simulated players' teams keep moving after a player has opened the map. */
export const LOOKS = Hour / 2;
