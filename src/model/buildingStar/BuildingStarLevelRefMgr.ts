/** The levels of fame: what each takes, what it brings, and how its plates look. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarLevelRef {
  /** The level, from 1. */
  refId: number;
  name: string;
  /** The fame that leads to it. */
  needCount: number;
  reward: string;
  /** Pictures below "ui/buildingStar/" for plates of two lines, and the edge of their words. */
  imgBG: string;
  imgItem: string;
  labStrokeColor: string;
  /** The same for plates of one line. */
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
