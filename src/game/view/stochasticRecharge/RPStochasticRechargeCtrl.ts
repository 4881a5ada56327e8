/** The badges of a day's recharge: its reward waits, or she hasn't looked today. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { StochasticRechargeProxy } from '../../../model/stochasticRecharge/StochasticRechargeProxy';
import { StochasticRechargeRefMgr } from '../../../model/stochasticRecharge/StochasticRechargeRefMgr';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

const pathOf = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(eFnId.StochasticRecharge), part);
export const attentionPath = () => pathOf(RPPathMgr.Other);

class StochasticRechargeCtrl extends RPBaseCtrl {
  override readonly follows: Follows<StochasticRechargeCtrl> = {
    throttle: ['StochasticRechargeInfo', 'StochasticRechargeReward', 'StochasticRechargeBc'],
  };

  override init() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.StochasticRechargeActivity);
    if (!activity) return;
    void StochasticRechargeProxy.re.sendStochasticRechargeInfo(activity.activityId);
    this.throttleLogin();
  }

  throttleLogin() {
    this.toggle(CommonProxy.re.getIsDayFirst(CommonName.StochasticRecharge), attentionPath());
  }

  throttle() {
    const row = StochasticRechargeRefMgr.it.getRef();
    if (row) this.toggle(StochasticRechargeProxy.re.isCanReward(row.refId), pathOf(RPPathMgr.ComBtn));
  }
}

export const RPStochasticRechargeCtrl = new StochasticRechargeCtrl();
