/** The boxes that a day of donations fills for every member. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConstructionBoxRef {
  refId: number;
  /** The day's guild experience that opens it. */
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

  /** The lowest first. */
  getList() {
    return this.rows.values();
  }
}
