/**
 * Price list for `BackOffice`, which imitates the web server of the game's operator. Also contains types for reporting
 * payments to the game server.
 */
import { products } from '../game/offers';

/**
 * Reports a payment to the game server. Returns false if the server refuses it, for example because the order is
 * unknown.
 */
export type Pay = (gameOrderId: string, amount: number) => boolean;

/** Payment through a platform (such as an app store) that doesn't know the game's order number. */
export interface Payment {
  /** The platform's own ID of the payment. */
  payment: string;
  openId: string;
  goodsId: string;
}

/** Returns the game's order number for a payment that came without one, or undefined if there is no order. */
export type OrderOf = (payment: Payment) => string | undefined;

/** Returns the ID that a product has in app stores and on other platforms. */
export const goodsIdOf = (productId: number) => `sandbox.${productId}`;

/** Returns all products in the format that the client expects. */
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
