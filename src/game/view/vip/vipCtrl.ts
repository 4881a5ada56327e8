/** The badges of the VIP levels' packs: those that the player can buy. */
import { eFnId } from '../../../core/defs/eFnId';
import { GlobalData } from '../../../model/player/GlobalData';
import { VipProxy } from '../../../model/vip/VipProxy';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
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

class VipCtrl extends RPFnCtrl {
  protected readonly fn = new VipFn(this, eFnId.vip);
}

export const vipCtrl = new VipCtrl();
