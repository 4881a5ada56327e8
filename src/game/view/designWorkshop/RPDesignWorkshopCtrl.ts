/**
 * Badges of the design workshop (设计工坊), where players make suits. A suit has a badge if the player can make a piece of
 * it now.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { eFUNCTION_TYPE } from '../../../core/defs/eFUNCTION_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { type Follows, itemCount, itemKind, itemUse } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdItemType } from '../../../runtime/net/protocol/enums';

/**
 * Keeps one badge for each suit, on paths below a common workshop path. The controller names the
 * events that matter, and `WorkshopFn` then goes through the suits and switches their badges. Both
 * paths are exported so that the screens can bind their tab and list cells to the same places that
 * the check switches.
 */
export const workshopPath = () => RPPathMgr.p2(RPPathMgr.prePath(eFnId.DesignWorkshop), 'WorkShop');
export const workshopSuitPath = (suitRefId: number) => RPPathMgr.p2(workshopPath(), suitRefId);

class WorkshopFn extends RPBaseFn<DesignWorkshopCtrl> {
  protected override onCheck() {
    for (const { suitRefId } of DesignWorkshoRefMgr.it.getSuitUnlockRefs()) {
      const suit = DesignWorkshopProxy.re.getInfoById(suitRefId);
      const pieces = DesignWorkshoRefMgr.it.getMakeClothesRefs(suitRefId);
      // Runs for suits without a makeable piece too, so that a badge also goes out again. A suit
      // without info counts as having none.
      this.toggle(!!suit && pieces.some(({ refId }) => suit.isCanMake(refId)), workshopSuitPath(suitRefId));
    }
    return true;
  }
}

class DesignWorkshopCtrl extends RPFnCtrl {
  /**
   * Besides the two workshop messages, this follows items, because a change in what the player
   * owns can make a piece affordable or not. `NEEDLEWORK` has an entry of its own next to the
   * drawings.
   */
  override readonly follows: Follows<DesignWorkshopCtrl> = {
    throttle: [
      'DesignWorkShopMakeClothes',
      'DesignWorkShopSuitInfoChangeBc',
      itemKind(CmdItemType.workshopDrawing),
      itemCount(eItem.NEEDLEWORK),
      itemUse(eFUNCTION_TYPE.DesignWorkshop),
    ],
  };
  protected readonly fn = new WorkshopFn(this, eFnId.DesignWorkshop);
}

export const RPDesignWorkshopCtrl = new DesignWorkshopCtrl();
