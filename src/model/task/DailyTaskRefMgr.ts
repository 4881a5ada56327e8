/** Data table of daily tasks (每日任务). */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';

/** Daily task or achievement. */
export interface TaskRef {
  id: number;
  desc: string;
  /**
   * Reward as an item string, such as "1_100002_20,1_100010_10": 20 diamonds and 10 points. Players open chests with
   * points.
   */
  reward: string;
  /** How many times the player has to do the task. */
  count: number;
  /**
   * Position in the list. Daily tasks with the same position form a series: each appears when the reward for the
   * previous one is claimed.
   */
  sort: number;
  /** Id of a link (`eGetWay`) as text. It leads to the screen where the player does the task. */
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
