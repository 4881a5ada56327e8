/** Data table of the rewards for ranks in the star tower's auditions for theatre roles, the best ranks first. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewRankRewardRef {
  refId: number;
  /** First and last rank that get the reward, as "4#10". */
  rank: string;
  reward: string;
  /**
   * Title that players with these ranks get, as an item string such as "1_<title id>_1". Empty if they get no title.
   */
  designation: string;
}

export const placesOfTier = ({ rank }: BuildingStarNewRankRewardRef) => {
  const [first, last = first] = rank.split('#').map(Number);
  return { first, last };
};

export class BuildingStarNewRankRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<BuildingStarNewRankRewardRef>('BuildingStarNewRankRewardRef') ?? [];

  getRefs() {
    return this.rows;
  }
}
