/** The wealth that places in contests bring: who has most of it becomes the city's spokesman. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface SpokesmanRankRef {
  refId: number;
  /** What the contest ranks: the `type` of its own settings; 0 in rows for the members of a guild. */
  newType: number;
  /** Which list ranks the members of a guild, as in `KFChallengeGuildRankProxy`; 0 in rows for contests. */
  type: number;
  rank1: number;
  rank2: number;
  /** The wealth. */
  sc: number;
}

export class SpokesmanRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SpokesmanRankRef>('SpokesmanRankRef');

  /** What a contest's tier brings. */
  getRefByNewType(newType: number, rank1: number, rank2: number) {
    return this.find((row) => !!newType && row.newType === newType && row.rank1 === rank1 && row.rank2 === rank2);
  }

  /** What a place among the members of a guild brings. */
  getRefByType(type: number, place: number) {
    return this.find((row) => !!type && row.type === type && row.rank1 <= place && place <= row.rank2);
  }

  private find(fits: (row: SpokesmanRankRef) => boolean) {
    return this.rows.values().find(fits);
  }
}
