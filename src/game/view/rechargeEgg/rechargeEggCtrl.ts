/**
 * Badge (red dot) of the payment multiplier (充值扭蛋), a prize draw that multiplies the diamonds of the next payment. Only
 * the server decides when the badge is shown.
 */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { type Follows, serverBadge } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { CmdRedPointType } from '../../../runtime/net/protocol/enums';

class RechargeEggFn extends RPBaseFn<RechargeEggCtrl> {
  protected override onCheck() {
    return true;
  }
}

class RechargeEggCtrl extends RPBaseCtrl {
  override readonly follows: Follows<RechargeEggCtrl> = {
    checkFromServer: [serverBadge(CmdRedPointType.DyRechargeEgg)],
  };
  private readonly fn = new RechargeEggFn(this, eFnId.rechargeEgg);

  checkFromServer({ show }: CmdRedPointVO) {
    this.fn.toggle(show, this.fn.prePath());
  }
}

export const rechargeEggCtrl = new RechargeEggCtrl();
