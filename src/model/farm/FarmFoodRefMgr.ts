/** What makes crops ripen earlier. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FarmFoodRef {
  refId: number;
  /** By so many seconds. */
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
