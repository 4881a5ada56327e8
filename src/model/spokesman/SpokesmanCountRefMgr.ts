/** What the terms that somebody has served as the spokesman bring. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanCountRef {
  refId: number;
  /** So many terms. */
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
