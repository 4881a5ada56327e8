/**
 * Something that players get for tokens in a clothing activity (节气华裳): a whole suit, one of its pieces, or an item of
 * the token shop.
 */
import { ClothingGoods } from './ClothingGoods';
import type { NormalClothingExchangeRef } from './normalClothingTables';

export class NormalClothingExchangeVO extends ClothingGoods<NormalClothingExchangeRef> {
  /**
   * True if this is the first piece of the suit that the player doesn't own yet. They can always buy this piece, while
   * the others may be locked.
   */
  canBuy = false;

  get limitType() {
    return this.ref.buyType;
  }

  get hasBuy() {
    return this.buyCount > 0;
  }
}
