/**
 * Prices of the trade goods that players buy and sell on the silk road. The prices are random, but the same for all
 * players, and change several times a day.
 */
import { numbersIn } from '../../src/model/silkRoad/bands';
import type { SilkRoadConfigRef, SilkRoadItemRef } from '../../src/model/silkRoad/SilkRoadRefMgr';
import { chanceOf } from '../art/brush/random';
import { table } from '../tables';
import { dayOf, hourOf } from './serverZone';

/**
 * Prices in per cent of the base price: to buy goods in the city that makes them, to sell them there, and to sell them
 * in the next city.
 */
const [MADE, AT_HOME, NEXT_DOOR] = [80, 72, 86];
/**
 * Goods sell for more if they come from farther away: `FURTHER` is the increase per city.
 * Each day, a random value from 0 to 2 × `LUCK` is added. Both numbers are in percent of the base price.
 */
const [FURTHER, LUCK] = [9, 12];
/**
 * For each kind of goods, one city pays an especially high price each day. This is the range of that price, in percent
 * of the base price.
 */
const CRAVED = [135, 155] as const;
/** Base prices are multiples of this number, so that percentages of them are whole numbers. */
const STEP = 100;

const [{ basePriceRefreshTime }] = table<SilkRoadConfigRef>('SilkRoadConfigRef');
const hours = numbersIn(basePriceRefreshTime);

/**
 * Returns the number of the current price period. A new period begins at fixed hours, when prices change and cities get
 * new goods.
 */
export const periodOf = (now: number) => dayOf(now) * hours.length + hours.filter((hour) => hour <= hourOf(now)).length;

/** Returns the prices of one kind of goods for a day. `origin` is the id of the city that makes the goods. */
export function pricesOn(
  now: number,
  { itemRefId, basePrice }: SilkRoadItemRef,
  origin: number,
  cities: readonly number[],
) {
  const chance = chanceOf(`${dayOf(now)} ${itemRefId}`);
  const [low, high] = numbersIn(basePrice);
  const steps = (high - low) / STEP;
  const priceInfo = hours.map((hour) => ({ hour, basePrice: low + STEP * chance.below(steps + 1) }));
  const craving = chance.pick(cities.filter((cityId) => cityId !== origin));
  const sellRatioInfo = cities.map((cityId) => {
    const away = Math.abs(cityId - origin);
    const usual = NEXT_DOOR + FURTHER * (away - 1) + chance.below(2 * LUCK + 1);
    const craved = Math.floor(chance.between(...CRAVED));
    return { cityId, ratio: away ? (cityId === craving ? craved : usual) : AT_HOME };
  });
  return { priceInfo, produceRatioInfo: { ratio: MADE }, sellRatioInfo };
}
