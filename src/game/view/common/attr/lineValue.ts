/** A bonus as players read it. */
import { MathUtil } from '../../../../core/util/MathUtil';
import type { AttrLine } from '../../../../model/player/titleBonuses';

const WHOLE = 10_000;

export function lineValue({ value, percent }: AttrLine) {
  if (!percent) return String(value);
  // The formatter takes whole numbers for percentages already.
  return value % WHOLE ? MathUtil.toShortPercent(value / WHOLE) : `${(value / WHOLE) * 100}%`;
}
