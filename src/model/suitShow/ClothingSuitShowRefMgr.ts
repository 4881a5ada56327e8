/** The themes of the suit show. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ClothingSuitShowRef {
  clothingSuitShowRefId: number;
  name: string;
  /** The suits that it favours, a row of `ClothingSuitTypeRef`. */
  suitTypeRefId: number;
  /** What a minute brings, as an item string. */
  showReward: string;
}

export class ClothingSuitShowRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingSuitShowRef>('ClothingSuitShowRef', '${clothingSuitShowRefId}');

  getRefs() {
    return this.rows.values();
  }

  getClothingSuitShowRefById(id: number) {
    return this.rows.get(id);
  }
}
