/**
 * Data table of the titles for winners of ranking contests. The winners also attend a banquet, where other players ask
 * them for advice.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RankActivityTitleRef {
  rankActivitytitleRefId: number;
  name: string;
  desc: string;
  /** 1 if winners with this title wear the suit `refId` at the winners' banquet, 0 if they wear their own clothes. */
  isPic: number;
  /** Id of the suit that ranking contest winners with this title wear at their banquet. Only used if `isPic` is 1. */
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
