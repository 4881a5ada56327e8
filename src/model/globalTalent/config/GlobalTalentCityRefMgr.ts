/** The cities where famous talents live, each the home of a soulmate. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentCityRef {
  refId: number;
  name: string;
  desc: string;
  /** Who is called the city's host. */
  master: string;
  soulMateRefId: number;
  /** The player's level that opens the gates. */
  unlockLevelRefId: number;
}

export class GlobalTalentCityRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GlobalTalentCityRef>('GlobalTalentCityRef');

  getRefs() {
    return this.rows.values();
  }

  getGlobalTalentCityRefById(cityRefId: number) {
    return this.rows.get(cityRefId);
  }
}
