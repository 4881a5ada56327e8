/** The tables that a contest across servers brings. */

/** Which rewards and packs hold; its first row tells what the contest ranks. */
export interface KfRankActivityConfigRef {
  /** What is ranked: a `CmdRankType`. */
  refId: number;
  type: number;
  /** 1: this row holds. */
  open: number;
  rewardGroup: number;
  serverRewardGroup: number;
  giftGroup: number;
}

export interface KfRankActivityRef {
  refId: number;
  type: number;
  /** What is ranked, as it stands before every score. */
  title: string;
  name: string;
  /** How to get on. */
  desc: string;
  /** Jump ids, with commas between. */
  getAway: string;
  /** The pictures of its card and its banner. */
  resources: string;
  /** 1: the most that she ever had is shown. */
  showHistory: number;
  sort: number;
}

/** Places are written as "4_10". */
export interface KfRankActivityServerRewardRef {
  refId: number;
  group: number;
  rank: string;
  reward: string;
}

export interface KfRankActivityRewardRef extends KfRankActivityServerRewardRef {
  /** A title, as an item string; empty for none. */
  designation: string;
}

export interface KfRankActivityGiftRef {
  refId: number;
  group: number;
  /** The shop's tab, and its name. */
  type: number;
  typename: string;
  name: string;
  /** How many she may have. */
  buyLimit: number;
  reward: string;
  /** An item string; empty for a pack that is free or sold for money. */
  price: string;
  /** 0 for what isn't sold for money. */
  productId: number;
}

export interface KfGuildRankActivityConfigRef extends Omit<KfRankActivityConfigRef, 'type'> {
  /** Of the members' rewards. */
  serverRewardGroup: number;
}

/** What a guild's place brings: to its president, and to the other members. */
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
