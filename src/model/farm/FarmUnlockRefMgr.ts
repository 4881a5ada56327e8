/** The farm's plots, and what unlocks them. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { FarmProxy } from './FarmProxy';

export interface FarmUnlockRef {
  refId: number;
  /** The player's level or VIP level opens it; 0 asks for nothing. */
  level: number;
  vip: number;
  cost: string;
}

export class FarmUnlockRefMgr {
  static get it() {
    return single(this);
  }

  private readonly plots = RefLoader.it.gainDict<FarmUnlockRef>('FarmUnlockRef');

  getRefs() {
    return this.plots.values();
  }

  getFarmUnlockRefById(index: number) {
    return this.plots.get(index);
  }

  /** Something is ripe. */
  get canOnceReward() {
    return Object.values(FarmProxy.re.farmLands).some(({ isRipe }) => isRipe);
  }

  get hasEmptyLand() {
    return Object.values(FarmProxy.re.farmLands).some(({ isEmpty }) => isEmpty);
  }
}
