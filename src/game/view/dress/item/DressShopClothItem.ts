/** A garment on the shelves of the wardrobe. */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent } from '../../../../engine';
import { DressShopClothItem2UI } from '../../../../gen/ui/ui/dress/item/DressShopClothItem2UI';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { PathUtil } from '../../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { DressLabelItem } from './DressLabelItem';
import { DressStyleItem } from './DressStyleItem';

/** Where the styles stand above labels, and without any. */
const [ABOVE, ALONE] = [128, 163];

export class DressShopClothItem extends DressShopClothItem2UI {
  override $varName = 'DressShopClothItem2';
  private garment: ClothingRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onDetails);
  }

  setData(garment: ClothingRef) {
    const owned = ItemUtils.getResItemNum(garment.refId);
    this.garment = garment;
    this.lbName.text = garment.name;
    this.imgIcon.skin = PathUtil.getItem(garment.refId);
    this.imgIcon.gray = !owned;
    DressUtil.setStar(this.viewStar, garment, true);
    this.lbCount.text = `${Lang.p317}:${owned}`;
    this.boxPrice.visible = this.imgHad.visible = this.imgAuditionDesc.visible = false;
    const labels = DressUtil.getLabelList(garment);
    GameUtil.setList(this.listStyle, DressUtil.getStyleRefById(garment.mainStyleRefId), DressStyleItem);
    GameUtil.setList(this.listLabel, labels, DressLabelItem);
    this.listStyle.y = labels.length ? ABOVE : ALONE;
  }

  private onDetails() {
    if (!this.garment) return;
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(this));
    DressUtil.openDressDetailView(this.garment.refId);
  }
}
