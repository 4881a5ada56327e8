/** On how many days the player recharged enough for one kind, and what she claimed for it. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfRechargeCountTaskInfoVO extends BaseMsgVO {
  /** The kind. */
  declare readonly refId: number;
  declare readonly continuityDays: number;
  declare readonly rewardedCountIds: readonly number[];
}
