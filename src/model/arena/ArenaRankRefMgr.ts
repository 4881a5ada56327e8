/** The arena's ranks with what each earns, and the partitions that they lie in. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ArenaRankRef {
  rank: number;
  /** Its first item is what an hour brings, as an item string. */
  minRwd: string;
}

export interface ArenaPartitionRef {
  /** From 1, the best one. */
  refId: number;
  /** The best rank in it, and the worst. */
  rankUpperLimit: number;
  rankLowLimit: number;
  buildingName: string;
}

export class ArenaRankRefMgr {
  static get it() {
    return single(this);
  }

  private readonly ranks = RefLoader.it.gainDict<ArenaRankRef>('ArenaRankRef', '${rank}');
  private readonly partitions = RefLoader.it.gainDict<ArenaPartitionRef>('ArenaPartitionRef');

  getRef(rank: number) {
    return this.ranks.get(rank);
  }

  /** Ranks beyond the last row earn what that one does. */
  maxRank(rank: number) {
    return Math.min(rank, this.ranks.values().at(-1)?.rank ?? rank);
  }

  /** The partition of a rank, and the place within it. */
  layerNumber(rank: number) {
    const ref = this.partitions.values().find((row) => row.rankUpperLimit <= rank && rank <= row.rankLowLimit);
    return ref && { layer: rank - ref.rankUpperLimit + 1, ref };
  }
}
