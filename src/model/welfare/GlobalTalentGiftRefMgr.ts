/** Data table of the gifts of the day (名士速递). Players can claim each gift only during certain hours. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface GlobalTalentGiftRef {
  refId: number;
  /** When the gift can be claimed: start and end in seconds since midnight, joined by "_". */
  rewardTime: string;
  /** Item string, such as "1_100002_50" for 50 diamonds. The screen shows only its first item. */
  reward: string;
}

export class GlobalTalentGiftRefMgr {
  static get it() {
    return single(this);
  }

  private readonly gifts = RefLoader.it.gainDict<GlobalTalentGiftRef>('GlobalTalentGiftRef');

  getAllRefs() {
    return this.gifts.values();
  }
}
