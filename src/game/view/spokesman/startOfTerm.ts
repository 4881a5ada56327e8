/** When the half month began that ended with a settlement on the 1st or the 15th. */
import { TimerUtils } from '../../../core/util/TimerUtils';

const MIDDLE = 15;

export function startOfTerm(end: number) {
  // The device's calendar reads it as the server's.
  const date = new Date(TimerUtils.setMs(end));
  const shift = date.getTime() - end;
  const isMiddle = date.getDate() === MIDDLE;
  return new Date(date.getFullYear(), date.getMonth() - (isMiddle ? 0 : 1), isMiddle ? 1 : MIDDLE).getTime() - shift;
}
