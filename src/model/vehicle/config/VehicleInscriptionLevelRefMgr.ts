/** Data table of inscriptions (铭刻) on the parts of a vehicle. Players upgrade inscriptions for higher bonuses. */
import { RefLoader } from '../../../core/config/RefLoader';
import { Lang } from '../../../core/text/Lang';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleInscriptionLevelRef {
  refId: number;
  /** Part of the vehicle, from `VehicleEpigraphType`. */
  partId: number;
  /** Grade of the inscription, from 1 on. Each grade has several steps. */
  order: number;
  /** Name of the inscription at this step, such as "豪华·2" for the second step of the third grade. */
  name: string;
  /** Id of the data row for the inscription's next step, 0 if this is the last step. */
  nextId: number;
  /** Price of upgrading the inscription to the next step, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Total bonuses of the inscription at this step. */
  effect: EffectRow[];
}

export class VehicleInscriptionLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleInscriptionLevelRef>('VehicleInscriptionLevelRef');
  private readonly before = new Map(this.rows.values().map((row) => [row.nextId, row]));

  getVehicleInscriptionLevelRefById(refId: number) {
    return this.rows.get(refId);
  }

  getVehicleInsLevelAttr(refId: number) {
    return FightAttributionVO.parseByArr(this.rows.get(refId)?.effect);
  }

  /**
   * Returns the data rows of all steps before the step `refId`, the lowest first. If `withItself` is true, the row of
   * `refId` comes last.
   */
  findPreVehicleInscriptionLevelRefList(refId: number, withItself: boolean): VehicleInscriptionLevelRef[] {
    const own = this.rows.get(refId);
    const rows = own && withItself ? [own] : [];
    for (let row = this.before.get(refId); row; row = this.before.get(row.refId)) rows.unshift(row);
    return rows;
  }

  getOrderName(order: number): string {
    return [Lang.p162, Lang.p163, Lang.p164, Lang.p165, Lang.p166, Lang.p167][order - 1] ?? '';
  }
}
