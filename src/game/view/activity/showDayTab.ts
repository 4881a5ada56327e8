/**
 * Draws the tab for one day in the tasks of a timed activity. Tabs of future days are pale. A badge means that a reward
 * can be claimed.
 */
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
