/**
 * Data table with the price of a refit (洗炼), which draws new bonuses for a vehicle by chance. Kinds of vehicles without
 * a data row can't be refitted.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRefinementConsumeRef {
  refId: number;
  /** Price of a refit if no attribute is locked, as an item string. */
  cost: string;
  /** Price of a refit if one attribute is locked. */
  cost1: string;
  /** Price of a refit if two attributes are locked. */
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
