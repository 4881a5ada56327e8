/** The titles that come with what was paid. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface CustomRumorRef {
  refId: number;
  name: string;
  desc: string;
  /** The title's item. */
  title: number;
  /** What must have been paid in all. */
  payAmount: number;
  /** As item strings: once with the title, and each day from then on. */
  targetReward: string;
  dailyReward: string;
}

export class CustomRumorRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<CustomRumorRef>('CustomRumorRef');

  getRefs() {
    return this.rows.values();
  }

  getRef(refId: number) {
    return this.rows.get(refId);
  }
}
