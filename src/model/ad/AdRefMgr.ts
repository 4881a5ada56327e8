/** What watching so many advertisements in a day brings. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface AdRef {
  /** Also its id for the server. */
  count: number;
  reward: string;
}

export class AdRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<AdRef>('AdRef') ?? [];

  /** In the table's order. */
  getAdRefs(): readonly AdRef[] {
    return this.rows;
  }
}
