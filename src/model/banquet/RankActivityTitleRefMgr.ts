/** The titles of those who have led a contest; each has a place at the banquet. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RankActivityTitleRef {
  rankActivitytitleRefId: number;
  name: string;
  desc: string;
  /** 1: it is shown by a suit, whoever holds it. */
  isPic: number;
  /** That suit, and the name of its icon. */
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
