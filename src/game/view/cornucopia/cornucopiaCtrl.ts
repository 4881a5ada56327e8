/** The badge of the treasure pot: diamonds are in it, or she hasn't looked at it today. */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { CornucopiaProxy } from '../../../model/cornucopia/CornucopiaProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class RPCornucopiaFn extends RPBaseFn {
  protected override onCheck() {
    return this.showRPByHasDiamond();
  }

  private showRPByHasDiamond() {
    const state = CornucopiaProxy.re.findFirstOpenActivity();
    const isNew = !!state?.isGoing && CommonProxy.re.getIsDayFirst(CommonName.Cornucopia);
    return this.toggle(!!state?.diamond || isNew, this.prePath());
  }
}

class RPCornucopiaCtrl extends RPBaseCtrl {
  private readonly fn = new RPCornucopiaFn(this, eFnId.Cornucopia);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Cornucopia, () => this.throttle());
    return wishes;
  }

  override init() {
    this.fn.check();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const cornucopiaCtrl = new RPCornucopiaCtrl();
