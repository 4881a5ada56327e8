/** Data table of aureoles (光环), which raise the attributes of talents (staff members). Each level has its own row. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentAureoleRef {
  /** Quality of the talents whose attributes this aureole raises. */
  order: number;
  refId: number;
  level: number;
  name: string;
  /** File name of the picture in "ui/skill/". */
  icon: string;
  /** Price of the next level, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Attributes that this level adds to those of the lower levels. */
  effect: EffectRow[];
}

export class TalentAureoleRefMgr {
  static get it() {
    return single(this);
  }

  readonly dict = RefLoader.it.gainDict<TalentAureoleRef>('TalentAureoleRef', '${order}_${refId}_${level}');
  private readonly orders = new Set(this.dict.values().map((row) => row.order));

  getAllRefs() {
    return this.dict.values();
  }

  getRefById(order: number, refId: number, level: number) {
    return this.dict.get(`${order}_${refId}_${level}`);
  }

  inAureoleOrder(order: number) {
    return this.orders.has(order);
  }
}
