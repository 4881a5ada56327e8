/** The portraits that players may show; their ids are item ids. */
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

  /** A list that the caller may sort. */
  getAllAvatarRef() {
    return this.rows.values();
  }
}
