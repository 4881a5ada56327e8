/**
 * Data tables of the lantern fair (走马灯会), where players do tasks and exchange lantern parts for rewards. Each kind of
 * reward has a tab page.
 */

/** Tab page of the lantern fair. The data table lists the pages in the order of `CyclicityType`. */
export interface CyclicityActivityTypeRef {
  refId: number;
  type: number;
  /** Above 0 if the fair has this tab page. */
  open: number;
  /** Title of the tab. */
  desc: string;
  /** Name of the picture at the top of the page. */
  bg: string;
}

export interface CyclicityActivityLoginRef {
  refId: number;
  /** How many login days the player needs for the reward. */
  days: number;
  desc: string;
  reward: string;
}

export interface CyclicityActivityTaskRef {
  refId: number;
  desc: string;
  reward: string;
  /** Condition as JSON text, such as {"type":"visitor","target":10}. */
  finishCondition: string;
  /** ID of the link to the screen where players do the task, as text. */
  targetLocation: string;
}

/** Reward for players who bought the lantern fair's investment pack. They can claim it from day `refId` of the fair. */
export interface CyclicityActivityInvestmentRef {
  refId: number;
  desc: string;
  reward: string;
}

export interface CyclicityActivityConstantRef {
  /** Name of the constant: "InvestmentProductId" or "InvestmentReward". */
  refId: string;
  value: string;
}

/** Reward for payments during the lantern fair. */
export interface CyclicityActivityChargeRef {
  refId: number;
  /** VIP experience that the player must earn with payments to claim the reward. */
  vipExp: number;
  /** `vipExp`, converted to the currency in which players pay. */
  showProgress: number;
  desc: string;
  reward: string;
}

/** Reward that players get in exchange for parts of lanterns. */
export interface CyclicityActivityCollectRef {
  refId: number;
  /** How many times the player can get this reward. */
  count: number;
  cost: string;
  reward: string;
}

/** Milestone that players reach in the lantern fair's prize draw to get a reward. */
export interface CyclicityActivityProgressRef {
  refId: number;
  progress: number;
}

/** Data row of a tab page that the lantern fair doesn't use yet. */
interface Unused {
  refId: number;
}

declare global {
  interface ActivityTables {
    cyclicityActivityTypeRef: CyclicityActivityTypeRef;
    cyclicityActivityLoginRef: CyclicityActivityLoginRef;
    cyclicityActivityTaskRef: CyclicityActivityTaskRef;
    cyclicityActivityInvestmentRef: CyclicityActivityInvestmentRef;
    cyclicityActivityConstantRef: CyclicityActivityConstantRef;
    cyclicityActivityChargeRef: CyclicityActivityChargeRef;
    cyclicityActivityCollectRef: CyclicityActivityCollectRef;
    cyclicityActivityProgressRef: CyclicityActivityProgressRef;
    cyclicityActivityShopRef: Unused;
    cyclicityActivitySummonRef: Unused;
    cyclicityActivityRankRef: Unused;
    cyclicityActivityTreasureRef: Unused;
  }
}
