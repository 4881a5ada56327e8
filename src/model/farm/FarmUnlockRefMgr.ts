/** Data table of the farm's plots, with the level and price at which players can unlock them. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { FarmProxy } from './FarmProxy';

export interface FarmUnlockRef {
  refId: number;
  /**
   * Player level that unlocks this plot of the farm, or 0 if no player level does. Either this level or the VIP level
   * in `vip` is enough.
   */
  level: number;
  /**
   * VIP level that unlocks this plot of the farm, or 0 if no VIP level does. Either this level or the player level in
   * `level` is enough.
   */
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

  /** True if the player can harvest a tree. */
  get canOnceReward() {
    return Object.values(FarmProxy.re.farmLands).some(({ isRipe }) => isRipe);
  }

  get hasEmptyLand() {
    return Object.values(FarmProxy.re.farmLands).some(({ isEmpty }) => isEmpty);
  }
}
