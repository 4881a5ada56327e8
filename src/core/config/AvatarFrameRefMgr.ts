/** The frames around players' portraits; their ids are item ids. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface AvatarFrameRef {
  avatarFrameRefId: number;
  desc: string;
  /** How long it lasts, 0 for ever. */
  validDays: number;
  sort: number;
  icon: string;
}

export class AvatarFrameRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<AvatarFrameRef>('AvatarFrameRef', '${avatarFrameRefId}');

  getAvatarFrameRefById(id: number) {
    return this.rows.get(id);
  }

  /** A list that the caller may sort. */
  getAllAvatarFrameRef() {
    return this.rows.values();
  }
}
