/** Data table of the soulmates' life stories. The player unlocks one part after another. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateBiographyRef {
  refId: number;
  soulmateId: number;
  /** Title and text, separated by "_". */
  content: string;
  /** Text that says how to unlock this part of the life story. */
  desc: string;
  /** Intimacy level that unlocks this part of the life story. */
  intimacyLevel: number;
  /** Reward for reading this part of the life story, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class SoulmateBiographyRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateBiographyRef>('SoulmateBiographyRef');

  getById(refId: number) {
    return this.rows.get(refId);
  }
}
