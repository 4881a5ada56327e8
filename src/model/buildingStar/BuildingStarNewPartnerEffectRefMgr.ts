/**
 * Data table of the bonus that partners add to the score in the star tower's auditions. Partners are talents (staff
 * members). Their bonus depends on how many of their character traits the theatre play asks for.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { type BuildingStarNewPartnerEffectRef, partnerBonus } from './partnerBonus';

export class BuildingStarNewPartnerEffectRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef') ?? [];

  /**
   * Returns how much a partner adds to the score, in percent. `matches` is how many of the partner's character traits
   * the theatre play asks for.
   */
  getAddition(matches: number, star: number, order: number) {
    return partnerBonus(this.rows, matches, star, order);
  }
}
