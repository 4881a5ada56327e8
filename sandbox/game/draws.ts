/**
 * Prize draws in which players win clothes (wish tree), talents (staff members) or pets. All of them use the same data
 * tables.
 */
import { Minute } from '../../src/core/defs/Constants';
import { eITEM_TYPE } from '../../src/core/defs/eITEM_TYPE';
import { WishType } from '../../src/core/defs/WishType';
import { drawPrice, NEVER_FREE, wishPrice } from '../../src/model/lottery/drawPrice';
import type { PoolInfoRef } from '../../src/model/lottery/PoolInfoRefMgr';
import type { PoolItemRef } from '../../src/model/lottery/PoolItemRefMgr';
import type { PoolRef } from '../../src/model/lottery/PoolRefMgr';
import { WishTreeCostType } from '../../src/runtime/net/protocol/enums';
import { table } from '../tables';
import { stackOf } from '../tables/support/stacks';
import type { Call } from './Call';
import { error } from './GameError';
import { itemRecord, type Records } from './goods';
import { BAD_REQUEST, USED_UP } from './refusals';
import { weighted } from './weighted';

const { CARD, TALENT1, TALENT2 } = WishType;

type PrizeClass = PoolRef & { weight: number };

interface PoolState {
  freeTime: number;
  /** Number of draws since the player last won a guaranteed prize, by the id of its prize class. */
  times: Record<number, number>;
  totalCount: number;
}

const pools = new Map(table<PoolInfoRef>('PoolInfoRef').map((row) => [row.refId, row]));
const classes = table<PrizeClass>('PoolRef');
const prizes = table<PoolItemRef>('PoolItemRef');
/** Draws in both recruiting pools count towards the same guaranteed prize. Every other prize pool has its own. */
const groupOf = (refId: number) => (refId === TALENT2 ? TALENT1 : refId);
/** Returns the prize classes that this pool guarantees after a certain number of draws. */
const sureOf = (refId: number) =>
  classes.filter(({ specialTimes, poolRefId }) => specialTimes && groupOf(poolRefId) === groupOf(refId));

/**
 * Returns which prize of a class the player has wished for, if any. The player gets it when a prize of this class is
 * guaranteed.
 */
export type Wish = (prizeClass: number) => string | undefined;

export const poolIds = [...pools.keys()];

const stateOf = (call: Call, refId: number) =>
  call.state<Record<number, PoolState>>('pools', () => ({}))[refId] ?? newPool(call, refId);

function newPool(call: Call, refId: number) {
  const all = call.state<Record<number, PoolState>>('pools', () => ({}));
  all[refId] = { freeTime: 0, times: {}, totalCount: 0 };
  return all[refId];
}

export function poolRecord(call: Call, refId: number) {
  if (!pools.has(refId)) throw error(BAD_REQUEST);
  const { freeTime, times, totalCount } = stateOf(call, refId);
  return {
    refId,
    freeTime: BigInt(freeTime),
    times: sureOf(refId).map(({ classRefId }) => ({ refId: classRefId, times: times[classRefId] ?? 0 })),
    totalCount,
    diamondNum: call.used(paid(refId)),
  };
}

/** Takes the cost, and draws one or ten prizes. If `first` is given, it replaces one of these prizes. */
export function draw(
  call: Call,
  refId: number,
  costType: WishTreeCostType,
  wish: Wish = () => undefined,
  first?: string,
): Records {
  const row = pools.get(refId);
  if (!row || !WishTreeCostType[costType]) throw error(BAD_REQUEST);
  const state = stateOf(call, refId);
  const count = costType === WishTreeCostType.TenSummon ? 10 : 1;
  if (costType === WishTreeCostType.FreeSummon) {
    if (row.freeDuration === NEVER_FREE || state.freeTime > call.now) throw error(USED_UP);
    state.freeTime = call.now + row.freeDuration * Minute;
  } else pay(call, row, costType, count);
  state.totalCount += count;
  if (first) countOne(state, refId);
  const goods = Array.from({ length: count }, (_, index) => (index === 0 && first) || drawOne(state, refId, wish));
  const points = row.point ? call.give(row.point, count) : [];
  return [...points, ...goods.flatMap((prize) => win(call, prize))];
}

/**
 * Gives the player a prize. Talents (staff members) are replaced by fragments if the player already has them. The reply
 * still names the talent, because the screen shows it together with the fragments.
 */
function win(call: Call, prize: string): Records {
  const given = call.give(prize);
  const [refId, count] = stackOf(prize);
  const drawn = itemRecord(refId, count);
  return drawn.itemType === eITEM_TYPE.talent ? [drawn] : given;
}

function pay(call: Call, row: PoolInfoRef, costType: WishTreeCostType, count: number) {
  const cost = costOf(call, row, costType, count);
  if (!cost.length) throw error(BAD_REQUEST);
  const isPriced = cost.some(([id]) => id !== Number(row.callVoucher));
  if (isPriced && row.maxNum) call.use(paid(row.refId), row.maxNum, 'day', count);
  call.take(cost);
}

function costOf(call: Call, row: PoolInfoRef, costType: WishTreeCostType, count: number): [number, number][] {
  const { items, vipLevel } = call.player;
  const countOf = (id: number) => items[id] ?? 0;
  if (row.refId <= CARD) return wishPrice(row, costType, vipLevel, countOf).map(({ id, count }) => [id, count]);
  const { ticket, item } = drawPrice(row, costType, vipLevel, countOf);
  return [ticket.count ? [ticket.id, count] : [item.id, item.count]];
}

/**
 * Returns the name of the counter for draws that cost diamonds or other items instead of a ticket. Such draws have a
 * daily limit.
 */
const paid = (refId: number) => `pool${refId}`;

/** Counts a draw towards each guaranteed prize. The count of a prize that was won starts again at 0. */
function countOne({ times }: PoolState, refId: number, won?: number) {
  for (const { classRefId } of sureOf(refId)) times[classRefId] = classRefId === won ? 0 : (times[classRefId] ?? 0) + 1;
}

function drawOne(state: PoolState, refId: number, wish: Wish): string {
  const due = sureOf(refId).find(({ classRefId, specialTimes }) => (state.times[classRefId] ?? 0) >= specialTimes);
  const won = due ?? weighted(classes.filter(({ poolRefId }) => poolRefId === refId));
  countOne(state, refId, won.classRefId);
  const choice = prizes.filter(({ classRefId }) => classRefId === won.classRefId);
  return (due && wish(won.classRefId)) || choice[Math.floor(Math.random() * choice.length)].itemRefId;
}
