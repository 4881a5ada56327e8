/** What soulmates like to be given. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateGiftRef {
  /** The item. */
  refId: number;
  /** Those who like it best. */
  soulmateIds: number[];
  /** What it brings with others; only the server reckons with it. */
  intimacy: number;
}

export class SoulmateGiftRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateGiftRef>('SoulmateGiftRef');

  getSoulmateGiftRefById(itemRefId: number) {
    return this.rows.get(itemRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
