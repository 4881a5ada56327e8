/** List entry for a garment of a suit or an outfit. A tap opens the garment's details. */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { NodeEvent } from '../../../../engine';
import { DressSuitDetailPartItemUI } from '../../../../gen/ui/ui/dress/item/DressSuitDetailPartItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { ItemProxy } from '../../../../model/item/ItemProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

export class DressSuitDetailPartItem extends DressSuitDetailPartItemUI {
  override $varName = 'DressSuitDetailPartItem';
  private clothingRefId = 0;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.onDetails);
  }

  /** Garments that the player doesn't own are grey, except in the outfits of other players and in suits for sale. */
  setData(clothingRefId: number, isOthers = false) {
    const row = ClothingRefMgr.it.getClothingRefById(clothingRefId);
    const isOwned = ItemProxy.re.hasItem(clothingRefId);
    this.clothingRefId = clothingRefId;
    this.lbName.text = row?.name ?? '';
    DressHelper.putClothes(clothingRefId, this.boxIcon);
    this.boxIcon.gray = !isOwned && !isOthers;
    this.imgHas.visible = isOwned;
    DressUtil.setStar(this.viewStar, row, true);
  }

  private onDetails() {
    BeMgr.it.bindView('DressDetailView', BeTransVO.create(this));
    DressUtil.openDressDetailView(this.clothingRefId);
  }
}
