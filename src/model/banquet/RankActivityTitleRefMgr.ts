/** Data table of the titles for winners of ranking contests. Each winner attends the winners' banquet under a title. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RankActivityTitleRef {
  rankActivitytitleRefId: number;
  name: string;
  desc: string;
  /** 1 if the title has a suit of its own, which every winner wears at the banquet. */
  isPic: number;
  /** Id of the title's suit. */
  refId: number;
  backGround: string;
}

export class RankActivityTitleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<RankActivityTitleRef>(
    'RankActivityTitleRef',
    '${rankActivitytitleRefId}',
  );

  getAllRefs() {
    return this.rows.values();
  }

  getRankActivityTitleRefById(titleId: number) {
    return this.rows.get(titleId);
  }
}
