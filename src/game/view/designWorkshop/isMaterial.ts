/** Whether an item is something that the workshop works with. */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { eFUNCTION_TYPE } from '../../../core/defs/eFUNCTION_TYPE';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';

export function isMaterial(refId: number) {
  const row = ItemRefMgr.it.getItemRef(refId);
  return row?.type === eITEM_TYPE.clothingDraw || row?.functionType === eFUNCTION_TYPE.DesignWorkshop;
}
