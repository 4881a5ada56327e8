/**
 * Data table of the advertisement rewards (财神赐福): what players get for watching a number of advertisements in one day.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface AdRef {
  /** Number of advertisements to watch for the reward. The server also uses it as the reward's id. */
  count: number;
  reward: string;
}

export class AdRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<AdRef>('AdRef') ?? [];

  /** Returns all rewards for watching advertisements, in the order of the data table. */
  getAdRefs(): readonly AdRef[] {
    return this.rows;
  }
}
