/** Data table of the story's chapters. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface ChapterRef {
  refId: number;
  name: string;
  /** Player level that the chapter requires. */
  identityId: number;
  /** Day from which the chapter is open, counted from the opening of the server. The first day is 1. */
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
