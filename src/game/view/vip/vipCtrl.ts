/** The badges of the VIP levels' packs: those that the player can buy. */
import { eFnId } from '../../../core/defs/eFnId';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class VipFn extends RPBaseFn {
  protected override onCheck() {
    for (let level = 0; level <= GlobalData.player.vipLevel; level++) {
      const row = VipProxy.re.getVipRef(level);
      if (row) this.toggle(VipProxy.re.showRpVipPackage(row), RPPathMgr.p2(this.prePath(), level));
    }
    return true;
  }
}

class VipCtrl extends RPBaseCtrl {
  private readonly fn = new VipFn(this, eFnId.vip);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.vip, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.vip, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const vipCtrl = new VipCtrl();
