/** A place on a board, as rank rows show it. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { LwLog } from '../../runtime/log/loggers';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { PlayerProxy } from '../player/PlayerProxy';

/** What the server tells of a place; boards of other features may tell less. */
export type RankEntry = Partial<CmdRankInfoVO>;

export class CommonRankVO {
  /** The position plus 1. */
  rank = 0;

  constructor(
    public data: RankEntry = {},
    public type = 0,
    /** The position in the server's list, from 0. */
    public index = 0,
  ) {
    this.rank = index + 1;
  }

  getType() {
    return this.type;
  }

  getIndex() {
    return this.index;
  }

  getRank() {
    return this.rank;
  }

  /** The score. */
  getValue() {
    return longToNumber(this.data.playerScore);
  }

  getPlayerId() {
    return this.data.playerId ?? 0;
  }

  getNickname() {
    return this.data.playerName ?? '';
  }

  getServerId() {
    return this.data.serverId ?? 0;
  }

  getServerName() {
    return this.data.serverName ?? '';
  }

  getLevel() {
    return this.data.level ?? 0;
  }

  getVipLevel() {
    return this.data.vipLevel ?? 0;
  }

  getIdentityRefId() {
    return this.data.identityRefId ?? 0;
  }

  getPopularityLevel() {
    return this.data.popularityLevel ?? 0;
  }

  getPlayerPersonality() {
    return this.data.playerPersonality ?? [];
  }

  getAvatarRefId() {
    return this.worn(CmdPlayerPersonalityType.avatar);
  }

  getAvatarFrameRefId() {
    return this.worn(CmdPlayerPersonalityType.avatarFrame);
  }

  /** Her title, 0 for none. */
  getDesignation() {
    return this.worn(CmdPlayerPersonalityType.designation);
  }

  private worn(type: CmdPlayerPersonalityType) {
    return PlayerProxy.re.getPersonalityId(this.getPlayerPersonality(), type);
  }

  /** What the board's own feature adds. */
  getExtraInfo<T = any>(): T | undefined {
    if (!this.data.extInfo) return undefined;
    try {
      return JSON.parse(this.data.extInfo);
    } catch (error) {
      LwLog.warn('a rank came with unreadable details', error);
      return undefined;
    }
  }
}
