/** Shows the tab for one day's tasks in a timed activity: pale for a future day, with a badge for unclaimed rewards. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { Label, Node } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';

interface Days {
  isDayOpen(day: number): boolean;
  canTakeDayTaskGift(day: number): boolean;
}

export function showDayTab(tab: Node & { lbDay: Label }, day: number, tasks: Days) {
  tab.lbDay.text = StringUtil.format(Lang.p649, day);
  tab.alpha = tasks.isDayOpen(day) ? 1 : 0.6;
  RPMgr.setIcon(tasks.canTakeDayTaskGift(day), tab);
}
