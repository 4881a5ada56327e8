/**
 * Returns a product that costs real money. `price` is in hundredths of a yuan. Buying the product also gives VIP
 * points, which raise the player's VIP level.
 */
export const priced = (id: number, name: string, price: number) => ({ id, name, price, vipExp: price / 10 });
