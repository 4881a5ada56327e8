/** What the goods of the silk road cost and bring on a day: the same for everybody, drawn anew each midnight. */
import { numbersIn } from '../../src/model/silkRoad/bands';
import type { SilkRoadConfigRef, SilkRoadItemRef } from '../../src/model/silkRoad/SilkRoadRefMgr';
import { chanceOf } from '../art/brush/random';
import { table } from '../tables';
import { dayOf, hourOf } from './serverZone';

/** In per cent of the base price: where the goods are made, and what the city next to it gives at least. */
const [MADE, AT_HOME, NEXT_DOOR] = [80, 72, 86];
/** Each city further on gives more; what it gives is up and down by so much from day to day. */
const [FURTHER, LUCK] = [9, 12];
/** One city a day can't get enough of them. */
const CRAVED = [135, 155] as const;
/** Base prices are whole hundreds, so that no share of them has to be rounded. */
const STEP = 100;

const [{ basePriceRefreshTime }] = table<SilkRoadConfigRef>('SilkRoadConfigRef');
const hours = numbersIn(basePriceRefreshTime);

/** Counts the times at which prices change and cities get new goods. */
export const periodOf = (now: number) => dayOf(now) * hours.length + hours.filter((hour) => hour <= hourOf(now)).length;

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
