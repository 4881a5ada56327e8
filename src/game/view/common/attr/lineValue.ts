/** Formats the value of a bonus for the screen, as a number or a percentage. */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { AttrLine } from '../../../../model/player/titleBonuses';

const WHOLE = 10_000;

export function lineValue({ value, percent }: AttrLine) {
  if (!percent) return String(value);
  // `toShortPercent` would read a whole number such as 1 as 1%, not as 100%.
  return value % WHOLE ? MathUtil.toShortPercent(value / WHOLE) : `${(value / WHOLE) * 100}%`;
}
