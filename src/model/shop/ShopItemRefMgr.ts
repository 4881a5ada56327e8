/** The goods of all shops. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface ShopItemRef {
  id: number;
  shopId: number;
  name: string;
  /** What is bought, as an item string; the first entry is what is shown. */
  item: string;
  /** As an item string; empty for nothing. */
  price: string;
  /** How many can be bought in a period, 0 for any number. */
  amount: number;
  /** The period: 1 day, 2 for ever, 3 without a limit, 4 week, 5 month. */
  buyType: number;
  /** What unlocks it, of the kinds in `unlockRules.ts`, and how much of it. */
  purchaseAuthority: number;
  parameter: string;
  /** What a player reads while it is locked. */
  taskDesc: string;
  /** 3 recommends it. */
  sign: number;
  /** 1 lets it have a badge. */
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

  private sellers(itemId: number) {
    return this.shopItemRefDict.values().filter(({ item }) => ItemUtils.design2itemList(item)[0]?.itemRefId === itemId);
  }
}
