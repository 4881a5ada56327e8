/** What places of the heat rank bring, the first ones first. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewRankRewardRef {
  refId: number;
  /** The first and the last place, as "4#10". */
  rank: string;
  reward: string;
  /** A title, as an item string; empty for none. */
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
