/** Data table of the gift that players can claim once after their first payment (刮刮有礼, the scratch gift). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface StartScratchRechargeGiftRef {
  refId: number;
  reward: string;
}

export class StartScratchRechargeGiftRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StartScratchRechargeGiftRef>('StartScratchRechargeGiftRef');

  getRef(refId: number) {
    return this.rows.get(refId);
  }
}
