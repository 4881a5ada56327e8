/** All flowers that went between the player and another, both ways. */
import type { CmdFriendBaseVO, CmdFriendFlowerInfoVO, CmdFriendFlowerRecordVO } from '../../gen/proto/friend_pb';

export class FriendFlowerInfoVO {
  /** How close the two are, as far as they are friends. */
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

  /** The records themselves: who adds to them changes the sum. */
  getSendCountInfo() {
    return this.sent;
  }

  getGetCountInfo() {
    return this.got;
  }

  getPlayerInfo() {
    return this.player;
  }
}
