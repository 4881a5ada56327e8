/** What the caravan pays and gets: the client shows it by the rule by which the server checks it. */

/** Of one kind of goods, for a day; shares are in per cent. */
interface DayPrices {
  readonly priceInfo: readonly { hour: number; basePrice: number }[];
  readonly produceRatioInfo?: { ratio: number };
  readonly sellRatioInfo: readonly { cityId: number; ratio: number }[];
}

/** The base price holds from its hour on. */
function presentBase({ priceInfo }: DayPrices, hour: number) {
  const begun = priceInfo.filter((entry) => entry.hour <= hour);
  return begun.reduce((latest, entry) => (entry.hour >= latest.hour ? entry : latest), begun[0])?.basePrice ?? 0;
}

export const buyPrice = (prices: DayPrices, hour: number) =>
  (presentBase(prices, hour) * (prices.produceRatioInfo?.ratio ?? 0)) / 100;

export function salePrice(prices: DayPrices, cityId: number, hour: number) {
  const ratio = prices.sellRatioInfo.find((entry) => entry.cityId === cityId)?.ratio ?? 0;
  return (presentBase(prices, hour) * ratio) / 100;
}
