/** The badges of the interaction targets. */
import { eFnId } from '../../../core/defs/eFnId';
import { InteractTargetMgr } from '../../../model/task/InteractTargetMgr';
import { TargetCtrl } from '../common/redpoint/TargetCtrl';

export const interactTargetCtrlFn = new TargetCtrl(eFnId.interactTarget, 'interactTarget', () => InteractTargetMgr.it);
