/** Ways to what the soulmates' screens ask for. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eObtainType } from '../../../core/defs/eObtainType';
import { single } from '../../../framework/single';

export interface SoulmateObtainRef {
  refId: eObtainType;
  /** Markup. */
  desc: string;
  /** Rows of the jump table, as items name them. */
  JumpId: (number | string)[];
}

export class SoulmateObtainRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateObtainRef>('SoulmateObtainRef');

  getSoulmateObtainRefById(type: eObtainType) {
    return this.rows.get(type);
  }
}
