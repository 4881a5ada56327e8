/** Data table for the dialog that explains how to raise the intimacy with a soulmate. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eObtainType } from '../../../core/defs/eObtainType';
import { single } from '../../../framework/single';

export interface SoulmateObtainRef {
  refId: eObtainType;
  /** Text of the dialog, with markup. */
  desc: string;
  /** Links to other screens, in the same form as `obtainMethod` of an item. */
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
