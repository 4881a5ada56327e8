/** What a grow fund brings along: its price and what it follows, and a reward for each step that the player reaches. */
export const FREE_TRACK = 2;
export const ITEM_PRICE = 0;

export interface GrowFundTypeRef {
  refId: number;
  /** What it follows: the player's level, the story … */
  type: number;
  /** Its place among the funds of the type: each opens when the one before is bought and claimed. */
  page: number;
  /** The order of the types. */
  sort: number;
  /** JSON: `{ "type": "targetLevel", "target": 10 }`. */
  openFunc: string;
  /** The server's day from which it is offered. */
  openCondition1: number;
  /** 2: part of each reward is free. */
  rewardType: number;
  /** 0: it costs items, else money. */
  priceType: number;
  price: string;
  productId: number;
  /** Shown where the product is unknown. */
  priceRmb: number;
  needVipLevel: number;
  fundDesc: string;
  /** What it is worth, in words. */
  value: string;
  /** Pictures: the page's button, its background, its title. */
  btn: string;
  bg: string;
  imgTitle: string;
}

export interface GrowFundTaskRef {
  refId: number;
  desc: string;
  /** The progress that it takes. */
  count: number;
  reward: string;
  /** Without the fund bought; empty without a free track. */
  freeReward: string;
  /** A jump id as text, empty for none. */
  targetLocation: string;
}

declare global {
  interface ActivityTables {
    growFundTypeRef: GrowFundTypeRef;
    growFundTaskRef: GrowFundTaskRef;
  }
}
