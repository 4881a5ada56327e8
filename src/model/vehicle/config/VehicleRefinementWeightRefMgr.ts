/** How good each result of a refit is, and how often it comes. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRefinementWeightRef {
  /** The result itself, in hundredths. */
  refId: number;
  order: number;
  weight: number;
}

export class VehicleRefinementWeightRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleRefinementWeightRef>('VehicleRefinementWeightRef');

  getVehicleRefById(value: number) {
    return this.rows.get(value);
  }
}
