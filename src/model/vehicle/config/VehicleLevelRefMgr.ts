/** Data table of vehicle levels: the bonuses at each level, and the price of the next one. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { type EffectRow, FightAttributionVO } from '../../talent/FightAttributionVO';

export interface VehicleLevelRef {
  /** The kind of vehicle. */
  refId: number;
  level: number;
  /** Total bonuses of the vehicle at this level. */
  effect: EffectRow[];
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. */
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
