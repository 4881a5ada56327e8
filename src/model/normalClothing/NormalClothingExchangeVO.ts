/** The suit, one of its pieces, or goods of the coin shop. */
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingExchangeRef } from './normalClothingTables';

export class NormalClothingExchangeVO extends ClothingGoods<NormalClothingExchangeRef> {
  /** It is the next of the pieces. */
  canBuy = false;

  get limitType() {
    return this.ref.buyType;
  }

  get hasBuy() {
    return this.buyCount > 0;
  }
}
