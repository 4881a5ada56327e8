/** The tables that a limited lottery brings. */

/** The first row has its settings. */
export interface LimitLotteryConfigRef {
  refId: number;
  /** The item that is drawn with. */
  lotteryItem: number;
  /** An item string: what one draw costs without it. */
  oncePrice: string;
  /** The suit that it is about. */
  suitRefId: number;
  /** How likely is what, as help pages have it. */
  odds: string;
}

export interface LimitLotteryPoolRef {
  refId: number;
  reward: string;
  weight: number;
}

export interface LimitLotteryExchangeRef {
  refId: number;
  reward: string;
  cost: string;
  /** So often. */
  count: number;
}

export interface LimitLotteryTaskRef {
  refId: number;
  typeDesc: string;
  reward: string;
  /** A JSON text, as in the tables of tasks. */
  finishCondition: string;
  /** A jump id as a text; "0" for none. */
  targetLocation: string;
}

/** Free without a price, else for items or for money. */
export interface LimitLotteryGiftRef {
  giftId: number;
  desc: string;
  /** A day. */
  buyLimit: number;
  cost: string;
  /** Above 0 it is sold for money. */
  productId: number;
  reward: string;
  /** What she must have paid since the lottery began, as experience; 0 for none. */
  vipExp: number;
}

declare global {
  interface ActivityTables {
    limitLotteryConfigRef: LimitLotteryConfigRef;
    limitLotteryPoolRef: LimitLotteryPoolRef;
    limitLotteryExchangeRef: LimitLotteryExchangeRef;
    limitLotteryTaskRef: LimitLotteryTaskRef;
    limitLotteryGiftRef: LimitLotteryGiftRef;
  }
}
