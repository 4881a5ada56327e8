/** Shows the garments from a prize draw one by one, before the list of all prizes. */
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import type { DressViewType } from './DressViewType';

const GARMENT_PRIORITY = 3;
/** Minimum quality of garments shown after drawing ten prizes at once. New garments of a suit are always shown. */
const FINE = 4;

export function presentDrawn(garments: readonly ItemVO[], mode: DressViewType, isTen: boolean) {
  for (const [index, { itemRefId, order }] of garments.entries()) {
    const suitRefId = ClothingRefMgr.it.getClothingRefById(itemRefId)?.suitRefId ?? 0;
    const isNewPiece = suitRefId > 0 && ItemUtils.getResItemNum(itemRefId) <= 1;
    if (isTen && order < FINE && !isNewPiece) continue;
    const earlier = garments.slice(0, index).map((garment) => garment.itemRefId);
    const args = [itemRefId, mode, null, earlier, garments] as const;
    DialogViewManager.ins().pushWithPriority(GARMENT_PRIORITY, 'DressDetailView', args);
  }
}
