/** The tables that a sky gift brings. Rewards and costs are item strings, conditions JSON texts. */
import type { eSkyGiftType } from '../../core/defs/eSkyGiftType';

export interface SkyGiftTypeRef {
  /** The page that it opens. */
  refId: eSkyGiftType;
  name: string;
  order: number;
  /** 0 shows its tab. */
  open: number;
  showBigReward: string;
}

export interface SkyGiftTaskRef {
  refId: number;
  /** The page that lists it. */
  type: eSkyGiftType;
  taskdesc: string;
  finshConditior: string;
  reward: string;
}

/** A kind of recharge, with milestones of its own. */
export interface SkyGiftRechargeRef {
  refId: number;
  name: string;
  showBigReward: string;
}

export interface SkyGiftRechargeCountRef {
  refId: number;
  /** The kind of recharge. */
  type: number;
  /** So many days in a row. */
  day: number;
  title: string;
  reward: string;
}

export interface SkyGiftActiveTypeRef {
  refId: number;
  name: string;
  /** The activity's day on which it opens. */
  day: number;
}

export interface SkyGiftActiveTaskRef {
  refId: number;
  /** The day's tab. */
  type: number;
  taskdesc: string;
  finshConditior: string;
  reward: string;
  targetLocation: number;
  /** The points that it brings. */
  value: number;
}

/** A chest, from 1 to 5. */
export interface SkyGiftActiveConfigRef {
  refId: number;
  value: number;
  reward: string;
}

export interface SkyGiftRef {
  refId: number;
  name: string;
  /** So many may be had. */
  num: number;
  reward: string;
  /** Above 0 it is sold for money. */
  productId: number;
  /** An item cost; empty for a free one. */
  diamond: string;
  /** 1: its number comes back each day. */
  daily: number;
}

export interface SkyGiftDrawConfigRef {
  refId: number;
  oneItemCost: string;
  tenItemCost: string;
  /** After so many draws comes what she wished for. */
  wishCount: number;
  spine: string;
  /** Scale and place of that picture: "1_0_-40". */
  pos: string;
  /** The contest across servers in which draws count. */
  kfRefId: number;
}

export interface SkyGiftDrawLotteryRef {
  refId: number;
  reward: string;
  weight: number;
}

export interface SkyGiftExchangeRef {
  refId: number;
  maxNum: number;
  costReward: string;
  reward: string;
  /** 1: shown above the others. */
  bigReward: number;
}

declare global {
  interface ActivityTables {
    skyGiftConfigRef: { refId: number; fnRefId: number };
    skyGiftTypeRef: SkyGiftTypeRef;
    skyGiftTaskRef: SkyGiftTaskRef;
    skyGiftRechargeRef: SkyGiftRechargeRef;
    skyGiftRechargeCountRef: SkyGiftRechargeCountRef;
    skyGiftActiveTypeRef: SkyGiftActiveTypeRef;
    skyGiftActiveTaskRef: SkyGiftActiveTaskRef;
    skyGiftActiveConfigRef: SkyGiftActiveConfigRef;
    skyGiftRef: SkyGiftRef;
    skyGiftDrawConfigRef: SkyGiftDrawConfigRef;
    skyGiftDrawLotteryRef: SkyGiftDrawLotteryRef;
    skyGiftWishRef: { refId: number; reward: string };
    skyGiftExchangeRef: SkyGiftExchangeRef;
  }
}
