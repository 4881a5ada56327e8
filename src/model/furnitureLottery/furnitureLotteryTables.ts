/** Data tables of the furniture draw (家具赏), a lottery where players win furniture. */

/** Pool from which players draw furniture. */
export interface FurnitureLotteryTimeRef {
  refId: number;
  /** Price of one draw, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Price of ten draws, such as "1_100002_500" for 500 diamonds. */
  tenCost: string;
  /** Picture of the pool when it is selected. */
  imgBigBg: string;
  /** Picture of this prize pool in the list of all pools. */
  imgSmallBg: string;
  /**
   * Text about the chances of all rewards. "<br><br>" separates its sections. In each section, "_" separates the
   * heading from the text.
   */
  desc: string;
}

/** Class of rewards in a pool. A draw first chooses a class, then one of its rewards. */
export interface FurnitureLotteryPoolRef {
  timeRefId: number;
  classRefId: number;
  /** Chance that a draw chooses this class of rewards, relative to the other classes in the pool. */
  weight: number;
}

export interface FurnitureLotteryRewardRef {
  classRefId: number;
  reward: string;
}

/** Item or pack that players can buy in the gift shop. Each prize pool has its own gift shop. */
export interface FurnitureLotteryShopRef {
  furnitureLotteryTimeRefId: number;
  /** Tab on which the gift shop sells this: 1 for tickets and other items, 2 for packs. */
  type: number;
  refId: number;
  name: string;
  /** Items that the player gets, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Price in items, such as "1_100002_50" for 50 diamonds. Empty for packs that are free or cost real money. */
  cost: string;
  /** How many times the item or pack can be bought. */
  count: number;
  /** If this is 1, `count` is the limit per day. If this is 2, `count` is the limit for the whole activity round. */
  resetType: number;
  /** Above 0 if the pack costs real money. */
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
