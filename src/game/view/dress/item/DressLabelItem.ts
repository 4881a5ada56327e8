/** Small tag with a label of a garment: the occasion for which it is suited, such as a wedding. */
import type { ClothingLabelRef } from '../../../../core/config/ClothingLabelRefMgr';
import { DressLabelItemUI } from '../../../../gen/ui/ui/dress/item/DressLabelItemUI';
import { DressUtil } from '../../../../model/dress/DressUtil';

export class DressLabelItem extends DressLabelItemUI {
  override $varName = 'DressLabelItem';

  setData({ refId, name }: ClothingLabelRef) {
    this.select(false);
    this.imgLabel.skin = DressUtil.getLabelSkin(refId);
    this.txtName.text = name;
    this.txtName.color = DressUtil.getLabelColor(refId);
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
  }
}
