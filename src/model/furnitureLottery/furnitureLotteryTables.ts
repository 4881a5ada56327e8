/** The tables that a furniture lottery brings. */

/** A pool that is drawn from. */
export interface FurnitureLotteryTimeRef {
  refId: number;
  /** Item strings: the price of one draw, and of ten. */
  cost: string;
  tenCost: string;
  /** Its pictures, large and on its cell. */
  imgBigBg: string;
  imgSmallBg: string;
  /** How likely is what, as help pages have it. */
  desc: string;
}

/** A class of rewards in a pool. */
export interface FurnitureLotteryPoolRef {
  timeRefId: number;
  classRefId: number;
  /** How often it is drawn, against the pool's others. */
  weight: number;
}

export interface FurnitureLotteryRewardRef {
  classRefId: number;
  reward: string;
}

/** What the gift shop of a pool sells. */
export interface FurnitureLotteryShopRef {
  furnitureLotteryTimeRefId: number;
  /** 1 exchanged, 2 a pack. */
  type: number;
  refId: number;
  name: string;
  /** Item strings. */
  reward: string;
  cost: string;
  /** So many in the period that `resetType` tells. */
  count: number;
  resetType: number;
  /** Above 0 it is sold for money. */
  productId: number;
}

declare global {
  interface ActivityTables {
    furnitureLotteryTimeRef: FurnitureLotteryTimeRef;
    furnitureLotteryPoolRef: FurnitureLotteryPoolRef;
    furnitureLotteryRewardRef: FurnitureLotteryRewardRef;
    furnitureLotteryShopRef: FurnitureLotteryShopRef;
  }
}
