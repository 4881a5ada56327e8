/** The tables that a reception brings. */
export interface ReceptionConfigRef {
  refId: number;
  searchCountMax: number;
  /** Minutes until a search comes back. */
  searchCD: number;
  /** What makes a table. */
  feastScore: number;
  /** An item string: a ticket to rob somebody, once the free times are used up. */
  lootCost: string;
  lootFree: number;
  /** How often somebody can be robbed. */
  lootCount: number;
  /** Per cent of her score. */
  lootPercent: number;
  /** Power for the next robbery, in ten-thousandths, and how often it can be had. */
  strengtheningEffect: number;
  strengtheningCount: number;
}

export enum ReceptionEvent {
  /** Takes one of two prices. */
  Choice = 1,
  Help = 2,
  Supplier = 3,
}

export interface ReceptionEventRef {
  refId: number;
  type: ReceptionEvent;
  name: string;
  desc: string;
  /** What the button says. */
  desc2: string;
  imgTalentBg: string;
  costA: string;
  costB: string;
  accReward: string;
}

/** The n-th purchase costs what the row with that count says, and all later ones what the last row does. */
interface Priced {
  count: number;
  cost: string;
}

export interface ReceptionSearchCountRef extends Priced {
  /** How many searches it brings. */
  search: number;
}

export interface ReceptionNegotiaveRef {
  refId: number;
  /** In minutes. */
  duration: number;
  joinReward: string;
  findReward: string;
  lastReward: string;
  imgTalentBg: string;
}

/** For so many talks, or for so many tables. */
export interface ReceptionCountRef {
  refId: number;
  count: number;
  reward: string;
}

export interface ReceptionBossRef {
  refId: number;
  /** Minutes after midnight, and how long he stays. */
  startTime: number;
  duration: number;
  /** Seconds between two talks. */
  atkCD: number;
  monsterRefId: number;
  imgTalentBg: string;
  desc: string;
  joinReward: string;
  lastReward: string;
}

/** What places bring. */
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
  /** 1 where the limit is a day's. */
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
