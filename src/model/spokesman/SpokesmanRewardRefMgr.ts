/** Data table of the rewards that the wealthiest players get when a new spokesman (代言人) is chosen. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRewardRef {
  refId: number;
  /** Best rank that gets this reward. */
  rank1: number;
  /** Worst rank that gets this reward. */
  rank2: number;
  reward: string;
  /** Item ID of the title that belongs to the reward; 0 if there is none. */
  designation: number;
  /** Item ID of the portrait frame that belongs to the reward; 0 if there is none. */
  avatarFrame: number;
  /** Item ID of the chat bubble that belongs to the reward; 0 if there is none. */
  chatFace: number;
}

export class SpokesmanRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<SpokesmanRewardRef>('SpokesmanRewardRef') ?? [];

  getAllRefs() {
    return this.rows;
  }

  /** Returns the worst rank that gets a reward. */
  getMaxLv() {
    return Math.max(0, ...this.rows.map(({ rank2 }) => rank2));
  }

  /** Returns the item ID of the title for a rank, or 0 if there is none. */
  getDesignationByLv(place: number) {
    return this.rows.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.designation ?? 0;
  }

  /** Returns the reward for the best rank, which belongs to the spokesman. */
  getFirst() {
    return this.rows.at(0);
  }
}
