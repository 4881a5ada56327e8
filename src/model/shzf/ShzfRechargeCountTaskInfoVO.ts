/**
 * The player's progress towards one group of rewards in the fortune festival (四海招福): on how many days they have paid
 * the required sum, and which rewards they have claimed.
 */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** Id of a group of rewards in `shzfRechargeRef`. All rewards of a group require the same daily payment. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  /** Ids of the rewards that the player has claimed for days with payments. */
  declare readonly rewardedCountIds: readonly number[];
}
