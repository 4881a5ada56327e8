/** Page with rewards for players who make payments on a certain number of days (充值有礼). */
import { eFnId } from '../../../../core/defs/eFnId';
import { onAny } from '../../../../framework/Mediator';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../../runtime/net/protocol/enums';
import { DyRechargeActivityCommonView } from './DyRechargeActivityCommonView';

/**
 * Reuses the common page and changes two parts after the base class has drawn: the countdown box
 * is hidden, and the state's own time text goes into the time label. The messages for a sign-in
 * reward and for a payment run `show` again, so both changes are repeated.
 */
export class DyRechargeActivitySignInView extends DyRechargeActivityCommonView {
  static override readonly NAME = 'DyRechargeActivitySignInView';
  static override readonly fnId = eFnId.DySignInRecharge;

  override getActivityType() {
    return CmdEnumActivityType.SignInRecharge;
  }

  protected override readonly reactions = onAny([CmdCode.SignInCountReward, CmdCode.SignInRechargeBc], () =>
    this.show(),
  );

  protected override show() {
    super.show();
    // Must follow `super.show()`, so that nothing the base class does to these nodes can undo it.
    this.view.boxCountdown.visible = false;
    this.view.lbTime.text = this.state?.getTimeStr() ?? '';
  }
}
