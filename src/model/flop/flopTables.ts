/** The tables that a card-flip activity brings. */
import type { DayGiftRef, DayTaskRef } from '../activity/dayTaskTables';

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

export interface FlopGiftRef extends DayGiftRef {
  /** Above 0 it is sold for money. */
  productId: number;
}

declare global {
  interface ActivityTables {
    flopStageRef: FlopStageRef;
    flopRewardRef: FlopRewardRef;
    flopTaskRef: DayTaskRef;
    flopGiftRef: FlopGiftRef;
  }
}
