/** List entry for a kind of clothes, such as shoes, or for suits. A tap lists these clothes on the dress-up screen. */
import type { ClothingParentTypeRef } from '../../../../core/config/ClothingParentTypeRefMgr';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { NodeEvent } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { eRpSkinType } from '../../../../framework/RPFactory';
import { RPMgr } from '../../../../framework/RPMgr';
import { DressClothTypeItemUI } from '../../../../gen/ui/ui/dress/item/DressClothTypeItemUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import { DressUtil } from '../../../../model/dress/DressUtil';

/**
 * Shows one category and turns a tap into a notification for the dress-up screen. `setData` stores
 * the row and the stage that `onChoose` sends later, so a tap before the first `setData` does
 * nothing. Suits share this entry, but have a notification of their own and no badge for new
 * garments.
 */
export class DressClothTypeItem extends DressClothTypeItemUI {
  override $varName = 'DressClothTypeItem';
  private row: ClothingParentTypeRef | null = null;
  private stageId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onChoose);
  }

  /**
   * The second parameter is an untyped list of extra values. Its first element must be the stage
   * ID, as the cast below doesn't check it.
   */
  setData(row: ClothingParentTypeRef, [stageId]: readonly unknown[]) {
    this.row = row;
    this.stageId = stageId as number;
    this.imgIcon.skin = DressUtil.getClothTypeSkin(row.refId);
    this.lbName.text = row.name;
    // The comparison comes first, so the proxy is never asked about the suit category.
    const isNew = row.refId !== DressUtil.suitType && DressProxy.re.checkTypeHasNewClothes(row.refId);
    RPMgr.setIcon(isNew, this, { skinType: eRpSkinType.newType });
  }

  private onChoose() {
    if (!this.row) return;
    const { DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT, DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE } = NotifyName;
    const { refId } = this.row;
    if (refId === DressUtil.suitType) AppFacade.it.sendNotification(DRESS_MAIN_VIEW_CLICK_CLOTH_SUIT);
    else AppFacade.it.sendNotification(DRESS_MAIN_VIEW_CLICK_CLOTH_TYPE, [refId, this.stageId]);
  }
}
