/** Text with the first and the last day of a week in the fashion competition, such as "06/02 - 06/08". */
import { Day } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';

const WEEK = 7 * Day;
const DATE = 'MM/dd';

export function competitionWeek(weeksAgo = 0) {
  const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime) - weeksAgo * WEEK;
  return `${TimerUtils.format(monday, DATE)} - ${TimerUtils.format(monday + WEEK - 1, DATE)}`;
}
