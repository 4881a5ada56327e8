/** The badge of the gift for who has recharged: lit until it is claimed. */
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
