/** Data table of limits for badges (red dots), such as how many arena tickets the player needs before a badge shows. */
import { RefLoader } from '../core/config/RefLoader';
import type { EnumRp } from '../core/defs/EnumRp';
import { single } from '../framework/single';

export interface RedpointRef {
  type: EnumRp;
  count: number;
}

export class RpRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<RedpointRef>('RedpointRef', '${type}');

  getRefCount(type: EnumRp) {
    return this.rows.get(type)?.count ?? 0;
  }

  greaterEqual(value: number, type: EnumRp) {
    return value >= this.getRefCount(type);
  }
}
