/** What the player is told when the server refuses a request. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ResultCodeRef {
  /** The server's error code. */
  refId: number;
  /** With "{0}" where the server adds a text of its own. */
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
