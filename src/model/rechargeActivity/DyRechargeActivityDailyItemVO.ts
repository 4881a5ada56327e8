/** Data of a list entry that shows a reward for today's payments (充值有礼). */
import { Lang } from '../../core/text/Lang';
import { Localization } from '../../login/localization/Localization';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DyRechargeActivityCommonItemVO } from './DyRechargeActivityCommonItemVO';
import { DyRechargeActivityProxy } from './DyRechargeActivityProxy';

/**
 * Supplies the daily parts that the base class leaves open. A claim runs from `takeRewardHandler`
 * to `claim` and on to the proxy. `setData` must come first, because title and claim read the
 * activity and tier it stores.
 */
export class DyRechargeActivityDailyItemVO extends DyRechargeActivityCommonItemVO {
  override getType() {
    return CmdEnumActivityType.DailyRecharge;
  }

  override getTitle(): string[] {
    // `flat` lets the helper's result be one string or an array of strings.
    return [Localization.getLocalRechargeActivityTitle(this.tier.target, this.activity.getRechargeConfigType())].flat();
  }

  override getProgressLeftDesc() {
    return `${Lang.p75}:`;
  }

  protected override claim() {
    return DyRechargeActivityProxy.re.sendDailyRechargeReward(this.activity.activityId, this.tier.refId);
  }
}
