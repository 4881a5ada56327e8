/**
 * Badges (red dots) for the daily payment goal (今日豪礼): players who pay a certain sum that day get a reward. Shown while
 * the reward can be claimed, and until the player opens the dialog for the first time that day.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { StochasticRechargeProxy } from '../../../model/stochasticRecharge/StochasticRechargeProxy';
import { StochasticRechargeRefMgr } from '../../../model/stochasticRecharge/StochasticRechargeRefMgr';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

const { StochasticRecharge } = eFnId;
const pathOf = (part: string) => RPPathMgr.p2(RPPathMgr.prePath(StochasticRecharge), part);
const attentionPath = () => pathOf(RPPathMgr.Other);

class StochasticRechargeCtrl extends RPBaseCtrl {
  override readonly follows: Follows<StochasticRechargeCtrl> = {
    throttle: ['StochasticRechargeInfo', 'StochasticRechargeReward', 'StochasticRechargeBc'],
    throttleLogin: [savedKey(CommonName.StochasticRecharge)],
  };

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(StochasticRecharge, () => this.init());
    return wishes;
  }

  override init() {
    const activity = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.StochasticRechargeActivity);
    if (!activity) return;
    void StochasticRechargeProxy.re.sendStochasticRechargeInfo(activity.activityId);
    this.throttleLogin();
  }

  throttleLogin() {
    this.light(CommonProxy.re.getIsDayFirst(CommonName.StochasticRecharge), attentionPath());
  }

  throttle() {
    const row = StochasticRechargeRefMgr.it.getRef();
    if (row) this.light(StochasticRechargeProxy.re.isCanReward(row.refId), pathOf(RPPathMgr.ComBtn));
  }

  /**
   * Shows or hides a badge. Keeps it hidden while the feature is locked, because the menu of timed activities would
   * show it even then.
   */
  private light(isOn: boolean, path: string) {
    this.toggle(isOn && this.isUse(StochasticRecharge), path);
  }
}

export const RPStochasticRechargeCtrl = new StochasticRechargeCtrl();
