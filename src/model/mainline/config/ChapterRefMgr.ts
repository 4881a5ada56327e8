/** The chapters of the story. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface ChapterRef {
  refId: number;
  name: string;
  /** The player's level that its levels need. */
  identityId: number;
  /** The day since the server's opening from which it is open. */
  openCondition: number;
  desc: string;
}

export class ChapterRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ChapterRef>('ChapterRef');

  getChapterRefById(chapterId: number) {
    return this.rows.get(chapterId);
  }
}
