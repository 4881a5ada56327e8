/** Data table of the roles in the star tower's theatre play. Players win them by their rank in the auditions. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BuildingStarNewRankRef {
  /** Id of the theatre role. `difficulty` is the server's name for the same id. */
  refId: number;
  difficulty: number;
  name: string;
  /** First and last rank that win this role. */
  rank1: number;
  rank2: number;
  /** Audition score (heat) that a player needs for this role, in addition to the rank. */
  heat: number;
}

export class BuildingStarNewRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<BuildingStarNewRankRef>('BuildingStarNewRankRef');
  /** All roles, the leading role first. */
  private readonly all = this.rows.values().sort((a, b) => a.rank1 - b.rank1);

  getRef(rank: number) {
    return this.all.find(({ rank1, rank2 }) => rank1 <= rank && rank <= rank2);
  }

  /** Returns the roles that only one player can win, the leading role first. */
  getFrontRefs() {
    return this.all.filter(({ rank1, rank2 }) => rank1 === rank2);
  }

  getRankTotalNum() {
    return this.all.at(-1)?.rank2 ?? 0;
  }

  /**
   * Returns the next role that the player can aim for: the easiest one that needs more heat (audition score) than
   * `heat`. If `heat` is enough for all roles, returns the leading role.
   */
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
