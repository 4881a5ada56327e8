/** The texts that are shown before login: agreements, privacy policy, age notice. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PreDescRef {
  id: number;
  /** Markup; a link's address is the id of another row. */
  desc: string;
  /** The title. */
  name: string;
}

export class PreDescRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PreDescRef>('PreDescRef', '${id}');

  getDescRefById(id: number | string) {
    return this.rows.get(id);
  }
}
