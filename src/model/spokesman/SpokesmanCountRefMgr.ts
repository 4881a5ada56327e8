/** Data table of rewards for players who have won the title of spokesman (代言人) once or several times. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanCountRef {
  refId: number;
  /** How many times the player must have been spokesman to get the reward. */
  count: number;
  desc: string;
  reward: string;
}

export class SpokesmanCountRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<SpokesmanCountRef>('SpokesmanCountRef') ?? [];

  getAllRefs() {
    return this.rows;
  }
}
