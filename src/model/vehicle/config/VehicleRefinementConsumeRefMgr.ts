/** What a refit costs, by kind of vehicle. A kind without a row can't be refitted. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRefinementConsumeRef {
  refId: number;
  /** Of one draw with no, one and two locked lines, as item strings. */
  cost: string;
  cost1: string;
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
