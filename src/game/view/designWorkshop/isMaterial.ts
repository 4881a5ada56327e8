/** Finds out whether an item is a material that only the design workshop (设计工坊) uses. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eFUNCTION_TYPE } from '../../../core/defs/eFUNCTION_TYPE';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';

export function isMaterial(refId: number) {
  const row = ItemRefMgr.it.getItemRef(refId);
  return row?.type === eITEM_TYPE.clothingDraw || row?.functionType === eFUNCTION_TYPE.DesignWorkshop;
}
