/** Data table of error messages, which players read when the server refuses a request. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ResultCodeRef {
  /** Error code that the server sends. */
  refId: number;
  /** Message for the player. If it contains "{0}", the text that the server sends is shown instead. */
  tip: string;
}

export class ResultCodeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ResultCodeRef>('ResultCodeRef');

  getResultCodeRefById(code: number | string) {
    return this.rows.get(code);
  }
}
