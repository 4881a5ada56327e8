/** Data table of titles (称号), which players earn and can wear. The id of a title is also the id of its item. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** Bonus of a title: a fixed value, and a ratio in ten-thousandths. */
export type Bonus = readonly [value: number, ratio: number];

export interface DesignationRef {
  designationRefId: number;
  desc: string;
  /** How many days the title lasts, or 0 if it never ends. */
  validDays: number;
  sort: number;
  /** Animation that shows the player's title. If this is empty, a picture shows the title. */
  spine: string;
  icon: string;
  /** Bonus to the income of the player's shops. */
  operate: Bonus;
  minAtk: Bonus;
  maxAtk: Bonus;
  minHp: Bonus;
  maxHp: Bonus;
}

export class DesignationRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<DesignationRef>('DesignationRef', '${designationRefId}');

  getDesignationRefById(id: number) {
    return this.rows.get(id);
  }

  /** Returns a new array, which the caller can sort. */
  getAllRef() {
    return this.rows.values();
  }
}
