/** Tab page with the cross-server leaderboards (排行). */
import { RankProxy } from '../../../model/rank/RankProxy';
import { RankRefMgr } from '../../../model/rank/RankRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { RankDialog } from './RankDialog';

/**
 * Redirects the steps of the inherited leaderboard page to cross-server data: loading, reading
 * ranks, checking rewards and greeting go to the matching methods of RankProxy. The boards come
 * from a list of ids in RankProxy, joined with table rows that give their order.
 */
export class RankKfDialog extends RankDialog {
  static override readonly NAME = 'RankKfDialog';

  protected override readonly isKf = true;

  protected override get newDayCode() {
    return CmdCode.RemoteSystemRankDailyRewardInfo;
  }

  protected override findBoards() {
    const boards = RankProxy.re.getKfType().map((id) => RankRefMgr.it.getSortRefById(id));
    // An id may have no row in the table. Those gaps have to go before the sort, which reads
    // `sort` from both rows.
    return boards.filter((row) => !!row).sort((a, b) => a.sort - b.sort);
  }

  protected override fetch(board: number) {
    return RankProxy.re.send2242(board);
  }

  protected override ranksOf(board: number) {
    return RankProxy.re.getKfRanks(board);
  }

  protected override ownOf(board: number) {
    return RankProxy.re.myKfRankVO(board);
  }

  protected override canReward(board: number) {
    return RankProxy.re.getKfCanReward(board);
  }

  protected override worship(board: number) {
    return RankProxy.re.send2243(board);
  }
}
