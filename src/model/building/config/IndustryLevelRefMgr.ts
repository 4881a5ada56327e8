/** What extending a shop costs and brings, by its level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface IndustryLevelRef {
  /** The level. */
  refId: number;
  /** What leads to the next one, as an item string. */
  cost: string;
  /** What its income is multiplied by. */
  buffMultiple: number;
  /** How many seats for talents are open. */
  seatNum: number;
}

export class IndustryLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<IndustryLevelRef>('IndustryLevelRef');

  /** Nothing above the highest level. */
  getIndustryLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
