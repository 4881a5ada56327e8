/** The tables that a rank activity brings. */

export interface RankActivityRef {
  refId: number;
  /** Which contest it is; `CHALLENGE_RANK_TYPE` tells the board. */
  type: number;
  name: string;
  desc: string;
  /** Jump ids, with commas between. */
  getAway: string;
  /** The banner. */
  resources: string;
  /** Its rules, one of `eSysType`; 0 for none. */
  systemDesc: number;
}

/** What the places from `rank1` to `rank2` bring. */
export interface RankRewardRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
}

export interface RankStageRef {
  refId: number;
  /** The score that reaches it. */
  process: number;
  reward: string;
}

export interface RankGiftRef {
  refId: number;
  name: string;
  /** An item string; empty for a pack that is free or sold for money. */
  cost: string;
  productId: number;
  limitCount: number;
  vipLevel: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    rankActivityRef: RankActivityRef;
    rankActivityRewardRef: RankRewardRef;
    rankActivityGuildRewardRef: RankRewardRef;
    rankActivityGiftRef: RankGiftRef;
    rankStageRef: RankStageRef;
  }
}
