/** The server's record of one step in the new-player guide. */
import { GuideNewRefMgr } from './GuideNewRefMgr';

export class GuideServerVO {
  constructor(
    readonly guideId: number,
    readonly groupId: number,
    /** How many times the player has done the step. */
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
