/** The operator's side of money: the price list, and a cashier that takes every payment. */
import { products } from '../game/offers';

/** Told of each payment, by the order and what was paid; false for an order that it doesn't know. */
export type Pay = (gameOrderId: string, amount: number) => boolean;

/** What a channel tells whose orders bear no number of the game's. */
export interface Payment {
  /** Its own number of the payment. */
  payment: string;
  openId: string;
  goodsId: string;
}

/** The order that such a payment is for. */
export type OrderOf = (payment: Payment) => string | undefined;

/** A product's id in the channels' stores. */
export const goodsIdOf = (productId: number) => `sandbox.${productId}`;

/** As the client asks for it. */
export function priceList() {
  return products().map(({ id, payType, name, price, diamonds, giftDiamonds, ...more }) => ({
    id,
    payType,
    name,
    remark: name,
    exchangeRate: 10,
    payConfig: JSON.stringify({
      rechargeId: id,
      price,
      priceDiamond: diamonds,
      giftDiamond: giftDiamonds,
      appProductId: goodsIdOf(id),
      channelRechargeId: String(id),
      ...more,
    }),
  }));
}
