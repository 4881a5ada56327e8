/** The stalls of the own server's streets. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface StallRef {
  stallRefId: number;
  stallAreaRefId: number;
  /** The street within its area, from 1. */
  stallPage: number;
  stallPageName: string;
  stallLevel: number;
  /** Its spot on the street, 1 to 10. */
  rank: number;
  /** What it earns a minute, as an item string. */
  reward: string;
  /** Who guards it while nobody holds it. */
  groupId: number;
  /** The street's picture, and which of the four streets it is drawn on. */
  stallBG: string;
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
