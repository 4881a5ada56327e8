/** What the first seven days in the game bring. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SevenSignRef {
  /** The day, from 1 to 7. */
  refId: number;
  /** The item that the day is shown with, as a text. */
  icon: string;
  /** As an item string. */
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
