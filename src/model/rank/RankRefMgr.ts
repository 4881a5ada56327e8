/** Which boards there are, and what is said to who leads them. */
import { RefLoader } from '../../core/config/RefLoader';
import { eRankType } from '../../core/defs/eRankType';
import { MathUtil } from '../../core/util/MathUtil';
import { single } from '../../framework/single';

export interface RankSortRef {
  /** The board: a `CmdRankType`. */
  refId: number;
  /** The screen that has it. */
  type: eRankType;
  sort: number;
  name: string;
}

export interface RankWorshipCountRef {
  refId: number;
  /** The board. */
  type: number;
  /** Markup. */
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

  getRnkSort(type = eRankType.None, without = 0) {
    return this.boards
      .values()
      .filter((row) => row.type === type && row.refId !== without)
      .sort((a, b) => a.sort - b.sort);
  }

  /** One of the praises for who leads a board; undefined where there are none. */
  getCountRef(type: number) {
    const praises = this.praises.get(type) ?? [];
    return praises[MathUtil.randomInt(0, praises.length - 1)];
  }
}
