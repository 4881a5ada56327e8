/** Badges (red dots) for social tasks (互动目标), such as making friends. Shown while the player can claim a reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { InteractTargetMgr } from '../../../model/task/InteractTargetMgr';
import { TargetCtrl } from '../common/redpoint/TargetCtrl';

export const interactTargetCtrlFn = new TargetCtrl(eFnId.interactTarget, 'interactTarget', () => InteractTargetMgr.it);
