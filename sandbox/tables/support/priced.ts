/** Goods for money, in hundredths of the currency: a tenth of their price counts for her VIP level. */
export const priced = (id: number, name: string, price: number) => ({ id, name, price, vipExp: price / 10 });
