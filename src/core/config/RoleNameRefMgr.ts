/** Family names and given names from which new players' names are drawn. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface RoleNameRef {
  /** The family name; the two columns are lists of their own, and the shorter one ends in empty texts. */
  xing: string;
  /** The given name. */
  ming: string;
}

export class RoleNameRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<RoleNameRef>('RoleNameRef') ?? [];

  getRoleNameRefList() {
    return this.rows;
  }
}
