/**
 * Data table with the limits of the star tower's auditions: the number of partners, and of attempts at outfit duels.
 * Only the row with the id 1 is used.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewConfigRef {
  refId: number;
  /** Number of partners that a player can choose. */
  partner: number;
  /** Maximum number of attempts at outfit duels. Used attempts are restored over time. */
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
