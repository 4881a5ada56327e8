/** Tells which reward for a day's recharge is in force. */
import { single } from '../../framework/single';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { rowOfDay, type StochasticRechargeRef } from './stochasticRechargeTables';

export class StochasticRechargeRefMgr {
  static get it() {
    return single(this);
  }

  private current: StochasticRechargeRef | null = null;

  /** `day`: of the activity, 1 on its first. */
  init(activityId: string, day = 1) {
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    this.current = rowOfDay(activity?.rows('stochasticRechargeRef') ?? [], day);
  }

  getRef() {
    return this.current;
  }
}
