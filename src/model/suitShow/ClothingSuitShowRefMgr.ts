/**
 * Data table of the suit show's themes (服饰展). Players put suits on show to earn items, and suits that match the theme
 * earn more.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ClothingSuitShowRef {
  clothingSuitShowRefId: number;
  name: string;
  /**
   * Suits of this type match the theme of the show, so they earn more. The number is an id in `ClothingSuitTypeRef`.
   */
  suitTypeRefId: number;
  /** Items that the show earns per minute, without the bonuses of its suits. Written as "type_id_count". */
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
