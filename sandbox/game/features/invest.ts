/**
 * Server side of the guild war (商会争锋): players send teams of talents (staff members) to locations in six cities. Teams
 * pay coins there, earn items for the guild, and fight teams of other guilds. Simulated players do the same.
 */
import { Minute, Second } from '../../../src/core/defs/Constants';
import { EInvestLogType } from '../../../src/core/defs/EInvestLogType';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { leastCoins, mostCoins } from '../../../src/model/invest/warFormulas';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { InvestState } from '../../../src/runtime/net/protocol/enums';
import type { Call, Handlers } from '../Call';
import {
  campOf,
  entryRecord,
  note,
  postOfTeam,
  RECORDS,
  type Team,
  talentRecords,
  teamById,
  teamRecords,
  tire,
  troopsOf,
} from '../camps';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import { guildIdOf, guildOf, NO_GUILD } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { BAD_REQUEST, NOBODY, NOT_DONE, USED_UP } from '../refusals';
import {
  announce,
  type Battle,
  battleRecord,
  changeSky,
  cityRecords,
  config,
  duel,
  endOf,
  figureRecord,
  goodsAt,
  isOpen,
  LOOKS,
  muster,
  noteBattle,
  openDays,
  outputRecord,
  type Post,
  phaseAt,
  playerRecord,
  pointOf,
  pointRecord,
  postsOf,
  powerOn,
  priceOf,
  refs,
  rivalOf,
  settle,
  settleAll,
  station,
  stir,
  teamOn,
  turnsOf,
  warOf,
  warriors,
} from '../war';
import { buildingRecord, buildingRecords, donate, scoreOf, takenBy, workOn } from '../warBoards';

const { fight } = InvestState;

const NO_FIGHT = 4401;
const HELD = 4402;
const EMPTY = 4403;
const SAME_GUILD = 4404;
const INCOMPLETE = 4405;
const STATIONED = 4406;
const EXHAUSTED = 4407;
const TOO_FEW = 4408;
const STORM = 4409;
const TOO_MANY = 4410;
const FAR_AWAY = 4411;

/** Types of entries in the log of a player's teams. */
const [SENT, CHALLENGED, ENDED, LEFT] = [1, 2, 3, 4];
/** Shortest time after which a simulated player attacks a team that a player has just sent out. */
const SOON = 3 * Minute;
/** Shortest time between two attacks of simulated players on the same player. */
const PEACE = 30 * Minute;

// ---- checks of teams and their coins

/** Refuses the request if the player can't take part in the guild war, or if there is no fighting now. */
function atWar({ server, player, now }: Call) {
  requireLevelOf(player, eFnId.Invest);
  if (!guildOf(server, player)) throw error(NO_GUILD);
  if (phaseAt(now) !== fight) throw error(NO_FIGHT);
}

/**
 * Returns the player's team. Refuses the request if the team is incomplete or, unless `isFree` is true, if one of its
 * talents (staff members) has no attacks left.
 */
function readyTeam({ server, player }: Call, teamId: number, isFree = false): Team {
  const team = teamById(campOf(server, player), teamId);
  const troops = troopsOf(server, player);
  if (team?.talentIds.length !== config.teamLimit || team.talentIds.some((id) => !troops[id])) throw error(INCOMPLETE);
  if (!isFree && team.talentIds.some((id) => troops[id].atkCount <= 0)) throw error(EXHAUSTED);
  return team;
}

/**
 * Returns the location that the team holds now, if any. Refuses the request if this location and `pointId` are in
 * different cities.
 */
function postNear({ server, player }: Call, teamId: number, pointId: number) {
  const post = postOfTeam(server, player, teamId);
  if (post && pointOf(post.pointId).cityId !== pointOf(pointId).cityId) throw error(FAR_AWAY);
  return post;
}

const levelOfTeam = (server: GameServer, player: Player, { talentIds }: Team) =>
  talentIds.reduce((sum, id) => sum + troopsOf(server, player)[id].level, 0);

/**
 * Returns how many coins to add to a team: as many as wanted, but not more than the team can carry.
 * Refuses the request if the team would have too few coins for the location.
 */
function coinsFor(call: Call, team: Team, pointId: number, wanted: number, carried: number) {
  const { server, player } = call;
  const days = openDays(server);
  const most = mostCoins(refs, levelOfTeam(server, player, team), days);
  const added = Math.max(0, Math.min(wanted, most - carried));
  if (added + carried < Math.min(most, leastCoins(refs, pointId, days))) throw error(TOO_FEW);
  return added;
}

// ---- teams on the map

/** Removes a team from the map. The player gets its coins back, and the items that it has earned. */
function goHome(server: GameServer, post: Post, coin = post.coin) {
  delete warOf(server).posts[post.pointId];
  const player = server.world.byId(post.playerId);
  if (player?.openId) server.give(player, [[eItem.DOLLAR, coin] as const, ...goodsAt(post)]);
}

const spanOf = (server: GameServer, { since, output }: Post) => ({ totalTime: server.now() - since, output });

function awaitEnd(server: GameServer, post: Post) {
  const player = server.world.byId(post.playerId);
  const { pointId, since } = post;
  if (player?.openId) server.later(endOf(server, post), 'invest.ends', player, { pointId, since });
}

/** Removes several teams from the map, and adds this to their owners' logs. Returns the IDs of the locations. */
function endAll(server: GameServer, posts: readonly Post[]) {
  for (const post of posts) {
    const player = server.world.byId(post.playerId);
    if (player?.openId) note(server, player, { type: ENDED, pointId: post.pointId, ...spanOf(server, post) });
    goHome(server, post);
  }
  return posts.map(({ pointId }) => pointId);
}

const everywhere = refs.getCityRefs().map(({ refId }) => refId);

/**
 * Tells players about changes on the map. These also change the prices that teams pay for their locations, so the time
 * at which each team runs out of coins is calculated again.
 */
function changed(server: GameServer, cityIds: readonly number[], pointIds: readonly number[], battles?: Battle[]) {
  for (const post of Object.values(warOf(server).posts))
    if (post.talentIds.length && cityIds.includes(pointOf(post.pointId).cityId)) awaitEnd(server, post);
  announce(server, cityIds, pointIds, battles);
}

/** Removes all teams of players who leave their guild. Otherwise, the next guild of these players could attack them. */
export function recallTeams(server: GameServer, players: readonly Player[]) {
  const posts = players.flatMap((player) => postsOf(server, player));
  const cityIds = [...new Set(posts.map(({ pointId }) => pointOf(pointId).cityId))];
  for (const cityId of cityIds) settle(server, cityId);
  changed(server, cityIds, endAll(server, posts));
}

const find = (server: GameServer, { pointId, since }: Pick<Post, 'pointId' | 'since'>) => {
  const post = warOf(server).posts[pointId];
  return post?.since === since ? post : undefined;
};

/** Plans the next attack of a simulated player on this team. */
function awaitRival(server: GameServer, player: Player, { pointId, since }: Post) {
  const camp = campOf(server, player);
  const time = Math.max(server.now() + Math.round(SOON * (1 + 2 * Math.random())), camp.restedAt);
  camp.restedAt = time + PEACE;
  server.later(time, 'invest.challenges', player, { pointId, since });
}

/** Adds an attack on a player's team to the player's logs. */
function defend(server: GameServer, player: Player, post: Post, report: Battle) {
  const camp = campOf(server, player);
  camp.battles = [report, ...camp.battles].slice(0, RECORDS);
  camp.enemies[report.attackerId] = (camp.enemies[report.attackerId] ?? 0) + 1;
  const held = { rivalId: report.attackerId, win: !report.win, subCoin: report.defLossCoin };
  note(server, player, { type: CHALLENGED, pointId: post.pointId, ...held, ...spanOf(server, post) });
}

export const due: Feature['due'] = {
  ends(server, player, payload: Pick<Post, 'pointId' | 'since'>) {
    const post = find(server, payload);
    if (!post) return;
    const { cityId } = pointOf(post.pointId);
    settle(server, cityId);
    // The team pays for its location every minute. If the price has fallen since this check was planned, the team's
    // coins last longer.
    if (post.coin >= priceOf(server, post)) return awaitEnd(server, post);
    note(server, player, { type: ENDED, pointId: post.pointId, ...spanOf(server, post) });
    goHome(server, post);
    changed(server, [cityId], [post.pointId]);
  },

  challenges(server, player, payload: Pick<Post, 'pointId' | 'since'>) {
    const post = find(server, payload);
    const rival = post && rivalOf(server, post.guildId);
    if (!post || !rival) return;
    const { pointId } = post;
    const { cityId } = pointOf(pointId);
    settle(server, cityId);
    const atkCoin = mostCoins(refs, 60, openDays(server));
    // The attacker is about as strong as simulated players' teams at this type of location.
    const usual = powerOn(server, { ...post, talentIds: [] });
    const battle = duel(usual * (0.5 + 0.6 * Math.random()), powerOn(server, post), atkCoin, post.coin);
    const ids = { attackerId: rival.leader.playerId, defenderId: player.playerId };
    const report = noteBattle(server, { ...battle, ...ids, pointId });
    defend(server, player, post, report);
    post.coin -= report.defLossCoin;
    if (report.win) {
      goHome(server, post);
      station(server, rival.leader, rival.guildId, pointId);
    } else awaitRival(server, player, post);
    changed(server, [cityId], [pointId], [report]);
  },

  /** Adds, removes or attacks a team of simulated players. This is repeated while players are looking at the map. */
  stirs(server) {
    const war = warOf(server);
    war.isAstir = phaseAt(server.now()) === fight && server.now() - war.seen < LOOKS && warriors(server).length > 0;
    if (!war.isAstir) return;
    const { cityId, pointIds, battles } = stir(server);
    changed(server, [cityId], pointIds, battles);
    awaitStir(server);
  },
};

const awaitStir = (server: GameServer) =>
  server.later(server.now() + Math.round(15 + 20 * Math.random()) * Second, 'invest.stirs', null);

// ---- daily and hourly changes

function endDay(server: GameServer) {
  settleAll(server);
  announce(server, [], endAll(server, Object.values(warOf(server).posts)));
}

export const hourly: Feature['hourly'] = (server, hour) => {
  const now = server.now();
  if (!hour) endDay(server);
  if (!hour || hour === config.end / 60) {
    const state = phaseAt(now);
    for (const player of warriors(server)) server.tell(player, CmdCode.InvestStateBc, { state });
  }
  if (phaseAt(now) !== fight) return;
  changeSky(server);
  if (hour !== config.end / 60) workOn(server);
  const pointIds = warriors(server).length ? muster(server) : [];
  for (const player of warriors(server))
    server.tell(player, CmdCode.InvestCityStateBc, { cityInfo: cityRecords(server) });
  changed(server, everywhere, pointIds);
};

// ---- requests

/** Lets a player's team attack another one. Both lose coins. If the defenders lose, they also leave the location. */
function attack(call: Call, team: Team, enemy: Post, coin: number) {
  const { server, player, now } = call;
  const { pointId } = enemy;
  const own = postNear(call, team.id, pointId);
  const sent = own ? 0 : coinsFor(call, team, pointId, coin, 0);
  if (sent) call.take([[eItem.DOLLAR, sent]]);
  const troops = troopsOf(server, player);
  const power = team.talentIds.reduce((sum, id) => sum + troops[id].operate, 0);
  tire(troops, team, now);
  const fought = duel(power, powerOn(server, enemy), own?.coin ?? sent, enemy.coin);
  const ids = { attackerId: player.playerId, defenderId: enemy.playerId, pointId };
  const report = noteBattle(server, { ...fought, ...ids });
  const camp = campOf(server, player);
  camp.battles = [report, ...camp.battles].slice(0, RECORDS);
  if (own) own.coin -= report.atkLossCoin;
  else call.give([[eItem.DOLLAR, sent - report.atkLossCoin]]);
  enemy.coin -= report.defLossCoin;
  const defender = server.world.byId(enemy.playerId);
  if (defender?.openId) defend(server, defender, enemy, report);
  camp.won = report.win ? { pointId, teamId: team.id } : null;
  if (report.win) goHome(server, enemy);
  return report;
}

export const handlers: Handlers = {
  [CmdCode.InvestInfo](_, { server, player, now }) {
    const war = { open: true, state: phaseAt(now), serverIds: [...SERVERS], minOpenDays: openDays(server) };
    if (!isOpen(player)) return war;
    settleAll(server);
    const camp = campOf(server, player);
    const posts = postsOf(server, player);
    return {
      ...war,
      talentInfos: talentRecords(server, player),
      teamInfos: teamRecords(server, player),
      pointInfo: posts.map(({ pointId }) => pointRecord(server, pointId)),
      outputInfos: posts.map(outputRecord),
      hostility: Object.entries(camp.enemies).map(([id, atkCount]) => ({
        playerInfo: playerRecord(server, Number(id)),
        atkCount,
      })),
      shopInfos: Object.entries(camp.bought).map(([refId, count]) => ({ refId: Number(refId), count })),
      atkBuyCount: server.used(player, 'investAttacks'),
      rankReward: camp.hasReward,
      guildRankReward: camp.hasGuildReward,
    };
  },

  [CmdCode.InvestAllCity]: (_, { server }) => ({ cityInfo: cityRecords(server) }),

  [CmdCode.InvestCityPointInfo](_, call) {
    const { server, now } = call;
    const war = warOf(server);
    if (phaseAt(now) === fight && isOpen(call.player)) {
      changed(server, everywhere, muster(server));
      war.seen = now;
      if (!war.isAstir) awaitStir(server);
      war.isAstir = true;
    }
    return { points: refs.getPointRefs().map(({ refId }) => pointRecord(server, refId)) };
  },

  [CmdCode.InvestSaveTeam]({ id, talentId: talentIds = [] }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.Invest);
    const camp = campOf(server, player);
    const teamId = Number(id);
    const number = teamId - player.playerId * 1000;
    if (number < 1 || number > config.teamCount) throw error(TOO_MANY);
    const troops = troopsOf(server, player);
    const isWhole = new Set(talentIds).size === talentIds.length && talentIds.every((one) => troops[one]);
    if (!talentIds.length || talentIds.length > config.teamLimit || !isWhole) throw error(INCOMPLETE);
    const concerned = camp.teams.filter(
      (team) => team.id === teamId || talentIds.some((one) => team.talentIds.includes(one)),
    );
    if (concerned.some((team) => postOfTeam(server, player, team.id))) throw error(STATIONED);
    const others = camp.teams
      .filter((team) => team.id !== teamId)
      .map((team) => ({ ...team, talentIds: team.talentIds.filter((one) => !talentIds.includes(one)) }));
    camp.teams = [...others, { id: teamId, talentIds }].filter((team) => team.talentIds.length);
    return { teamInfos: teamRecords(server, player) };
  },

  [CmdCode.InvestBreakupTeam]({ teamId }, { server, player }) {
    const camp = campOf(server, player);
    const team = teamById(camp, Number(teamId));
    if (!team) throw error(INCOMPLETE);
    if (postOfTeam(server, player, team.id)) throw error(STATIONED);
    camp.teams = camp.teams.filter((other) => other !== team);
    return {};
  },

  [CmdCode.InvestBuyAtkCount](_, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.Invest);
    const row = refs.getAtkBuyCountRef(call.used('investAttacks') + 1);
    if (!row) throw error(USED_UP);
    call.take(row.cost);
    const buyCount = call.use('investAttacks', row.count);
    for (const troop of Object.values(troopsOf(server, player))) troop.atkCount += row.recCount;
    return { talentInfos: talentRecords(server, player), buyCount };
  },

  [CmdCode.InvestOccupy]({ pointId = 0, teamId, coin = 0n }, call) {
    const { server, player, now } = call;
    atWar(call);
    const point = refs.getPointRef(pointId);
    if (!point) throw error(BAD_REQUEST);
    const { posts } = warOf(server);
    if (posts[pointId]) throw error(HELD);
    const camp = campOf(server, player);
    const hasWon = camp.won?.pointId === pointId && camp.won.teamId === Number(teamId);
    const team = readyTeam(call, Number(teamId), hasWon);
    settle(server, point.cityId);
    const before = postNear(call, team.id, pointId);
    const added = coinsFor(call, team, pointId, Number(coin), before?.coin ?? 0);
    if (added) call.take([[eItem.DOLLAR, added]]);
    if (!hasWon) tire(troopsOf(server, player), team, now);
    camp.won = null;
    if (before) {
      note(server, player, { type: LEFT, pointId: before.pointId, ...spanOf(server, before) });
      goHome(server, before, 0);
    }
    const post: Post = {
      pointId,
      playerId: player.playerId,
      guildId: guildIdOf(server, player),
      teamId: team.id,
      talentIds: [...team.talentIds],
      since: now,
      last: now,
      coin: added + (before?.coin ?? 0),
      output: 0,
    };
    posts[pointId] = post;
    note(server, player, { type: SENT, pointId, coin: post.coin });
    awaitRival(server, player, post);
    changed(server, [point.cityId], before ? [before.pointId, pointId] : [pointId]);
    return {
      talentInfos: talentRecords(server, player),
      vo: pointRecord(server, pointId),
      outputInfo: outputRecord(post),
    };
  },

  [CmdCode.InvestRepel]({ pointId = 0, teamId, coin = 0n }, call) {
    const { server, player } = call;
    atWar(call);
    const enemy = warOf(server).posts[pointId];
    if (!enemy) throw error(EMPTY);
    if (enemy.guildId === guildIdOf(server, player) || enemy.playerId === player.playerId) throw error(SAME_GUILD);
    const team = readyTeam(call, Number(teamId));
    const { cityId } = pointOf(pointId);
    settle(server, cityId);
    const troops = troopsOf(server, player);
    const talents = team.talentIds.map((id) => ({
      talentId: id,
      operate: BigInt(troops[id].operate),
      level: troops[id].level,
    }));
    const teams = { atkTeam: { id: BigInt(team.id), talents }, defTeam: teamOn(server, enemy) };
    const report = attack(call, team, enemy, Number(coin));
    changed(server, [cityId], [pointId], [report]);
    return {
      battleLog: {
        ...battleRecord(server, report),
        atkInfo: figureRecord(server, player.playerId),
        defInfo: figureRecord(server, enemy.playerId, enemy.guildId),
        turns: turnsOf(report),
      },
      ...teams,
      vo: pointRecord(server, pointId),
      talentInfos: talentRecords(server, player),
    };
  },

  [CmdCode.InvestEvacuation]({ pointId = 0 }, call) {
    const { server, player } = call;
    const post = postsOf(server, player).find((one) => one.pointId === pointId);
    if (!post) throw error(EMPTY);
    const { cityId } = pointOf(pointId);
    if (refs.getWeatherRef(warOf(server).weather[cityId])?.cancel === 0) throw error(STORM);
    settle(server, cityId);
    note(server, player, { type: LEFT, pointId, ...spanOf(server, post), read: true });
    goHome(server, post);
    changed(server, [cityId], [pointId]);
    return {};
  },

  [CmdCode.InvestGuildInfo](_, { server, player }) {
    const guildId = guildIdOf(server, player);
    return { vo: guildId ? buildingRecords(server, guildId) : [] };
  },

  [CmdCode.InvestDonate]({ pointRefId = 0, itemRefId = 0, count = 0 }, call) {
    atWar(call);
    if (!refs.getGuildPointRef(pointRefId) || !takenBy(pointRefId).includes(itemRefId)) throw error(BAD_REQUEST);
    call.take([[itemRefId, count]]);
    return { vo: buildingRecord(pointRefId, donate(call.server, call.player, pointRefId, itemRefId, count)) };
  },

  [CmdCode.InvestDonateAll](_, call) {
    const { server, player } = call;
    atWar(call);
    const gifts = refs.getGuildPointRefs().flatMap(({ pointId }) =>
      takenBy(pointId).flatMap((refId) => {
        const count = player.items[refId] ?? 0;
        return count ? [{ pointId, refId, count }] : [];
      }),
    );
    if (!gifts.length) throw error(NOT_DONE);
    call.take(gifts.map(({ refId, count }) => [refId, count]));
    for (const { pointId, refId, count } of gifts) donate(server, player, pointId, refId, count);
    return { vo: buildingRecords(server, guildIdOf(server, player)), selfScore: BigInt(scoreOf(server, player)) };
  },

  [CmdCode.InvestSearch]({ playerId = 0 }, { server }) {
    if (!server.world.byId(playerId)) throw error(NOBODY);
    return { playerInfo: playerRecord(server, playerId) };
  },

  [CmdCode.InvestLog]({ type }, { server, player }) {
    if (type === EInvestLogType.Server) {
      // The log that all players see contains only victories of attackers.
      const victories = warOf(server).battles.filter(({ win }) => win);
      return { globalLog: victories.map((battle) => battleRecord(server, battle)) };
    }
    const { battles, entries } = campOf(server, player);
    if (type === EInvestLogType.My) return { personalLog: battles.map((battle) => battleRecord(server, battle)) };
    return { investLog: entries.map((entry) => entryRecord(server, entry)) };
  },

  [CmdCode.InvestRead](_, { server, player }) {
    for (const entry of campOf(server, player).entries) entry.read = true;
    return {};
  },
};
