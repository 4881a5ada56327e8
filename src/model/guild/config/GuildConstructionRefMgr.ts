/** Data table of the guild donations (营造司): what members can donate, and what they get for it. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConstructionRef {
  refId: number;
  name: string;
  /** Experience that the guild gains from one donation. */
  guildExp: number;
  /** How often a member can make this donation per day. */
  count: number;
  /** Reward for the member who donates, as an item string such as "1_100002_50". */
  reward: string;
  cost: string;
  /** Id of the monthly card that makes this donation free. */
  monthlyCardId: number;
  /** Minutes that the member must wait before the next donation. */
  cd: number;
}

export class GuildConstructionRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildConstructionRef>('GuildConstructionRef');

  getGuildConstructionRefById(refId: number) {
    return this.rows.get(refId);
  }
}
