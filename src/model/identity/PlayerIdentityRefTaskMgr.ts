/** What must be done before a player rises from a rank. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { FinishCondition } from '../task/MainTaskRefMgr';

export interface IdentityTaskRef {
  id: number;
  /** The rank that it belongs to. */
  identityRefId: number;
  desc: string;
  count: number;
  finishCondition: FinishCondition;
  reward: string;
  /** A jump's id, empty for none. */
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
