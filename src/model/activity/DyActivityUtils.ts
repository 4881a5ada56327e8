/** The days of activities, counted from the server day on which they start. */
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

export class DyActivityUtils {
  static getTaskStartTime(activity: DynamicActivityVO) {
    return activity.startTime;
  }

  /** 1 on the first day, 0 or less before it. */
  static getTaskCurrDays(activity: DynamicActivityVO) {
    return activity.day;
  }

  /** The days for which there are tasks. */
  static resetActivityDays(tasks: readonly { days: number }[]) {
    return [...new Set(tasks.map(({ days }) => days))].sort((a, b) => a - b);
  }

  static isDayOpen(day: number, type: CmdEnumActivityType) {
    const activity = DynamicActivityProxy.re.getActivityVO(type);
    return !!activity && day <= activity.day;
  }
}
