/** The workshop's badge: a piece of an unlocked suit can be made. */
import { eFnId } from '../../../core/defs/eFnId';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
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

class DesignWorkshopCtrl extends RPFnCtrl {
  protected readonly fn = new WorkshopFn(this, eFnId.DesignWorkshop);
}

export const RPDesignWorkshopCtrl = new DesignWorkshopCtrl();
