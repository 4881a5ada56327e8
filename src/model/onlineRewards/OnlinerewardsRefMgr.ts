/** How long a day she has to be there for each reward. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface OnlinerewardsRef {
  refId: number;
  onlineminute: number;
  /** Guests of honour from this level on get it twice. */
  vipLevel: number;
  /** As an item string; the first item is shown. */
  reward: string;
  /** Shown until its time has come. */
  desc: string;
}

export class OnlinerewardsRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<OnlinerewardsRef>('OnlinerewardsRef');

  getRefs() {
    return this.rows.values();
  }

  getRef(refId: number) {
    return this.rows.get(refId);
  }
}
