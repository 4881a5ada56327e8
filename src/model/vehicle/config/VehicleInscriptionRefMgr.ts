/** The echoes of a vehicle: what its inscriptions wake once all of them have reached a grade. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleInscriptionRef {
  refId: number;
  vehicleId: number;
  name: string;
  /** The grade that every part must reach; the first is 1. */
  order: number;
  effect: EffectRow[];
  /** The light that plays about the vehicle; may be empty. */
  effName: string;
}

export class VehicleInscriptionRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleInscriptionRef>('VehicleInscriptionRef');
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'vehicleId', true);
  readonly maxOrder = Math.max(0, ...this.rows.values().map(({ order }) => order));

  /** In ascending order. */
  getListByVehicleId(itemRefId: number): readonly VehicleInscriptionRef[] {
    return this.lists.get(itemRefId) ?? [];
  }

  getRefByOrder(itemRefId: number, order: number) {
    return this.getListByVehicleId(itemRefId).find((row) => row.order === order) ?? null;
  }

  /** The highest that is active at this echo level. */
  getRefByEffLv(itemRefId: number, effectLevel: number) {
    return this.getListByVehicleId(itemRefId).findLast((row) => row.order <= effectLevel + 1) ?? null;
  }

  /** All echoes of the kind up to this one. */
  getGmTotalEff(refId: number) {
    const own = this.rows.get(refId);
    const rows = own ? this.getListByVehicleId(own.vehicleId).filter((row) => row.order <= own.order) : [];
    return FightAttributionVO.sum(rows.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
  }
}
