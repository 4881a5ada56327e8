/** Data table of the conditions that unlock the player's teams for market stalls (摆摊). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** To unlock a team, the player has to meet only one of the conditions. 0 means that there is no such condition. */
export interface StallTeamRef {
  stallTeamRefId: number;
  level: number;
  vip: number;
  /** Total payments that unlock the team, in yuan. */
  unlockAmount: number;
  /** If this is above 0, the privilege card for stalls unlocks the team. */
  privilegeEffectRefId: number;
}

export class StallTeamRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StallTeamRef>('StallTeamRef', '${stallTeamRefId}');

  getStallTeamRefById(stallTeamRefId: number) {
    return this.rows.get(stallTeamRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getKeys() {
    return this.getAllRefs().map((row) => row.stallTeamRefId);
  }

  getAllRefsStallTeamRefId(stallTeamRefId: number) {
    return this.getAllRefs().filter((row) => row.stallTeamRefId === stallTeamRefId);
  }
}
