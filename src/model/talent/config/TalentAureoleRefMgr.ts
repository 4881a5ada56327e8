/** The aureoles of each order; what a level costs to leave, and what it adds to those below. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';

export interface TalentAureoleRef {
  order: number;
  refId: number;
  level: number;
  name: string;
  /** The picture's name below "ui/skill/". */
  icon: string;
  /** What leads to the next level, as an item string. */
  cost: string;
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
