/** Data of a list entry that shows a reward for payments on several days (充值有礼). */
import { Lang } from '../../core/text/Lang';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DyRechargeActivityCommonItemVO } from './DyRechargeActivityCommonItemVO';
import { DyRechargeActivityProxy } from './DyRechargeActivityProxy';

export class DyRechargeActivitySignInItemVO extends DyRechargeActivityCommonItemVO {
  override getType() {
    return CmdEnumActivityType.SignInRecharge;
  }

  override getTitle() {
    return [this.tier.title ?? ''];
  }

  override getProgressLeftDesc() {
    return `${Lang.p72}${this.tier.target}${Lang.p71}:`;
  }

  protected override claim() {
    return DyRechargeActivityProxy.re.sendSignInRechargeReward(this.activity.activityId, this.tier.refId);
  }
}
