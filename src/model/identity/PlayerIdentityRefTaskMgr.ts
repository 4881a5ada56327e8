/** Data table of the tasks that players must do to get the next merchant rank. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { FinishCondition } from '../task/MainTaskRefMgr';

export interface IdentityTaskRef {
  id: number;
  /** Players with this merchant rank do this task to reach the next rank. */
  identityRefId: number;
  desc: string;
  count: number;
  finishCondition: FinishCondition;
  reward: string;
  /** Id of a link to the screen where players do the task. Empty if there is no link. */
  targetLocation: string;
}

export class PlayerIdentityRefTaskMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<IdentityTaskRef>('IdentityTaskRef', '${id}');

  getPlayerIdentityRefTaskList() {
    return this.rows.values();
  }

  getPlayerIdentityRefTaskById(id: number) {
    return this.rows.get(id);
  }
}
