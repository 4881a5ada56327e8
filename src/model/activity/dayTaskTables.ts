/** Rows that activities with tasks day by day have alike. */

export interface DayTaskRef {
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

export enum DayGiftType {
  Free = 1,
  Priced = 2,
  /** For what she has recharged today. */
  Recharge = 3,
  Hidden = 4,
}

export interface DayGiftRef {
  giftId: number;
  type: DayGiftType;
  desc: string;
  /** A day; 0 for no limit. */
  buyLimit: number;
  cost: string;
  chargeVipExp: number;
  reward: string;
}
