/** The limits of the auditions; only its first row is read. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewConfigRef {
  refId: number;
  /** So many partners stand behind her. */
  partner: number;
  /** Up to so many attempts come back by themselves. */
  pkCount: number;
}

export class BuildingStarNewConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingStarNewConfigRef>('BuildingStarNewConfigRef');

  getBuildingStarNewConfigRefDicttRefById(refId: number) {
    return this.rows.get(refId);
  }
}
