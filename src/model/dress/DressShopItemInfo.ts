/** Garment that a shop sells, with its price. */
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { type ShopItemRef, ShopItemRefMgr } from '../shop/ShopItemRefMgr';

export class DressShopItemInfo {
  private constructor(
    readonly shopItemRef: ShopItemRef,
    readonly clothesRef: ClothingRef,
    /** First item of the price. Undefined if the garment is free. */
    readonly cost: ItemVO | undefined,
  ) {}

  /** Returns the garment of a shop offer, or null if there is no such offer or if it isn't a garment. */
  static newInit(shopItemId: number): DressShopItemInfo | null {
    const row = ShopItemRefMgr.it.getShopItemRefById(shopItemId);
    const [goods] = ItemUtils.design2itemList(row?.item);
    const garment = goods && ClothingRefMgr.it.getClothingRefById(goods.itemRefId);
    return row && garment ? new DressShopItemInfo(row, garment, ItemUtils.design2itemList(row.price)[0]) : null;
  }

  static init({ shopItemRefId }: { shopItemRefId: number }) {
    return DressShopItemInfo.newInit(shopItemRefId);
  }

  get shopItemId() {
    return this.shopItemRef.id;
  }

  get refId() {
    return this.clothesRef.refId;
  }

  get name() {
    return this.clothesRef.name;
  }

  get typeRefId() {
    return this.clothesRef.typeRefId;
  }

  get icon() {
    return this.cost?.getItemIcon() ?? '';
  }

  get price() {
    return this.cost?.count ?? 0;
  }
}
