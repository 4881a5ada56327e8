/** The tables that a rank activity brings. */
export interface RankActivityRef {
  refId: number;
  /** Which contest it is; `CHALLENGE_RANK_TYPE` tells the board. */
  type: number;
  name: string;
  /** What is ranked, as it stands before every score. */
  title: string;
  /** How to get on. */
  desc: string;
  /** Jump ids, with commas between. */
  getAway: string;
  /** The pictures of its card and its banner. */
  resources: string;
  /** Its rules, one of `eSysType`; 0 for none. */
  systemDesc: number;
  /** The title that the first one wins for the banquet; 0 for none. */
  rankActivitytitleRefId: number;
}

/** What the places from `rank1` to `rank2` bring. */
export interface RankRewardRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
  /** A title, as an item string; empty for none. */
  designation?: string;
  /** The same for those whose guild has the place, as `reward` and `designation` are its president's. */
  reward1?: string;
  designation1?: string;
}

export interface RankStageRef {
  refId: number;
  /** The score that reaches it. */
  process: number;
  /** 2: scores are levels of the story, and the milestone is a chapter. */
  type: number;
  desc: string;
  reward: string;
}

export interface RankGiftRef {
  refId: number;
  name: string;
  /** An item string; empty for a pack that is free or sold for money. */
  cost: string;
  /** 0 for what isn't sold for money. */
  productId: number;
  /** How many she may have. */
  count: number;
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
