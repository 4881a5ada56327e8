/** Functions about the days of timed activities. The calendar day on which an activity starts is day 1. */
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

export class DyActivityUtils {
  static getTaskStartTime(activity: DynamicActivityVO) {
    return activity.startTime;
  }

  /** Returns the current day of an activity. It is 0 or less before the activity starts. */
  static getTaskCurrDays(activity: DynamicActivityVO) {
    return activity.day;
  }

  /** Returns the days that have tasks, in order and each only once. */
  static resetActivityDays(tasks: readonly { days: number }[]) {
    return [...new Set(tasks.map(({ days }) => days))].sort((a, b) => a - b);
  }

  static isDayOpen(day: number, type: CmdEnumActivityType) {
    const activity = DynamicActivityProxy.re.getActivityVO(type);
    return !!activity && day <= activity.day;
  }
}
