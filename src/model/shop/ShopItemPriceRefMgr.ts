/** Calculates the price of several items of the same kind in an item shop. */
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import type { ShopItemRef } from './ShopItemRefMgr';

export class ShopItemPriceRefMgr {
  static get it() {
    return single(this);
  }

  /** Returns the total price. Earlier purchases (`_purchased`) don't change it. */
  calcBuyShopItemCost({ price }: ShopItemRef, _purchased: number, count: number): ItemVO[] {
    const cost = ItemUtils.design2itemList(price);
    for (const item of cost) item.count *= count;
    return cost;
  }
}
