/** Badge of the benefit packs (限时福利), shown while the player can claim a free pack. */
import { eFnId } from '../../../core/defs/eFnId';
import { LimitBeneProxy } from '../../../model/limitBenefits/LimitBeneProxy';
import { activityEnd, type Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';

/**
 * Switches the badge on or off from `hasRp()`, which is asked again at each check, so no result is
 * stored here. `LimitBeneCtrl` names the news to follow and owns the one `BenefitsFn` that does
 * the check.
 */
class BenefitsFn extends RPBaseFn {
  protected override onCheck() {
    this.owner.toggle(LimitBeneProxy.re.getLimitBeneVO().hasRp(), this.prePath());
    return true;
  }
}

class LimitBeneCtrl extends RPFnCtrl {
  /**
   * The end of the activity is followed too, because it can change the answer without any
   * purchase.
   */
  override readonly follows: Follows<LimitBeneCtrl> = {
    throttle: ['LimitBenefitsInfo', 'LimitBenefitsBuy', activityEnd(CmdEnumActivityType.LimitBenefits)],
  };
  protected readonly fn = new BenefitsFn(this, eFnId.LimitBene);
}

export const limitBeneCtrl = new LimitBeneCtrl();
