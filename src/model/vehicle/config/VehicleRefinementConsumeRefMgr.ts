/**
 * Data table with the price of a refit (洗炼), which draws new bonuses for a vehicle by chance. Kinds of vehicles without
 * a data row can't be refitted.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRefinementConsumeRef {
  refId: number;
  /** Price of a refit that gives new random values to all three bonuses of the vehicle, as an item string. */
  cost: string;
  /** Price of a refit that keeps one bonus and gives new random values to the other two. */
  cost1: string;
  /** Price of a refit that keeps two bonuses and gives a new random value to the third. */
  cost2: string;
}

export class VehicleRefinementConsumeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleRefinementConsumeRef>('VehicleRefinementConsumeRef');

  getVehicleRefById(itemRefId: number) {
    return this.rows.get(itemRefId);
  }
}
