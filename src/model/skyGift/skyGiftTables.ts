/**
 * Data tables of the sky gift (天赐福礼), where players choose a prize and draw until they win it.
 * Rewards and prices are item strings ("1_100002_50" is 50 diamonds), conditions are JSON texts.
 */
import type { eSkyGiftType } from '../../core/defs/eSkyGiftType';

export interface SkyGiftTypeRef {
  refId: eSkyGiftType;
  name: string;
  order: number;
  /** 0 if the tab is shown. */
  open: number;
  showBigReward: string;
}

export interface SkyGiftTaskRef {
  refId: number;
  /** Tab that lists the task. */
  type: eSkyGiftType;
  taskdesc: string;
  finshConditior: string;
  reward: string;
}

/** Group of rewards for payments on several days in a row. Each group has its own minimum payment per day. */
export interface SkyGiftRechargeRef {
  refId: number;
  name: string;
  showBigReward: string;
}

export interface SkyGiftRechargeCountRef {
  refId: number;
  /** Id of the reward's group in `SkyGiftRechargeRef`. All rewards of a group require the same daily payment. */
  type: number;
  /** The player gets the reward after making the required daily payment on this many days in a row. */
  day: number;
  title: string;
  reward: string;
}

/** Tab with the tasks for one day of the activity. */
export interface SkyGiftActiveTypeRef {
  refId: number;
  name: string;
  /** Day of the activity on which the tab is unlocked, beginning with 1. */
  day: number;
}

/** Task for one day of the activity. It gives points that the player needs to open chests. */
export interface SkyGiftActiveTaskRef {
  refId: number;
  /** Id of the tab that lists the task, from `SkyGiftActiveTypeRef`. */
  type: number;
  taskdesc: string;
  finshConditior: string;
  reward: string;
  targetLocation: number;
  /** Points that the player gets for this task. */
  value: number;
}

/** Chest that the player can open with enough points from daily tasks. */
export interface SkyGiftActiveConfigRef {
  refId: number;
  /** Points that the player needs to open the chest. */
  value: number;
  reward: string;
}

/** Pack that the player can buy or claim for free. */
export interface SkyGiftRef {
  refId: number;
  name: string;
  /** How many times the player can get this pack. */
  num: number;
  reward: string;
  /** Product ID if the pack is sold for real money, otherwise 0. */
  productId: number;
  /** Price in items: "1_100002_50" means 50 diamonds. Empty if the pack is free or sold for real money. */
  diamond: string;
  /** 1 if the player can get the pack again each day. */
  daily: number;
}

export interface SkyGiftDrawConfigRef {
  refId: number;
  oneItemCost: string;
  tenItemCost: string;
  /** After how many prize draws the player gets the reward that they have wished for. */
  wishCount: number;
  /** Picture of the activity. */
  spine: string;
  /** Scale and position of the activity's picture, such as "1_0_-40". */
  pos: string;
  /** Cross-server contest (`CmdKfRankType`) that ranks players by their number of prize draws. */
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
  /** 1 for the most valuable reward, which is shown above the others. */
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
