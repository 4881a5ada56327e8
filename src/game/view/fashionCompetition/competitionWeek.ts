/** The days of a round as its page and boards name them: a week from Monday on, this one or an earlier one. */
import { Day } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';

const WEEK = 7 * Day;
const DATE = 'MM/dd';

export function competitionWeek(weeksAgo = 0) {
  const monday = TimerUtils.formatTimeWeekly(TimerUtils.serverTime) - weeksAgo * WEEK;
  return `${TimerUtils.format(monday, DATE)} - ${TimerUtils.format(monday + WEEK - 1, DATE)}`;
}
