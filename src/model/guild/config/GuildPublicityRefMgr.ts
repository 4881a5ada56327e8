/** The streets in which a guild praises itself. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityRef {
  refId: number;
  name: string;
  desc: string;
  /** Its picture. */
  img: string;
  /** How grand the street is, from 1 to 5. */
  order: number;
  /** So many runs of all members. */
  count: number;
  singleCost: string;
  coopCost: string;
  /** What a run may bring. */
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
