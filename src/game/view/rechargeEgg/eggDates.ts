/**
 * Text with the first and last day of the payment multiplier (充值扭蛋), an activity where players draw a ball that
 * multiplies the diamonds of their next payment.
 */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

export function eggDates({ openTime, closeTime }: DynamicActivityVO) {
  const dates = [openTime, closeTime].map((time) => TimerUtils.timeFormat(time, `MM${Lang.p45}dd${Lang.p46}`));
  return `${Lang.p44}:${dates.join('-')}`;
}
