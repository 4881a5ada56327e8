/** The workshop's badge: a piece of an unlocked suit can be made. */
import { eFnId } from '../../../core/defs/eFnId';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

export const workshopPath = () => RPPathMgr.p2(RPPathMgr.prePath(eFnId.DesignWorkshop), 'WorkShop');
export const workshopSuitPath = (suitRefId: number) => RPPathMgr.p2(workshopPath(), suitRefId);

class WorkshopFn extends RPBaseFn<DesignWorkshopCtrl> {
  protected override onCheck() {
    for (const { suitRefId } of DesignWorkshoRefMgr.it.getSuitUnlockRefs()) {
      const suit = DesignWorkshopProxy.re.getInfoById(suitRefId);
      const pieces = DesignWorkshoRefMgr.it.getMakeClothesRefs(suitRefId);
      this.toggle(!!suit && pieces.some(({ refId }) => suit.isCanMake(refId)), workshopSuitPath(suitRefId));
    }
    return true;
  }
}

class DesignWorkshopCtrl extends RPBaseCtrl {
  private readonly fn = new WorkshopFn(this, eFnId.DesignWorkshop);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.DesignWorkshop, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.DesignWorkshop, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPDesignWorkshopCtrl = new DesignWorkshopCtrl();
