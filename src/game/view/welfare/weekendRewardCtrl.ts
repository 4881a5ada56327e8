/** Badge for the weekend rewards (周末有礼): on if the player can claim a reward today. */
import { eFnId } from '../../../core/defs/eFnId';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { daysUntil } from '../../../model/welfare/rewardTimes';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { WelfareCtrl } from './WelfareCtrl';

export const weekendRewardCtrl = new WelfareCtrl(eFnId.weekendReward, () => {
  const { weekendRound, weekendRewardId } = WelfareProxy.re;
  const weekday = TimerUtils.getNowTimeWeek(TimerUtils.serverTime);
  return weekendRound > 0 && [1, 2, 3].some((sort) => !daysUntil(sort, weekday) && !weekendRewardId.includes(sort));
}, ['WeekendRewardInfo', 'WeekendRewardTake']);
