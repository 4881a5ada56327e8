/** How long the week still lasts, by the server's calendar. */
import { TimerUtils } from '../../../core/util/TimerUtils';

export const weekStart = () => TimerUtils.formatTimeWeekly(TimerUtils.serverTime);

export const weekLeft = () => weekStart() + 7 * TimerUtils.oneDayMilliseconds - TimerUtils.serverTime;
