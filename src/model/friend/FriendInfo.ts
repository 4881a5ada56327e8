/** One player in a list of friends, applications, recommendations or finds. */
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
  /** 0 without a guild. */
  readonly guildId: number = 0;
  readonly guildName: string = '';
  readonly isLikeMe: boolean = false;
  /** Today's gift hasn't gone to her yet. */
  canSendGift = false;
  /** A gift from her waits. */
  canRewardGift = false;
  /** The player asked her to be friends. */
  hadApplied = false;
  /** Her home needs a broom that the player may swing. */
  readonly canHelpClean: boolean = false;
  /** For the spokesman's red packets. */
  rpRecord = 0;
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
    bbLog.error('请在FriendInfo类parse方法增加vo类型');
    return new FriendInfo();
  }

  get avatarRefId() {
    return PlayerProxy.re.getPersonalityId(this.personality, CmdPlayerPersonalityType.avatar);
  }

  /** How close the two are. */
  get friendValue() {
    return this.value;
  }

  /** 0 tells nothing new. */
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
