/** Flowers that the player has sent to friends or got from them: each gift, and the total for each friend. */
import { create } from '@bufbuild/protobuf';
import {
  type CmdFriendFlowerInfoVO,
  CmdFriendFlowerInfoVOSchema,
  type CmdFriendFlowerLogVO,
  CmdFriendFlowerRecordVOSchema,
} from '../../gen/proto/friend_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { GlobalData } from '../player/GlobalData';
import { FriendFlowerInfoVO } from './FriendFlowerInfoVO';
import { FriendFlowerLogVO } from './FriendFlowerLogVO';
import type { FriendInfo } from './FriendInfo';

type Side = 'sent' | 'got';

export class FriendFlowerVO {
  private sentLog: FriendFlowerLogVO[] = [];
  private gotLog: FriendFlowerLogVO[] = [];
  /** Flowers exchanged with each friend, by player ID. */
  private readonly sums = new Map<number, FriendFlowerInfoVO>();

  constructor(private readonly friendOf: (playerId: number) => FriendInfo | null) {}

  clear() {
    this.sentLog = [];
    this.gotLog = [];
    this.sums.clear();
  }

  /** Replaces all data with what the server has sent. */
  setFriendFlower(
    sendInfo: readonly CmdFriendFlowerInfoVO[],
    getInfo: readonly CmdFriendFlowerInfoVO[],
    sendLog: readonly CmdFriendFlowerLogVO[],
    getLog: readonly CmdFriendFlowerLogVO[],
  ) {
    this.clear();
    this.sentLog = sendLog.map((log) => FriendFlowerLogVO.create(log));
    this.gotLog = getLog.map((log) => FriendFlowerLogVO.create(log, !log.read));
    for (const info of sendInfo) this.sumOf(info.playerInfo?.playerId).setSendFriendFlowerInfoVO(info);
    for (const info of getInfo) this.sumOf(info.playerInfo?.playerId).setGetFriendFlowerInfoVO(info);
  }

  /** Adds flowers that the player has just sent or got. */
  setCmdFriendReceiveFlowerBC(log: CmdFriendFlowerLogVO) {
    const isMine = log.receiverId === GlobalData.player.playerId;
    if (isMine) this.gotLog.push(FriendFlowerLogVO.create(log, !log.read));
    else this.sentLog.push(FriendFlowerLogVO.create(log));
    this.addFriendFlowerInfo(log, isMine ? 'got' : 'sent');
    checkFlowerBadge();
  }

  private addFriendFlowerInfo({ otherPlayerInfo, flowerRefId, count }: CmdFriendFlowerLogVO, side: Side) {
    const sum = this.sumOf(otherPlayerInfo?.playerId);
    const records = side === 'got' ? sum.getGetCountInfo() : sum.getSendCountInfo();
    const known = records.find((record) => record.flowerRefId === flowerRefId);
    if (known) known.count += count;
    else records.push(create(CmdFriendFlowerRecordVOSchema, { flowerRefId, count }));
    if (sum.getPlayerInfo()) return;
    const info = create(CmdFriendFlowerInfoVOSchema, { playerInfo: otherPlayerInfo });
    info.countInfo = records;
    if (side === 'got') sum.setGetFriendFlowerInfoVO(info);
    else sum.setSendFriendFlowerInfoVO(info);
  }

  private sumOf(playerId = 0) {
    const sum = this.sums.get(playerId) ?? new FriendFlowerInfoVO();
    this.sums.set(playerId, sum);
    return sum;
  }

  // ---- lists of sent and received flowers

  /** Returns the flowers exchanged with each friend. The closest friends come first. */
  getFriendFlowerInfoVOs() {
    const sums = [...this.sums];
    for (const [playerId, sum] of sums) sum.friendValue = this.friendOf(playerId)?.friendValue ?? sum.friendValue;
    return sums.map(([, sum]) => sum).sort((a, b) => b.friendValue - a.friendValue);
  }

  sendFlowerLogs(): readonly FriendFlowerLogVO[] {
    return this.sentLog;
  }

  getFlowerLogs(): readonly FriendFlowerLogVO[] {
    return this.gotLog;
  }

  /** Returns the flowers that the player has sent, without those to players who aren't friends any more. */
  getFriendFlowerLogVOs() {
    return this.shown(this.sentLog, ({ receiverId }) => receiverId);
  }

  /** Returns the flowers that the player has got, without those from players who aren't friends any more. */
  getFriendGetFlowerLogs() {
    return this.shown(this.gotLog, ({ senderId }) => senderId);
  }

  /**
   * Leaves out entries about players who aren't friends any more, and returns the others, newest first. If several
   * entries have the same send time, only the last is kept.
   */
  private shown(logs: readonly FriendFlowerLogVO[], friendIn: (log: CmdFriendFlowerLogVO) => number) {
    const ofFriends = logs.filter(({ friendFlowerLogVO: log }) => this.friendOf(friendIn(log)));
    const byTime = new Map(ofFriends.map((log) => [log.friendFlowerLogVO.sendTime, log]));
    return [...byTime].sort(([a], [b]) => Number(b - a)).map(([, log]) => log);
  }
}

function checkFlowerBadge() {
  const badges = badgeControllers.get('friendCtrl') as { checkSendFlowers?(): void } | undefined;
  badges?.checkSendFlowers?.();
}
