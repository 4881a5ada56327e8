/** Pack that the player can buy for a short time, for example after a lost battle (机缘礼包). */
import type { CmdLimitGiftVO } from '../../gen/proto/limitGift_pb';
import { LimitGiftRefMgr } from './LimitGiftRefMgr';

export class LimitGiftVO {
  constructor(readonly data: CmdLimitGiftVO) {}

  get endTime() {
    return Number(this.data.endTime);
  }

  get limitGiftRef() {
    return LimitGiftRefMgr.it.getLimitGiftRefById(this.data.refId);
  }
}
