/** The total targets: five kinds of goals on the way to wealth. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { FinishCondition } from './MainTaskRefMgr';

export interface TargetTaskRef {
  refId: number;
  /** From 1 to 5. */
  targetType: number;
  title: string;
  desc: string;
  rewardDesc: string;
  finishCondition: FinishCondition;
  /** An item string. */
  reward: string;
  /** A jump id. */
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
