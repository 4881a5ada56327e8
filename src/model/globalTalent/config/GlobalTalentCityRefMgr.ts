/**
 * Data table of the cities where players visit people called famous talents (君山会). Each city belongs to a soulmate, a
 * character whose affection players win.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GlobalTalentCityRef {
  refId: number;
  name: string;
  desc: string;
  /** Title of the city's ruler, such as "金陵府尹" (the prefect of Jinling). */
  master: string;
  soulMateRefId: number;
  /** Level that the player needs to enter the city. */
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
