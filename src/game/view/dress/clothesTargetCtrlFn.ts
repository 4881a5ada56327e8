/** Badges (red dots) for wardrobe goals (衣饰目标), where players complete tasks and get whole suits as rewards. */
import { eFnId } from '../../../core/defs/eFnId';
import { ClothesTargetMgr } from '../../../model/dress/ClothesTargetMgr';
import { TargetCtrl } from '../common/redpoint/TargetCtrl';

export const clothesTargetCtrlFn = new TargetCtrl(eFnId.clothesTarget, 'clothesTarget', () => ClothesTargetMgr.it);
