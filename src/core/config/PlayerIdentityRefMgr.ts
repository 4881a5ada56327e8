/** Data table of merchant ranks, the steps of the player's career (身份). */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PlayerIdentityRef {
  /** Id of the merchant rank. The next higher rank always has the next number. */
  identityRefId: number;
  name: string;
  /** Reward for the promotion from this merchant rank to the next one, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Description of the merchant rank, as markup. */
  dec: string;
  /** Bonus on the income of the player's shops, in ten-thousandths. */
  effect: number;
  /** Longest time for which the shops earn coins while the player is away, in seconds. */
  lastOfflineTime: number;
  /** Reward that players with this merchant rank can claim each day, such as "1_100002_50" for 50 diamonds. */
  dailyReward: string;
}

export class PlayerIdentityRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PlayerIdentityRef>('PlayerIdentityRef', '${identityRefId}');

  getPlayerIdentityRefById(identityRefId: number) {
    return this.rows.get(identityRefId);
  }

  getPlayerIdentityRefList() {
    return this.rows.values();
  }
}
