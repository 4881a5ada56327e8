/** The time until the week ends, in words. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';

const SUNDAY = 7;

export function weekLeft(pattern = `dd${Lang.p71} hh:mm:ss`) {
  const now = TimerUtils.serverTime;
  const end = TimerUtils.formatTimeWeekly(now, SUNDAY) + TimerUtils.oneDayMilliseconds;
  return Lang.kk107 + TimerUtils.leftTime(end - now, pattern);
}
