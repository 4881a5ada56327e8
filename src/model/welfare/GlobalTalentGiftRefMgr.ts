/** The day's express gifts, each of which can be signed for in its own window. */
import { RefLoader } from '../../core/config/RefLoader';
import { Second } from '../../core/defs/Constants';
import { single } from '../../framework/single';

export interface GlobalTalentGiftRef {
  refId: number;
  /** Start and end in seconds of the server's day, joined by "_". */
  rewardTime: string;
  /** As an item string; the first item is the gift. */
  reward: string;
}

/** Start and end in milliseconds of the day. */
export const windowOf = ({ rewardTime }: GlobalTalentGiftRef) =>
  rewardTime.split('_').map((seconds) => Number(seconds) * Second) as [start: number, end: number];

/** Both ends count. */
export function isInWindow(row: GlobalTalentGiftRef, timeOfDay: number) {
  const [start, end] = windowOf(row);
  return start <= timeOfDay && timeOfDay <= end;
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
