/**
 * Data table of echoes (共鸣): bonuses that the player can activate when all inscriptions of a vehicle have a certain
 * grade.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleInscriptionRef {
  refId: number;
  vehicleId: number;
  name: string;
  /** Grade that all inscriptions of the vehicle need before the player can activate this bonus. Grades start at 1. */
  order: number;
  effect: EffectRow[];
  /** Name of the light effect around the vehicle, empty for none. */
  effName: string;
}

export class VehicleInscriptionRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleInscriptionRef>(
    'VehicleInscriptionRef',
    undefined,
    (a, b) => a.order - b.order,
  );
  private readonly lists = RefLoader.it.formatRefD1(this.rows.values(), 'vehicleId', true);
  readonly maxOrder = Math.max(0, ...this.rows.values().map(({ order }) => order));

  /** Returns the echoes (bonuses for good inscriptions) of a kind of vehicle, the lowest grade first. */
  getListByVehicleId(itemRefId: number): readonly VehicleInscriptionRef[] {
    return this.lists.get(itemRefId) ?? [];
  }

  getRefByOrder(itemRefId: number, order: number) {
    return this.getListByVehicleId(itemRefId).find((row) => row.order === order) ?? null;
  }

  /**
   * Returns the highest active echo (bonus for good inscriptions). An echo is active if its `order` is at most
   * `effectLevel + 1`.
   */
  getRefByEffLv(itemRefId: number, effectLevel: number) {
    return this.getListByVehicleId(itemRefId).findLast((row) => row.order <= effectLevel + 1) ?? null;
  }

  /** Returns the total of this echo (bonus for good inscriptions) and all lower echoes of the same kind of vehicle. */
  getGmTotalEff(refId: number) {
    const own = this.rows.get(refId);
    const rows = own ? this.getListByVehicleId(own.vehicleId).filter((row) => row.order <= own.order) : [];
    return FightAttributionVO.sum(rows.map(({ effect }) => FightAttributionVO.parseByArr(effect)));
  }
}
