/** The settings of the fashion competition. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FashionCompetitionRef {
  refId: number;
  /** Seconds after Monday's midnight at which voting opens. */
  likeTime: number;
  /** In the server's first week: seconds after the midnight of its first day. */
  likeTime2: number;
  /** So many votes bring a reward. */
  likeRewardCount: number;
  /** Friends that everybody can like in a day. */
  friendLikeLimit: number;
  /** What she says who got a vote. */
  thanking: string;
}

export class FashionCompetitionRefMgr {
  static get it() {
    return single(this);
  }

  private readonly row = RefLoader.it.gainSingle<FashionCompetitionRef>('FashionCompetitionRef');

  getFashionCompetitionRef() {
    return this.row;
  }
}
