/**
 * Data table of wealth, a score that players get for their ranks in contests. The player with the most wealth gets the
 * title of spokesman (代言人).
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRankRef {
  refId: number;
  /** Type of the ranking contest in which players get these ranks, 0 for ranks within a guild. */
  newType: number;
  /** `KFChallengeGuildRankProxy.KFTypePlayer` for ranks within a guild, 0 for ranks in a ranking contest. */
  type: number;
  /** Best rank in the range that this data row is for. */
  rank1: number;
  /** Worst rank in the range that this data row is for. */
  rank2: number;
  /** Wealth that the player gets for the rank. */
  sc: number;
}

export class SpokesmanRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SpokesmanRankRef>('SpokesmanRankRef');

  /** Returns the data row for the ranks from `rank1` to `rank2` in ranking contests of the type `newType`. */
  getRefByNewType(newType: number, rank1: number, rank2: number) {
    return this.find((row) => !!newType && row.newType === newType && row.rank1 === rank1 && row.rank2 === rank2);
  }

  /** Returns the data row for a guild member's rank (`place`) on a leaderboard of the type `type`. */
  getRefByType(type: number, place: number) {
    return this.find((row) => !!type && row.type === type && row.rank1 <= place && place <= row.rank2);
  }

  private find(fits: (row: SpokesmanRankRef) => boolean) {
    return this.rows.values().find(fits);
  }
}
