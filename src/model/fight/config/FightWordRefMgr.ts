/** Data table of the speech bubbles that fighters show when they strike. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

interface FightWordRef {
  /** ID of the talent (staff member) who says the words, or 0 for all talents without their own data row. */
  refId: number;
  words: string[];
}

export class FightWordRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<FightWordRef>('FightWordRef');

  getFightWord(talentId: number): string {
    const words = (this.rows.get(talentId) ?? this.rows.get(0))?.words ?? [''];
    return words[talentId % words.length];
  }
}
