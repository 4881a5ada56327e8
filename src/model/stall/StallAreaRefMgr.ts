/**
 * Data table of the areas with market stalls (摆摊), where the player's teams earn items. The cross-server market isn't
 * included.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface StallAreaRef {
  stallAreaRefId: number;
  name: string;
  /** Item that players earn in this area. */
  itemRefId: number;
  /** Lowest and highest income of a stall per minute, such as "4~40". */
  rewardLimit: string;
  /**
   * Player level that unlocks the area; 0 if there is no such condition. Players need to reach only one of `level` and
   * `vip`.
   */
  level: number;
  /** VIP level that unlocks the area; 0 if there is no such condition. */
  vip: number;
}

export class StallAreaRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StallAreaRef>('StallAreaRef', '${stallAreaRefId}');

  getStallAreaRefById(stallAreaRefId: number) {
    return this.rows.get(stallAreaRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
