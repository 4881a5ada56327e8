/** The wording of the notices that tell a player what changed while she was away. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChangeRef {
  refId: number;
  name: string;
  /** With places such as "{0}". */
  desc: string;
}

export class ChangeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ChangeRef>('ChangeRef');

  getRefById(refId: number) {
    return this.rows.get(refId);
  }
}
