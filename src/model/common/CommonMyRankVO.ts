/**
 * The player's own rank and score on a leaderboard. This class has the same methods as `CommonRankVO`, so that screens
 * can show objects of both classes in the same way.
 */
import { Lang } from '../../core/text/Lang';
import { type Long, longToNumber } from '../../core/util/longToNumber';
import { AccountManager } from '../../login/account/AccountManager';
import { LwLog } from '../../runtime/log/loggers';
import { BuildingStarNewProxy } from '../buildingStar/BuildingStarNewProxy';
import { GlobalData } from '../player/GlobalData';

/** The player's own rank in replies of the server. */
export interface MyRank {
  myRank?: number;
  myScore?: Long;
  dailyReward?: boolean;
  /** Details that only some leaderboards have, as JSON text. */
  extInfo?: string;
}

const NO_RANK = -1;

export class CommonMyRankVO {
  /** The player's best score so far, or -1 if it is unknown. */
  historyMax = -1;
  private rank = 0;
  private score = 0;
  private type = 0;
  private hasDailyReward = false;
  private extInfo = '';

  setCommonMyRankVO({ myRank = 0, myScore = 0, dailyReward, extInfo }: MyRank, type = 0): this {
    this.rank = myRank;
    this.score = longToNumber(myScore);
    this.type = type;
    if (dailyReward) this.hasDailyReward = true;
    if (extInfo) this.extInfo = extInfo;
    return this;
  }

  getType() {
    return this.type;
  }

  /** Returns the rank, or -1 if the player has none. */
  getRank() {
    return this.rank || NO_RANK;
  }

  getRankDesc() {
    return this.getRank() < 0 ? Lang.p174 : String(this.rank);
  }

  myScore() {
    return this.score;
  }

  getValue() {
    return this.score;
  }

  dailyReward() {
    return this.hasDailyReward;
  }

  setDailyReward(claimed: boolean) {
    this.hasDailyReward = claimed;
  }

  getExtraInfo<T = any>(): T | undefined {
    if (!this.extInfo) return undefined;
    try {
      return JSON.parse(this.extInfo);
    } catch (error) {
      LwLog.warn("can't read the details of the player's rank", error);
      return undefined;
    }
  }

  // ---- data about the player

  getPlayerId() {
    return GlobalData.player.playerId;
  }

  getNickname() {
    return GlobalData.player.nickname;
  }

  getVipLevel() {
    return GlobalData.player.vipLevel;
  }

  getIdentityRefId() {
    return GlobalData.player.identityRefId;
  }

  getAvatarRefId() {
    return GlobalData.player.avatarId;
  }

  getAvatarFrameRefId() {
    return GlobalData.player.avatarFrameId;
  }

  /** Returns the player's fame level in the star tower. */
  getPopularityLevel() {
    return BuildingStarNewProxy.re.getBuildingNewStarMainVO().popularityLevel;
  }

  getServerId() {
    return AccountManager.ins().getLoginServer()?.id ?? 0;
  }

  getServerName() {
    const id = this.getServerId();
    return AccountManager.ins().getServerById(id)?.name ?? id + Lang.x32;
  }
}
