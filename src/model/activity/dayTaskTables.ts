/** Data tables for timed activities that have tasks and packs of items for each day. */

export interface DayTaskRef {
  refId: number;
  /** Day of the activity on which the task is unlocked. */
  days: number;
  desc: string;
  /** JSON text that tells what the player has to do. All tasks have the same format. */
  finishCondition: string;
  /** Link to the screen where the player can do the task: a value of `eGetWay`, or 0 for none. */
  targetLocation: number;
  reward: string;
}

export enum DayGiftType {
  Free = 1,
  Priced = 2,
  /** Free for players who have paid enough today. */
  Recharge = 3,
  Hidden = 4,
}

export interface DayGiftRef {
  giftId: number;
  type: DayGiftType;
  desc: string;
  /** How often the pack can be bought per day, 0 for no limit. */
  buyLimit: number;
  cost: string;
  /** How much a player must have paid today to get a pack of type `Recharge`. */
  chargeVipExp: number;
  reward: string;
}
