/** Calculates when a player's term as spokesman (代言人) began. Terms begin on the 1st and the 15th of a month. */
import { Day } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';

const MIDDLE = 15;

export function startOfTerm(end: number) {
  const day = Number(TimerUtils.timeFormat(end, 'd'));
  const start =
    day === MIDDLE ? TimerUtils.timeFormat(end, 'yyyy-MM-01') : TimerUtils.timeFormat(end - day * Day, 'yyyy-MM-15');
  return TimerUtils.getTimeByStr(start);
}
