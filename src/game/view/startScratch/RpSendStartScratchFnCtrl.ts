/**
 * Badge of the scratch gift (刮刮有礼), which players can claim once after their first payment. Shown until they have
 * claimed it.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { StartScratchRechargeProxy } from '../../../model/startScratch/StartScratchRechargeProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';

class StartScratchFn extends RPBaseFn {
  protected override onCheck() {
    this.toggle(StartScratchRechargeProxy.re.isOpen(), this.prePath());
    return true;
  }
}

class StartScratchCtrl extends RPFnCtrl {
  override readonly follows: Follows<StartScratchCtrl> = { throttle: ['StartScratchRechargeGiftGet'] };
  protected readonly fn = new StartScratchFn(this, eFnId.StartScratchRechargeGift);
}

export const RpSendStartScratchFnCtrl = new StartScratchCtrl();
