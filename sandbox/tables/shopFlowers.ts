/** Data tables of flower baskets, which players send to each other's shops. A shop with flower baskets earns more. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eItem } from '../../src/core/defs/eItem';
import type {
  IndustryFlowerRef as Basket,
  IndustryFlowerConfigRef as Room,
} from '../../src/model/building/config/IndustryRefMgr';
import { stack } from './support/stacks';

const FLOWER = 200127;
const SHOPS = 8;

/**
 * A flower basket raises a shop's income by one percent for a day. Players can send some baskets a day for free. After
 * that, each basket costs more than the one before.
 */
export const IndustryFlowerRef: Basket[] = [
  {
    refId: 1,
    itemRefId: FLOWER,
    addEffect: '1_100',
    duration: 86_400,
    prices: [20, 40, 60, 80, 100].map((count) => stack(eItem.DIAMONDS, count)).join(),
    sendLimit: 10,
  },
];

export const IndustryFlowerConfigRef: Room[] = Array.from({ length: SHOPS }, (_, index) => ({
  refId: index + 1,
  recLimit: 5,
}));

export const ResultCodeRef: Result[] = [
  { refId: 1520, tip: '对方未建造店铺' },
  { refId: 1521, tip: '今日已赠送过鲜花' },
  { refId: 1522, tip: '对方当前店铺收到的鲜花篮已达上限' },
  { refId: 1523, tip: '今日赠送次数已用完' },
];
