/** Data table of the rules of each feature, which players read in its help dialog. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface SystemDescRef {
  /** Id of the text, one of `eSysType`. */
  refId: number;
  /** Markup with "<br><br>" between sections. In each section, "_" separates the heading and the lines. */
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
