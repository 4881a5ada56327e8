/**
 * Data table of the stages in soulmate chapters (蜜会). The first and last stage of a chapter are story scenes, the
 * others are outfit contests.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eSoulmateStageType } from '../../../core/defs/eSoulmateStageType';
import { single } from '../../../framework/single';

export interface SoulmateStageRef {
  refId: number;
  chapterRefId: number;
  /** ID of the previous stage; 0 for the first one of a chapter. */
  preStageRefId: number;
  /** ID of the next stage; 0 for the last one of a chapter. */
  nextStageRefId: number;
  /** Position in the chapter, from 1. */
  sort: number;
  name: string;
  /** Stage number that players see, such as "2-3". */
  barrierName: string;
  desc: string;
  type: eSoulmateStageType;
  /** ID of the outfit contest or of the story scene. */
  conditionRefId: number;
  /** Reward for each attempt with three stars, such as "1_100002_50" for 50 diamonds. */
  starReward3: string;
  /** Reward for the first attempt with three stars, such as "1_100002_50" for 50 diamonds. */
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
