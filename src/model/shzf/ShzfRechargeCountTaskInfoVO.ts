/** The player's progress towards a group of rewards for daily payments in the fortune festival (四海招福). */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** Row of `shzfRechargeRef`: a group of rewards that all require the same daily payment. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  /** Ids of the rewards in this group that the player has claimed. */
  declare readonly rewardedCountIds: readonly number[];
}
