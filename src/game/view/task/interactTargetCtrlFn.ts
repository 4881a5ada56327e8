/** Badges for social tasks (互动目标). */
import { eFnId } from '../../../core/defs/eFnId';
import { InteractTargetMgr } from '../../../model/task/InteractTargetMgr';
import { TargetCtrl } from '../common/redpoint/TargetCtrl';

export const interactTargetCtrlFn = new TargetCtrl(eFnId.interactTarget, 'interactTarget', () => InteractTargetMgr.it);
