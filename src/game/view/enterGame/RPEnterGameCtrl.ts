/** The badges of the welcome gifts: one for each that can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { EnterGameRewardsRefMgr } from '../../../model/enterGame/EnterGameRewardsRefMgr';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class EnterGameFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of EnterGameRewardsRefMgr.it.getRefs())
      this.toggle(EnterGameProxy.re.canClaim(row), RPPathMgr.p2(this.prePath(), row.refId));
    return true;
  }
}

class EnterGameCtrl extends RPBaseCtrl {
  private readonly fn = new EnterGameFn(this, eFnId.EenterGame);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.EenterGame, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.EenterGame, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPEnterGameCtrl = new EnterGameCtrl();
