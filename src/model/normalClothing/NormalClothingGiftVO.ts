/**
 * Item that players can buy in the gift shop of a clothing activity (节气华裳), where they also collect tokens for a suit.
 */
import { eItem } from '../../core/defs/eItem';
import { ItemUtils } from '../item/ItemUtils';
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingShopRef } from './normalClothingTables';

export class NormalClothingGiftVO extends ClothingGoods<NormalClothingShopRef> {
  get limitType() {
    return this.ref.buyType;
  }

  /** True if the item shows a badge, because it costs coins and the player has enough of them. */
  get showRp() {
    return this.cost?.itemRefId === eItem.DOLLAR && !this.sellout && ItemUtils.isCostEnough(this.ref.cost);
  }
}
