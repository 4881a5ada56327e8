/**
 * Badges (red dots) of the growth funds (成长基金), shown while the player can claim a reward. They appear on the button on
 * the city screen, and on the tabs that lead to the reward.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { GrowFundProxy } from '../../../model/growFund/GrowFundProxy';
import { GrowFundUtil } from '../../../model/growFund/GrowFundUtil';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Computes one badge for each page of each fund type and switches it on or off. The controller
 * lists the messages that call for a new check and also starts one from `init`; `GrowFundFn` does
 * the check itself. Both the tabs and the page entries of the fund screen bind to these paths.
 */
const { growFund } = eFnId;

class GrowFundFn extends RPBaseFn<GrowFundCtrl> {
  protected override onCheck() {
    const { re } = GrowFundProxy;
    for (const type of re.getTypes(false)) {
      const offered = re.getActivityIdsByType(type);
      for (const [page, steps] of GrowFundUtil.getPageListData(type)) {
        // A claimable step counts only if its fund is among those offered, so no badge points to a
        // page that the screen doesn't list.
        const isOn = steps.some((step) => step.canClaim && offered.includes(step.getActivityId()));
        // Called for false as well, which is what clears a badge after the last claim.
        this.toggle(isOn, RPPathMgr.p3(this.prePath(), type, page));
      }
    }
    return true;
  }
}

class GrowFundCtrl extends RPFnCtrl {
  override readonly follows: Follows<GrowFundCtrl> = {
    throttle: [
      'DynamicActivityAddOrUpdate',
      'DynamicGrowFundInfo',
      'DynamicGrowFundBuy',
      'DynamicGrowFundReward',
      'DynamicGrowFundBuyBc',
      'DynamicGrowFundProgressUpdateBc',
      'DynamicGrowFundOnceReward',
    ],
  };
  protected readonly fn = new GrowFundFn(this, growFund);

  override init() {
    const isRunning = DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.GrowFundActivity);
    // The fund data is set up only while the function is usable and its activity is open. The
    // check below is started in either case.
    if (this.isUse(growFund) && isRunning) GrowFundProxy.re.init();
    this.throttle();
  }
}

export const growFundCtrl = new GrowFundCtrl();
