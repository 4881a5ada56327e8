/** Badge of the council hall (议事堂), shown when enough visitors are waiting for the player's help. */
import { EnumRp } from '../../../core/defs/EnumRp';
import { eFnId } from '../../../core/defs/eFnId';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RpRefMgr } from '../../../redpoint/RpRefMgr';

/**
 * Compares the number of waiting visitors with the threshold for `EnumRp.LeafEvent`, and switches
 * the badge on when the number reaches it. The controller owns this check: it runs it directly at
 * the start, and through `throttle()` whenever `RPLeafEvent` is announced.
 */
class VisitorsFn extends RPBaseFn {
  protected override onCheck() {
    const isOn = RpRefMgr.it.greaterEqual(BuildingProxy.re.getEventLength(), EnumRp.LeafEvent);
    return this.toggle(isOn, this.prePath());
  }
}

class LeafEventCtrl extends RPBaseCtrl {
  override readonly follows: Follows<LeafEventCtrl> = { throttle: ['RPLeafEvent'] };
  private readonly fn = new VisitorsFn(this, eFnId.LeafEvent);

  override init() {
    this.fn.check();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const leafEventCtrl = new LeafEventCtrl();
