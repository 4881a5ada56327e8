/** Player on the leaderboard of a cross-server contest (跨服冲榜). */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { CommonRankVO } from '../common/CommonRankVO';
import { GlobalData } from '../player/GlobalData';

export class KFChallengeRankListPersonVO extends CommonRankVO {
  /** The player's score in this contest. */
  value = 0;
  /**
   * Highest income (or whatever else the contest measures) that the player has ever had. `value` is only the increase
   * during the contest.
   */
  history = 0;

  static parse(place: number, row: CmdRankInfoVO, type = 0) {
    const vo = new KFChallengeRankListPersonVO(row, type, place - 1);
    vo.value = longToNumber(row.playerScore);
    vo.history = Number(row.extInfo) || 0;
    return vo;
  }

  /** Creates the entry of the logged-in player. Its rank is 0 if the player isn't on the leaderboard. */
  static parseMe({ myRank, myScore, extInfo }: CmdMyRankInfoVO, type = 0) {
    const { playerId, nickname: playerName, vipLevel, identityRefId, vo: own } = GlobalData.player;
    const { personality: playerPersonality } = own;
    const vo = new KFChallengeRankListPersonVO(
      { playerId, playerName, vipLevel, identityRefId, playerPersonality },
      type,
    );
    vo.rank = myRank;
    vo.value = longToNumber(myScore);
    vo.history = Number(extInfo) || 0;
    return vo;
  }

  override getRank() {
    return this.rank || -1;
  }

  override getValue() {
    return this.value;
  }
}
