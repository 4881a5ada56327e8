/** Data table of the seven-day sign-in (七日签到): rewards for the first seven days on which the player logs in. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SevenSignRef {
  /** Number of the day, from 1 to 7. */
  refId: number;
  /** Id of an item, as text. The screen shows the picture of this item for the day. */
  icon: string;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class SevenSignRefMgr {
  static get it() {
    return single(this);
  }

  readonly sevenSignRefDict = RefLoader.it.gainDict<SevenSignRef>('SevenSignRef');

  getSevenSignRefById(day: number) {
    return this.sevenSignRefDict.get(day);
  }

  getAllRefs() {
    return this.sevenSignRefDict.values().sort((a, b) => a.refId - b.refId);
  }
}
