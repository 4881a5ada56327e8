/**
 * Number of days on which the player has paid enough in the fortune festival (四海招福), and the rewards that they have
 * claimed for these days.
 */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** Row of `shzfRechargeRef`: a group of rewards that all require the same daily payment. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  /** Ids of the rewards in this group that the player has claimed. */
  declare readonly rewardedCountIds: readonly number[];
}
