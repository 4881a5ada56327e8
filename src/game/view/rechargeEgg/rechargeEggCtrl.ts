/** The badge of the recharge eggs: the server alone decides it. */
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRedPointVO } from '../../../gen/proto/redPoint_pb';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';

class RechargeEggFn extends RPBaseFn<RechargeEggCtrl> {
  protected override onCheck() {
    return true;
  }
}

class RechargeEggCtrl extends RPBaseCtrl {
  private readonly fn = new RechargeEggFn(this, eFnId.rechargeEgg);

  checkFromServer({ show }: CmdRedPointVO) {
    this.fn.toggle(show, this.fn.prePath());
  }
}

export const rechargeEggCtrl = new RechargeEggCtrl();
