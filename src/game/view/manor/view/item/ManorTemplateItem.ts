/** A sample layout; it can only be looked at. */
import { NodeEvent } from '../../../../../engine';
import { ManorTemplateItemUI } from '../../../../../gen/ui/ui/manor/item/ManorTemplateItemUI';
import { ViewMgr } from '../../../../../mg/view/common/ViewMgr';
import { type ManorLayoutRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { BeMgr } from '../../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../../runtime/be/BeTransVO';
import { ManorFurnitureUtil } from '../ManorFurnitureUtil';

export class ManorTemplateItem extends ManorTemplateItemUI {
  private row: ManorLayoutRef | null = null;

  constructor() {
    super();
    this.btnLook.on(NodeEvent.Tap, this, () => {
      if (!this.row) return;
      BeMgr.it.bindView('ManorLayoutPreview', BeTransVO.create(this.btnLook));
      ViewMgr.it.pushByName('ManorLayoutPreview', this.row);
    });
  }

  setData(row: ManorLayoutRef) {
    this.row = row;
    this.txtName.text = row.name;
    this.imgSuit.skin = ManorFurnitureUtil.getManorSkin(ManorRefMgr.it.getFurnitureSuitRefById(row.suitRefId)?.icon);
  }
}
