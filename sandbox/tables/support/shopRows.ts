/**
 * Makes rows for item shops, with one line for each item:
 * `goodsOf(eShopId.PetShop, [['灵桃', [eItem.PetExp, 10], [eItem.DIAMONDS, 20], 5, 1]])`.
 */
import type { eShopId } from '../../../src/core/defs/eShopId';
import { eShopRefreshType } from '../../../src/core/defs/eShopRefreshType';
import { eShopShowType } from '../../../src/core/defs/eShopShowType';
import type { ShopItemRef } from '../../../src/model/shop/ShopItemRefMgr';
import type { ShopRef } from '../../../src/model/shop/ShopRefMgr';
import { type Stack, stacks } from './stacks';

/** Item in a shop, or a pack if `goods` has several items. It is free if the price is null. */
export type Line = readonly [
  name: string,
  goods: Stack | readonly Stack[],
  price: Stack | null,
  /** How many times the player can buy the item in a period. */
  amount: number,
  /**
   * Period after which the limit starts again: 1 for a day, 4 for a week, 5 for a month. With 2 it never starts again,
   * and with 3 there is no limit.
   */
  period: number,
  own?: Partial<ShopItemRef>,
];

/** Level that players never reach. It ends level ranges that have no upper limit. */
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

/** Returns the rows of a shop's items. Every player can buy them, unless `own` sets a condition. */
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
