/** Data tables of the card flip (妙手翻牌), where players turn cards over to get the rewards behind them. */
import type { DayGiftRef, DayTaskRef } from '../activity/dayTaskTables';

/** Stage with its own set of cards. `refId` is the number of the stage, counted from 1 without gaps. */
export interface FlopStageRef {
  refId: number;
  /** Item string: price for turning over one card. */
  cost: string;
}

export interface FlopRewardRef {
  refId: number;
  stageRefId: number;
  /** Items that the player gets for turning over the card. The card then shows the first one. */
  reward: string;
}

export interface FlopGiftRef extends DayGiftRef {
  /** Above 0 if the pack costs real money. */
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
