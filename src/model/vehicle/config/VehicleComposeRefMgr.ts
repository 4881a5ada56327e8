/** Data table of production: what players need to make each kind of vehicle (座驾). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleComposeRef {
  /** Id of the kind of vehicle that is made. */
  id: number;
  /**
   * Price of making the vehicle, as an item string. For example, "1_600101_2,1_100001_100" is two unused vehicles of
   * one kind, and 100 coins.
   */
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
