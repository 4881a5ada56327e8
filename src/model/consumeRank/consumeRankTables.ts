/** The tables of consumption ranks: of one server, and across servers. */
export interface LimitRankTypeRef {
  /** Its icon in the city, 1 to 4. */
  refId: number;
  bg: string;
  desc: string;
  title: string;
  /** The item that its exchange takes. */
  exchangeItem: number;
}

export interface LimitRankShopRef {
  /** The item that scores. */
  refId: number;
  /** For one, as an item string. */
  price: string;
  /** How many she may buy. */
  amount: number;
}

export interface LimitRankPointsRef {
  /** Both together are its key, such as "1_3". */
  type: number;
  sort: number;
  reward: string;
  cost: string;
  /** How often she may have it. */
  count: number;
}

export interface LimitRankTierRef {
  refId: number;
  minRank: number;
  maxRank: number;
  reward: string;
}

export interface KfLimitRankTypeRef extends Omit<LimitRankTypeRef, 'exchangeItem'> {
  /** Above 0 while it counts. */
  open: number;
  functionOpenId: number;
}

export interface KfLimitRankShopRef extends LimitRankShopRef {
  type: number;
  score: number;
  /** What a row without a price asks for: diamonds recharged today. */
  vipExp: number;
}

export interface KfLimitRankPointsRef extends Omit<LimitRankPointsRef, 'cost'> {
  cost: number;
}

export interface KfLimitServerTierRef extends LimitRankTierRef {
  type: number;
}

export interface KfLimitTierRef extends KfLimitServerTierRef {
  /** A title, as an item string; empty for none. */
  designation: string;
}

declare global {
  interface ActivityTables {
    limitRankActivityTypeRef: LimitRankTypeRef;
    limitRankActivityShopRef: LimitRankShopRef;
    limitRankActivityPointsRef: LimitRankPointsRef;
    limitRankActivityRankRef: LimitRankTierRef;
    kfLimitRankTypeRef: KfLimitRankTypeRef;
    kfLimitRankShopRef: KfLimitRankShopRef;
    kfLimitRankPointsRef: KfLimitRankPointsRef;
    kfLimitRankRewardRef: KfLimitTierRef;
    kfLimitServerRankRewardRef: KfLimitServerTierRef;
  }
}
