/** The kinds of vehicles. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRef {
  /** Also its item's. */
  id: number;
  name: string;
  order: number;
  /** Its stars within the order. */
  quality: number;
  maxEnhanceLevel: number;
  /** 1 for those that move. */
  showSpine: number;
  icon: string;
}

export class VehicleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleRef>('VehicleRef', '${id}');

  getVehicleRefById(id: number) {
    return this.rows.get(id);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
