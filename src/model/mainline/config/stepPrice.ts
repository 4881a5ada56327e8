/** What a step costs: the stronger the player's talents, the cheaper. The client shows it by the same rule by which the server takes it. */

const percents = [80, 100, 120, 140];
const discounts = [110, 105, 100, 95, 90];

/** Whole hundredths, so that no price has a rounding's tail. */
const part = (value: number, percent: number) => (value * percent) / 100;

export const powerBounds = (powerRequire: number) => percents.map((percent) => part(powerRequire, percent));
export const prices = (forwardCost: number) => discounts.map((percent) => part(forwardCost, percent));

/** From 0 for the weakest to 4; a power on a bound belongs to the band above it. */
export const bandOf = (power: number, powerList: readonly number[]) =>
  powerList.filter((bound) => power >= bound).length;

/** `effect` is what month cards change, in ten-thousandths. */
export function stepPrice(
  power: number,
  step: { powerList: readonly number[]; costList: readonly number[] },
  effect = 0,
) {
  const price = step.costList[bandOf(power, step.powerList)];
  return effect ? Math.floor(part(price, 100 + effect / 100) + 1e-6) : price;
}
