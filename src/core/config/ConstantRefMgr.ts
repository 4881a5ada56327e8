/** Data table of game constants. Each value is a text that the calling code has to parse. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ConstantRef {
  refId: string;
  value: string;
}

export class ConstantRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ConstantRef>('ConstantRef');

  getConstantRefById(key: string) {
    return this.rows.get(key);
  }
}
