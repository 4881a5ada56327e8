/** List entry for a piece of furniture in the handbook. It is dark if the player doesn't own the piece. */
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
