/** The daily tasks. */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';

/** A daily task or an achievement. */
export interface TaskRef {
  id: number;
  desc: string;
  /** An item string, with the points that the task gives. */
  reward: string;
  /** How often it is to be done. */
  count: number;
  /** Its place in the list. Tasks that share one follow each other: one of them is open at a time. */
  sort: number;
  /** A jump id as text. */
  targetLocation: string;
}

export class DailyTaskRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = GameUtil.sortList(RefLoader.it.gain<TaskRef>('DailyTaskRef') ?? [], 'id', false);

  getAllRefs(): readonly TaskRef[] {
    return this.rows;
  }
}
