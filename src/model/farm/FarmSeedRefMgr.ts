/** What can be planted, and how long each takes. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemProxy } from '../item/ItemProxy';

export interface FarmSeedRef {
  /** The item that is planted. */
  refId: number;
  /** Seconds until it is ripe. */
  time: number;
  /** The harvest. */
  reward: string;
}

export class FarmSeedRefMgr {
  static get it() {
    return single(this);
  }

  private readonly seeds = RefLoader.it.gainDict<FarmSeedRef>('FarmSeedRef');

  getRefs() {
    return this.seeds.values();
  }

  getFarmSeedRefById(seedRefId: number) {
    return this.seeds.get(seedRefId);
  }

  get hasSeed() {
    return this.getRefs().some(({ refId }) => ItemProxy.re.getCount(refId) > 0);
  }
}
