/** Goal of a timed activity (限时活动), such as spending a certain number of coins. Players who reach it get a reward. */
import { ItemUtils } from '../item/ItemUtils';
import type { DyLimitTimeActivityVO, LimitRewardRef } from './DyLimitTimeActivityVO';

export enum LimitRewardState {
  Claimable = 0,
  Open = 1,
  Claimed = 2,
}

export class DyLimitTimeRewardVO {
  constructor(
    readonly owner: DyLimitTimeActivityVO,
    readonly limitRewardRef: LimitRewardRef,
  ) {}

  get activityId() {
    return this.owner.activityId;
  }

  getGiftId() {
    return this.limitRewardRef.refId;
  }

  getState(): LimitRewardState {
    if (this.owner.isClaimed(this.getGiftId())) return LimitRewardState.Claimed;
    return this.owner.progress >= this.limitRewardRef.target ? LimitRewardState.Claimable : LimitRewardState.Open;
  }

  getItem() {
    return ItemUtils.design2itemList(this.limitRewardRef.reward);
  }

  getTargetDesc() {
    return this.limitRewardRef.desc;
  }
}
