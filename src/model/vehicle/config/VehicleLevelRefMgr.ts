/** What each level of a vehicle gives, and what leads to the next. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleLevelRef {
  /** The kind of vehicle. */
  refId: number;
  level: number;
  /** All that the vehicle gives at this level. */
  effect: EffectRow[];
  /** Of the next level, as an item string. */
  cost: string;
}

export class VehicleLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VehicleLevelRef>('VehicleLevelRef', '${refId}_${level}');

  getLvRef(itemRefId: number, level: number) {
    return this.rows.get(`${itemRefId}_${level}`);
  }

  getLvEff(itemRefId: number, level: number, attrType: number): number {
    return this.getLvRef(itemRefId, level)?.effect.find(([type]) => type === attrType)?.[1] ?? 0;
  }

  getLvEffVo(itemRefId: number, level: number) {
    const row = this.getLvRef(itemRefId, level);
    return row ? FightAttributionVO.parseByArr(row.effect) : undefined;
  }
}
