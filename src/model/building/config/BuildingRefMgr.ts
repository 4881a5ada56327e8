/** Data table of the buildings in the city, such as the player's shops. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eBUILDING_TUPE } from '../../../core/defs/eBUILDING_TUPE';
import { single } from '../../../framework/single';

export interface BuildingRef {
  refId: number;
  name: string;
  type: eBUILDING_TUPE | 0;
  imgBuilding: string;
  desc: string;
  /** Text with the conditions for buying the building. */
  taskDesc: string;
  /** Player level from which the building is for sale. */
  playerLevel: number;
  /** Price as an item string, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Link to a screen where the player can meet the conditions for buying the building. */
  targetLocation: number;
  /** Type of the leaderboard that compares how well players have furnished this kind of shop. */
  rankType: number;
  /** Id of the shop's kind of business. Worker prices and guild skills use it instead of the shop's id. */
  industryRefId: number;
  /** Coins per minute that each worker earns, without any bonus. */
  workerProfit: number;
  /** Number of workers in a new shop. */
  workerNum: number;
  /** Name of the tile map on which customers walk in the shop. */
  map: string;
  enterSound: string;
  enterSoundLoop: number;
}

export class BuildingRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingRef>('BuildingRef');

  getBuildingRefById(id: number) {
    return this.rows.get(id);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getRefByRankType(rankType: number) {
    return this.getAllRefs().find((row) => row.rankType === rankType);
  }
}
