/** List entry for a suit, with the number of garments that the player owns, its level, and a reward to claim. */
import type { ClothingSuitRef } from '../../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { DressSuitListItemUI } from '../../../../gen/ui/ui/dress/item/DressSuitListItemUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressSuitUtil } from '../../../../model/dress/DressSuitUtil';
import { SuitProxy } from '../../../../model/dress/SuitProxy';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const LONG_NAME = 5;
const NOT_HERS = 0.55;

export class DressSuitListItem extends DressSuitListItemUI {
  override $varName = 'DressSuitListItem';
  private suit: ClothingSuitRef | null = null;

  constructor() {
    super();
    this.imgReward.on(NodeEvent.Tap, this, this.onReward);
  }

  /** `isRaising` is true in the list for upgrades, where a badge marks the suits that can be upgraded. */
  update(suit: ClothingSuitRef, isRaising: boolean) {
    const { refId, name, star, clothingRefIds } = suit;
    const { stage, level } = SuitProxy.re.getInfo(refId);
    const isOwned = DressProxy.re.isGetSuit(refId);
    const hasReward = DressSuitUtil.hasRP(suit);
    this.suit = suit;
    this.imgIcon.skin = PathUtil.getDressSuitIconPathByRef(suit);
    this.imgIcon.alpha = isOwned ? 1 : NOT_HERS;
    this.imgLock.visible = !isOwned;
    this.lbNum.text = `${clothingRefIds.filter((id) => ItemProxy.re.hasItem(id)).length}/${clothingRefIds.length}`;
    this.lbName.text = name;
    this.lbName.fontSize = [...name].length <= LONG_NAME ? 24 : 18;
    this.imgStar.skin = star ? `ui/common/newStar_h_0${star}.png` : '';
    this.lbLevel.visible = isOwned;
    this.lbLevel.text = StringUtil.format(Lang.w202, stage, level);
    this.imgReward.visible = hasReward;
    RPMgr.setIcon(hasReward, this.imgReward);
    RPMgr.setIcon(!hasReward && isRaising && DressSuitUtil.hasRP1(suit), this);
  }

  /** Claims the suit's reward. The tap doesn't reach the list entry, because that would open the suit. */
  private onReward(event: PointerEvent) {
    event.stopPropagation();
    if (!this.suit || !DressSuitUtil.hasRP(this.suit)) return;
    DressProxy.re.requestClothingSuitReward(this.suit.refId);
  }
}
