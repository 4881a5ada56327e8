/** List entry for a sample of a furnished room, with a button that opens the preview. */
import { NodeEvent } from '../../../../../engine';
import { ManorTemplateItemUI } from '../../../../../gen/ui/ui/manor/item/ManorTemplateItemUI';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import type { ManorLayoutRef } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorFurnitureUtil } from '../ManorFurnitureUtil';

/**
 * The tap handler is registered once and reads the row at the moment of the tap, so an entry that
 * gets another row through setData opens the preview for that one.
 */
export class ManorTemplateItem extends ManorTemplateItemUI {
  private row: ManorLayoutRef | null = null;

  constructor() {
    super();
    this.btnLook.on(NodeEvent.Tap, this, () => {
      // Before the first setData there is no row to hand to the preview.
      if (!this.row) return;
      ViewMgr.it.pushFrom(this.btnLook, 'ManorLayoutPreview', this.row);
    });
  }

  setData(row: ManorLayoutRef) {
    this.row = row;
    this.txtName.text = row.name;
    // The picture is found by id: refId 7 asks for room_7.
    this.imgSuit.skin = ManorFurnitureUtil.getManorSkin(`room_${row.refId}`);
  }
}
