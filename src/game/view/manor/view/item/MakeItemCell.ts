/**
 * List entry for a piece of furniture in the workshop. It has a lock until the player has learned to make the piece.
 */
import { eFnId } from '../../../../../core/defs/eFnId';
import { RPMgr } from '../../../../../framework/RPMgr';
import { MakeItemCellUI } from '../../../../../gen/ui/ui/manor/item/MakeItemCellUI';
import { ItemUtils } from '../../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../../model/item/ItemVO';
import { type FurnitureRef, ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { RPPathMgr } from '../../../../../redpoint/RPPathMgr';

export class MakeItemCell extends MakeItemCellUI {
  private row: FurnitureRef | null = null;

  constructor() {
    super();
    // A tap selects the piece instead of showing its description.
    this.item.showTipsEnable = false;
  }

  setData(row: FurnitureRef) {
    this.row = row;
    const parentType = ManorRefMgr.it.getFurnitureTypeRefById(row.type)?.type ?? 0;
    const path = RPPathMgr.p5(RPPathMgr.prePath(eFnId.manor), 'make', parentType, row.type, row.refId);
    RPMgr.rebind(this, path);
  }

  update(chosen = 0) {
    if (!this.row) return;
    const { refId, name } = this.row;
    const isKnown = ManorProxy.re.getUnlockFormual().includes(ManorRefMgr.it.getFormulaRef(refId)?.refId ?? 0);
    this.item.setData(new ItemVO(refId, ItemUtils.getResItemNum(refId)));
    this.imgCover.visible = this.imgLock.visible = !isKnown;
    this.imgSelect.visible = refId === chosen;
    this.txtName.text = name;
  }
}
