/**
 * Badges of the titles that players get for payments (名动江湖): one for each title, shown while the player can claim the
 * title's daily reward.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { CustomRumorProxy } from '../../../model/customRumor/CustomRumorProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class RumorFn extends RPBaseFn {
  protected override onCheck() {
    for (const row of CustomRumorProxy.re.rows)
      this.toggle(CustomRumorProxy.re.canClaim(row), RPPathMgr.p2(this.prePath(), row.refId));
    return true;
  }
}

class CustomRumorCtrl extends RPFnCtrl {
  override readonly follows: Follows<CustomRumorCtrl> = {
    throttle: ['CustomRumorInfo', 'CustomRumorDailyReward', 'CustomRumorUpdate'],
  };
  protected readonly fn = new RumorFn(this, eFnId.CustomRumor);
}

export const RPCustomRumorCtrl = new CustomRumorCtrl();
