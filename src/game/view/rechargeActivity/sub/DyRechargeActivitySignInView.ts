/** Rewards for days on which something was recharged. */
import { eFnId } from '../../../../core/defs/eFnId';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { DyRechargeActivityCommonView } from './DyRechargeActivityCommonView';

export class DyRechargeActivitySignInView extends DyRechargeActivityCommonView {
  static override readonly NAME = 'DyRechargeActivitySignInView';
  static override readonly fnId = eFnId.DySignInRecharge;

  override getActivityType() {
    return CmdEnumActivityType.SignInRecharge;
  }

  override listNotificationInterests() {
    return [CmdCode.SignInCountReward, CmdCode.SignInRechargeBc];
  }

  protected override show() {
    super.show();
    this.view.boxCountdown.visible = false;
    this.view.lbTime.text = this.state?.getTimeStr() ?? '';
  }
}
