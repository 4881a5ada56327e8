/** Data tables of leaderboards (排行), and of the answers that players get when they greet the best player. */
import { RefLoader } from '../../core/config/RefLoader';
import { eRankType } from '../../core/defs/eRankType';
import { MathUtil } from '../../core/util/MathUtil';
import { single } from '../../framework/single';

export interface RankSortRef {
  /** Id of the leaderboard, one of `CmdRankType`. */
  refId: number;
  /** Tells which screen shows the leaderboard: `eRankType` has a value for each of these screens. */
  type: eRankType;
  sort: number;
  name: string;
}

export interface RankWorshipCountRef {
  refId: number;
  /** Id of the leaderboard. */
  type: number;
  /** Answer that players get when they greet the best player of the leaderboard. It may contain markup. */
  count: string;
}

export class RankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly boards = RefLoader.it.gainDict<RankSortRef>('RankSortRef');
  private readonly praises = RefLoader.it.gainDictArr<RankWorshipCountRef>('RankWorshipCountRef', '${type}');

  getSortRefById(refId: number) {
    return this.boards.get(refId);
  }

  getRankIdsByType(type = eRankType.None) {
    return this.boards
      .values()
      .filter((row) => row.type === type)
      .map(({ refId }) => refId);
  }

  /**
   * Returns the leaderboards that the screen `type` shows, in their order on the screen. `without` is the id of a
   * leaderboard to leave out.
   */
  getRnkSort(type = eRankType.None, without = 0) {
    return this.boards
      .values()
      .filter((row) => row.type === type && row.refId !== without)
      .sort((a, b) => a.sort - b.sort);
  }

  /** Returns a random answer for players who greet the best player of a leaderboard, or undefined if it has none. */
  getCountRef(type: number) {
    const praises = this.praises.get(type) ?? [];
    return praises[MathUtil.randomInt(0, praises.length - 1)];
  }
}
