/** Data table of the rewards for the total score in the star tower's theatre play. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewScoreRewardRef {
  refId: number;
  score: number;
  reward: string;
}

export class BuildingStarNewScoreRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = (
    RefLoader.it.gain<BuildingStarNewScoreRewardRef>('BuildingStarNewScoreRewardRef') ?? []
  ).sort((a, b) => a.score - b.score);

  /** Returns all rewards, the one for the lowest score first. */
  getRefs() {
    return this.rows;
  }
}
