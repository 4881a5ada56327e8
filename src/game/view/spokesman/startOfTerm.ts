/** Calculates when a player's term as spokesman (代言人) began. Terms begin on the 1st and the 15th of a month. */
import { TimerUtils } from '../../../core/util/TimerUtils';

const MIDDLE = 15;

export function startOfTerm(end: number) {
  // Shifted so that `Date` returns the server's local time, not the device's.
  const date = new Date(TimerUtils.setMs(end));
  const shift = date.getTime() - end;
  const isMiddle = date.getDate() === MIDDLE;
  return new Date(date.getFullYear(), date.getMonth() - (isMiddle ? 0 : 1), isMiddle ? 1 : MIDDLE).getTime() - shift;
}
