/** Data table of family names and given names, from which the client makes random names for new players. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface RoleNameRef {
  /**
   * Family name. It doesn't belong to the given name in the same row: the client combines any two names. Empty in the
   * last rows if there are fewer family names than given names.
   */
  xing: string;
  /** Given name. */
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
