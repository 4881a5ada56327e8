/** Data table of achievements (成就), which players reach only once. */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';
import type { TaskRef } from './DailyTaskRefMgr';

export class AchievementTaskRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = GameUtil.sortList(RefLoader.it.gain<TaskRef>('AchievementTaskRef') ?? [], 'id', false);

  getAllRefs(): readonly TaskRef[] {
    return this.rows;
  }
}
