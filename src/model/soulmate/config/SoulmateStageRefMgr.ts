/** The stages of the honey clubs: a chapter begins and ends with a story, and has outfit contests between. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eSoulmateStageType } from '../../../core/defs/eSoulmateStageType';
import { single } from '../../../framework/single';

export interface SoulmateStageRef {
  refId: number;
  chapterRefId: number;
  /** 0 at a chapter's ends. */
  preStageRefId: number;
  nextStageRefId: number;
  /** Its place in the chapter, from 1. */
  sort: number;
  name: string;
  /** Such as "2-3". */
  barrierName: string;
  desc: string;
  type: eSoulmateStageType;
  /** The contest, or the dialogue. */
  conditionRefId: number;
  /** Item strings: for each play, and once for three stars. */
  starReward3: string;
  reward: string;
}

export class SoulmateStageRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateStageRef>('SoulmateStageRef');

  getSoulmateStageRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getRefIds() {
    return this.getAllRefs().map(({ refId }) => refId);
  }
}
