/**
 * Calculates the prices at which players buy and sell trade goods in the cities of the silk road. The client and the
 * server both use this file.
 */

/** Prices of one kind of trade goods for a day. Ratios are in per cent of the base price. */
interface DayPrices {
  readonly priceInfo: readonly { hour: number; basePrice: number }[];
  readonly produceRatioInfo?: { ratio: number };
  readonly sellRatioInfo: readonly { cityId: number; ratio: number }[];
}

/** Returns the base price at an hour. Each base price is valid until the next one begins. */
function presentBase({ priceInfo }: DayPrices, hour: number) {
  const begun = priceInfo.filter((entry) => entry.hour <= hour);
  return begun.reduce((latest, entry) => (entry.hour >= latest.hour ? entry : latest), begun[0])?.basePrice ?? 0;
}

/** Returns the price of one unit of trade goods in the city where they are made. */
export const buyPrice = (prices: DayPrices, hour: number) =>
  (presentBase(prices, hour) * (prices.produceRatioInfo?.ratio ?? 0)) / 100;

/** Returns how much a city pays for one unit of trade goods. */
export function salePrice(prices: DayPrices, cityId: number, hour: number) {
  const ratio = prices.sellRatioInfo.find((entry) => entry.cityId === cityId)?.ratio ?? 0;
  return (presentBase(prices, hour) * ratio) / 100;
}
