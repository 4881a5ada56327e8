/** Gift of flowers from one player to another. */
import type { CmdFriendFlowerLogVO } from '../../gen/proto/friend_pb';

export class FriendFlowerLogVO {
  friendFlowerLogVO!: CmdFriendFlowerLogVO;
  /** True if the player got these flowers, and hasn't looked at them yet. */
  isNew = false;

  static create(record: CmdFriendFlowerLogVO, isNew = false) {
    const log = new FriendFlowerLogVO();
    log.setFriendFlowerLogVO(record);
    log.isNew = isNew;
    return log;
  }

  setFriendFlowerLogVO(record: CmdFriendFlowerLogVO) {
    this.friendFlowerLogVO = record;
  }
}
