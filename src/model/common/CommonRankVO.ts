/** Entry on a leaderboard. Its methods return the name, the score and other values that screens show. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { LwLog } from '../../runtime/log/loggers';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import { PlayerProxy } from '../player/PlayerProxy';

/** Leaderboard entry as the server sends it. Some features leave out fields. */
export type RankEntry = Partial<CmdRankInfoVO>;

export class CommonRankVO {
  /** The player's rank; 1 is the best. */
  rank = 0;

  constructor(
    public data: RankEntry = {},
    public type = 0,
    /** Position on the leaderboard, from 0. */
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

  /** Returns the score. */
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

  /** Returns the ID of the player's title, or 0 if there is none. */
  getDesignation() {
    return this.worn(CmdPlayerPersonalityType.designation);
  }

  private worn(type: CmdPlayerPersonalityType) {
    return PlayerProxy.re.getPersonalityId(this.getPlayerPersonality(), type);
  }

  /** Returns details that only some leaderboards have. */
  getExtraInfo<T = any>(): T | undefined {
    if (!this.data.extInfo) return undefined;
    try {
      return JSON.parse(this.data.extInfo);
    } catch (error) {
      LwLog.warn("can't read the details of a leaderboard entry", error);
      return undefined;
    }
  }
}
