/** Data table with the privileges of the spokesman (代言人), such as bans for other players. It has only one row. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRef {
  refId: number;
  /** How long a ban from the chat's world channel lasts, in minutes. */
  shutupT: number;
  /** How long a ban from sending and getting flowers lasts, in minutes. */
  restrictionT: number;
  /** How many friends the spokesman can give a red packet to each day. */
  exclusiveC: number;
  /** Description of the privileges, with markup. */
  privilegeDesc: string;
}

export class SpokesmanRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<SpokesmanRef>('SpokesmanRef') ?? [];

  getAllRefs() {
    return this.rows;
  }
}
