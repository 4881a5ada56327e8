/**
 * Data tables of the magpie tree (鹊桥许愿), where players throw rings into a tree to win clothes. The server sends these
 * tables with the activity.
 */

/** Settings of the activity. Only the first row is used. */
export interface LimitLotteryConfigRef {
  refId: number;
  /** Id of the ring, the item that players throw into the tree to draw a prize. */
  lotteryItem: number;
  /** Price of a draw for players without a ring, as an item string: "1_100002_50" means 50 diamonds. */
  oncePrice: string;
  /** Id of the suit whose pieces players can win. */
  suitRefId: number;
  /** Text that tells players their chances. */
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
  /** How many times the player can make this exchange. */
  count: number;
}

export interface LimitLotteryTaskRef {
  refId: number;
  typeDesc: string;
  reward: string;
  /** Goal of the task as JSON. */
  finishCondition: string;
  /** Id of a link to the screen where players can do the task, "0" if there is none. */
  targetLocation: string;
}

/**
 * Pack with rings, which players throw into the magpie tree to draw prizes. The pack is free, costs items, or is sold
 * for real money.
 */
export interface LimitLotteryGiftRef {
  giftId: number;
  desc: string;
  /** How many times a day the player can buy this pack. */
  buyLimit: number;
  cost: string;
  /** 0 if the pack isn't sold for real money. */
  productId: number;
  reward: string;
  /** VIP experience that the player must have got from payments during the activity, 0 if the pack needs none. */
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
