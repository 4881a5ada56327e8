/** Data table of long-term goals (总目标), such as recruiting ten talents (staff members). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { FinishCondition } from './MainTaskRefMgr';

export interface TargetTaskRef {
  refId: number;
  /** Kind of goal, from 1 to 5. The screen has a page for each kind. */
  targetType: number;
  title: string;
  desc: string;
  rewardDesc: string;
  finishCondition: FinishCondition;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Id of the link (`eGetWay`) to the screen where the player reaches the goal. */
  targetLocation: string | number;
}

export class TargetTaskRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TargetTaskRef>('TargetTaskRef', '${refId}');

  getTargetTaskRef(refId: number) {
    return this.rows.get(refId);
  }

  getTargetTaskRefs() {
    return this.rows.values();
  }

  getTargetTypeTaskRefs(targetType: number) {
    return this.getTargetTaskRefs().filter((row) => row.targetType === targetType);
  }
}
