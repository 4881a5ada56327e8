/** Finds today's data row for the daily payment goal (今日豪礼): the sum to pay, and the reward. */
import { single } from '../../framework/single';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { rowOfDay, type StochasticRechargeRef } from './stochasticRechargeTables';

export class StochasticRechargeRefMgr {
  static get it() {
    return single(this);
  }

  private current: StochasticRechargeRef | null = null;

  /** Chooses the data row for the current day of the activity. `day` counts from 1. */
  init(activityId: string, day = 1) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    this.current = rowOfDay(activity?.rows('stochasticRechargeRef') ?? [], day);
  }

  getRef() {
    return this.current;
  }
}
