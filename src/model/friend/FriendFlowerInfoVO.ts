/** Total of the flowers that the player and one friend have sent each other. */
import type { CmdFriendBaseVO, CmdFriendFlowerInfoVO, CmdFriendFlowerRecordVO } from '../../gen/proto/friend_pb';

export class FriendFlowerInfoVO {
  /** Friendship points between the player and this friend, copied from the list of friends. */
  friendValue = 0;
  private player: CmdFriendBaseVO | undefined;
  private sent: CmdFriendFlowerRecordVO[] = [];
  private got: CmdFriendFlowerRecordVO[] = [];

  setSendFriendFlowerInfoVO({ playerInfo, countInfo }: CmdFriendFlowerInfoVO) {
    this.player = playerInfo ?? this.player;
    this.sent = countInfo;
  }

  setGetFriendFlowerInfoVO({ playerInfo, countInfo }: CmdFriendFlowerInfoVO) {
    this.player = playerInfo ?? this.player;
    this.got = countInfo;
  }

  /** Returns the flowers that the player has sent. Callers add new flowers to this list, so it isn't a copy. */
  getSendCountInfo() {
    return this.sent;
  }

  /** Returns the flowers that the player has received. Callers add new flowers to this list, so it isn't a copy. */
  getGetCountInfo() {
    return this.got;
  }

  getPlayerInfo() {
    return this.player;
  }
}
