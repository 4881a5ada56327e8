/** Data table of the star tower's fame levels: the fame that each needs, its reward, and its name plates. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarLevelRef {
  /** Fame level, beginning with 1. */
  refId: number;
  name: string;
  /** Fame that the player needs for this level. */
  needCount: number;
  reward: string;
  /** Pictures (in "ui/buildingStar/") and text outline colour of the two-line name plate for this fame level. */
  imgBG: string;
  imgItem: string;
  labStrokeColor: string;
  /** Pictures (in "ui/buildingStar/") and text outline colour of the one-line name plate for this fame level. */
  imgBG1: string;
  imgItem1: string;
  labStrokeColor1: string;
}

export class BuildingStarLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingStarLevelRef>('BuildingStarLevelRef');

  getBuildingStarLevelRefs() {
    return this.rows.values();
  }

  getBuildingStarLevelRefDictRefById(level: number) {
    return this.rows.get(level);
  }
}
