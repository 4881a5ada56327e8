/**
 * Data table of the market stalls (摆摊): where they are, and what players earn there. The cross-server market isn't
 * included.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface StallRef {
  stallRefId: number;
  stallAreaRefId: number;
  /** Number of the street in its area, from 1. */
  stallPage: number;
  stallPageName: string;
  stallLevel: number;
  /** Position on the street, from 1 to 10. */
  rank: number;
  /** Items that the stall earns per minute, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** ID of the guards who defend the stall if no player holds it. */
  groupId: number;
  /** Background picture of the stall's street. */
  stallBG: string;
  /** Layout of the stall's street, from 1 to 4. */
  stallBGType: number;
  stallIcon: string;
}

export class StallRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StallRef>('StallRef', '${stallRefId}');

  getStallRefById(stallRefId: number) {
    return this.rows.get(stallRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
