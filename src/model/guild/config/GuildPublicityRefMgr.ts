/** Data table of the streets in which members promote their guild (长街宣传). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityRef {
  refId: number;
  name: string;
  desc: string;
  /** Name of the street's picture. */
  img: string;
  /** How good the street is for promoting the guild, from 1 (worst) to 5 (best). */
  order: number;
  /** How many times all members together can promote the guild in this street in a day. */
  count: number;
  singleCost: string;
  coopCost: string;
  /** Rewards that a player can get each time they promote the guild in this street. */
  publicityReward: string;
}

export class GuildPublicityRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildPublicityRef>('GuildPublicityRef');

  getGuildPublicityRef(refId: number) {
    return this.rows.get(refId);
  }
}
