/** Data table with the settings of the fashion competition (时装大赛), where players enter outfits and vote for others. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FashionCompetitionRef {
  refId: number;
  /** When voting begins each week, in seconds after the beginning of Monday. */
  likeTime: number;
  /**
   * When voting begins in the server's first week, in seconds after the beginning of the day on which the server
   * opened.
   */
  likeTime2: number;
  /** How many times a player has to vote before they can claim a reward. */
  likeRewardCount: number;
  /** How many friends each player can vote for in a day. VIP players can vote for more. */
  friendLikeLimit: number;
  /** Text with which the owner of an outfit thanks the player for a vote. */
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
