/** Shows when an activity starts and ends. Days and hours have separate labels. */
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { Label } from '../../../engine';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

type Times = Record<'labStartDay' | 'labStartTime' | 'labEndDay' | 'labEndTime', Label>;

export function showTimes(view: Times, { startTime, endTime }: DynamicActivityVO) {
  view.labStartDay.text = TimerUtils.format(startTime, 'M.dd');
  view.labStartTime.text = TimerUtils.format(startTime, 'hh:mm');
  view.labEndDay.text = TimerUtils.format(endTime, 'M.dd');
  view.labEndTime.text = TimerUtils.format(endTime, 'hh:mm');
}
