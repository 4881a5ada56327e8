/** Text with the first and last day of an activity (充值扭蛋) that multiplies the diamonds of the next payment. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

export function eggDates({ openTime, closeTime }: DynamicActivityVO) {
  const dates = [openTime, closeTime].map((time) => TimerUtils.timeFormat(time, `MM${Lang.p45}dd${Lang.p46}`));
  return `${Lang.p44}:${dates.join('-')}`;
}
