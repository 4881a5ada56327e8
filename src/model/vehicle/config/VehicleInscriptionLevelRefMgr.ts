/** The levels of inscriptions: each part of a vehicle climbs a chain of rows. */
import { RefLoader } from '../../../core/config/RefLoader';
import { Lang } from '../../../core/text/Lang';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleInscriptionLevelRef {
  refId: number;
  /** One of `VehicleEpigraphType`. */
  partId: number;
  /** Several rows follow each other within a grade. */
  order: number;
  /** How the grade is called, and how far it is. */
  name: string;
  /** 0 at the top. */
  nextId: number;
  /** Of the next row, as an item string. */
  cost: string;
  /** All that the part gives. */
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

  /** The rows that lead to one, from the first on; with itself if wanted. */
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
