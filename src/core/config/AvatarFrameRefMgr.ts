/** Data table of the frames around players' portraits. Each frame is also an item with the same id. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface AvatarFrameRef {
  avatarFrameRefId: number;
  desc: string;
  /** Days until the player loses the frame; 0 if they keep it. */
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

  /** Returns a new array, which the caller may sort. */
  getAllAvatarFrameRef() {
    return this.rows.values();
  }
}
