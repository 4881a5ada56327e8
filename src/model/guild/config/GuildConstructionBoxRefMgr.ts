/** Data table of the chests that members can open when the guild has received enough donations in a day. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConstructionBoxRef {
  refId: number;
  /** Experience that the guild must gain in a day to unlock the chest. */
  targetDailyGuildExp: number;
  reward: string;
}

export class GuildConstructionBoxRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildConstructionBoxRef>('GuildConstructionBoxRef');

  getGuildConstructionBoxRefById(refId: number) {
    return this.rows.get(refId);
  }

  /** Returns the chests in the order in which they are unlocked. */
  getList() {
    return this.rows.values();
  }
}
