/** The tables that a clothing activity brings. */

/** The first row has its settings. */
export interface NormalClothingConfigRef {
  refId: number;
  /** The function that stands for it. */
  fnId: number;
  suitRefId: number;
  /** The contest across servers that ranks its players; 0 for the board of each server. */
  kfRefId: number;
  /** The page behind the suit; empty for that of its clothes. */
  bg: string;
  /** Names of files: the season's motto, and the suit's name in brush. */
  imgTitle: string;
  imgSuitName: string;
  desc1: string;
  /** Beside what she can use. */
  desc2: string;
  /** The rules, as help pages have them. */
  systemDesc: string;
}

/** What all has that can be had for something; the strings name items. */
interface GoodsRef {
  reward: string;
  cost: string;
  /** So many in each period. */
  canBuyLimit: number;
}

export enum ClothingExchangePlace {
  /** The whole suit at once. */
  Suit = 1,
  /** Its pieces, one after the other. */
  Pieces = 2,
  /** The coin shop. */
  Shop = 3,
}

export interface NormalClothingExchangeRef extends GoodsRef {
  refId: number;
  place: ClothingExchangePlace;
  /** The period of its limit. */
  buyType: number;
  /** The piece that must be had before; 0 for none. */
  uPunlock: number;
}

/** The gift shop. */
export interface NormalClothingShopRef extends GoodsRef {
  idRef: number;
  buyType: number;
}

/** A pack: free without a price, else for items or for money. */
export interface NormalClothingPackageRef extends GoodsRef {
  refId: number;
  name: string;
  /** The period of its limit. */
  resetType: number;
  /** What using all of it brings. */
  useReward: string;
  /** Above 0 it is sold for money. */
  productId: number;
}

export interface NormalClothingUseRef {
  idRef: number;
  /** The item that is used. */
  item: string;
  /** What one of them brings: coins, and fame on the board. */
  useReward: string;
}

export interface NormalClothingTaskRef {
  refId: number;
  /** Its tab. */
  type: number;
  desc: string;
  /** A JSON text, as in the tables of tasks. */
  condition: string;
  /** A jump id as a text; empty for none. */
  targetLocation: string;
  reward: string;
}

export interface NormalClothingRankRef {
  refId: number;
  rank1: number;
  rank2: number;
  reward: string;
  /** An item string: the first place's title. */
  designation: string;
}

/** As this season calls an item that all seasons share. */
export interface NormalClothingItemRef {
  itemRefId: number;
  name: string;
  desc: string;
  icon: string;
}

declare global {
  interface ActivityTables {
    normalClothingConfigRef: NormalClothingConfigRef;
    normalClothingExchangeRef: NormalClothingExchangeRef;
    normalClothingShopRef: NormalClothingShopRef;
    normalClothingPackageRef: NormalClothingPackageRef;
    normalClothingUseRef: NormalClothingUseRef;
    normalClothingTaskRef: NormalClothingTaskRef;
    normalClothingRankRef: NormalClothingRankRef;
    normalClothingItemRef: NormalClothingItemRef;
  }
}
