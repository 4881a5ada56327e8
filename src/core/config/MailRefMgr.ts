/** Data table with the greeting and the signature of each kind of mail. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface MailRef {
  refId: number;
  mailHead: string;
  signature: string;
}

export class MailRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<MailRef>('MailRef');

  getMailRef(refId: number) {
    return this.rows.get(refId);
  }
}
