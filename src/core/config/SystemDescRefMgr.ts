/** The rules of each feature, as its help dialog shows them. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface SystemDescRef {
  /** One of `eSysType`. */
  refId: number;
  /** Markup: sections end in "<br><br>"; in each, "_" parts the heading from the lines. */
  desc: string;
}

export class SystemDescRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SystemDescRef>('SystemDescRef');

  getSystemDescRefById(refId: number) {
    return this.rows.get(refId);
  }
}
