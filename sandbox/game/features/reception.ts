/** The reception: guilds lay tables for a guest, suppliers are talked down together, and a merchant calls every day. */
import { Day, Minute, Second } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import type {
  CmdReceptionBoss,
  CmdReceptionBossLog,
  CmdReceptionDonation,
  CmdReceptionNegotiave,
} from '../../../src/gen/proto/reception_pb';
import { type ReceptionBossRef, ReceptionEvent, type ReceptionShopRef } from '../../../src/model/feast/receptionTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, CmdPlayerPersonalityType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { priced } from '../../tables/support/priced';
import {
  bloodOf,
  chestOf,
  eventOfSupplier,
  groupOf,
  ingredients,
  LOOT_TICKET,
  MERCHANT_BLOOD,
  MERCHANT_GROUP,
  RECEPTION_PRODUCTS,
  receptionTables as tables,
} from '../../tables/support/receptionRound';
import { checkRound, findRound, phaseOf, type Round, roundsOf, stateIn } from '../activities';
import { enemySide, fight, type Side, sideOf, woundsOf } from '../battle';
import type { Call, Handlers } from '../Call';
import { describePlayer } from '../describePlayer';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { allGuilds, type Guild, guildOf, ownGuild, peopleOf, playersOf, tellGuild } from '../guilds';
import { SERVERS } from '../Neighbours';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { dayOf, hourOf, ZONE } from '../serverZone';
import { standing } from '../standing';
import { weighted } from '../weighted';
import { sendLetter } from './email';

const [BUSY, TALKED_OUT, NOT_HERE, COOLING, ROBBED, NO_LOOTS, STRONGEST, NO_AID, NO_PLACE] = [
  ...[2141, 2142, 2143, 2144, 2145, 2146, 2147, 2148, 2149],
];

const { reception } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
const [config] = tables.receptionConfigRef;
const AID = 5;
const KEPT = 40;
const Hour = 60 * Minute;

/** What a search finds. */
const finds = [
  { type: ReceptionEvent.Choice, weight: 30 },
  { type: ReceptionEvent.Help, weight: 30 },
  { type: ReceptionEvent.Supplier, weight: 40 },
];

export const activities: Feature['activities'] = {
  reception: {
    type: reception,
    shown: { activityName: '接风宴', description: '远客将至，各家商会争相备宴。' },
    ...{ played: 4 * Day, awarded: Day, pause: 2 * Day },
    currency: [...ingredients.map(({ itemRefId }) => itemRefId), LOOT_TICKET],
    unclaimed,
    tables,
  },
};

// ---- what is kept

interface Own {
  searches: number;
  /** Since when one has been coming back, 0 for none. */
  since: number;
  event: number;
  strength: number;
  talks: number;
  /** Of her own: donations and purchases, and the guild that the last ones were for. */
  score: number;
  gaveFor: number;
  talkRewards: number[];
  tableRewards: number[];
  bought: Record<number, number>;
  hasRank: boolean;
  hasGuildRank: boolean;
}

const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({
    ...{ searches: config.searchCountMax, since: 0, event: 0, strength: 0, talks: 0, score: 0, gaveFor: 0 },
    ...{ talkRewards: [], tableRewards: [], bought: {}, hasRank: false, hasGuildRank: false },
  }));

interface Supplier {
  id: string;
  refId: number;
  finder: number;
  /** The guild that knows of him, 0 for nobody else. */
  guildId: number;
  hp: number;
  found: number;
  /** Talks, by player. */
  talks: Record<number, number>;
  isPaid: boolean;
}

interface Log extends Omit<Init<CmdReceptionBossLog>, 'logTime' | '$typeName'> {
  uuid: string;
  time: number;
}

/** The merchant in one of his windows. */
interface Visit {
  refId: number;
  day: number;
  /** By players. */
  wounds: number;
  /** What players won, and what anybody lost or gained by robberies. */
  scores: Record<number, number>;
  robbed: Record<number, number>;
  robberies: Record<number, number>;
  lastTalk: Record<number, number>;
  skipped: Record<number, number>;
  logs: Log[];
}

interface Hall {
  suppliers: Supplier[];
  visits: Visit[];
  /** By guild: what its players gave, and what was given last. */
  given: Record<number, number>;
  logs: Record<number, (Omit<Init<CmdReceptionDonation>, 'time'> & { time: number })[]>;
  lastId: number;
}

function hallOf(server: GameServer, { activityId }: Round): Hall {
  const halls = server.world.state<Record<string, Hall>>('receptions', () => ({}));
  if (!halls[activityId]) {
    for (const other of Object.keys(halls)) if (!findRound(server, reception, other)) delete halls[other];
    halls[activityId] = { suppliers: [], visits: [], given: {}, logs: {}, lastId: 0 };
  }
  return halls[activityId];
}

const limit = ({ activityId }: Round, name: string) => `reception ${name} ${activityId}`;
const priceOf = (rows: readonly { count: number; cost: string }[], n: number) =>
  (rows.findLast(({ count }) => count === n) ?? rows.at(-1))?.cost ?? '';

/** Only members of a guild play, and only while it runs. */
function open(call: Call, activityId: string | undefined, phases = [ongoing]) {
  const round = checkRound(call.server, reception, activityId, phases);
  const guild = ownGuild(call);
  return { round, guild, own: ownIn(call.server, call.player, round), hall: hallOf(call.server, round) };
}

// ---- searches

function searchesOf(server: GameServer, own: Own) {
  const pause = config.searchCD * Minute;
  while (own.since && server.now() >= own.since + pause) {
    own.searches++;
    own.since = own.searches < config.searchCountMax ? own.since + pause : 0;
  }
  return { searchCount: own.searches, searchRecTime: BigInt(own.since) };
}

// ---- the tables: the town's people give something every few hours, each as much as she can

const EVERY = 6;

function donationOf({ playerId }: Player) {
  const { itemRefId, feastScore } = tables.receptionItemRef[playerId % tables.receptionItemRef.length];
  const count = Math.max(1, Math.round((12 + (playerId % 7) * 4) / feastScore));
  return { itemRefId, count, score: count * feastScore };
}

const hoursOf = (server: GameServer, { startTime, endTime }: Round) =>
  Math.max(0, Math.floor((Math.min(server.now(), endTime - 1) - startTime) / Hour));
const givesIn = ({ playerId }: Player, hour: number) => (playerId * 5 + hour) % EVERY === 0;

function townScore(server: GameServer, round: Round, player: Player) {
  const times = Math.floor((hoursOf(server, round) + ((player.playerId * 5) % EVERY)) / EVERY);
  return times * donationOf(player).score;
}

const scoreOf = (server: GameServer, round: Round, player: Player) =>
  player.openId ? ownIn(server, player, round).score : townScore(server, round, player);

const guildScore = (server: GameServer, round: Round, guild: Guild) =>
  peopleOf(server, guild)
    .filter(({ openId }) => !openId)
    .reduce((sum, member) => sum + townScore(server, round, member), hallOf(server, round).given[guild.guildId] ?? 0);

function tablesLaid(server: GameServer, round: Round, guild: Guild | undefined) {
  const score = guild ? guildScore(server, round, guild) : 0;
  return { count: Math.floor(score / config.feastScore), process: score % config.feastScore };
}

/** Counts what a player gave, for her and for her guild. */
function credit(server: GameServer, round: Round, player: Player, guild: Guild | undefined, score: number) {
  const own = ownIn(server, player, round);
  own.score += score;
  if (!guild) return;
  own.gaveFor = guild.guildId;
  const { given } = hallOf(server, round);
  given[guild.guildId] = (given[guild.guildId] ?? 0) + score;
}

/** All members hear of it, who gave it as well. */
function noteDonation(server: GameServer, round: Round, guild: Guild, player: Player, gift = donationOf(player)) {
  const { logs } = hallOf(server, round);
  const entry = { playerName: player.nickname, ...gift, time: server.now() };
  logs[guild.guildId] = [...(logs[guild.guildId] ?? []), entry].slice(-KEPT);
  const log = { ...entry, time: BigInt(entry.time) };
  tellGuild(server, guild, CmdCode.ReceptionFeastBc, { ...tablesLaid(server, round, guild), log });
  return log;
}

// ---- ranks

function placesOf(server: GameServer, round: Round) {
  for (const serverId of SERVERS) server.neighbours.strangers(60, serverId);
  return server.world.players
    .map((player) => ({ player, score: scoreOf(server, round, player) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

const guildPlacesOf = (server: GameServer, round: Round) =>
  allGuilds(server)
    .map((guild) => ({ guild, score: guildScore(server, round, guild) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);

const SHOWN = 50;
const bandOf = (rows: readonly { min: number; max: number; reward: string }[], rank: number) =>
  rows.find(({ min, max }) => min <= rank && rank <= max)?.reward ?? '';
const rankOf = (server: GameServer, round: Round, player: Player) =>
  placesOf(server, round).findIndex((place) => place.player === player) + 1;
const guildRankOf = (server: GameServer, round: Round, player: Player) =>
  guildPlacesOf(server, round).findIndex(({ guild }) => guild === guildOf(server, player)) + 1;

const placeReward = (server: GameServer, round: Round, player: Player) =>
  bandOf(tables.receptionFeastRankRef, rankOf(server, round, player));

/** Of her guild's place; who gave nothing for it has no part in it. */
const guildPlaceReward = (server: GameServer, round: Round, player: Player) =>
  ownIn(server, player, round).gaveFor === guildOf(server, player)?.guildId
    ? bandOf(tables.receptionFeastGuildRankRef, guildRankOf(server, round, player))
    : '';

/** She has fetched it, or there is nothing to fetch. */
const isSettled = (server: GameServer, round: Round, hasFetched: boolean, reward: () => string) =>
  hasFetched || (phaseOf(server, round) === rewarding && !reward());

/** What she reached and never fetched. */
function unclaimed(server: GameServer, player: Player, round: Round) {
  const own = ownIn(server, player, round);
  const { count } = tablesLaid(server, round, guildOf(server, player));
  const left = [
    ...tables.receptionFeastRef.filter((row) => row.count <= count && !own.tableRewards.includes(row.refId)),
    ...tables.receptionNegotiaveCountRef.filter(
      (row) => row.count <= own.talks && !own.talkRewards.includes(row.refId),
    ),
  ].map(({ reward }) => reward);
  if (!own.hasRank) left.push(placeReward(server, round, player));
  if (!own.hasGuildRank) left.push(guildPlaceReward(server, round, player));
  Object.assign(own, { hasRank: true, hasGuildRank: true });
  const currency = activities.reception.currency ?? [];
  const lasting = left.join(',').split(',');
  return lasting.filter((gift) => gift && !currency.includes(Number(gift.split('_')[1]))).join(',') || undefined;
}

// ---- suppliers

const supplierRow = ({ refId }: Supplier) => tables.receptionNegotiaveRef[refId - 1];
const isThere = (server: GameServer, supplier: Supplier) =>
  server.now() < supplier.found + supplierRow(supplier).duration * Minute;

function supplierRecord(server: GameServer, player: Player, supplier: Supplier): Init<CmdReceptionNegotiave> {
  const finder = server.world.byId(supplier.finder);
  return {
    ...{ id: supplier.id, refId: supplier.refId, hp: supplier.hp, hpMax: bloodOf(supplier.refId) },
    joinCount: supplier.talks[player.playerId] ?? 0,
    createTime: BigInt(supplier.found),
    ...{ lastAttacker: supplier.hp <= 0, reward: supplier.isPaid },
    player: finder ? describePlayer(server, finder) : undefined,
  };
}

function listsOf(server: GameServer, player: Player, round: Round) {
  const { suppliers } = hallOf(server, round);
  const guild = guildOf(server, player);
  const record = (supplier: Supplier) => supplierRecord(server, player, supplier);
  const isWaiting = (supplier: Supplier) => (supplier.hp > 0 ? isThere(server, supplier) : !supplier.isPaid);
  return {
    self: suppliers.filter((one) => one.finder === player.playerId && isWaiting(one)).map(record),
    guilds: suppliers
      .filter((one) => !!guild && one.guildId === guild.guildId && one.hp > 0 && isThere(server, one))
      .map(record),
  };
}

function addSupplier(server: GameServer, round: Round, finder: Player, refId: number, guildId = 0) {
  const hall = hallOf(server, round);
  // Who has left his thanks waits for his finder.
  hall.suppliers = hall.suppliers.filter((one) => one.found > server.now() - Day || (one.hp <= 0 && !one.isPaid));
  hall.lastId++;
  const supplier: Supplier = {
    ...{ id: `s${hall.lastId}`, refId, finder: finder.playerId, guildId, hp: bloodOf(refId) },
    ...{ found: server.now(), talks: {}, isPaid: false },
  };
  hall.suppliers.push(supplier);
  return supplier;
}

const aidLeft = (server: GameServer, player: Player, round: Round) =>
  AID + server.used(player, limit(round, 'aid bought')) - server.used(player, limit(round, 'aid'));

/** Wounds are kept beside the battle: who comes worn out is the weaker for it. */
function worn(group: number, health: number): Side {
  const side = enemySide(group);
  return { ...side, fighters: side.fighters.map((fighter) => ({ ...fighter, health: Math.max(0.25, health) })) };
}

/** A battle tells who is stronger; this many of them it takes to wear somebody down. */
const ROUNDS = 4;
const woundsIn = (result: ReturnType<typeof fight>, blood: number) => {
  const most = (result.enemyLineup?.talent ?? []).reduce((sum, { hp }) => sum + Number(hp), 0);
  return Math.max(1, Math.ceil((woundsOf(result) / Math.max(1, most)) * (blood / ROUNDS)));
};

// ---- the merchant

const startOf = (server: GameServer, { startTime }: ReceptionBossRef, day = dayOf(server.now())) =>
  day * Day - ZONE * Hour + startTime * Minute;

function visitOf(server: GameServer, round: Round, refId: number | undefined): Visit {
  if (!tables.receptionBossRef.some((row) => row.refId === refId)) throw error(BAD_REQUEST);
  const hall = hallOf(server, round);
  const day = dayOf(server.now());
  let visit = hall.visits.find((one) => one.refId === refId && one.day === day);
  if (!visit) {
    hall.visits = hall.visits.filter((one) => one.day >= day - 1);
    visit = {
      ...{ refId: refId as number, day, wounds: 0, scores: {}, robbed: {}, robberies: {}, lastTalk: {}, skipped: {} },
      logs: [],
    };
    hall.visits.push(visit);
  }
  return visit;
}

const rowOf = ({ refId }: Pick<Visit, 'refId'>) =>
  tables.receptionBossRef.find((row) => row.refId === refId) as ReceptionBossRef;

/** How much of his time is over, from 0 to 1. */
function partOf(server: GameServer, visit: Visit) {
  const row = rowOf(visit);
  const since = server.now() - startOf(server, row, visit.day);
  return Math.min(1, Math.max(0, since / (row.duration * Minute)));
}

const TOWN_PART = 0.6;
const bloodLeft = (server: GameServer, visit: Visit) =>
  Math.max(0, Math.round(MERCHANT_BLOOD * (1 - TOWN_PART * partOf(server, visit))) - visit.wounds);

/** The merchant is there and can be talked to. */
function openVisit(server: GameServer, round: Round, refId: number | undefined) {
  const visit = visitOf(server, round, refId);
  const start = startOf(server, rowOf(visit));
  const isOpen = start <= server.now() && server.now() <= start + rowOf(visit).duration * Minute;
  if (!isOpen) throw error(NOT_HERE);
  if (!bloodLeft(server, visit)) throw error(TALKED_OUT);
  return visit;
}

const RIVALS = 8;

function visitScore(server: GameServer, visit: Visit, player: Player) {
  const { playerId, level } = player;
  const talked = player.openId
    ? (visit.scores[playerId] ?? 0)
    : Math.floor(partOf(server, visit) * (150 + 30 * level) * (0.6 + ((playerId * 13 + visit.day) % 9) / 10));
  return Math.max(0, talked + (visit.robbed[playerId] ?? 0));
}

function scoresIn(server: GameServer, visit: Visit) {
  const rivals = SERVERS.flatMap((serverId) => server.neighbours.strangers(RIVALS, serverId));
  const players = server.world.players.filter(({ openId, playerId }) => openId && visit.scores[playerId]);
  return [...rivals, ...players]
    .map((player) => ({ player, score: visitScore(server, visit, player) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
}

const avatarOf = ({ personality }: Player) =>
  personality.find(({ type }) => type === CmdPlayerPersonalityType.avatar)?.refId ?? 0;

function bossRecord(server: GameServer, player: Player, visit: Visit): Init<CmdReceptionBoss> {
  const places = scoresIn(server, visit);
  const rank = places.findIndex((place) => place.player === player) + 1;
  return {
    ...{ refId: visit.refId, hp: bloodLeft(server, visit), hpMax: MERCHANT_BLOOD, rank: rank || -1 },
    score: visitScore(server, visit, player),
    scores: places.slice(0, SHOWN).map(({ player: one, score }, index) => ({
      ...{ rank: index + 1, playerId: one.playerId, playerName: one.nickname, serverId: one.serverId, score },
      ...{ avatar: avatarOf(one), power: Math.floor(standing(server, one, 'power')) },
      lootCount: robberiesOf(visit, one),
    })),
    logs: visit.logs.filter(({ atkId, defId }) => [atkId, defId].includes(player.playerId)).map(logRecord),
    lootCount: server.used(player, lootName(visit)),
    atkCDCount: visit.skipped[player.playerId] ?? 0,
    lastAtkTime: BigInt(visit.lastTalk[player.playerId] ?? 0),
  };
}

const lootName = ({ refId, day }: Visit) => `reception loot ${day} ${refId}`;
const robberiesOf = (visit: Visit, { playerId }: Player) => visit.robberies[playerId] ?? 0;
const logRecord = ({ time, ...log }: Log) => ({ ...log, logTime: BigInt(time) });

const [TALK, LOOT] = [1, 2];

function noteVisit(server: GameServer, round: Round, visit: Visit, type: number, from: Player, to?: Player, score = 0) {
  const hall = hallOf(server, round);
  hall.lastId++;
  const log: Log = {
    ...{ uuid: `l${hall.lastId}`, type, score, srcUuid: '', revenge: false, time: server.now() },
    ...{ atkId: from.playerId, atkName: from.nickname, atkAvatar: avatarOf(from) },
    ...{ defId: to?.playerId ?? 0, defName: to?.nickname ?? '' },
  };
  visit.logs.push(log);
  return log;
}

/** Takes a part of somebody's score; who fails takes nothing. */
function rob(server: GameServer, round: Round, visit: Visit, from: Player, to: Player, isVictory: boolean) {
  const taken = isVictory ? Math.floor((visitScore(server, visit, to) * config.lootPercent) / 100) : 0;
  for (const [one, amount] of [
    [from, taken],
    [to, -taken],
  ] as const)
    visit.robbed[one.playerId] = (visit.robbed[one.playerId] ?? 0) + amount;
  visit.robberies[to.playerId] = robberiesOf(visit, to) + Number(isVictory);
  return noteVisit(server, round, visit, LOOT, from, to, taken);
}

export const handlers: Handlers = {
  /** Who has no guild has nothing yet. */
  [CmdCode.ReceptionInfo]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    if (!round) return {};
    const own = ownIn(server, player, round);
    const guild = guildOf(server, player);
    const { count, process } = tablesLaid(server, round, guild);
    const logs = hallOf(server, round).logs[guild?.guildId ?? 0] ?? [];
    return {
      ...searchesOf(server, own),
      searchBuyCount: server.used(player, limit(round, 'searches')),
      // A supplier waits in his own list.
      eventRefId: own.event,
      ...{ feastCount: count, feastProcess: process, strengthCount: own.strength },
      aidCount: aidLeft(server, player, round),
      aidBuyCount: server.used(player, limit(round, 'aid bought')),
      ...{ negotiaveCountRewards: own.talkRewards, feastCountRewards: own.tableRewards },
      shopInfos: tables.receptionShopRef.map((row) => ({
        refId: row.refId,
        count: boughtOf(server, player, round, row),
      })),
      serverIds: [...SERVERS],
      logs: logs.map((log) => ({ ...log, time: BigInt(log.time) })),
      totalNegotiaveCount: own.talks,
    };
  },

  [CmdCode.ReceptionEventSearch]({ activityId }, call) {
    const { server, player } = call;
    const { round, own } = open(call, activityId);
    if (own.event) throw error(BUSY);
    if (!searchesOf(server, own).searchCount) throw error(USED_UP);
    own.searches--;
    if (own.searches < config.searchCountMax) own.since ||= server.now();
    const { type } = weighted(finds);
    const rows = tables.receptionEventRef.filter((row) => row.type === type);
    const { refId } = rows[Math.floor(Math.random() * rows.length)];
    if (type !== ReceptionEvent.Supplier) own.event = refId;
    const index = rows.findIndex((row) => row.refId === refId) + 1;
    const supplier = type === ReceptionEvent.Supplier ? addSupplier(server, round, player, index) : undefined;
    return {
      eventRefId: supplier ? eventOfSupplier(supplier.refId) : refId,
      ...searchesOf(server, own),
      negotiave: supplier && supplierRecord(server, player, supplier),
    };
  },

  [CmdCode.ReceptionEventChoose]({ activityId, choose = false, cancel = false }, call) {
    const { own } = open(call, activityId);
    const event = tables.receptionEventRef.find(({ refId }) => refId === own.event);
    if (!event) throw error(BAD_REQUEST);
    const isChoice = event.type === ReceptionEvent.Choice;
    // Who can't pay still stands before them.
    if (!cancel) call.take(isChoice && !choose ? event.costB : event.costA);
    own.event = 0;
    if (cancel) return {};
    return { reward: call.give(isChoice ? chestOf(event.refId, choose) : event.accReward) };
  },

  [CmdCode.ReceptionBuySearchCount]({ activityId }, call) {
    const { round, own } = open(call, activityId);
    const rows = tables.receptionSearchCountRef;
    const n = buyNext(call, limit(round, 'searches'), rows);
    searchesOf(call.server, own);
    own.searches += (rows.find(({ count }) => count === n) ?? rows[rows.length - 1]).search;
    if (own.searches >= config.searchCountMax) own.since = 0;
    const { searchCount, searchRecTime } = searchesOf(call.server, own);
    return { curSearchCount: searchCount, searchRecTime };
  },

  // ---- suppliers

  [CmdCode.ReceptionNegotiaveList]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    return round ? listsOf(server, player, round) : {};
  },

  [CmdCode.ReceptionNegotiaveBattle]({ activityId, id }, call) {
    const { server, player } = call;
    const { round, guild, own, hall } = open(call, activityId);
    const supplier = hall.suppliers.find((one) => one.id === id);
    const isOwn = supplier?.finder === player.playerId;
    if (!supplier || !(isOwn || supplier.guildId === guild.guildId)) throw error(BAD_REQUEST);
    if (supplier.hp <= 0 || !isThere(server, supplier)) throw error(TALKED_OUT);
    const talks = supplier.talks[player.playerId] ?? 0;
    if (isOwn) {
      const cost = priceOf(tables.receptionNegotiaveCostRef, talks + 1);
      if (cost) call.take(cost);
    } else {
      if (aidLeft(server, player, round) <= 0) throw error(NO_AID);
      call.use(limit(round, 'aid'), Infinity);
    }
    const blood = bloodOf(supplier.refId);
    const result = fight(sideOf(server, player), worn(groupOf(supplier.refId), supplier.hp / blood));
    supplier.hp = Math.max(0, supplier.hp - woundsIn(result, blood));
    supplier.talks[player.playerId] = talks + 1;
    own.talks++;
    const { joinReward, lastReward } = supplierRow(supplier);
    return {
      negotiave: supplierRecord(server, player, supplier),
      result,
      rewards: call.give(joinReward),
      lastRewards: supplier.hp ? [] : call.give(lastReward),
      lessAidCount: aidLeft(server, player, round),
    };
  },

  [CmdCode.ReceptionNegotiaveShare]({ activityId, id }, call) {
    const { server, player } = call;
    const { round, guild, hall } = open(call, activityId);
    const supplier = hall.suppliers.find((one) => one.id === id && one.finder === player.playerId);
    if (!supplier) throw error(BAD_REQUEST);
    if (supplier.hp <= 0 || !isThere(server, supplier)) throw error(TALKED_OUT);
    if (!supplier.guildId) server.later(server.now() + 2 * Minute, 'reception.help', player, supplier.id);
    supplier.guildId = guild.guildId;
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId }, player);
    return {};
  },

  /** She lets him go. */
  [CmdCode.ReceptionNegotiaveClose]({ activityId, id }, call) {
    const { hall } = open(call, activityId);
    const { playerId } = call.player;
    if (!hall.suppliers.some((one) => one.id === id && one.finder === playerId)) throw error(BAD_REQUEST);
    hall.suppliers = hall.suppliers.filter((one) => one.id !== id);
    return {};
  },

  [CmdCode.ReceptionNegotiaveGetReward]({ activityId, id }, call) {
    const { hall } = open(call, activityId, [ongoing, rewarding]);
    const supplier = hall.suppliers.find((one) => one.id === id && one.finder === call.player.playerId);
    if (!supplier) throw error(BAD_REQUEST);
    if (supplier.isPaid) throw error(CLAIMED);
    if (supplier.hp > 0) throw error(NOT_DONE);
    supplier.isPaid = true;
    return { rewards: call.give(supplierRow(supplier).findReward) };
  },

  [CmdCode.ReceptionNegotiaveCountReward]({ activityId, refId = 0 }, call) {
    const { own } = open(call, activityId, [ongoing, rewarding]);
    const row = tables.receptionNegotiaveCountRef.find((one) => one.refId === refId);
    return { refId, rewards: claim(call, row, own.talks, own.talkRewards) };
  },

  [CmdCode.ReceptionBuyAidCount]({ activityId }, call) {
    const { round } = open(call, activityId);
    const name = limit(round, 'aid bought');
    buyNext(call, name, tables.receptionNegotiaveAidCountRef);
    return { aidCount: aidLeft(call.server, call.player, round), aidBuyCount: call.used(name) };
  },

  // ---- the tables

  [CmdCode.ReceptionFeastDonate]({ activityId, itemRefId = 0, count = 1 }, call) {
    const { server, player } = call;
    const { round, guild } = open(call, activityId);
    const row = tables.receptionItemRef.find((one) => one.itemRefId === itemRefId);
    if (!row) throw error(BAD_REQUEST);
    call.take([[itemRefId, count]]);
    const score = count * row.feastScore;
    credit(server, round, player, guild, score);
    const log = noteDonation(server, round, guild, player, { itemRefId, count, score });
    return { ...tablesLaid(server, round, guild), log };
  },

  [CmdCode.ReceptionFeastCountReward]({ activityId, refId = 0 }, call) {
    const { round, guild, own } = open(call, activityId, [ongoing, rewarding]);
    const row = tables.receptionFeastRef.find((one) => one.refId === refId);
    return { refId, rewards: claim(call, row, tablesLaid(call.server, round, guild).count, own.tableRewards) };
  },

  [CmdCode.ReceptionFeastGuildPersonRank]({ activityId }, call) {
    const { server } = call;
    const { round, guild } = open(call, activityId, [ongoing, rewarding]);
    const members = peopleOf(server, guild).map((one) => ({
      playerName: one.nickname,
      score: scoreOf(server, round, one),
    }));
    return { rankInfos: members.filter(({ score }) => score > 0) };
  },

  // ---- ranks

  [CmdCode.ReceptionFeastRank]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    if (!round) return { rank: -1 };
    const places = placesOf(server, round);
    const own = ownIn(server, player, round);
    return {
      ...{ rank: places.findIndex((place) => place.player === player) + 1 || -1, score: own.score },
      reward: isSettled(server, round, own.hasRank, () => placeReward(server, round, player)),
      rankInfos: places.slice(0, SHOWN).map(({ player: one, score }, index) => ({
        ...{ rank: index + 1, score, playerName: one.nickname, serverId: one.serverId },
      })),
    };
  },

  [CmdCode.ReceptionFeastGuildRank]({ activityId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    const guild = guildOf(server, player);
    if (!round) return { rank: -1 };
    return {
      rank: guildRankOf(server, round, player) || -1,
      score: guild ? guildScore(server, round, guild) : 0,
      reward: isSettled(server, round, ownIn(server, player, round).hasGuildRank, () =>
        guildPlaceReward(server, round, player),
      ),
      rankInfos: guildPlacesOf(server, round).map(({ guild: one, score }, index) => ({
        ...{ rank: index + 1, score, guildName: one.name, serverId: one.serverId },
      })),
    };
  },

  [CmdCode.ReceptionRankReward]({ activityId }, call) {
    const { round, own } = open(call, activityId, [rewarding]);
    if (own.hasRank) throw error(CLAIMED);
    const reward = placeReward(call.server, round, call.player);
    if (!reward) throw error(NO_PLACE);
    own.hasRank = true;
    return { rewards: call.give(reward) };
  },

  [CmdCode.ReceptionGuildRankReward]({ activityId }, call) {
    const { round, own } = open(call, activityId, [rewarding]);
    if (own.hasGuildRank) throw error(CLAIMED);
    const reward = guildPlaceReward(call.server, round, call.player);
    if (!reward) throw error(NO_PLACE);
    own.hasGuildRank = true;
    return { rewards: call.give(reward) };
  },

  // ---- the merchant

  [CmdCode.ReceptionBossInfo]({ activityId, refId }, { server, player }) {
    const round = findRound(server, reception, activityId);
    return round ? { bossInfo: bossRecord(server, player, visitOf(server, round, refId)) } : {};
  },

  [CmdCode.ReceptionBossBattle]({ activityId, refId }, call) {
    const { server, player } = call;
    const { playerId } = player;
    const { round } = open(call, activityId);
    const visit = openVisit(server, round, refId);
    const row = rowOf(visit);
    if (server.now() < (visit.lastTalk[playerId] ?? 0) + row.atkCD * Second) throw error(COOLING);
    const before = bloodLeft(server, visit);
    const result = fight(sideOf(server, player), worn(MERCHANT_GROUP, before / MERCHANT_BLOOD));
    const wounds = Math.min(before, woundsIn(result, MERCHANT_BLOOD / ROUNDS));
    visit.wounds += wounds;
    visit.lastTalk[playerId] = server.now();
    const score = 60 + Math.round((400 * wounds) / MERCHANT_BLOOD);
    visit.scores[playerId] = (visit.scores[playerId] ?? 0) + score;
    noteVisit(server, round, visit, TALK, player, undefined, score);
    server.later(server.now() + 4 * Minute, 'reception.rob', player, [round.activityId, visit.refId]);
    const isLast = !bloodLeft(server, visit);
    return {
      vo: bossRecord(server, player, visit),
      result,
      rewards: call.give(row.joinReward),
      lastRewards: isLast ? call.give(row.lastReward) : [],
    };
  },

  [CmdCode.ReceptionBossRefreshAtkCd]({ activityId, refId }, call) {
    const { playerId } = call.player;
    const visit = openVisit(call.server, open(call, activityId).round, refId);
    const skipped = (visit.skipped[playerId] ?? 0) + 1;
    const cost = priceOf(tables.receptionBossCDCountRef, skipped);
    if (cost) call.take(cost);
    visit.skipped[playerId] = skipped;
    visit.lastTalk[playerId] = 0;
    return { atkCDCount: skipped };
  },

  [CmdCode.ReceptionBossLootBuyCount]({ activityId, refId }, call) {
    const visit = openVisit(call.server, open(call, activityId).round, refId);
    // The next after the free ones, wherever earlier tickets came from: so her button says.
    const had = call.used(lootName(visit)) - config.lootFree + (call.player.items[LOOT_TICKET] ?? 0);
    const n = Math.max(0, had) + 1;
    call.take(priceOf(tables.receptionBossLootCountRef, n));
    call.give([[LOOT_TICKET, 1]]);
    return {};
  },

  [CmdCode.ReceptionBossLootOthers]({ activityId, refId, targetId = 0, uuid = '' }, call) {
    const { server, player } = call;
    const { round, own } = open(call, activityId);
    const visit = openVisit(server, round, refId);
    const target = scoresIn(server, visit).find((place) => place.player.playerId === targetId)?.player;
    if (!target || target === player) throw error(BAD_REQUEST);
    const avenged = uuid ? visit.logs.find((log) => log.uuid === uuid) : undefined;
    const isRight = avenged?.defId === player.playerId && avenged?.atkId === targetId && !avenged.srcUuid;
    if (uuid && (!isRight || avenged?.revenge)) throw error(BAD_REQUEST);
    if (robberiesOf(visit, target) >= config.lootCount) throw error(ROBBED);
    if (call.used(lootName(visit)) >= config.lootFree) {
      if (!player.items[LOOT_TICKET]) throw error(NO_LOOTS);
      call.take(config.lootCost);
    }
    call.use(lootName(visit), Infinity);
    const self = sideOf(server, player);
    const more = 1 + (config.strengtheningEffect * own.strength) / 10_000;
    const result = fight(
      { ...self, fighters: self.fighters.map((one) => ({ ...one, power: one.power * more })) },
      sideOf(server, target),
    );
    const log = rob(server, round, visit, player, target, !!result.isVictory);
    if (result.isVictory) own.strength = 0;
    if (avenged) {
      log.srcUuid = uuid;
      avenged.revenge = !!result.isVictory;
    }
    const logs = [log, ...(avenged ? [avenged] : [])].map(logRecord);
    for (const one of [player, target])
      if (one.openId) server.tell(one, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, one, visit) });
    return { result, logs, lootCount: call.used(lootName(visit)) };
  },

  [CmdCode.ReceptionStrengtheningBuyCount]({ activityId }, call) {
    const { own } = open(call, activityId);
    if (own.strength >= config.strengtheningCount) throw error(STRONGEST);
    call.take(priceOf(tables.receptionStrengtheningCountRef, own.strength + 1));
    own.strength++;
    return { strengtheningCount: own.strength };
  },

  // ---- the shop

  [CmdCode.ReceptionShopBuy]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const { round, guild } = open(call, activityId);
    const row = tables.receptionShopRef.find((one) => one.refId === refId);
    if (!row || row.productId) throw error(BAD_REQUEST);
    if (boughtOf(server, player, round, row) + count > row.count) throw error(USED_UP);
    if (row.cost) call.take(row.cost, count);
    return { refId, ...sell(server, player, round, guild, row, count) };
  },
};

/** Pays for one more and counts it; the answer is which one it was. */
function buyNext(call: Call, name: string, rows: Parameters<typeof priceOf>[0]) {
  const n = call.used(name) + 1;
  call.take(priceOf(rows, n));
  call.use(name, Infinity);
  return n;
}

/** Rewards for so many talks or tables, once each. */
function claim(
  call: Call,
  row: { refId: number; count: number; reward: string } | undefined,
  reached: number,
  taken: number[],
) {
  if (!row) throw error(BAD_REQUEST);
  if (taken.includes(row.refId)) throw error(CLAIMED);
  if (reached < row.count) throw error(NOT_DONE);
  taken.push(row.refId);
  return call.give(row.reward);
}

const shopName = (round: Round, refId: number) => limit(round, `shop ${refId}`);
const boughtOf = (server: GameServer, player: Player, round: Round, { refId, resetType }: ReceptionShopRef) =>
  resetType ? server.used(player, shopName(round, refId)) : (ownIn(server, player, round).bought[refId] ?? 0);

/** Each purchase helps her guild along as well. */
function sell(
  server: GameServer,
  player: Player,
  round: Round,
  guild: Guild | undefined,
  row: ReceptionShopRef,
  count = 1,
) {
  const own = ownIn(server, player, round);
  if (boughtOf(server, player, round, row) + count > row.count) throw error(USED_UP);
  if (row.resetType) server.use(player, shopName(round, row.refId), row.count, 'day', count);
  else own.bought[row.refId] = (own.bought[row.refId] ?? 0) + count;
  credit(server, round, player, guild, row.feastScore * count);
  const rewards = server.give(player, row.reward, count);
  if (guild) tellGuild(server, guild, CmdCode.ReceptionFeastBc, tablesLaid(server, round, guild));
  return { count: boughtOf(server, player, round, row), rewards };
}

const soldAs = (product: number) =>
  tables.receptionShopRef.find(({ productId }) => productId === product) as ReceptionShopRef;

export const offers: Feature['offers'] = {
  [CmdPayType.receptionType]: {
    products: [priced(RECEPTION_PRODUCTS + 1, '接风小席', 1200), priced(RECEPTION_PRODUCTS + 2, '接风大宴', 6800)],
    check(server, player, { id }) {
      const [round] = roundsOf(server, reception);
      if (!round || phaseOf(server, round) !== ongoing) throw error(USED_UP);
      if (boughtOf(server, player, round, soldAs(id)) >= soldAs(id).count) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const [round] = roundsOf(server, reception);
      if (!round) return;
      const row = soldAs(id);
      const sold = sell(server, player, round, guildOf(server, player), row);
      server.tell(player, CmdCode.ReceptionShopChargeBc, { refId: row.refId, ...sold });
    },
  },
};

// ---- the others

const running = (server: GameServer) => roundsOf(server, reception).find((round) => phaseOf(server, round) === ongoing);

type VisitId = [activityId: string, refId: number, day: number];

function visitById(server: GameServer, [activityId, refId, day]: VisitId) {
  const round = findRound(server, reception, activityId);
  return round && hallOf(server, round).visits.find((one) => one.refId === refId && one.day === day);
}

const NEWS = 5 * Minute;

/** Everybody hears how far the merchant and her rivals are, now and again until he leaves. */
function tellOf(server: GameServer, visit: Visit, id: VisitId) {
  for (const player of server.world.players)
    if (player.openId && server.isOnline(player.playerId))
      server.tell(player, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, player, visit) });
  if (partOf(server, visit) < 1) server.later(server.now() + NEWS, 'reception.visit', null, id);
}

export const due: Feature['due'] = {
  visit(server, _, id: VisitId) {
    const visit = visitById(server, id);
    if (visit) tellOf(server, visit, id);
  },

  /** One member after another talks to a supplier of whom she told. */
  help(server, finder, id: string) {
    const round = running(server);
    const supplier = round && hallOf(server, round).suppliers.find((one) => one.id === id);
    const guild = guildOf(server, finder);
    if (!round || !supplier || !guild || supplier.hp <= 0 || !isThere(server, supplier)) return;
    supplier.hp = Math.max(0, supplier.hp - Math.ceil(bloodOf(supplier.refId) / 6));
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId });
    server.later(server.now() + 3 * Minute, 'reception.help', finder, id);
  },

  /** Who has been seen with the merchant is worth robbing. */
  rob(server, player, [activityId, refId]: [string, number]) {
    const round = running(server);
    if (round?.activityId !== activityId) return;
    const visit = visitOf(server, round, refId);
    const isOver = partOf(server, visit) >= 1 || robberiesOf(visit, player) >= config.lootCount;
    const rivals = scoresIn(server, visit).filter((place) => !place.player.openId);
    if (isOver || !rivals.length || !visitScore(server, visit, player)) return;
    const rival = rivals[(player.playerId + visit.logs.length) % rivals.length].player;
    rob(server, round, visit, rival, player, visit.logs.length % 3 !== 2);
    server.tell(player, CmdCode.ReceptionBossInfoBc, { vo: bossRecord(server, player, visit) });
  },

  /** The merchant leaves, and pays the places. */
  leaves(server, _, id: VisitId) {
    const visit = visitById(server, id);
    if (!visit) return;
    for (const [index, { player }] of scoresIn(server, visit).entries()) {
      const goods = player.openId ? bandOf(tables.receptionBossRankRef, index + 1) : '';
      if (goods)
        sendLetter(server, player, {
          ...{
            title: '神秘商人',
            text: '商人临走时记得您，名列第{0}，这是他留下的谢礼。',
            values: [String(index + 1)],
          },
          goods,
        });
    }
  },
};

export const hourly: Feature['hourly'] = (server) => {
  const round = running(server);
  if (!round) return;
  const hour = hoursOf(server, round);
  for (const guild of allGuilds(server)) {
    const players = playersOf(server, guild);
    if (!players.length) continue;
    const helpers = peopleOf(server, guild).filter((one) => !one.openId);
    for (const member of helpers) if (givesIn(member, hour)) noteDonation(server, round, guild, member);
    // Now and then one of them finds a supplier.
    if (hour % 3 || !helpers.length) continue;
    addSupplier(server, round, helpers[hour % helpers.length], 1 + (hour % 2), guild.guildId);
    tellGuild(server, guild, CmdCode.ReceptionNegotiaveShareBc, { activityId: round.activityId });
  }
  const row = tables.receptionBossRef.find(({ startTime }) => startTime === 60 * hourOf(server.now()));
  if (!row) return;
  const visit = visitOf(server, round, row.refId);
  const end = startOf(server, row) + row.duration * Minute;
  const id: VisitId = [round.activityId, row.refId, visit.day];
  server.later(end, 'reception.leaves', null, id);
  tellOf(server, visit, id);
};
