/** What the next purchases of some goods cost together. */
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import type { ShopItemRef } from './ShopItemRefMgr';

export class ShopItemPriceRefMgr {
  static get it() {
    return single(this);
  }

  /** The price stays the same, however many were bought before. */
  calcBuyShopItemCost({ price }: ShopItemRef, _purchased: number, count: number): ItemVO[] {
    const cost = ItemUtils.design2itemList(price);
    for (const item of cost) item.count *= count;
    return cost;
  }
}
