/**
 * Data table of the talents (staff members) who help the player in the star tower's auditions for theatre roles: how
 * much each of them adds to the score.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { type BuildingStarNewPartnerEffectRef, partnerBonus } from './partnerBonus';

export class BuildingStarNewPartnerEffectRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef') ?? [];

  /** Returns how much a partner adds to the score, in percent. `matches` is the number of fitting character traits. */
  getAddition(matches: number, star: number, order: number) {
    return partnerBonus(this.rows, matches, star, order);
  }
}
