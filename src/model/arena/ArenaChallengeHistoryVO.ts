/** Report of an arena battle that the player has started, or in which they were attacked. */
import { eArenaType } from '../../core/defs/eArenaType';
import type { CmdArenaHistoryVO } from '../../gen/proto/arena_pb';
import { ArenaPlayerVO } from './ArenaPlayerVO';

export class ArenaChallengeHistoryVO {
  /** True if the player was the attacker. */
  isHost = false;
  /** True if the player has won, as attacker or as defender. */
  isVictory = false;
  oldRank = 0;
  newRank = 0;
  battleId = 0;
  battleTime = 0;
  /** The opponent. */
  vo = new ArenaPlayerVO();

  get type(): eArenaType {
    if (this.isHost) return this.isVictory ? eArenaType.attackVictory : eArenaType.attackFail;
    return this.isVictory ? eArenaType.defenseVictory : eArenaType.defenseFail;
  }

  setArenaChallengeHistoryVO(record: CmdArenaHistoryVO) {
    const { isHost, isVictory, oldRank, newRank, battleId, battleTime, vo } = record;
    this.isHost = isHost;
    this.isVictory = isVictory;
    this.oldRank = oldRank;
    this.newRank = newRank;
    this.battleId = Number(battleId);
    this.battleTime = Number(battleTime);
    if (vo) this.vo.setArenaPlayerVO(vo);
    return this;
  }
}
