/** Badges of the leaderboards (排行), shown while the player can claim a leaderboard's daily reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { eRankType } from '../../../core/defs/eRankType';
import { RankProxy } from '../../../model/rank/RankProxy';
import { RankRefMgr } from '../../../model/rank/RankRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdRankType, CmdRemoteFunction } from '../../../runtime/net/protocol/enums';
import { RemoteProxy } from '../../../runtime/net/RemoteProxy';

/**
 * Indexes of the tabs for this server's leaderboards and for cross-server leaderboards. The path that identifies a
 * badge contains the index of its tab.
 */
const [HERE, ACROSS] = [0, 1];

/** Path of the badge for a leaderboard's reward. `isKf` is true for cross-server leaderboards. */
export const boardPath = (board: number, isKf: boolean) =>
  RPPathMgr.p3(RPPathMgr.prePath(eFnId.rank), isKf ? ACROSS : HERE, board);

class RankFn extends RPBaseFn {
  protected override onCheck() {
    const ranks = RankProxy.re;
    for (const id of RankRefMgr.it.getRankIdsByType(eRankType.None)) {
      if (id !== CmdRankType.popularity) this.toggle(ranks.getCanReward(id), boardPath(id, false));
    }
    const isOpen = RemoteProxy.re.getFuncOpen(CmdRemoteFunction.KuaFu_System_Rank);
    for (const id of ranks.getKfType()) {
      this.toggle(isOpen && ranks.getKfCanReward(id), boardPath(id, true));
    }
    return true;
  }
}

class RankCtrl extends RPFnCtrl {
  override readonly follows: Follows<RankCtrl> = {
    throttle: [
      'RankDailyRewardInfo',
      'RemoteSystemRankDailyRewardInfo',
      'RankDailyReward',
      'RemoteSystemRankDailyReward',
    ],
  };
  protected readonly fn = new RankFn(this, eFnId.rank);
}

export const rankCtrl = new RankCtrl();
