/** Data table of the saplings that players can plant on the farm. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemProxy } from '../item/ItemProxy';

export interface FarmSeedRef {
  /** Item ID of the sapling. */
  refId: number;
  /** Seconds until the tree is ripe. */
  time: number;
  /** Items that the player gets for harvesting the tree, such as "1_100002_50" for 50 diamonds. */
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
