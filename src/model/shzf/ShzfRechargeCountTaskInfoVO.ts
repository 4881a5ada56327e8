/** Progress in one group of rewards for days with payments in the fortune festival (四海招福). */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** Row of `shzfRechargeRef`: a group of rewards with the same minimum payment per day. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  /** Ids of the claimed milestones. */
  declare readonly rewardedCountIds: readonly number[];
}
