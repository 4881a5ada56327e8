/** List entry for a suit in the design workshop (设计工坊): shows how many pieces are made, or how to unlock the suit. */
import { ClothingSuitRefMgr } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { DesignWorkshopMainItemUI } from '../../../../gen/ui/ui/designWorkshop/item/DesignWorkshopMainItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DesignWorkshopProxy } from '../../../../model/designWorkshop/DesignWorkshopProxy';
import type { DesignWorkshopSuitRef } from '../../../../model/designWorkshop/DesignWorkshoRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Combines the fixed data of a suit with the player's progress, which comes from
 * `DesignWorkshopProxy`. `setData` stores the suit's id, and the `info` getter looks the progress
 * up again at each use, so a tap follows the current unlock state even if the entry was drawn
 * earlier. A suit without progress data counts as locked, with no pieces made.
 */
const [COMPLETE, UNFINISHED] = ['#57a74f', '#Fe5757'];

export class DesignWorkshopMainItem extends DesignWorkshopMainItemUI {
  override $varName = 'DesignWorkshopMainItem';
  private suitRefId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onTap);
  }

  private get info() {
    return DesignWorkshopProxy.re.getInfoById(this.suitRefId);
  }

  setData({ suitRefId, lockDesc }: DesignWorkshopSuitRef) {
    // Stored before anything else, because `info` and the tap handler find the suit through this
    // id.
    this.suitRefId = suitRefId;
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId);
    if (!suit) return;
    const [made, all] = [this.info?.makeRefIds.length ?? 0, suit.clothingRefIds.length];
    // With 3 of 5 pieces made the count is red and the finish mark hidden. At 5 of 5 the count
    // turns green and the mark appears.
    const isComplete = made >= all;
    this.imgBg.skin = `single/designWorkshop/sjgf_pz_${suit.order}.png`;
    this.imgIcon.skin = PathUtil.getDressSuitIconPathByRef(suit);
    this.lbName.text = suit.name;
    this.lbNum.text = StringUtil.format(Lang.x136, made, all);
    this.lbNum.color = isComplete ? COMPLETE : UNFINISHED;
    this.imgFinish.visible = isComplete;
    this.viewStar.setStar(suit.star);
    this.boxLock.visible = !this.info?.unlock;
    this.lbLock.text = this.info?.unlock ? '' : lockDesc;
  }

  private onTap() {
    // A locked suit still reacts to taps, but shows a tip instead of opening the screen where its
    // pieces are made.
    if (!this.info?.unlock) {
      UIHelper.showTips(Lang.zz92);
      return;
    }
    ViewMgr.it.pushFrom(this, 'DesignWorkshopMakeView', [this.suitRefId]);
  }
}
