/** What soulmates tell of their lives, piece by piece. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateBiographyRef {
  refId: number;
  soulmateId: number;
  /** The title and the story, joined by "_". */
  content: string;
  /** What unlocks it, as a text and as a level of intimacy. */
  desc: string;
  intimacyLevel: number;
  /** An item string. */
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
