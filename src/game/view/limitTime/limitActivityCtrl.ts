/** The badge of the limited-time rewards: one can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import { LimitRewardState } from '../../../model/limitTime/DyLimitTimeRewardVO';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const { limitActivity, welfare } = eFnId;

class LimitActivityFn extends RPBaseFn {
  protected override onCheck() {
    const rewards = DyLimitTimeActivityProxy.re.getDyLimitTimeActivityVO().flatMap((state) => state.getRewards());
    const isOn = rewards.some((reward) => reward.getState() === LimitRewardState.Claimable);
    // Its icon in the city, and its tab among the welfare pages.
    this.toggle(isOn, this.prePath());
    return this.toggle(isOn, RPPathMgr.fnId2(welfare, limitActivity));
  }
}

class LimitActivityCtrl extends RPFnCtrl {
  protected readonly fn = new LimitActivityFn(this, limitActivity);
}

export const limitActivityCtrl = new LimitActivityCtrl();
