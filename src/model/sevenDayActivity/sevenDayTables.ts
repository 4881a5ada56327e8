/**
 * Data tables of the seven-day festival (七日庆典). Each day has tabs with tasks or packs, which give points for further
 * rewards.
 */

/** One of the tabs for a day of the festival. */
export interface SevenDayGoalTypeRef {
  refId: number;
  days: number;
  /** Position of the tab on its day, beginning with 1. */
  type: number;
  typeName: string;
  /** 0 for a tab with tasks, any other number for a tab that sells packs. */
  canPayCount: number;
}

export interface SevenDayGoalTaskRef {
  sevenDayGoalTaskRefId: number;
  days: number;
  type: number;
  desc: string;
  /** Condition for the task: a `FinishCondition` as JSON. */
  finishCondition: string;
  /** Link to the screen where the player can do the task: an `eGetWay` as text. */
  targetLocation: string;
  /** Reward as an item string, including the points for the task. */
  reward: string;
}

export interface SevenDayGoalShopRef {
  sevenDayGoalShopRefId: number;
  days: number;
  type: number;
  /** How many times the pack can be bought. */
  canPayCount: number;
  name: string;
  reward: string;
  /** Price before the discount, as an item string. */
  originalPrice: string;
  /** Price that the player pays, as an item string. */
  realPrice: string;
}

export interface SevenDayActiveRewardRef {
  refId: number;
  /** Points that the player needs for the reward, as an item string. */
  needActive: string;
  /** Item string. Its first item is a piece of clothing, which the screen shows as the next goal. */
  reward: string;
}

declare global {
  interface ActivityTables {
    sevenDayGoalTypeRef: SevenDayGoalTypeRef;
    sevenDayGoalTaskRef: SevenDayGoalTaskRef;
    sevenDayGoalShopRef: SevenDayGoalShopRef;
    sevenDayActiveRewardRef: SevenDayActiveRewardRef;
  }
}
