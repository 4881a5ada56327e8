/** Texts for the end of a cross-server contest (跨服冲榜), and for the time left in its current phase. */
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';

export const endTimeText = ({ endTime }: DynamicActivityVO) =>
  TimerUtils.timeFormat(endTime, `yyyy${Lang.p182}M${Lang.p45}dd${Lang.p46}hh:mm:ss`);

export function leftTimeText(activity: DynamicActivityVO) {
  const { tag, leftTime } = DynamicActivityProxy.re.getActivityState(activity);
  return `${tag} ${TimerUtils.leftTime4(leftTime, `d${Lang.p71}hh:mm:ss`)}`;
}
