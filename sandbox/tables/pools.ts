/** Data tables of recruiting (伙伴招募): the talents (staff members) that players can draw, and the prices. */
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import { WishType } from '../../src/core/defs/WishType';
import { NEVER_FREE } from '../../src/model/lottery/drawPrice';
import type { PoolInfoRef as Pool } from '../../src/model/lottery/PoolInfoRefMgr';
import type { PoolItemRef as Prize } from '../../src/model/lottery/PoolItemRefMgr';
import type { PoolRef as PrizeClass } from '../../src/model/lottery/PoolRefMgr';
import { stack, stackOf } from './support/stacks';
import { TalentRef } from './talent';

const [TICKETS, POINTS] = [WishType.TALENT1, WishType.TALENT2];
const common = { sort: 0, vipNeed: 0, vipWishTreeCostSubExt: 0 };

export const PoolInfoRef: Pool[] = [
  {
    ...common,
    refId: TICKETS,
    type: TICKETS,
    poolName: '招贤榜',
    oncePrice: stack(eItem.DIAMONDS, 100),
    tenPrice: stack(eItem.DIAMONDS, 900),
    callVoucher: String(eItem.ZhaoMuQuan),
    maxNum: 200,
    freeDuration: 24 * 60,
    point: stack(eItem.FriendNum, 10),
  },
  {
    ...common,
    refId: POINTS,
    type: POINTS,
    poolName: '会友亭',
    oncePrice: stack(eItem.FriendNum, 100),
    tenPrice: stack(eItem.FriendNum, 900),
    callVoucher: '',
    maxNum: 0,
    freeDuration: NEVER_FREE,
    point: '',
  },
];

/**
 * Group of the best talents (staff members). If `sureAfter` draws in a row give no talent of this group, the next draw
 * gives one. Each pool counts its own draws.
 */
const SURE = 508;
const sureAfter = 29;

/**
 * Groups of prizes. `weight` is the chance in percent, `orders` are the qualities of the talents. If `fragments` is
 * true, players get fragments of a talent instead of the talent.
 */
const classes = [
  { refId: 501, pool: TICKETS, weight: 58, fragments: true, orders: [1, 2, 3] },
  { refId: 502, pool: TICKETS, weight: 30, fragments: false, orders: [1, 2] },
  { refId: 503, pool: TICKETS, weight: 10, fragments: false, orders: [3] },
  { refId: SURE, pool: TICKETS, weight: 2, fragments: false, orders: [4, 5] },
  { refId: 601, pool: POINTS, weight: 70, fragments: true, orders: [1, 2] },
  { refId: 602, pool: POINTS, weight: 27, fragments: false, orders: [1, 2] },
  { refId: 603, pool: POINTS, weight: 3, fragments: false, orders: [3] },
];

export const PoolRef: (PrizeClass & { weight: number })[] = classes.map(({ refId, pool, weight }, index) => ({
  refId,
  poolRefId: pool,
  classRefId: refId,
  star: index + 1,
  specialTimes: refId === SURE ? sureAfter : 0,
  weight,
}));

export const PoolItemRef: Prize[] = classes
  .flatMap(({ refId, fragments, orders }) =>
    TalentRef.filter(({ order }) => orders.includes(order)).map(({ talentId, activeCost }) => ({
      classRefId: refId,
      itemRefId: fragments ? stack(stackOf(activeCost)[0], 2) : stack(talentId, 1),
      option: [],
    })),
  )
  .map((row, index) => ({ refId: index + 1, ...row }));

const qualities = ['', '绿色', '蓝色', '紫色', '橙色', '红色'];

/** Returns the chances of a pool as a text for players. */
function oddsOf(poolRefId: WishType) {
  const chances = classes
    .filter(({ pool }) => pool === poolRefId)
    .map(({ orders, fragments, weight }) => {
      const who = orders.map((order) => qualities[order]).join('、');
      return `${who}门客${fragments ? '的碎片' : ''}${weight}%`;
    });
  return `每次招募_${chances.join('<br>')}`;
}

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.probability158,
    desc: `${oddsOf(TICKETS)}<br><br>必得良才_连续${sureAfter}次未得橙色或红色门客，下一次必得。`,
  },
  { refId: eSysType.probability159, desc: oddsOf(POINTS) },
];
