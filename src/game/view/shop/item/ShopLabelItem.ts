/** Tab for one shop on the item shop screen. */
import { isFuncOpen } from '../../../../model/shop/ShopProxy';
import type { ShopRef } from '../../../../model/shop/ShopRefMgr';
import { BagViewItem } from '../../bag/item/BagViewItem';

export class ShopLabelItem extends BagViewItem {
  private shop: ShopRef | null = null;

  /**
   * `width` comes from `ShopView`, which divides the list evenly among its tabs.
   */
  setShop(width: number, shop: ShopRef, index: number) {
    this.shop = shop;
    this.width = width;
    this.setData(index, shop.name);
  }

  select(selected: boolean) {
    this.isSelect = selected;
  }

  getRef() {
    return this.shop;
  }

  get isOpen() {
    return this.shop?.isOpen === 1;
  }

  /**
   * Before `setShop`, this is true while `isOpen` is false, so a tab without a shop counts as
   * closed by `isOpen` alone.
   */
  get isFuncOpen() {
    return !this.shop || isFuncOpen(this.shop);
  }
}
