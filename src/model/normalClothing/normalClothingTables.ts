/**
 * Data tables of a clothing activity (节气华裳), where players exchange tokens for a suit. Each activity has its own
 * tables.
 */

/** Settings of the activity. Only the first data row is used. */
export interface NormalClothingConfigRef {
  refId: number;
  /** Id of the feature to which the activity belongs (`eFnId`). */
  fnId: number;
  suitRefId: number;
  /** Id of the cross-server contest that ranks the players, or 0 if each server has its own leaderboard. */
  kfRefId: number;
  /** Background picture of the main screen. If the suit has its own background picture, that one is shown instead. */
  bg: string;
  /** File name of a picture with a motto about the season. */
  imgTitle: string;
  /** File name of a picture with the suit's name. */
  imgSuitName: string;
  desc1: string;
  /** Text that tells players which items they can use to get tokens. */
  desc2: string;
  /** Rules of the activity, as text for the help screen. */
  systemDesc: string;
}

/**
 * Something that players can buy or exchange. `reward` and `cost` are item strings, such as "1_100002_50" for 50
 * diamonds.
 */
interface GoodsRef {
  reward: string;
  cost: string;
  /** How many times players can buy this offer, for example per day or during the whole activity. */
  canBuyLimit: number;
}

export enum ClothingExchangePlace {
  /** Offer that exchanges tokens for the whole suit. */
  Suit = 1,
  /** Offer that exchanges tokens for a single piece of the suit. */
  Pieces = 2,
  /** Items in the token shop. */
  Shop = 3,
}

export interface NormalClothingExchangeRef extends GoodsRef {
  refId: number;
  place: ClothingExchangePlace;
  /** Period of the purchase limit, such as one day: a value of `ShopItemBuyType`. */
  buyType: number;
  /** Id of the offer that the player must buy first, or 0. */
  uPunlock: number;
}

/** Item in the gift shop. */
export interface NormalClothingShopRef extends GoodsRef {
  idRef: number;
  buyType: number;
}

/** Pack, which is free if it has neither `cost` nor `productId`. */
export interface NormalClothingPackageRef extends GoodsRef {
  refId: number;
  name: string;
  /** Period of the purchase limit, such as one day: a value of `ShopItemBuyType`. */
  resetType: number;
  /**
   * Tokens and fame that the player gets by using all items in the pack. For example, "1_207014_30,1_207015_15" is 30
   * tokens and 15 fame. Fame decides the player's rank.
   */
  useReward: string;
  /** Id of the product if the pack costs real money, otherwise 0. */
  productId: number;
}

export interface NormalClothingUseRef {
  idRef: number;
  /** Item that players use to get tokens and fame. For example, "1_207016_1" means one piece of item 207016. */
  item: string;
  /** Tokens and fame that the player gets for using one `item`. Fame decides the player's rank. */
  useReward: string;
}

export interface NormalClothingTaskRef {
  refId: number;
  /** Number of the tab that lists the task. */
  type: number;
  desc: string;
  /** Condition for finishing the task, as JSON. Its `target` is the number that the player has to reach. */
  condition: string;
  /** Id of a link to the screen where players do the task, or empty. */
  targetLocation: string;
  reward: string;
}

export interface NormalClothingRankRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
  /**
   * Title for players with a rank from `rank1` to `rank2`. Titles are items: "1_1900003_1" means one piece of item
   * 1900003. Empty if there is no title.
   */
  designation: string;
}

/**
 * Name, description and icon that an item has during this activity. Other clothing activities give the same item
 * another name.
 */
export interface NormalClothingItemRef {
  itemRefId: number;
  name: string;
  desc: string;
  icon: string;
}

declare global {
  interface ActivityTables {
    normalClothingConfigRef: NormalClothingConfigRef;
    normalClothingExchangeRef: NormalClothingExchangeRef;
    normalClothingShopRef: NormalClothingShopRef;
    normalClothingPackageRef: NormalClothingPackageRef;
    normalClothingUseRef: NormalClothingUseRef;
    normalClothingTaskRef: NormalClothingTaskRef;
    normalClothingRankRef: NormalClothingRankRef;
    normalClothingItemRef: NormalClothingItemRef;
  }
}
