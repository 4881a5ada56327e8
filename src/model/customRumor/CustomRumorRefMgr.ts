/** Data table of the payment titles (名动江湖), which players get when they have paid certain sums. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface CustomRumorRef {
  refId: number;
  name: string;
  desc: string;
  /** ID of the honorary title that the player gets. Titles are items. */
  title: number;
  /** How much the player must have paid in total, in yuan. */
  payAmount: number;
  /** Items that players get once, together with the honorary title `title`. "1_100002_50" means 50 diamonds. */
  targetReward: string;
  /**
   * Items that players with the honorary title `title` can claim every day, from the day after they got it.
   * "1_100002_50" means 50 diamonds.
   */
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
