/** Data tables of the growth funds (成长基金), which players buy once to get rewards as they progress in the game. */
/**
 * Value of `rewardType` for growth funds in which some rewards are free. Players get the others only if they buy the
 * fund.
 */
export const FREE_TRACK = 2;
/** Value of `priceType` for growth funds that players buy with items, such as diamonds. Others cost real money. */
export const ITEM_PRICE = 0;

export interface GrowFundTypeRef {
  refId: number;
  /** Type of the fund. It determines what players get rewards for, such as reaching a level. */
  type: number;
  /** Number of the fund within its type. Fund 2 is shown after the player has claimed all rewards of fund 1. */
  page: number;
  /** Position of this type's tab on the screen for growth funds. */
  sort: number;
  /** Condition for buying the fund, as JSON: `{ "type": "targetLevel", "target": 10 }`. */
  openFunc: string;
  /** First day on which the fund is sold, counted from the opening of the game server. */
  openCondition1: number;
  /** `FREE_TRACK` if players get some rewards without buying the fund, otherwise another number. */
  rewardType: number;
  /** `ITEM_PRICE` if the fund costs items, or another number if it costs real money. */
  priceType: number;
  /** Price of a fund that costs items, such as "1_100002_50" for 50 diamonds. */
  price: string;
  productId: number;
  /** Price in yuan. It is shown if the price of the product hasn't loaded. */
  priceRmb: number;
  needVipLevel: number;
  fundDesc: string;
  /** Text that says what the rewards are worth. */
  value: string;
  /** Picture on the fund's tab. */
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
  /** Reward for players who have bought the fund, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Reward that players can claim without buying the fund, such as "1_100002_50" for 50 diamonds. Empty for none. */
  freeReward: string;
  /** ID of a link to the screen where the player can work on this task. Empty if there is no link. */
  targetLocation: string;
}

declare global {
  interface ActivityTables {
    growFundTypeRef: GrowFundTypeRef;
    growFundTaskRef: GrowFundTaskRef;
  }
}
