/** Data tables of the item contests, in which players use special items to score. */

/** Button, texts and background of a contest in which players score by using special items. */
export interface LimitRankTypeRef {
  /** Which of the four contest buttons on the city screen opens this contest, from 1 to 4. */
  refId: number;
  bg: string;
  desc: string;
  title: string;
  /** ID of the item that players exchange for rewards. */
  exchangeItem: number;
}

/** Item that players buy and then use to score. */
export interface LimitRankShopRef {
  /** ID of the item. */
  refId: number;
  /** Price of one piece, as an item string such as "1_100002_50" for 50 diamonds. */
  price: string;
  /** How many of this item the player can buy. */
  amount: number;
}

/** Reward that players get in exchange for points. */
export interface LimitRankPointsRef {
  /** `type` and `sort` together are the ID of the row, such as "1_3". */
  type: number;
  sort: number;
  reward: string;
  cost: string;
  /** How many times the player can get this reward. */
  count: number;
}

/** Reward for a range of ranks. */
export interface LimitRankTierRef {
  refId: number;
  minRank: number;
  maxRank: number;
  reward: string;
}

/** Settings for one type of cross-server contest. `refId` is the type. */
export interface KfLimitRankTypeRef extends Omit<LimitRankTypeRef, 'exchangeItem'> {
  /** Above 0 if players can take part in contests of this type. */
  open: number;
  /** ID of the feature whose button on the city screen shows the contest's badge. */
  functionOpenId: number;
}

export interface KfLimitRankShopRef extends LimitRankShopRef {
  type: number;
  score: number;
  /**
   * This is a number of diamonds, despite the name. The item is free for players who have bought at least this many
   * with real money today. 0 if the item has a price.
   */
  vipExp: number;
}

export interface KfLimitRankPointsRef extends Omit<LimitRankPointsRef, 'cost'> {
  cost: number;
}

export interface KfLimitServerTierRef extends LimitRankTierRef {
  type: number;
}

export interface KfLimitTierRef extends KfLimitServerTierRef {
  /**
   * Honorary title that players get for a rank from `minRank` to `maxRank`. Titles are items: "1_1900003_1" is the
   * title with the id 1900003. Empty if they get no title.
   */
  designation: string;
}

declare global {
  interface ActivityTables {
    limitRankActivityTypeRef: LimitRankTypeRef;
    limitRankActivityShopRef: LimitRankShopRef;
    limitRankActivityPointsRef: LimitRankPointsRef;
    limitRankActivityRankRef: LimitRankTierRef;
    kfLimitRankTypeRef: KfLimitRankTypeRef;
    kfLimitRankShopRef: KfLimitRankShopRef;
    kfLimitRankPointsRef: KfLimitRankPointsRef;
    kfLimitRankRewardRef: KfLimitTierRef;
    kfLimitServerRankRewardRef: KfLimitServerTierRef;
  }
}
