/**
 * Server side of the player's shops (店铺), the shop celebration (fireworks that earn coins), and the council hall, where
 * players help visitors.
 */
import type { PlayerLevelRef } from '../../../src/core/config/PlayerLevelRefMgr';
import { eBUILDING_INDUSTRY_STATE as State } from '../../../src/core/defs/eBUILDING_INDUSTRY_STATE';
import { eBUILDING_RANDOM_EVENT_TYP } from '../../../src/core/defs/eBUILDING_RANDOM_EVENT_TYP';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGuildSkill } from '../../../src/core/defs/eGuildSkill';
import { eItem } from '../../../src/core/defs/eItem';
import { eUP_AND_DOWN } from '../../../src/core/defs/eUP_AND_DOWN';
import type { BuildingRandomEventRef } from '../../../src/model/building/config/BuildingRandomEventRefMgr';
import type { BuildingRef } from '../../../src/model/building/config/BuildingRefMgr';
import type { IndustryLevelRef } from '../../../src/model/building/config/IndustryLevelRefMgr';
import type { MarketingActivityOrderRef } from '../../../src/model/building/config/MarketingActivityOrderRefMgr';
import type { WorkerPriceRef } from '../../../src/model/building/config/WorkerPriceRefMgr';
import { shopIncome } from '../../../src/model/building/shopIncome';
import { workerPrice } from '../../../src/model/building/workerPrice';
import { prospects } from '../../../src/model/talent/prospects';
import { shownValue } from '../../../src/model/talent/talentSources';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { VISITOR } from '../../tables/building';
import { MAP_PIECE } from '../../tables/newcomer';
import { each } from '../allFeatures';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf, requireLevelOf } from '../gates';
import { skillEffect } from '../guildSkills';
import type { Player } from '../Player';
import { BAD_REQUEST } from '../refusals';
import { figuresOf, rowOf, talentOf } from '../talents';
import { destiny } from './destiny';
import { furnitureInfo, tellFurniture } from './furniture';
import { catInfos } from './luckyCat';
import { flowerInfo } from './shopFlowers';

declare global {
  interface Deeds {
    /** Counts how often the player has extended shops, in total and by shop id. */
    extend: true;
    /** Counts how often the player has set off fireworks over the shops. */
    firework: true;
    /** Counts the workers that the player has hired, in total and by shop id. */
    hire: true;
    /** Counts the visitors that the player has received in the council hall. */
    visitor: true;
  }
  interface Figures {
    /** Level of each shop, by shop id. */
    shopLevel: true;
    /** Number of workers in each shop, by shop id. */
    workers: true;
  }
}

const NOT_FOR_SALE = 1501;
const NOT_OWNED = 1502;
const HIGHEST_LEVEL = 1503;
const SEAT_CLOSED = 1504;
const VISITOR_GONE = 1505;
const UNFIT = 1506;
const TOO_MANY_WORKERS = 1005;

const FIRST_SHOP = 1;
const NOBODY = -1;
/**
 * How much renown the player gets for buying a shop, extending a shop and helping a visitor. Helping a visitor gives at
 * least `share` of the renown that the player needs for the next level.
 */
const RENOWN = { shop: 50, extension: 30, visitor: 10, share: 1 / 400 };
const FIREWORKS = { points: 100, stones: 15 };
/**
 * Visitors of the council hall. `every` is the time between two visitors, in milliseconds. Each visitor gives as many
 * coins as the shops earn in `seconds` seconds.
 */
const VISIT = { every: 120_000, seconds: 12 };
/**
 * Visitors in front of a shop. `every` is the time between two visitors and `stays` is how long each one waits, both in
 * milliseconds. `share` is their reward compared with that of a visitor in the council hall, `finds` is the chance of
 * an extra piece of a map.
 */
const PASSER = { every: 210_000, stays: 180_000, share: 0.5, finds: 0.2 };

const byId = <Row extends object>(name: string, key: keyof Row) =>
  new Map(table<Row>(name).map((row) => [Number(row[key]), row]));
const shops = byId<BuildingRef>('BuildingRef', 'refId');
const levels = byId<IndustryLevelRef>('IndustryLevelRef', 'refId');
const wages = byId<WorkerPriceRef>('WorkerPriceRef', 'industryRefId');
const playerLevels = byId<PlayerLevelRef>('PlayerLevelRef', 'level');
/** Type of visitors who wait in front of a shop, not in the council hall. */
const OUTSIDE = 4;
const people = table<BuildingRandomEventRef>('BuildingRandomEventRef');
const visitors = people.filter(({ type }) => type !== OUTSIDE);
const passers = people.filter(({ type }) => type === OUTSIDE);

interface Shop {
  level: number;
  workerNum: number;
  /** Ids of the talents (staff members) who work in this shop, by slot; -1 for an empty slot. */
  seats: number[];
}

interface Street {
  shops: Record<number, Shop>;
  /** True if the player hires ten workers at a time. */
  tenCount: boolean;
  /** True if the player receives all waiting visitors with one tap. */
  oneKey: boolean;
  /** Ids of the visitors who wait in the council hall, in the order in which they came. */
  queue: number[];
  /**
   * Time when the wait for the next visitor began: when the latest visitor came, or when a visitor left the full
   * council hall.
   */
  lastVisit: number;
  /** How many visitors have come to the council hall so far. This number decides who comes next. */
  met: number;
  /** The latest visitor in front of a shop, and the time when they leave. */
  outside?: { buildingRefId: number; eventRefId: number; until: number };
}

const newShop = (refId: number): Shop => ({ level: 1, workerNum: shops.get(refId)?.workerNum ?? 0, seats: [] });

/**
 * Returns the shops of a simulated player. The higher the player's level, the more shops they have. The number of
 * workers also depends on the player's id, so that players of the same level have different incomes.
 */
function shopsAtLevel({ playerId, level }: Player): Record<number, Shop> {
  const open = [...shops.values()].filter(({ refId, playerLevel }) => refId === FIRST_SHOP || playerLevel < level);
  return Object.fromEntries(
    open.map(({ refId, playerLevel }) => {
      const years = level - playerLevel;
      const shop = newShop(refId);
      const workerNum = shop.workerNum + 7 * years + (playerId % (8 + refId));
      return [refId, { ...shop, level: 1 + (years >> 1), workerNum }];
    }),
  );
}

const streetOf = (server: GameServer, player: Player) =>
  server.stateOf<Street>(player, 'street', () => ({
    shops: player.openId ? { [FIRST_SHOP]: newShop(FIRST_SHOP) } : shopsAtLevel(player),
    tenCount: false,
    oneKey: false,
    // The first visitor is there from the beginning.
    queue: [visitors[0].id],
    lastVisit: server.now(),
    met: 1,
  }));

/** Returns the id of the shop in which a talent works, 0 for none. */
export function shopOfTalent(server: GameServer, player: Player, talentRefId: number) {
  const own = Object.entries(streetOf(server, player).shops);
  return Number(own.find(([, { seats }]) => seats.includes(talentRefId))?.[0] ?? 0);
}

export const handlers: Handlers = {
  [CmdCode.BuildingInfoList](_, { server, player }) {
    // Tasks need the level of each shop. It is stored when the player buys the shop, but players own the first shop
    // from the beginning, so its level is stored here.
    server.figure(player, 'shopLevel', shopLevel(server, player, FIRST_SHOP), FIRST_SHOP);
    return {
      industry: [...shops.keys()].map((refId) => info(server, player, refId)),
      furniture: furnitureInfo(server, player),
      flower: flowerInfo(server, player),
      catInfo: catInfos(server, player),
    };
  },

  [CmdCode.UnlockIndustry]({ buildingRefId = 0 }, call) {
    const { server, player } = call;
    const row = shops.get(buildingRefId);
    if (!row || stateOf(server, player, buildingRefId) !== State.canUnlock) throw error(NOT_FOR_SALE);
    call.take(row.cost);
    streetOf(server, player).shops[buildingRefId] = newShop(buildingRefId);
    call.give([[eItem.RENOWN, RENOWN.shop]]);
    server.figure(player, 'shopLevel', 1, buildingRefId);
    tellFurniture(server, player, buildingRefId);
    tellWorkers(server, player, buildingRefId);
    offerNext(server, player);
    return { industry: info(server, player, buildingRefId) };
  },

  [CmdCode.BuildingLevelUp]({ buildingRefId = 0 }, call) {
    const shop = owned(call, buildingRefId);
    if (!levels.has(shop.level + 1)) throw error(HIGHEST_LEVEL);
    call.take(levels.get(shop.level)?.cost ?? '');
    shop.level++;
    call.server.count(call.player, 'extend', 1, buildingRefId);
    call.server.figure(call.player, 'shopLevel', shop.level, buildingRefId);
    const reward = call.give([[eItem.RENOWN, RENOWN.extension]]);
    return { info: { refId: buildingRefId, level: shop.level }, reward };
  },

  [CmdCode.IndustryRecruitment]({ buildingRefId = 0, count = 0 }, call) {
    const shop = owned(call, buildingRefId);
    const row = wagesOf(buildingRefId);
    const most = Math.min(playerLevels.get(call.player.level)?.maxWorkerNum ?? 0, row.maxNum);
    if (shop.workerNum + count > most) throw error(TOO_MANY_WORKERS);
    const saved = Number(skillEffect(call.server, call.player, eGuildSkill.Building, row.industryRefId) ?? 0);
    const price = Math.floor((workerPrice(row, shop.workerNum, count) * (10_000 - saved)) / 10_000);
    call.take([[row.itemRefId, price]]);
    shop.workerNum += count;
    call.server.count(call.player, 'hire', count, buildingRefId);
    tellWorkers(call.server, call.player, buildingRefId);
    return { buildingRefId, workerNum: shop.workerNum, workerCost: nextWage(buildingRefId, shop) };
  },

  [CmdCode.WorkerTenCount]({ tenCount = false }, { server, player }) {
    requireLevelOf(player, eFnId.chatTween);
    streetOf(server, player).tenCount = tenCount;
    return { tenCount };
  },

  [CmdCode.IndustryTalentOpera]({ buildingRefId = 0, talentInfo, type = eUP_AND_DOWN.up }, call) {
    const { server, player } = call;
    const shop = owned(call, buildingRefId);
    const { index = 0, refId = 0 } = talentInfo ?? {};
    if (index < 0 || index >= (levels.get(shop.level)?.seatNum ?? 0)) throw error(SEAT_CLOSED);
    if (operateOf(server, player, refId) === null) throw error(BAD_REQUEST);
    for (const other of Object.values(streetOf(server, player).shops)) {
      other.seats = other.seats.map((seated) => (seated === refId ? NOBODY : seated));
    }
    while (shop.seats.length <= index) shop.seats.push(NOBODY);
    if (type === eUP_AND_DOWN.up) shop.seats[index] = refId;
    return { buildingRefId, talentInfo: [{ index, refId: shop.seats[index] }] };
  },

  [CmdCode.StartActivity](_, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.marketing);
    call.take([[eItem.MARKETING_POINT, FIREWORKS.points]]);
    const rows = table<MarketingActivityOrderRef>('MarketingActivityOrderRef');
    const minutes = rows
      .filter(({ targetVipLevel }) => targetVipLevel <= player.vipLevel)
      .map((row) => row.rewardMinute);
    const score = Math.floor(server.income(player) * minutes[Math.floor(Math.random() * minutes.length)]);
    server.count(player, 'firework', 1);
    const reward = call.give([
      [eItem.DOLLAR, score],
      [eItem.OLD_CITY_ITEM2, FIREWORKS.stones],
    ]);
    return { score: BigInt(score), reward };
  },

  // ---- visitors

  [CmdCode.BuildingRandomEventInfo](_, { server, player }) {
    const { oneKey, queue } = receive(server, player);
    const passer = outside(server, player);
    return { oneKey, info: [...queue.slice(0, 1).map(waiting), ...passer], count: queue.length };
  },

  [CmdCode.BuildingRandomEventComplete]({ buildingRefId = 0, eventRefId = 0, chooseRefId = 0 }, call) {
    if (buildingRefId) return meetOutside(call, buildingRefId, eventRefId);
    const street = receive(call.server, call.player);
    const row = visitors.find(({ id }) => id === eventRefId);
    if (!row || street.queue[0] !== eventRefId) throw error(VISITOR_GONE);
    const success = row.type === eBUILDING_RANDOM_EVENT_TYP.talent ? sendOut(call, row, chooseRefId) : true;
    if (row.type === eBUILDING_RANDOM_EVENT_TYP.choice) call.take(costOf(row, chooseRefId));
    street.queue.shift();
    call.server.count(call.player, 'visitor');
    const [next] = street.queue;
    return {
      eventRefId,
      chooseRefId,
      success,
      // If the talent fails, the player still gets half of the reward.
      reward: call.give(gains(call, success ? 1 : 0.5)),
      count: street.queue.length,
      nextEvent: next ? waiting(next) : undefined,
    };
  },

  [CmdCode.BuildingRandomEventSetOneKey]({ oneKey = false }, { server, player }) {
    requireLevelOf(player, eFnId.leafEventAuto);
    streetOf(server, player).oneKey = oneKey;
    return {};
  },

  [CmdCode.BuildingRandomEventOneKey](_, call) {
    requireLevelOf(call.player, eFnId.leafEventAuto);
    const street = receive(call.server, call.player);
    const count = street.queue.length;
    street.queue = [];
    call.server.count(call.player, 'visitor', count);
    return { reward: count ? call.give(gains(call, count)) : [] };
  },
};

export const income: Feature['income'] = (player, server) =>
  Object.entries(streetOf(server, player).shops).reduce(
    (sum, [id, shop]) => sum + profit(server, player, +id, shop),
    0,
  );

export const record: Feature['record'] = (player, server) => {
  const { tenCount, lastVisit, queue, outside } = streetOf(server, player);
  const nextOutside = outside ? outside.until - PASSER.stays + PASSER.every : 0;
  return {
    makeMoneySpeed: BigInt(server.income(player)),
    buildingTenCount: tenCount,
    // While the council hall is full, the next visitor can only come to the front of a shop.
    nextFixedTime: BigInt(queue.length < room(player) ? lastVisit + VISIT.every : nextOutside),
  };
};

/** Item that adds a visitor to the council hall, even if the hall is full. */
export const goods: Feature['goods'] = {
  [VISITOR](server, player, _refId, count) {
    for (let one = 0; one < count; one++) letIn(streetOf(server, player));
    return [];
  },
};

/** Offers the next shop when the player reaches the level for it. */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind === 'level') offerNext(server, player, player.level - amount);
};

function offerNext(server: GameServer, player: Player, levelBefore = 0) {
  const street = streetOf(server, player);
  const next = [...shops.values()].find(({ refId }) => !street.shops[refId]);
  if (next && next.playerLevel > levelBefore && stateOf(server, player, next.refId) === State.canUnlock)
    server.tell(player, CmdCode.IndustryInfoCanUnlockBc, { buildingRefId: next.refId });
}

export const shopLevel = (server: GameServer, player: Player, refId: number) =>
  streetOf(server, player).shops[refId]?.level ?? 0;

export const ownsShop = (server: GameServer, player: Player, refId: number) => shopLevel(server, player, refId) > 0;

/** Returns all shops of a player. The client also shows them to other players who visit. */
export function shopsOf(server: GameServer, player: Player) {
  return [...shops.keys()].map((refId) => info(server, player, refId));
}

// ---- state and income of a shop

function owned({ server, player }: Call, refId: number): Shop {
  const shop = streetOf(server, player).shops[refId];
  if (!shop) throw error(NOT_OWNED);
  return shop;
}

/**
 * Returns whether the player owns a shop, can buy it now, or has to wait. Players have to buy the shops in a fixed
 * order.
 */
function stateOf(server: GameServer, player: Player, refId: number): State {
  const street = streetOf(server, player);
  if (street.shops[refId]) return State.isUnlock;
  const isNext =
    !!street.shops[refId - 1] && player.level >= (shops.get(refId)?.playerLevel ?? Number.POSITIVE_INFINITY);
  return isNext ? State.canUnlock : State.notUnlock;
}

function info(server: GameServer, player: Player, refId: number) {
  const shop = streetOf(server, player).shops[refId];
  return {
    baseInfo: { refId, level: shop?.level ?? 0 },
    industryRefId: shops.get(refId)?.industryRefId,
    state: stateOf(server, player, refId),
    workerNum: shop?.workerNum ?? 0,
    workerCost: shop ? nextWage(refId, shop) : 0n,
    talentInfo: (shop?.seats ?? []).map((talent, index) => ({ index, refId: talent })),
    makeMoneySpeed: BigInt(shop ? profit(server, player, refId, shop) : 0),
  };
}

const wagesOf = (refId: number) => wages.get(shops.get(refId)?.industryRefId ?? 0) as WorkerPriceRef;
const nextWage = (refId: number, { workerNum }: Shop) => BigInt(workerPrice(wagesOf(refId), workerNum, 1));

function tellWorkers(server: GameServer, player: Player, refId: number) {
  server.figure(player, 'workers', streetOf(server, player).shops[refId].workerNum, refId);
  server.figure(player, 'income', server.income(player));
}

function profit(server: GameServer, player: Player, refId: number, { level, workerNum, seats }: Shop) {
  const talents = seats.filter((talent) => talent > 0);
  return shopIncome({
    workerNum,
    workerProfit: shops.get(refId)?.workerProfit ?? 0,
    multiple: (levels.get(level)?.buffMultiple ?? 1) * (destiny(server, player, eDestinyPrivigeEffect.Privige15) || 1),
    talents: talents.map((talent) => ({ refId: talent, rate: operateOf(server, player, talent, refId) ?? 0 })),
    bonuses: each('shopBonus').map((bonusOf) => bonusOf(server, player, refId)),
  });
}

/**
 * Returns by how many ten-thousandths a talent (staff member) raises a shop's income; null if the player hasn't
 * recruited the talent.
 */
function operateOf(server: GameServer, player: Player, talent: number, refId = 0) {
  for (const operate of each('operate')) {
    const rate = operate(server, player, talent, refId);
    if (rate !== null) return rate;
  }
  return null;
}

// ---- council hall and other visitors

const waiting = (eventRefId: number) => ({ eventRefId, expiredTime: -1n });
const room = (player: Player) => playerLevels.get(player.level)?.count ?? 0;

const letIn = (street: Street) => street.queue.push(visitors[street.met++ % visitors.length].id);

/** Updates the queue in the council hall: adds all visitors who have arrived since the last update. */
function receive(server: GameServer, player: Player) {
  const street = streetOf(server, player);
  const now = server.now();
  while (street.queue.length < room(player) && street.lastVisit + VISIT.every <= now) {
    letIn(street);
    street.lastVisit += VISIT.every;
  }
  if (street.queue.length >= room(player)) street.lastVisit = now;
  return street;
}

/** Returns the price of helping a visitor in the way that the player has chosen. Some visitors offer two ways. */
function costOf({ cost1, cost2 }: BuildingRandomEventRef, choice: number) {
  const cost = [cost1, cost2][choice - 1];
  if (cost === undefined) throw error(BAD_REQUEST);
  return cost;
}

/**
 * Returns the visitor who is in front of a shop now, if any. Picks a new visitor at random when it is time for the next
 * one.
 */
function outside(server: GameServer, player: Player) {
  const street = streetOf(server, player);
  const now = server.now();
  const last = street.outside?.until ?? 0;
  if (last - PASSER.stays + PASSER.every <= now && player.level >= levelOf(eFnId.LeafEvent)) {
    const shop = anyOf(Object.keys(street.shops).map(Number));
    street.outside = { buildingRefId: shop, eventRefId: anyOf(passers).id, until: now + PASSER.stays };
  }
  const { buildingRefId = 0, eventRefId = 0, until = 0 } = street.outside ?? {};
  return buildingRefId && until > now ? [{ buildingRefId, eventRefId, expiredTime: BigInt(until) }] : [];
}

function meetOutside(call: Call, buildingRefId: number, eventRefId: number) {
  const { outside: passer } = streetOf(call.server, call.player);
  const isThere = passer?.buildingRefId === buildingRefId && passer.eventRefId === eventRefId;
  if (!passer || !isThere || passer.until <= call.now) throw error(VISITOR_GONE);
  // Removes the visitor but keeps the time, so that the next visitor doesn't come any sooner.
  passer.buildingRefId = 0;
  const found = Math.random() < PASSER.finds ? ([[MAP_PIECE, 1]] as const) : [];
  return { buildingRefId, eventRefId, success: true, reward: call.give([...gains(call, PASSER.share), ...found]) };
}

const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

/**
 * Sends a talent (staff member) to help somebody, and returns true if the talent succeeds. Refuses talents who don't
 * have the gender or country that is asked for.
 */
export function sendOut(
  { server, player }: Call,
  row: Pick<BuildingRandomEventRef, 'gender' | 'country' | 'configType'>,
  talentRefId: number,
) {
  talentOf(server, player, talentRefId);
  const { sex, country } = rowOf(talentRefId);
  if ((row.gender && row.gender !== sex) || (row.country && row.country !== country)) throw error(UNFIT);
  return Math.random() * 100 < chanceOf(server, player, talentRefId, row.configType);
}

/**
 * Returns how likely a talent (staff member) is to succeed if the player sends them to help somebody, in percent. The
 * client shows the same number before the player chooses a talent.
 */
export function chanceOf(server: GameServer, player: Player, talentRefId: number, attrType: number) {
  const figures = figuresOf(server, player).get(talentRefId);
  const value = figures ? shownValue(attrType, figures.power, figures.values) : 0;
  return prospects(value, attrType, playerLevels.get(player.level)?.configValue);
}

/** Returns how much renown it takes to get from the player's level to the next one. */
function wayUp({ level }: Player) {
  const [from = 0, to = 0] = [level - 1, level].map((one) => playerLevels.get(one)?.targetRenown);
  return to - from;
}

/** Returns the reward for `count` visitors. A `count` of 0.5 gives half of one visitor's reward. */
function gains({ server, player }: Call, count: number): [number, number][] {
  const coins = Math.floor((server.income(player) * VISIT.seconds) / 60);
  const gifts: [number, number][] = [
    [eItem.DOLLAR, coins],
    [eItem.GOLD, 100],
    [eItem.MARKETING_POINT, 5],
    [eItem.OLD_CITY_ITEM2, 3],
    [eItem.RENOWN, Math.max(RENOWN.visitor, wayUp(player) * RENOWN.share)],
  ];
  return gifts.map(([refId, number]) => [refId, Math.ceil(number * count)]);
}
