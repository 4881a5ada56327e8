/** A piece in the handbook; dark as long as she doesn't own it. */
import { ExpandCellUI } from '../../../../../gen/ui/ui/manor/item/ExpandCellUI';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../../model/item/ItemVO';
import type { FurnitureRef } from '../../../../../model/manor/config/ManorRefMgr';

export class ExpandCell extends ExpandCellUI {
  setData({ refId, name }: FurnitureRef) {
    const count = ItemUtils.getResItemNum(refId);
    this.item.setData(new ItemVO(refId, count));
    this.imgCover.visible = !count;
    this.txtName.text = name;
  }
}
