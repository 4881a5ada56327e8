/** Rows of the shops' tables in one line each: `goodsOf(eShopId.PetShop, [['灵桃', [eItem.PetExp, 10], [eItem.DIAMONDS, 20], 5, 1]])`. */
import type { eShopId } from '../../../src/core/defs/eShopId';
import { eShopRefreshType } from '../../../src/core/defs/eShopRefreshType';
import { eShopShowType } from '../../../src/core/defs/eShopShowType';
import type { ShopItemRef } from '../../../src/model/shop/ShopItemRefMgr';
import type { ShopRef } from '../../../src/model/shop/ShopRefMgr';
import { type Stack, stacks } from './stacks';

/** Several things make a pack; a price of null is none. */
export type Line = readonly [
  name: string,
  goods: Stack | readonly Stack[],
  price: Stack | null,
  amount: number,
  /** 1 day, 2 for ever, 3 without a limit, 4 week, 5 month. */
  period: number,
  own?: Partial<ShopItemRef>,
];

/** No player's level is higher. */
export const LAST_LEVEL = 999;

export const shop = (id: eShopId, name: string, own: Partial<ShopRef>): ShopRef => ({
  id,
  name,
  parentId: 100 + id,
  isOpen: 1,
  desc: '',
  showType: eShopShowType.Linear,
  type: eShopRefreshType.Fix,
  funcOpenId: 0,
  refreshTimes: '',
  fixedRefId: 0,
  consumeResources: [],
  refreshCostSort: '',
  systemDescId: 0,
  showOwnedNum: 0,
  exchange: 0,
  ...own,
});

const isPack = (goods: Line[1]): goods is readonly Stack[] => typeof goods[0] !== 'number';

/** Goods for everybody, unless their own fields lock them. */
export const goodsOf = (shopId: eShopId, lines: readonly Line[]): ShopItemRef[] =>
  lines.map(([name, goods, price, amount, buyType, own], index) => ({
    id: 1000 * shopId + index + 1,
    shopId,
    name,
    item: stacks(...(isPack(goods) ? goods : [goods])),
    price: price ? stacks(price) : '',
    amount,
    buyType,
    purchaseAuthority: 1,
    parameter: `1_${LAST_LEVEL}`,
    taskDesc: '',
    sign: 0,
    showRP: 0,
    sort: index,
    ...own,
  }));
