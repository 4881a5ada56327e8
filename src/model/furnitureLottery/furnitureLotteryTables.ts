/** Data tables of the furniture draw (家具赏), a lottery where players win furniture. */

/** Pool from which players draw furniture. */
export interface FurnitureLotteryTimeRef {
  refId: number;
  /** Item string: price of one draw. */
  cost: string;
  /** Item string: price of ten draws. */
  tenCost: string;
  /** Picture of the pool when it is selected. */
  imgBigBg: string;
  /** Picture of this prize pool in the list of all pools. */
  imgSmallBg: string;
  /** Text about the chances of all rewards: sections such as "heading_text", separated by "<br><br>". */
  desc: string;
}

/** Class of rewards in a pool. A draw first chooses a class, then one of its rewards. */
export interface FurnitureLotteryPoolRef {
  timeRefId: number;
  classRefId: number;
  /** Chance of this class, compared with the other classes in the pool. */
  weight: number;
}

export interface FurnitureLotteryRewardRef {
  classRefId: number;
  reward: string;
}

/** Item or pack that players can buy in the gift shop. Each prize pool has its own gift shop. */
export interface FurnitureLotteryShopRef {
  furnitureLotteryTimeRefId: number;
  /** 1 for an item that is exchanged for other items, 2 for a pack. */
  type: number;
  refId: number;
  name: string;
  /** Item string: what the player gets. */
  reward: string;
  /** Item string. Empty for packs that are free or cost real money. */
  cost: string;
  /** How many times the item or pack can be bought. */
  count: number;
  /** Period for which `count` is the limit: 1 for a day, 2 for the whole activity round. */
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
