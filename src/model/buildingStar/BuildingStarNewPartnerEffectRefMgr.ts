/** What partners add to a star's score. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { type BuildingStarNewPartnerEffectRef, partnerBonus } from './partnerBonus';

export class BuildingStarNewPartnerEffectRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<BuildingStarNewPartnerEffectRef>('BuildingStarNewPartnerEffectRef') ?? [];

  /** In percent. */
  getAddition(matches: number, star: number, order: number) {
    return partnerBonus(this.rows, matches, star, order);
  }
}
