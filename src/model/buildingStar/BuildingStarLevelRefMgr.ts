/**
 * Data table of fame levels, which players reach by outfit duels in the star tower. Each level has a reward and name
 * plates.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarLevelRef {
  /** Fame level, beginning with 1. */
  refId: number;
  name: string;
  /** Fame that the player needs for this level. */
  needCount: number;
  reward: string;
  /**
   * Background picture, ornament picture and colour of the text's outline, for players' name plates with two lines of
   * text. The pictures are in the folder "ui/buildingStar/".
   */
  imgBG: string;
  imgItem: string;
  labStrokeColor: string;
  /**
   * Background picture, ornament picture and colour of the text's outline, for players' name plates with one line of
   * text. The pictures are in the folder "ui/buildingStar/".
   */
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
