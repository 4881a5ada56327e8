/**
 * Data table of famous talents (君山会), characters whom players visit in several cities to befriend them and get rewards.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentRef {
  talentRefId: number;
  /** 0 if the talent lives in no city. */
  cityRefId: number;
  /** To visit this talent, the player needs this much intimacy with the soulmate (a character) of the same city. */
  soulMateIntimacy: number;
  /** Position in the city's list of talents. */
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
