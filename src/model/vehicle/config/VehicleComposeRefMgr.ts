/** What vehicles are made of. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleComposeRef {
  /** The kind that is made. */
  id: number;
  /** Idle vehicles of one kind and coins, as an item string. */
  consumeGoods: string;
}

export class VehicleComposeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleComposeRef>('VehicleComposeRef', '${id}');

  getVehicleComposeRefById(id: number) {
    return this.rows.get(id);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
