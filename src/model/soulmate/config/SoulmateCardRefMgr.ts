/** The soulmates' cards; each is an item of the same id. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateCardRef {
  refId: number;
  soulmateRefId: number;
  name: string;
  desc: string;
  /** The level that brings the other picture, 0 for none. */
  colorEggLevel: number;
}

export class SoulmateCardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateCardRef>('SoulmateCardRef');

  getSoulmateCardRefById(cardRefId: number) {
    return this.rows.get(cardRefId);
  }
}
