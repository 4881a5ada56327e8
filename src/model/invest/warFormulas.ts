/**
 * Formulas of the guild war (商会争锋): coins that teams carry and pay, and items that they earn. Client and server share
 * them.
 */
import type { InvestTables } from './InvestTables';

/** Conditions in a city that change the costs and earnings of one player's teams. */
export interface Front {
  /** Number of locations in the city where any player has a team. */
  held: number;
  /** Number of locations in the city that are held by the player's guild. */
  ofGuild: number;
  /** ID of the weather; 0 for none. */
  weatherId: number;
  isBlessed: boolean;
}

/** Converts an effect from ten-thousandths to a fraction. */
const share = (effect: number | undefined) => 0.0001 * (effect ?? 0);

/**
 * Returns the minimum number of coins that a team must take to a location. Several game servers take part in the guild
 * war: `days` says how long ago the newest of them opened.
 */
export const leastCoins = (refs: InvestTables, pointRefId: number, days: number) =>
  Math.floor(
    (refs.getPointRef(pointRefId)?.cost ?? 0) *
      (1 + share(refs.getCoinRef(days)?.coefficient)) *
      refs.getConfig().minHandup,
  );

/** Returns how many coins a team can carry. `totalLevel` is the sum of its members' levels. */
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
