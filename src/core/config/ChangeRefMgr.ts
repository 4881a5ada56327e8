/** Data table of texts that tell players what has changed their income and power (变更消息). */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ChangeRef {
  refId: number;
  name: string;
  /** Text with placeholders such as "{0}". */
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
