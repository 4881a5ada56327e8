/**
 * Data table of the bonus that partners add to the score in the star tower's auditions. Partners are talents (staff
 * members). The bonus depends on how many of their character traits fit the theatre play.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { type BuildingStarNewPartnerEffectRef, partnerBonus } from './partnerBonus';

export class BuildingStarNewPartnerEffectRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = (
    RefLoader.it.gain<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef') ?? []
  ).sort((a, b) => a.refId - b.refId);

  /**
   * Returns how much a partner adds to the score, in percent. `matches` is the number of the partner's character traits
   * that fit the theatre play.
   */
  getAddition(matches: number, star: number, order: number) {
    return partnerBonus(this.rows, matches, star, order);
  }
}
