/** What the server remembers of a guide step. */
import { GuideNewRefMgr } from './GuideNewRefMgr';

export class GuideServerVO {
  constructor(
    readonly guideId: number,
    readonly groupId: number,
    /** How often it was done. */
    public count: number,
  ) {}

  get row() {
    return GuideNewRefMgr.it.getRef(this.guideId);
  }

  get order() {
    return this.row?.order ?? 0;
  }

  get isComplete() {
    return this.count >= (this.row?.exeCount ?? 0);
  }
}
