/** Badge of the limited-time goals (限时活动), shown while the player can claim a reward. */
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
    // The badge is on the city screen, and on a tab of the rewards screen.
    this.toggle(isOn, this.prePath());
    return this.toggle(isOn, RPPathMgr.fnId2(welfare, limitActivity));
  }
}

class LimitActivityCtrl extends RPFnCtrl {
  protected readonly fn = new LimitActivityFn(this, limitActivity);
}

export const limitActivityCtrl = new LimitActivityCtrl();
