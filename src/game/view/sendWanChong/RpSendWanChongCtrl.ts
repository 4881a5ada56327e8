/** The badges of the gifts for her levels: one for each that can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { SendWanChongProxy } from '../../../model/sendWanChong/SendWanChongProxy';
import { SendWanChongRefMgr } from '../../../model/sendWanChong/SendWanChongRefMgr';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class SendWanChongFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of SendWanChongRefMgr.it.getSendWanChongRefs())
      this.toggle(SendWanChongProxy.re.canClaim(row), RPPathMgr.p2(this.prePath(), row.refId));
    return true;
  }
}

class SendWanChongCtrl extends RPBaseCtrl {
  private readonly fn = new SendWanChongFn(this, eFnId.SendWanChong);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.SendWanChong, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.SendWanChong, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RpSendWanChongCtrl = new SendWanChongCtrl();
