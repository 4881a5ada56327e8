/** The ranks that a player rises through. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PlayerIdentityRef {
  /** Ranks are numbered without gaps; the one without a follower is the highest. */
  identityRefId: number;
  name: string;
  /** What rising from this rank gives, as an item string. */
  reward: string;
  /** The rank's description, as markup. */
  dec: string;
  /** The bonus on the shops' income in ten-thousandths. */
  effect: number;
  /** The longest time away that the shops earn for, in seconds. */
  lastOfflineTime: number;
  /** As an item string. */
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
