/** The ways to donate to the guild. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConstructionRef {
  refId: number;
  name: string;
  /** What one donation brings the guild. */
  guildExp: number;
  /** Donations a day. */
  count: number;
  /** For the donor, as an item string. */
  reward: string;
  cost: string;
  /** This month card makes it free. */
  monthlyCardId: number;
  /** Minutes between two donations. */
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
