/** What the seven-day activity brings along: the tabs of each day, their tasks and packs, and the rewards for its points. */

/** A tab of a day. */
export interface SevenDayGoalTypeRef {
  refId: number;
  days: number;
  /** Its place within the day, from 1. */
  type: number;
  typeName: string;
  /** 0 for tasks, else it sells packs. */
  canPayCount: number;
}

export interface SevenDayGoalTaskRef {
  sevenDayGoalTaskRefId: number;
  days: number;
  type: number;
  desc: string;
  /** A FinishCondition as JSON. */
  finishCondition: string;
  /** A jump id as text. */
  targetLocation: string;
  /** An item string, with the points among the items. */
  reward: string;
}

export interface SevenDayGoalShopRef {
  sevenDayGoalShopRefId: number;
  days: number;
  type: number;
  canPayCount: number;
  name: string;
  reward: string;
  /** Item strings; the second is what she pays. */
  originalPrice: string;
  realPrice: string;
}

export interface SevenDayActiveRewardRef {
  refId: number;
  /** An item string with the points that it takes. */
  needActive: string;
  /** The first item is the garment that it is praised with. */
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
