/**
 * Data tables of cross-server contests (跨服冲榜), where players or guilds of several servers compete. The server sends
 * these tables with the activity.
 */

/** Settings of a contest: its leaderboard, and the groups of rewards and packs that apply. */
export interface KfRankActivityConfigRef {
  /** Id of the leaderboard, from `CmdKfRankType`. */
  refId: number;
  type: number;
  /** 1 if this row is switched on. */
  open: number;
  rewardGroup: number;
  serverRewardGroup: number;
  giftGroup: number;
}

export interface KfRankActivityRef {
  refId: number;
  type: number;
  /** Name of the score, such as 抽奖次数 (number of draws). The client shows it before each score. */
  title: string;
  name: string;
  /** Text that tells players how to get a better rank. */
  desc: string;
  /** Ids of links to screens where players can raise their score, with commas between them. */
  getAway: string;
  /**
   * File name of two pictures in different folders: one for the contest's banner, one for its entry in the list of
   * contests.
   */
  resources: string;
  /**
   * 1 if leaderboards also show each player's highest power or income of all time. The score itself counts only gains
   * during the contest.
   */
  showHistory: number;
  sort: number;
}

/** Reward for a range of ranks. */
export interface KfRankActivityServerRewardRef {
  refId: number;
  group: number;
  /** First and last rank, such as "4_10". */
  rank: string;
  reward: string;
}

export interface KfRankActivityRewardRef extends KfRankActivityServerRewardRef {
  /**
   * Title (称号) for players whose rank is in the range `rank`, as an item string: "1_1900003_1" means one piece of item
   * 1900003. Empty if they get no title.
   */
  designation: string;
}

export interface KfRankActivityGiftRef {
  refId: number;
  group: number;
  /** Tab that lists the pack. */
  type: number;
  /** Name of the tab. */
  typename: string;
  name: string;
  /** How many times the player can buy this pack. */
  buyLimit: number;
  reward: string;
  /** Price as an item string: "1_100002_50" means 50 diamonds. Empty if the pack is free or sold for real money. */
  price: string;
  /** 0 if the pack isn't sold for real money. */
  productId: number;
}

export interface KfGuildRankActivityConfigRef extends Omit<KfRankActivityConfigRef, 'type'> {
  /**
   * Id of the reward group for the members' ranks inside their guild. Despite its name, this field has nothing to do
   * with servers.
   */
  serverRewardGroup: number;
}

/**
 * Reward for a range of guild ranks. The guild's president gets `reward` and `designation`. The other members get
 * `reward1` and `designation1`.
 */
export interface KfGuildRankActivityRewardRef extends KfRankActivityRewardRef {
  designation1: string;
  reward1: string;
}

declare global {
  interface ActivityTables {
    kfRankActivityConfigRef: KfRankActivityConfigRef;
    kfRankActivityRef: KfRankActivityRef;
    kfRankActivityRewardRef: KfRankActivityRewardRef;
    kfRankActivityServerRewardRef: KfRankActivityServerRewardRef;
    kfRankActivityGiftRef: KfRankActivityGiftRef;
    kfGuildRankActivityConfigRef: KfGuildRankActivityConfigRef;
    kfGuildRankActivityRef: Omit<KfRankActivityRef, 'type'>;
    kfGuildRankActivityRewardRef: KfGuildRankActivityRewardRef;
    kfGuildRankActivityMemberRewardRef: KfRankActivityServerRewardRef;
    kfGuildRankActivityGiftRef: KfRankActivityGiftRef;
  }
}
