/** What teams must and may carry, and what a point costs and yields by the minute: the same on both sides. */
import type { InvestTables } from './InvestTables';

/** How a city is for one merchant. */
export interface Front {
  /** Points that are held there, and of these by her guild. */
  held: number;
  ofGuild: number;
  /** 0 for none. */
  weatherId: number;
  isBlessed: boolean;
}

const share = (effect: number | undefined) => 0.0001 * (effect ?? 0);

export const leastCoins = (refs: InvestTables, pointRefId: number, days: number) =>
  Math.floor(
    (refs.getPointRef(pointRefId)?.cost ?? 0) *
      (1 + share(refs.getCoinRef(days)?.coefficient)) *
      refs.getConfig().minHandup,
  );

export const mostCoins = (refs: InvestTables, totalLevel: number, days: number) =>
  Math.floor(
    refs.getConfig().baseBringCoin *
      (1 + share(refs.getCoinRef(days)?.bringCoefficient)) *
      (1 + share(refs.getTalentLevelRefs(Math.max(1, totalLevel))?.coefficient)),
  );

export function costPerMinute(refs: InvestTables, pointRefId: number, days: number, { held, weatherId }: Front) {
  const crowd = held ? refs.getSameTeamSubRef(held)?.effect : 0;
  return Math.floor(
    (refs.getPointRef(pointRefId)?.cost ?? 0) *
      (1 + share(refs.getCoinRef(days)?.coefficient)) *
      (1 + share(crowd)) *
      (1 + share(refs.getWeatherRef(weatherId)?.costEffect)),
  );
}

export function outputPerMinute(refs: InvestTables, pointRefId: number, { ofGuild, weatherId, isBlessed }: Front) {
  const count = Number(refs.getPointRef(pointRefId)?.output.split('_')[2] ?? 0);
  const sky = share(refs.getWeatherRef(weatherId)?.addEffect);
  const blessing = isBlessed ? share(refs.getConfig().blessingAddEffect) : 0;
  const mates = ofGuild ? share(refs.getSameTeamAddRef(ofGuild)?.effect) : 0;
  return Math.floor(count * (1 + sky + blessing) * (1 + mates));
}
