/** List entry for one piece of a suit in the design workshop (设计工坊). */
import { ClothingRefMgr } from '../../../../core/config/ClothingRefMgr';
import { DesignWorkshopMakeItemUI } from '../../../../gen/ui/ui/designWorkshop/item/DesignWorkshopMakeItemUI';
import { DressHelper } from '../../../../model/dress/DressHelper';

/**
 * Draws a piece from its clothing id and a flag that the caller supplies, and keeps neither.
 * Selection is a separate call that changes just the background, so it can move without dressing
 * the icon again. A piece that is not made yet is grey and lacks the made mark.
 */
export class DesignWorkshopMakeItem extends DesignWorkshopMakeItemUI {
  override $varName = 'DesignWorkshopMakeItem';

  setData(clothingRefId: number, isMade: boolean) {
    DressHelper.putClothes(clothingRefId, this.boxIcon);
    this.lbName.text = ClothingRefMgr.it.getClothingRefById(clothingRefId)?.name ?? '';
    this.boxIcon.gray = !isMade;
    this.imgMade.visible = isMade;
  }

  setSelected(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }
}
