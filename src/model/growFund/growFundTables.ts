/** Data tables of the growth funds (成长基金), which players buy once to get rewards as they progress in the game. */
/** Value of `rewardType` for funds that give a part of each reward for free. */
export const FREE_TRACK = 2;
/** Value of `priceType` for funds that cost items, such as diamonds. All others cost real money. */
export const ITEM_PRICE = 0;

export interface GrowFundTypeRef {
  refId: number;
  /** Type of the fund. Each type has its own goal, such as the player's level. */
  type: number;
  /** Position among the funds of this type. A fund opens when all rewards of the one before it are claimed. */
  page: number;
  /** Position of this fund type in the screen's list of types. */
  sort: number;
  /** Condition for buying the fund, as JSON: `{ "type": "targetLevel", "target": 10 }`. */
  openFunc: string;
  /** First day on which the fund is sold, counted from the opening of the game server. */
  openCondition1: number;
  /** `FREE_TRACK`, or another number if no rewards are free. */
  rewardType: number;
  /** `ITEM_PRICE`, or another number if the fund costs real money. */
  priceType: number;
  /** Item string: price of a fund that costs items. */
  price: string;
  productId: number;
  /** Price in yuan. It is shown if the price of the product hasn't loaded. */
  priceRmb: number;
  needVipLevel: number;
  fundDesc: string;
  /** Text that says what the rewards are worth. */
  value: string;
  /** Picture on the tab that opens this fund. */
  btn: string;
  /** Background picture. */
  bg: string;
  /** Picture of the fund's title. */
  imgTitle: string;
}

export interface GrowFundTaskRef {
  refId: number;
  desc: string;
  /** Level, chapter or other number that the player has to reach for the rewards. */
  count: number;
  /** Reward for players who have bought the fund, as an item string such as "1_100002_50". */
  reward: string;
  /** Reward that players can claim even without the fund, as an item string such as "1_100002_50". Empty for none. */
  freeReward: string;
  /** ID of a link to the screen where the player can make progress. Empty if there is no link. */
  targetLocation: string;
}

declare global {
  interface ActivityTables {
    growFundTypeRef: GrowFundTypeRef;
    growFundTaskRef: GrowFundTaskRef;
  }
}
