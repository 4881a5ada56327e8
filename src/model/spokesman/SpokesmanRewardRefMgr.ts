/** What the places of the wealth rank bring when the title is settled, the best first. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRewardRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
  /** Things to wear, by item id, 0 for none. */
  designation: number;
  avatarFrame: number;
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

  /** The last place that brings something. */
  getMaxLv() {
    return Math.max(0, ...this.rows.map(({ rank2 }) => rank2));
  }

  getDesignationByLv(place: number) {
    return this.rows.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.designation ?? 0;
  }

  /** The spokesman's own. */
  getFirst() {
    return this.rows.at(0);
  }
}
