/** The buildings of the town; those of the player's own street are its shops. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eBUILDING_TUPE } from '../../../core/defs/eBUILDING_TUPE';
import { single } from '../../../framework/single';

export interface BuildingRef {
  refId: number;
  name: string;
  type: eBUILDING_TUPE | 0;
  imgBuilding: string;
  desc: string;
  /** What must be reached before it can be bought. */
  taskDesc: string;
  /** The player's level that offers it for sale. */
  playerLevel: number;
  /** As an item string. */
  cost: string;
  /** The jump that leads to the condition. */
  targetLocation: number;
  rankType: number;
  /** By which workers' prices and the guild's technology know it. */
  industryRefId: number;
  /** Coins a minute that each worker earns, before all that raises it. */
  workerProfit: number;
  /** Who works there on the day it opens. */
  workerNum: number;
  /** The tile map of its interior. */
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
