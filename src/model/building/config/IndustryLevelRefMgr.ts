/** Data table of the levels of the player's shops: the price of each upgrade, and its effect on the shop. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface IndustryLevelRef {
  /** Level of the shop. */
  refId: number;
  /** Price of the next level as an item string, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Factor by which the income from workers is multiplied. */
  buffMultiple: number;
  /** Number of unlocked slots for talents (staff members). */
  seatNum: number;
}

export class IndustryLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<IndustryLevelRef>(
    'IndustryLevelRef',
    undefined,
    (a, b) => a.refId - b.refId,
  );

  /** Returns undefined if no shop can reach this level. */
  getIndustryLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
