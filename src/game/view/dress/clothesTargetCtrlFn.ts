/** The badges of the wardrobe's targets. */
import { eFnId } from '../../../core/defs/eFnId';
import { ClothesTargetMgr } from '../../../model/dress/ClothesTargetMgr';
import { TargetCtrl } from '../common/redpoint/TargetCtrl';

export const clothesTargetCtrlFn = new TargetCtrl(eFnId.clothesTarget, 'clothesTarget', () => ClothesTargetMgr.it);
