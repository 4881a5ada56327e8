/**
 * Player in a list on the friends screen: a friend, a search result, or the sender of a friend request, for example.
 */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdFriendBaseVO, CmdFriendInfoVO, CmdFriendRecommendVO } from '../../gen/proto/friend_pb';
import { bbLog } from '../../runtime/log/loggers';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { isMessage } from '../../runtime/net/protocol/protocol';
import type { Personality } from '../player/PlayerData';
import { PlayerProxy } from '../player/PlayerProxy';

export type FriendRecord = CmdFriendBaseVO | CmdFriendInfoVO | CmdFriendRecommendVO;

export class FriendInfo {
  readonly playerId: number = 0;
  readonly serverId: number = 0;
  readonly personality: readonly Personality[] = [];
  readonly identityId: number = 0;
  readonly vipLevel: number = 0;
  readonly level: number = 0;
  readonly nickname: string = '';
  readonly isOnline: boolean = false;
  readonly offlineTime: number = 0;
  readonly power: number = 0;
  readonly visitTime: number = 0;
  readonly isManorOpen: boolean = false;
  /** 0 if this player isn't in a guild. */
  readonly guildId: number = 0;
  readonly guildName: string = '';
  /** True if this player has liked the manor of the logged-in player today. */
  readonly isLikeMe: boolean = false;
  /** True if the logged-in player can still send this friend today's gift. */
  canSendGift = false;
  /** True if this friend has sent a gift that isn't claimed yet. */
  canRewardGift = false;
  /** True if the logged-in player has sent this player a friend request. */
  hadApplied = false;
  /** True if the manor of this player needs cleaning, and the logged-in player can help. */
  readonly canHelpClean: boolean = false;
  /** How many red packets the logged-in player has sent to this friend while holding the title of spokesman (代言人). */
  rpRecord = 0;
  /**
   * True if the logged-in player has sent this friend a red packet today. Only players with the title of spokesman
   * (代言人) can do this.
   */
  rpIsSend = false;
  private value = 0;

  private constructor(fields: Partial<FriendInfo> = {}) {
    Object.assign(this, fields);
  }

  static parse(record: FriendRecord): FriendInfo {
    if (isMessage(record, 'CmdFriendBaseVO')) return new FriendInfo(baseOf(record));
    if (isMessage(record, 'CmdFriendInfoVO')) {
      const { baseInfo, canSendGift, canRewardGift, isLike, canHelpClean, rpRecord, rpIsSend, friendValue } = record;
      const info = new FriendInfo({
        ...baseOf(baseInfo),
        canSendGift,
        canRewardGift,
        canHelpClean,
        rpRecord,
        rpIsSend,
        isLikeMe: isLike,
      });
      info.friendValue = longToNumber(friendValue);
      return info;
    }
    if (isMessage(record, 'CmdFriendRecommendVO')) {
      return new FriendInfo({ ...baseOf(record.baseInfo), hadApplied: record.hadApplied });
    }
    bbLog.error('FriendInfo.parse got a record of an unknown type');
    return new FriendInfo();
  }

  get avatarRefId() {
    return PlayerProxy.re.getPersonalityId(this.personality, CmdPlayerPersonalityType.avatar);
  }

  /** Friendship points between this friend and the logged-in player. */
  get friendValue() {
    return this.value;
  }

  /** Ignores 0, which means that the server's message didn't contain the points. */
  set friendValue(value: number) {
    if (value) this.value = value;
  }

  get getCmdPlayerServerVO() {
    return { serverId: this.serverId, playerId: this.playerId };
  }
}

function baseOf(record: CmdFriendBaseVO | undefined): Partial<FriendInfo> {
  if (!record) return {};
  const { playerId, serverId, nickname, level, vipLevel, guildName } = record;
  return {
    playerId,
    serverId,
    nickname,
    level,
    vipLevel,
    guildName,
    personality: record.playerPersonality,
    identityId: record.identityRefId,
    isOnline: record.online,
    offlineTime: longToNumber(record.offlineTime),
    power: longToNumber(record.power),
    visitTime: longToNumber(record.visitTime),
    isManorOpen: record.manorOpen,
    guildId: longToNumber(record.guildId),
  };
}
