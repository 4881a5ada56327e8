/** A player's place in a contest across servers. */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdMyRankInfoVO, CmdRankInfoVO } from '../../gen/proto/rank_pb';
import { CommonRankVO } from '../common/CommonRankVO';
import { GlobalData } from '../player/GlobalData';

export class KFChallengeRankListPersonVO extends CommonRankVO {
  /** The score. */
  value = 0;
  /** The most that she ever had. */
  history = 0;

  static parse(place: number, row: CmdRankInfoVO, type = 0) {
    const vo = new KFChallengeRankListPersonVO(row, type, place - 1);
    vo.value = longToNumber(row.playerScore);
    vo.history = Number(row.extInfo) || 0;
    return vo;
  }

  /** Her own place, 0 without one. */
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
