/** Goods of the gift shop. */
import { eItem } from '../../core/defs/eItem';
import { ItemUtils } from '../item/ItemUtils';
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingShopRef } from './normalClothingTables';

export class NormalClothingGiftVO extends ClothingGoods<NormalClothingShopRef> {
  get limitType() {
    return this.ref.buyType;
  }

  /** What takes nothing but the town's own money is worth a look. */
  get showRp() {
    return this.cost?.itemRefId === eItem.DOLLAR && !this.sellout && ItemUtils.isCostEnough(this.ref.cost);
  }
}
