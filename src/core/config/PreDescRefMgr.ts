/** Data table of texts that players can read before the login: agreements, privacy policy, age notice. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PreDescRef {
  id: number;
  /** Text as markup. Links in the text contain the id of another row of this data table instead of a URL. */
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
