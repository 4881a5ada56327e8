/** Badge of the total payment rewards (累充豪礼), shown while the player can claim a reward. */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { DyCumulativeChargeProxy } from '../../../model/cumulativeCharge/DyCumulativeChargeProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Switches one badge on or off, depending on whether the proxy reports a reward that can be
 * claimed. The same check, `updateCumulative`, runs from `init`, from the callback registered in
 * `collect` and after each progress message named in `follows`.
 */
const { DyCumulativeCharge } = eFnId;

class DyCumulativeChargeCtrl extends RPBaseCtrl {
  /**
   * The key is the name of the method to run, so the two have to be renamed together.
   */
  override readonly follows: Follows<DyCumulativeChargeCtrl> = { updateCumulative: ['DyCumulativeChargeInfo'] };
  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(DyCumulativeCharge, () => this.updateCumulative());
    return wishes;
  }

  override init() {
    this.updateCumulative();
  }

  private get activity() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DyCumulativeCharge);
  }

  /**
   * Without an activity, the badge is switched off, so it doesn't outlast the activity once this
   * runs again.
   */
  updateCumulative() {
    const { activity } = this;
    const isOn = !!activity && DyCumulativeChargeProxy.re.hasReward(activity);
    this.toggle(isOn, RPPathMgr.p2(RPPathMgr.prePath(DyCumulativeCharge), 'btnGoto'));
  }
}

export const dyCumulativeChargeCtrl = new DyCumulativeChargeCtrl();
