/** Data table of the bonuses that a vehicle can get by chance in a refit (洗炼). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRefinementWeightRef {
  /** Bonus in percent, which is also the id of this data row. */
  refId: number;
  /** Quality of the bonus, which sets the colour of its text. */
  order: number;
  /** Higher values make this bonus more likely. */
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
