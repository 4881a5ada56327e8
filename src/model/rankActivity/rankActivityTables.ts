/** Data tables of a contest (有奖冲榜) in which players compete for ranks: rewards, milestones and packs for sale. */
export interface RankActivityRef {
  refId: number;
  /** Type of the contest. `CHALLENGE_RANK_TYPE` has the leaderboard for each type. */
  type: number;
  name: string;
  /** Label in front of the score. */
  title: string;
  /** Explains how players can raise their score. */
  desc: string;
  /** Links to screens where players can raise their score: numbers of `eGetWay`, separated by commas. */
  getAway: string;
  /** File name of the contest's pictures, for its list entry and for its banner in the main city. */
  resources: string;
  /** Rules of the contest, one of `eSysType`, or 0 for none. */
  systemDesc: number;
  /** Title that the winner has at the winners' banquet, or 0 for none. */
  rankActivitytitleRefId: number;
}

/** Rewards for the ranks from `rank1` to `rank2`. */
export interface RankRewardRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
  /** Title for these ranks, as an item string. Empty for none. */
  designation?: string;
  /** Reward for each member of a guild in this range of ranks. The guild's president gets `reward` instead. */
  reward1?: string;
  /** Title for each member of a guild in this range of ranks. The guild's president gets `designation` instead. */
  designation1?: string;
}

/** Milestone of a contest: players get its reward when they reach a score. */
export interface RankStageRef {
  refId: number;
  /** Score that the player must reach. */
  process: number;
  /** 2 if the milestone is a chapter of the story. `process` is then a stage: 305 is stage 5 of chapter 3. */
  type: number;
  desc: string;
  reward: string;
}

/** Pack that players can buy during a contest. */
export interface RankGiftRef {
  refId: number;
  name: string;
  /** Price as an item string. Empty if the pack is free or costs real money. */
  cost: string;
  /** Product in the operator's price list, or 0 if the pack doesn't cost real money. */
  productId: number;
  /** How many times each player can buy this pack. */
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
