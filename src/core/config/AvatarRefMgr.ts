/** Data table of the portraits that players can choose. Each portrait is also an item with the same id. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface AvatarRef {
  avatarRefId: number;
  desc: string;
  sort: number;
  icon: string;
}

export class AvatarRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<AvatarRef>('AvatarRef', '${avatarRefId}');

  getAvatarRefById(id: number) {
    return this.rows.get(id);
  }

  /** Returns a new array, which the caller may sort. */
  getAllAvatarRef() {
    return this.rows.values();
  }
}
