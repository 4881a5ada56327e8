/** List entry for clothes of a soulmate. Pale until the player unlocks these clothes with an item. */
import { ItemRefMgr } from '../../../../../core/config/ItemRefMgr';
import { NodeEvent, type PointerEvent } from '../../../../../engine';
import { ERPIconType } from '../../../../../framework/RPFactory';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SoulmateDressItemUI } from '../../../../../gen/ui/ui/soulmate/view/item/SoulmateDressItemUI';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import { ItemVO } from '../../../../../model/item/ItemVO';
import type { SoulmateClothingRef } from '../../../../../model/plot/config/SoulmateClothingRefMgr';
import { SoulmateProxy } from '../../../../../model/soulmate/SoulmateProxy';
import { PathUtil } from '../../../../../runtime/assets/PathUtil';
import { seenClothes } from '../../seenClothes';

/**
 * Shows one set of clothes with its stars, its name and the count of the item that unlocks it. The
 * state comes from two sources: the soulmate's info tells whether the clothes are active, and the
 * bag tells whether the player can activate them. The page hands over the soulmate id, then the
 * data, then the selection, in this order, because `setData` clears the selection.
 */
const [HAS, LACKS] = ['#3c8a4a', '#d12020'];
const PALE = 0.3;

export class SoulmateDressItem extends SoulmateDressItemUI {
  override $varName = 'SoulmateDressItem';
  /**
   * Only used for the preview, and not filled by `setData`, so call `setSoulmateRefId` as well.
   */
  private soulmateRefId = 0;
  private refId = 0;

  constructor() {
    super();
    this.imgPreview.on(NodeEvent.Tap, this, this.onPreview);
  }

  setSoulmateRefId(soulmateRefId: number) {
    this.soulmateRefId = soulmateRefId;
  }

  setSelect(isSelected: boolean) {
    this.imgSelect.visible = isSelected;
  }

  setData({ refId, soulmateRefId }: SoulmateClothingRef) {
    this.refId = refId;
    const row = ItemRefMgr.it.getItemRef(refId);
    const isActive = !!SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.activeClothes(refId);
    // The clothes are unlocked with 1 piece of the item that has the same id as the clothes.
    const cost = new ItemVO(refId, 1);
    this.imgSelect.visible = false;
    this.imgClother.skin = PathUtil.getDressClothesIconPath(String(refId));
    this.imgClother.alpha = isActive ? 1 : PALE;
    this.boxLock.visible = !isActive;
    this.viewStar.setData(row?.order ?? 0);
    this.lbName.text = row?.name ?? '';
    this.imgLock.skin = `ui/common/gg_217${cost.isEnough ? '_1' : ''}.png`;
    this.item.setData(cost);
    this.lblNum.text = cost.getBriefBagCount();
    this.lblNum.color = cost.isEnough ? HAS : LACKS;
    this.lblTotal.text = `/${cost.count}`;
    const canActivate = !isActive && cost.isEnough;
    const isNew = isActive && !seenClothes().includes(refId);
    // The two reasons exclude each other: inactive clothes that can be unlocked get the default
    // icon, active clothes that were never tapped get the icon for new things. If neither holds,
    // the first argument is false.
    RPMgr.setIcon(canActivate || isNew, this, canActivate ? ERPIconType.Default : ERPIconType.NewIcon, { top: 0 });
  }

  private onPreview(event: PointerEvent) {
    // Keeps the tap from also reaching the list entry, where it would choose the clothes.
    event.stopPropagation();
    ViewMgr.it.pushFrom(event.target, 'SoulmateDressTetryonDialog', [this.soulmateRefId, this.refId]);
  }
}
