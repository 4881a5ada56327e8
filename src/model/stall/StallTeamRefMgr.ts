/** The stall teams, and what opens each. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** One of what it names is enough; 0 asks for nothing. */
export interface StallTeamRef {
  stallTeamRefId: number;
  level: number;
  vip: number;
  /** Money paid so far. */
  unlockAmount: number;
  /** Above 0, the stalls' privilege opens it. */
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
