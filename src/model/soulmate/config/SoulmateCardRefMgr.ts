/**
 * Data table of soulmate cards (知己卡牌), which players unlock to read a soulmate's memories. Each card is also an item
 * with the same ID.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateCardRef {
  refId: number;
  soulmateRefId: number;
  name: string;
  desc: string;
  /** Level that unlocks the card's second picture; 0 if there is none. */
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
