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
  /**
   * File name of two pictures in different folders: one for the contest's list entry, one for its banner in the main
   * city.
   */
  resources: string;
  /** Id of the help text that explains the contest's rules, one of `eSysType`. 0 if there is no such text. */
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
  /**
   * Title for players with a rank from `rank1` to `rank2`. Titles are items: "1_1900003_1" means one piece of item
   * 1900003.
   */
  designation?: string;
  /**
   * Reward that each member gets if their guild has a rank from `rank1` to `rank2`. The president gets `reward`
   * instead.
   */
  reward1?: string;
  /**
   * Title that each member gets if their guild has a rank from `rank1` to `rank2`. The president gets `designation`
   * instead.
   */
  designation1?: string;
}

/** Milestone of a contest: players get its reward when they reach a score. */
export interface RankStageRef {
  refId: number;
  /** Score that the player must reach. */
  process: number;
  /**
   * 2 if players reach the milestone by finishing a chapter of the story. The chapter is then `process` divided by 100
   * and rounded down: 305 means chapter 3.
   */
  type: number;
  desc: string;
  reward: string;
}

/** Pack that players can buy during a contest. */
export interface RankGiftRef {
  refId: number;
  name: string;
  /** Price in items: "1_100002_50" means 50 diamonds. Empty if the pack is free or costs real money. */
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
