/** The tables that a card-flip activity brings. */

/** Its number is the stage's, counted from 1 without gaps. */
export interface FlopStageRef {
  refId: number;
  /** An item string: the price of one card. */
  cost: string;
}

export interface FlopRewardRef {
  refId: number;
  stageRefId: number;
  /** The first item is what the card shows. */
  reward: string;
}

export interface FlopTaskRef {
  refId: number;
  /** The activity's day on which it opens. */
  days: number;
  desc: string;
  /** A JSON text, as in the tables of tasks. */
  finishCondition: string;
  /** A jump id, 0 for none. */
  targetLocation: number;
  reward: string;
}

export enum FlopGiftType {
  Free = 1,
  Priced = 2,
  /** For what she has recharged today. */
  Recharge = 3,
  Hidden = 4,
}

export interface FlopGiftRef {
  giftId: number;
  type: FlopGiftType;
  desc: string;
  /** A day; 0 for no limit. */
  buyLimit: number;
  cost: string;
  /** Above 0 it is sold for money. */
  productId: number;
  chargeVipExp: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    flopStageRef: FlopStageRef;
    flopRewardRef: FlopRewardRef;
    flopTaskRef: FlopTaskRef;
    flopGiftRef: FlopGiftRef;
  }
}
