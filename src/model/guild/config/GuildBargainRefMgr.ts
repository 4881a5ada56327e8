/** The pack that a guild's members make cheaper together. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBargainRef {
  refId: number;
  /** So many may bargain. */
  limit: number;
  /** Seconds from its start. */
  duration: number;
  /** In diamonds. */
  price: number;
  reward: string;
  /** What the seller says to who has bargained, in the dialog and right afterwards. */
  dialogue1: string;
  dialogue2: string;
}

export class GuildBargainRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildBargainRef>('GuildBargainRef');

  getAllRefs() {
    return this.rows.values();
  }
}
