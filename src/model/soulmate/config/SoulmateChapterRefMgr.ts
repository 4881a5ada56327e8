/** Data table of the soulmate chapters (蜜会), where players read a soulmate's story scenes and pass outfit contests. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateChapterRef {
  refId: number;
  soulmateRefId: number;
  /** ID of the previous chapter; 0 for a soulmate's first one. */
  preChapterRefId: number;
  /** ID of the next chapter; 0 for a soulmate's last one. */
  nextChapterRefId: number;
  name: string;
  desc: string;
  /** How much intimacy with the soulmate unlocks the chapter. */
  targetIntimacy: number;
  /** Reward for all stars of the chapter, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class SoulmateChapterRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateChapterRef>('SoulmateChapterRef');

  getSoulmateChapterRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
