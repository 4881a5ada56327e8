/**
 * Badge (red dot) of the travelling merchant (远方商队), who sells packs. It is visible until the player has looked at the
 * packs.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';

class LimitCaravanFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(DynamicActivityProxy.re.hasLimitCaravanRP(), this.prePath());
  }
}

class LimitCaravanCtrl extends RPBaseCtrl {
  private readonly fn = new LimitCaravanFn(this, eFnId.limitCaravan);

  override init() {
    this.fn.check();
  }
}

export const limitCaravanCtrl = new LimitCaravanCtrl();
