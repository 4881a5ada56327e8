/** Item that players can buy in the gift shop of a clothing activity (节气华裳). */
import { eItem } from '../../core/defs/eItem';
import { ItemUtils } from '../item/ItemUtils';
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingShopRef } from './normalClothingTables';

export class NormalClothingGiftVO extends ClothingGoods<NormalClothingShopRef> {
  get limitType() {
    return this.ref.buyType;
  }

  /** True if the item should show a badge: it costs coins, isn't sold out, and the player can afford it. */
  get showRp() {
    return this.cost?.itemRefId === eItem.DOLLAR && !this.sellout && ItemUtils.isCostEnough(this.ref.cost);
  }
}
