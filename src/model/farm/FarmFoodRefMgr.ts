/** Data table of fertiliser, with which the farm's trees grow faster. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FarmFoodRef {
  refId: number;
  /** How many seconds earlier a tree becomes ripe if it gets this fertiliser. */
  time: number;
}

export class FarmFoodRefMgr {
  static get it() {
    return single(this);
  }

  private readonly foods = RefLoader.it.gainDict<FarmFoodRef>('FarmFoodRef');

  getRefs() {
    return this.foods.values();
  }
}
