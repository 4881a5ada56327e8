/** The tables that a battle pass brings. Rewards and prices are item strings. */

/** The first row is the one used. */
export interface EasyPassTypeRef {
  refId: number;
  /** The suit that it shows off. */
  suitId: number;
  /** What the advanced pass is sold as. */
  productId: number;
  /** The first item is the price of one level. */
  levelCost: string;
  /** Comes with the advanced pass. */
  reward: string;
}

export interface EasyPassLevelRewardRef {
  level: number;
  /** The experience from this level to the next. */
  needExp: number;
  baseReward: string;
  /** For holders of the advanced pass. */
  advancedReward: string;
  /** 1 praises the level while it is still ahead. */
  special: number;
}

export interface EasyPassTaskRef {
  refId: number;
  desc: string;
  /** A JSON text, as in the tables of tasks. */
  finishCondition: string;
  /** Experience of the pass. */
  reward: number;
  /** A jump id. */
  targetLocation: string;
}

export interface EasyPassDailyTaskRef extends EasyPassTaskRef {
  /** 1 marks the task. */
  special: number;
}

export interface EasyPassExchangeRef {
  /** The row's id as well. */
  sort: number;
  /** The first item is what it sells. */
  reward: string;
  cost: string;
  /** How often in a pass. */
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
