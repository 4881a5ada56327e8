/** The tables that a glazed pagoda brings. */
export interface GlazedPagodaTaskRef {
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

export enum GlazedPagodaGiftType {
  Free = 1,
  Priced = 2,
  /** For what she has recharged today. */
  Recharge = 3,
}

export interface GlazedPagodaGiftRef {
  giftId: number;
  type: GlazedPagodaGiftType;
  desc: string;
  /** A day. */
  buyLimit: number;
  cost: string;
  chargeVipExp: number;
  reward: string;
}

declare global {
  interface ActivityTables {
    /** On six layers, from 1 on. */
    glazedPagodaRewardRef: { refId: number; layer: number; reward: string };
    /** The price of one draw, by layer. */
    glazedPagodaCostRef: { refId: number; cost: string };
    glazedPagodaTaskRef: GlazedPagodaTaskRef;
    glazedPagodaGiftRef: GlazedPagodaGiftRef;
  }
}
