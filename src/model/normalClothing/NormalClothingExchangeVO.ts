/** Exchange offer of a clothing activity: the whole suit, one of its pieces, or an item of the token shop. */
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingExchangeRef } from './normalClothingTables';

export class NormalClothingExchangeVO extends ClothingGoods<NormalClothingExchangeRef> {
  /** True if the offer is for the first missing piece of the suit. This piece is always unlocked. */
  canBuy = false;

  get limitType() {
    return this.ref.buyType;
  }

  get hasBuy() {
    return this.buyCount > 0;
  }
}
