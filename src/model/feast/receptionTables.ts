/** Data tables of the welcome feast (接风宴), for which guild members collect ingredients and bargain with a merchant. */
export interface ReceptionConfigRef {
  refId: number;
  searchCountMax: number;
  /** Minutes after which the player gets one more search for ingredients, up to `searchCountMax`. */
  searchCD: number;
  /** Score that guild members have to collect together for each feast table. */
  feastScore: number;
  /** Item string: price for stealing score from another player after the free robberies are used up. */
  lootCost: string;
  /** How many times a player can steal score from others for free during one visit of the merchant. */
  lootFree: number;
  /** How many times other players can steal score from a player during one visit of the merchant. */
  lootCount: number;
  /** Percentage of the victim's score that the robber gets. */
  lootPercent: number;
  /** How much stronger the player gets with each purchase of extra power, in ten-thousandths (500 is 5 %). */
  strengtheningEffect: number;
  /**
   * Players can fight each other to steal score. This is how many times they can buy extra power before such a battle.
   */
  strengtheningCount: number;
}

export enum ReceptionEvent {
  /** Somebody offers two chests, of which the player can buy one. */
  Choice = 1,
  /** Somebody asks the player to pay for something, and gives a reward for it. */
  Help = 2,
  /** Somebody sells ingredients, and the player has to bargain for a better price. */
  Supplier = 3,
}

/** Somebody that the player can meet during a search for ingredients. */
export interface ReceptionEventRef {
  refId: number;
  type: ReceptionEvent;
  name: string;
  desc: string;
  /** Text of the button that accepts the offer. */
  desc2: string;
  imgTalentBg: string;
  /** Price as an item string, such as "1_100002_50". If the offer is two chests, this is the price of the first. */
  costA: string;
  /**
   * If the player can choose between two chests, this is the price of the second one, such as "1_100002_50" for 50
   * diamonds.
   */
  costB: string;
  /** What the player gets for accepting the offer, as an item string such as "1_100002_50". */
  accReward: string;
}

/** Price of the n-th purchase, where n is `count`. The last row is also the price of all later purchases. */
interface Priced {
  count: number;
  cost: string;
}

export interface ReceptionSearchCountRef extends Priced {
  /** How many searches for ingredients the player gets for the price in `cost`. */
  search: number;
}

/** Supplier of ingredients. Players can bargain with suppliers, alone or with the help of their guild. */
export interface ReceptionNegotiaveRef {
  refId: number;
  /** Minutes until the supplier leaves. */
  duration: number;
  /** Reward for each time that a player bargains with the supplier. */
  joinReward: string;
  /** Reward for the player who found the supplier, once the price has been bargained down to 0. */
  findReward: string;
  /** Additional reward for the player who bargains the price down to 0. */
  lastReward: string;
  imgTalentBg: string;
}

/** Reward for a milestone: the player has bargained `count` times, or the guild has laid `count` feast tables. */
export interface ReceptionCountRef {
  refId: number;
  count: number;
  reward: string;
}

/** Daily visit of the merchant with whom players bargain at the welcome feast. */
export interface ReceptionBossRef {
  refId: number;
  /** Minutes after midnight at which the merchant comes. */
  startTime: number;
  /** Minutes until the merchant leaves. */
  duration: number;
  /** Seconds that a player has to wait before bargaining with the merchant again. */
  atkCD: number;
  monsterRefId: number;
  imgTalentBg: string;
  desc: string;
  joinReward: string;
  lastReward: string;
}

/** Reward for a range of ranks. */
export interface ReceptionBand {
  id: number;
  min: number;
  max: number;
  name: string;
  reward: string;
}

export interface ReceptionBossRankRef extends ReceptionBand {
  monsterRefId: number;
}

export enum ReceptionShop {
  Goods = 1,
  Packs = 2,
}

export interface ReceptionShopRef {
  refId: number;
  type: ReceptionShop;
  name: string;
  cost: string;
  reward: string;
  feastScore: number;
  count: number;
  /** 1 if a player can buy the item `count` times a day, otherwise `count` times during the whole feast. */
  resetType: number;
  productId: number;
}

export interface ReceptionItemRef {
  itemRefId: number;
  feastScore: number;
}

declare global {
  interface ActivityTables {
    receptionConfigRef: ReceptionConfigRef;
    receptionEventRef: ReceptionEventRef;
    receptionSearchCountRef: ReceptionSearchCountRef;
    receptionNegotiaveRef: ReceptionNegotiaveRef;
    receptionNegotiaveCountRef: ReceptionCountRef;
    receptionNegotiaveCostRef: Priced;
    receptionNegotiaveAidCountRef: Priced;
    receptionBossRef: ReceptionBossRef;
    receptionBossRankRef: ReceptionBossRankRef;
    receptionBossCDCountRef: Priced;
    receptionBossLootCountRef: Priced;
    receptionStrengtheningCountRef: Priced;
    receptionShopRef: ReceptionShopRef;
    receptionItemRef: ReceptionItemRef;
    receptionFeastRef: ReceptionCountRef;
    receptionFeastRankRef: ReceptionBand;
    receptionFeastGuildRankRef: ReceptionBand;
  }
}
