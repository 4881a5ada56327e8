/** The badge of the rewards for time in the game. */
import { eFnId } from '../../../core/defs/eFnId';
import { OnlinerewardsProxy } from '../../../model/onlineRewards/OnlinerewardsProxy';
import { OnlinerewardsRefMgr } from '../../../model/onlineRewards/OnlinerewardsRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class OnlinerewardsFn extends RPBaseFn {
  protected override onCheck() {
    const { re } = OnlinerewardsProxy;
    const isOn = OnlinerewardsRefMgr.it.getRefs().some((row) => {
      const isVip = row.vipLevel <= GlobalData.player.vipLevel;
      return re.timeLeft(row) <= 0 && (!re.isReward(row.refId) || (isVip && !re.isVipReward(row.refId)));
    });
    return this.toggle(isOn, RPPathMgr.p2(this.prePath(), RPPathMgr.ComBtn));
  }
}

class OnlinerewardsCtrl extends RPBaseCtrl {
  private readonly fn = new OnlinerewardsFn(this, eFnId.Onlinerewards);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.Onlinerewards, () => this.init());
    return wishes;
  }

  /** What was taken is asked for here alone. */
  override async init() {
    await OnlinerewardsProxy.re.sendOnlineRewardInfo();
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const RPOnlinerewardsCtrl = new OnlinerewardsCtrl();
