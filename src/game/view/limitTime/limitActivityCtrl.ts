/** The badge of the limited-time rewards: one can be claimed. */
import { eFnId } from '../../../core/defs/eFnId';
import { DyLimitTimeActivityProxy } from '../../../model/limitTime/DyLimitTimeActivityProxy';
import { LimitRewardState } from '../../../model/limitTime/DyLimitTimeRewardVO';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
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

class LimitActivityCtrl extends RPBaseCtrl {
  private readonly fn = new LimitActivityFn(this, limitActivity);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(limitActivity, () => this.init());
    wishes.uiSwitch?.set(limitActivity, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.fn.throttle();
  }
}

export const limitActivityCtrl = new LimitActivityCtrl();
