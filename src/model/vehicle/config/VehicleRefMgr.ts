/** Data table of all kinds of vehicles (座驾), which players make, upgrade and give to their talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface VehicleRef {
  /** Id of this kind of vehicle, which is also its item id. */
  id: number;
  name: string;
  /** Quality of the vehicle: 1 is the lowest. The number of stars is in `quality`. */
  order: number;
  /** Number of stars. Among vehicles with the same `order`, more stars are better. */
  quality: number;
  maxEnhanceLevel: number;
  /** 1 if the vehicle is shown with an animation instead of a picture. */
  showSpine: number;
  icon: string;
}

export class VehicleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleRef>(
    'VehicleRef',
    '${id}',
    (a, b) => a.order - b.order || a.quality - b.quality,
  );

  getVehicleRefById(id: number) {
    return this.rows.get(id);
  }

  /** Returns all kinds of vehicles, the simplest first. */
  getAllRefs() {
    return this.rows.values();
  }
}
