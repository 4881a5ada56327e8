/** Data table of the online time rewards (在线奖励), which players claim for the time spent in the game today. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface OnlinerewardsRef {
  refId: number;
  /** Minutes that the player must spend in the game on one day. */
  onlineminute: number;
  /** VIP level from which players can claim the reward a second time. */
  vipLevel: number;
  /** Items of the reward, such as "1_100002_50" for 50 diamonds. The screen shows only the first one. */
  reward: string;
  /** Text that is shown until the reward can be claimed. */
  desc: string;
}

export class OnlinerewardsRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<OnlinerewardsRef>(
    'OnlinerewardsRef',
    undefined,
    (a, b) => a.onlineminute - b.onlineminute,
  );

  getRefs() {
    return this.rows.values();
  }

  getRef(refId: number) {
    return this.rows.get(refId);
  }
}
