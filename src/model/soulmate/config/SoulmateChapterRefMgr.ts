/** The chapters of the honey clubs. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateChapterRef {
  refId: number;
  soulmateRefId: number;
  /** 0 at the ends. */
  preChapterRefId: number;
  nextChapterRefId: number;
  name: string;
  desc: string;
  /** The intimacy that opens it. */
  targetIntimacy: number;
  /** An item string, for all stars. */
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
