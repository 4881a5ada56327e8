/** Data table of the guild discount (众人砍价): members lower the price of a pack one by one, then buy it. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBargainRef {
  refId: number;
  /** How many members can lower the price. */
  limit: number;
  /** How long the pack is sold, in seconds. */
  duration: number;
  /** Price in diamonds, before any member has lowered it. */
  price: number;
  reward: string;
  /** What the pack's seller says in a speech bubble after the player has lowered the price. */
  dialogue1: string;
  /** What the pack's seller says in the dialog that opens after the player has lowered the price. */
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
