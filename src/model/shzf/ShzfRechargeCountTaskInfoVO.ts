/**
 * Number of days on which the player has paid enough in the fortune festival, and the claimed rewards for these days.
 */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** Row of `shzfRechargeRef`: the kind of payments that count. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  /** Ids of the claimed milestones. */
  declare readonly rewardedCountIds: readonly number[];
}
