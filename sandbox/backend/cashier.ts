/** The operator's side of money: the price list, and a cashier that takes every payment. */
import { products } from '../game/offers';

/** Told of each payment, by the order and what was paid; false for an order that it doesn't know. */
export type Pay = (gameOrderId: string, amount: number) => boolean;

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
      appProductId: `sandbox.${id}`,
      channelRechargeId: String(id),
      ...more,
    }),
  }));
}
