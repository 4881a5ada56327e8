/**
 * Price of a step in the story: the stronger the player's talents (staff members), the cheaper. The client shows it,
 * and the server charges it.
 */

/** A step in the story gets cheaper each time the player's power reaches one of these percentages of `powerRequire`. */
const percents = [80, 100, 120, 140];
/** Prices of a step from the weakest to the strongest players, in per cent of the normal price. */
const discounts = [110, 105, 100, 95, 90];

/** Multiplies before it divides, because `value * 1.1` would have rounding errors. */
const part = (value: number, percent: number) => (value * percent) / 100;

export const powerBounds = (powerRequire: number) => percents.map((percent) => part(powerRequire, percent));
export const prices = (forwardCost: number) => discounts.map((percent) => part(forwardCost, percent));

/** Returns the position of the step's price in `costList`: 0 is the highest price, for the weakest players. */
export const bandOf = (power: number, powerList: readonly number[]) =>
  powerList.filter((bound) => power >= bound).length;

/**
 * Returns the price of a step in the story. `effect` is how much monthly cards change the price, in ten-thousandths:
 * -1000 means 10 % less.
 */
export function stepPrice(
  power: number,
  step: { powerList: readonly number[]; costList: readonly number[] },
  effect = 0,
) {
  const price = step.costList[bandOf(power, step.powerList)];
  return effect ? Math.floor(part(price, 100 + effect / 100) + 1e-6) : price;
}
