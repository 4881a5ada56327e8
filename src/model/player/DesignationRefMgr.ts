/** The titles that players may earn; their ids are item ids. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

/** A flat value, and a ratio in ten-thousandths. */
export type Bonus = readonly [value: number, ratio: number];

export interface DesignationRef {
  designationRefId: number;
  desc: string;
  /** How long it lasts, 0 for ever. */
  validDays: number;
  sort: number;
  /** The animation that shows it; a picture does where it is empty. */
  spine: string;
  icon: string;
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

  /** A list that the caller may sort. */
  getAllRef() {
    return this.rows.values();
  }
}
