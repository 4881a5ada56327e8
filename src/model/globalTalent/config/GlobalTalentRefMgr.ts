/** Talents whom the player visits in their city. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentRef {
  talentRefId: number;
  /** 0 for none. */
  cityRefId: number;
  /** The intimacy of the city's soulmate that opens her door. */
  soulMateIntimacy: number;
  /** Her place in the city's list. */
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
