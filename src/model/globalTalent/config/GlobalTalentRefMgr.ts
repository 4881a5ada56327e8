/**
 * Data table of famous talents (君山会), characters whom players visit in several cities to befriend them and get rewards.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentRef {
  talentRefId: number;
  /** ID of the city where this character lives, or 0 for no city. */
  cityRefId: number;
  /**
   * Each city has a soulmate, whom the player befriends. When their intimacy reaches this number, this character is
   * unlocked.
   */
  soulMateIntimacy: number;
  /** Position of this character in the city's list. */
  sort: number;
}

export class GlobalTalentRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GlobalTalentRef>('GlobalTalentRef', '${talentRefId}');
  private readonly cities = RefLoader.it.formatRefD1(this.rows.values(), 'cityRefId', true);

  getRefs() {
    return this.rows.values();
  }

  getGlobalTalentRefById(talentRefId: number) {
    return this.rows.get(talentRefId);
  }

  getGlobalTalentRefByCity(cityRefId: number): readonly GlobalTalentRef[] {
    return this.cities.get(cityRefId) ?? [];
  }
}
