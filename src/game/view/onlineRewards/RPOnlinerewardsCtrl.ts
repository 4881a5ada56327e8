/** Badge of the online time rewards (在线奖励), shown while the player can claim a reward for time spent in the game. */
import { eFnId } from '../../../core/defs/eFnId';
import { OnlinerewardsProxy } from '../../../model/onlineRewards/OnlinerewardsProxy';
import { OnlinerewardsRefMgr } from '../../../model/onlineRewards/OnlinerewardsRefMgr';
import { GlobalData } from '../../../model/player/GlobalData';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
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

class OnlinerewardsCtrl extends RPFnCtrl {
  override readonly follows: Follows<OnlinerewardsCtrl> = {
    throttle: ['VIP_LEVEL_CHANGE', 'OnlineRewardGet', 'OnlinerewardsTime'],
  };
  protected readonly fn = new OnlinerewardsFn(this, eFnId.Onlinerewards);

  /** Also requests which rewards the player has claimed, because the badge depends on that. */
  override async init() {
    await OnlinerewardsProxy.re.sendOnlineRewardInfo();
    this.throttle();
  }
}

export const RPOnlinerewardsCtrl = new OnlinerewardsCtrl();
