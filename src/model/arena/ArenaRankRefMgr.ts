/**
 * Data tables of the arena (竞技场), where players fight for better ranks. They contain the hourly reward of each rank,
 * and the rank groups.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ArenaRankRef {
  rank: number;
  /** Hourly reward for this rank, as an item string such as "1_100002_50". Only the first item is used. */
  minRwd: string;
}

export interface ArenaPartitionRef {
  /** Number of the rank group, 1 for the best. */
  refId: number;
  /** Best rank in the group. */
  rankUpperLimit: number;
  /** Worst rank in the group. */
  rankLowLimit: number;
  buildingName: string;
}

export class ArenaRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly ranks = RefLoader.it.gainDict<ArenaRankRef>('ArenaRankRef', '${rank}', (a, b) => a.rank - b.rank);
  private readonly partitions = RefLoader.it.gainDict<ArenaPartitionRef>('ArenaPartitionRef');

  getRef(rank: number) {
    return this.ranks.get(rank);
  }

  /** Returns `rank`, or the last rank in the data table if `rank` is worse: all worse ranks get the same reward. */
  maxRank(rank: number) {
    return Math.min(rank, this.ranks.values().at(-1)?.rank ?? rank);
  }

  /** Returns the rank group that contains `rank`, and the position within this group. */
  layerNumber(rank: number) {
    const ref = this.partitions.values().find((row) => row.rankUpperLimit <= rank && rank <= row.rankLowLimit);
    return ref && { layer: rank - ref.rankUpperLimit + 1, ref };
  }
}
