/** The places of the heat rank, and the role that each wins. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewRankRef {
  /** The role's id, as `difficulty`. */
  refId: number;
  difficulty: number;
  /** The role. */
  name: string;
  /** Its first and its last place. */
  rank1: number;
  rank2: number;
  /** Whoever has less of it wins no such place. */
  heat: number;
}

export class BuildingStarNewRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingStarNewRankRef>('BuildingStarNewRankRef');
  /** The leading role first. */
  private readonly all = this.rows.values().sort((a, b) => a.rank1 - b.rank1);

  getRef(rank: number) {
    return this.all.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
  }

  /** Roles that one player has, in the order of their places. */
  getFrontRefs() {
    return this.all.filter(({ rank1, rank2 }) => rank1 === rank2);
  }

  getRankTotalNum() {
    return this.all.at(-1)?.rank2 ?? 0;
  }

  /** The next role that more heat leads to; with enough for all of them, the leading one. */
  getHeatRef(heat: number) {
    return this.all.findLast((row) => row.heat > heat) ?? this.all[0];
  }

  getBuildingStarNewRankRefRefById(refId: number) {
    return this.rows.get(refId);
  }

  getDifficultyRef(difficulty: number) {
    return this.all.find((row) => row.difficulty === difficulty);
  }
}
