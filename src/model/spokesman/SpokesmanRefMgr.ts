/** The spokesman's powers; there is one row. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRef {
  refId: number;
  /** How long she silences somebody, in minutes. */
  shutupT: number;
  /** How long she keeps somebody from giving and getting flowers, in minutes. */
  restrictionT: number;
  /** So many friends get a red packet each day. */
  exclusiveC: number;
  /** What comes with the title, as rich text. */
  privilegeDesc: string;
}

export class SpokesmanRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<SpokesmanRef>('SpokesmanRef') ?? [];

  getAllRefs() {
    return this.rows;
  }
}
