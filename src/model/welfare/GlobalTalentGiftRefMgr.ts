/** The day's express gifts, each of which can be signed for in its own window. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface GlobalTalentGiftRef {
  refId: number;
  /** Start and end in seconds of the server's day, joined by "_". */
  rewardTime: string;
  /** As an item string; the first item is the gift. */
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
