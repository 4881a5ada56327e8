/**
 * Data tables of the seven-day festival (七日庆典). Each day has tabs with tasks or packs, which give points for further
 * rewards.
 */

/** One of the tabs for a day of the festival. */
export interface SevenDayGoalTypeRef {
  refId: number;
  days: number;
  /** Position of the tab among the tabs for the same day, beginning with 1. */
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
  /** Link to the screen where the player can do the task: a value of `eGetWay`, stored as a string. */
  targetLocation: string;
  /** Items and points that the player gets. Both have the same format: "1_100002_50" means 50 diamonds. */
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
  /** Price before the discount: "1_100002_50" means 50 diamonds. */
  originalPrice: string;
  /** Price after the discount: "1_100002_50" means 50 diamonds. */
  realPrice: string;
}

export interface SevenDayActiveRewardRef {
  refId: number;
  /** Points that the player needs for the reward. Points are stored like items: "1_203002_50" means 50 points. */
  needActive: string;
  /**
   * Items that the player gets, such as "1_100002_50" for 50 diamonds. The first one is a piece of clothing, which the
   * screen shows as the next reward to reach.
   */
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
