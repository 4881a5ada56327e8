/** Data table of texts that players can read before the login: agreements, privacy policy, age notice. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PreDescRef {
  id: number;
  /** Text as markup. Instead of a URL, a link in this text contains the id of the row that it opens. */
  desc: string;
  /** Title above the text. */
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
