/**
 * Data tables of the battle pass (通行证), where players do tasks to reach levels with rewards. Rewards and prices are
 * item strings, such as "1_100002_50" for 50 diamonds.
 */

/** Settings of a battle pass. Only the first row is used. */
export interface EasyPassTypeRef {
  refId: number;
  /** Suit that a character wears on the battle pass screen. */
  suitId: number;
  /** ID of the product that players buy to get the advanced pass. */
  productId: number;
  /** Item string: price for buying one level. Only the first item is used. */
  levelCost: string;
  /** Items that players get at once when they buy the advanced pass. */
  reward: string;
}

export interface EasyPassLevelRewardRef {
  level: number;
  /** Experience that the player needs to get from this level to the next. */
  needExp: number;
  baseReward: string;
  /** Additional reward for players who have bought the advanced pass. */
  advancedReward: string;
  /** 1 if this level's reward is special. The next special reward is shown below the list of all rewards. */
  special: number;
}

export interface EasyPassTaskRef {
  refId: number;
  desc: string;
  /** Goal of the task, as JSON text. */
  finishCondition: string;
  /** Experience for the battle pass. */
  reward: number;
  /** ID of a link (`eGetWay`) to the screen where the player can do the task. */
  targetLocation: string;
}

export interface EasyPassDailyTaskRef extends EasyPassTaskRef {
  /** 1 if the task is highlighted. */
  special: number;
}

export interface EasyPassExchangeRef {
  /** Position in the shop, which is also the ID of the offer. */
  sort: number;
  /** Items that the player gets. The first one is shown in the shop. */
  reward: string;
  cost: string;
  /** How many times each player can buy the offer during one battle pass. */
  count: number;
}

declare global {
  interface ActivityTables {
    easyPassTypeRef: EasyPassTypeRef;
    easyPassLevelRewardRef: EasyPassLevelRewardRef;
    easyPassDailyTaskRef: EasyPassDailyTaskRef;
    easyPassWeeklyTaskRef: EasyPassTaskRef;
    easyPassExchangeRef: EasyPassExchangeRef;
  }
}
