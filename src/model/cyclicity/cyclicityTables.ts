/** The tables that a cyclic activity brings. */

/** One for each page, in the order of `CyclicityType`. */
export interface CyclicityActivityTypeRef {
  refId: number;
  type: number;
  /** Above 0 the page is there. */
  open: number;
  /** Its tab. */
  desc: string;
  /** The picture above it. */
  bg: string;
}

export interface CyclicityActivityLoginRef {
  refId: number;
  /** So many logins, and the activity's day from which it can be claimed. */
  days: number;
  desc: string;
  reward: string;
}

export interface CyclicityActivityTaskRef {
  refId: number;
  desc: string;
  reward: string;
  /** A JSON text, as in the tables of tasks. */
  finishCondition: string;
  /** A jump id as a text. */
  targetLocation: string;
}

/** Its number is the activity's day from which it pays. */
export interface CyclicityActivityInvestmentRef {
  refId: number;
  desc: string;
  reward: string;
}

export interface CyclicityActivityConstantRef {
  /** "InvestmentProductId", "InvestmentReward". */
  refId: string;
  value: string;
}

export interface CyclicityActivityChargeRef {
  refId: number;
  vipExp: number;
  /** The same in the currency that she pays in. */
  showProgress: number;
  desc: string;
  reward: string;
}

export interface CyclicityActivityCollectRef {
  refId: number;
  /** So often. */
  count: number;
  cost: string;
  reward: string;
}

export interface CyclicityActivityProgressRef {
  refId: number;
  progress: number;
}

/** Of pages that no activity has yet. */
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
