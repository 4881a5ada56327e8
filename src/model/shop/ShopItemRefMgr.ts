/** Data table of everything that the item shops sell, with prices and purchase limits. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface ShopItemRef {
  id: number;
  shopId: number;
  name: string;
  /** Items that the player gets, such as "1_100002_50" for 50 diamonds. The shop shows only the first one. */
  item: string;
  /** Price of the item, such as "1_100002_50" for 50 diamonds. Empty if the item is free. */
  price: string;
  /** How many of the item the player can buy before the limit is reset (see `buyType`), 0 for any number. */
  amount: number;
  /**
   * When the purchase limit is reset: 1 each day, 2 never, 4 each week, 5 each month. 3 means that there is no limit.
   */
  buyType: number;
  /** Type of the condition that unlocks the item, see `unlockRules.ts`. */
  purchaseAuthority: number;
  /** Value for the unlock condition, such as "5_10" for the levels from 5 to 10. */
  parameter: string;
  /** Text that tells players how to unlock the item. */
  taskDesc: string;
  /** 3 if the item is marked as recommended. */
  sign: number;
  /** 1 if a badge (red dot) is shown on the item while the player can buy it. */
  showRP: number;
  sort: number;
}

export class ShopItemRefMgr {
  static get it() {
    return single(this);
  }

  readonly shopItemRefDict = RefLoader.it.gainDict<ShopItemRef>('ShopItemRef', '${id}');

  getShopItemRefById(id: number) {
    return this.shopItemRefDict.get(id);
  }

  getShopItemByItemId(shopId: number, itemId: number) {
    return this.sellers(itemId).find((row) => row.shopId === shopId) ?? null;
  }

  getItemByItemId(itemId: number) {
    return this.sellers(itemId)[0] ?? null;
  }

  /** Returns all shop offers with this item. If an offer contains several items, only the first one counts. */
  private sellers(itemId: number) {
    return this.shopItemRefDict.values().filter(({ item }) => ItemUtils.design2itemList(item)[0]?.itemRefId === itemId);
  }
}
