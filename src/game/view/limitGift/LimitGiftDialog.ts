/** Dialog that sells triggered packs (机缘礼包), which are offered for a short time, for example after a lost battle. */
import { eFnId } from '../../../core/defs/eFnId';
import { LimitGiftBase } from './LimitGiftBase';

export class LimitGiftDialog extends LimitGiftBase {
  static override readonly NAME = 'LimitGiftDialog';
  static override readonly fnId = eFnId.limitGift;
  protected readonly showView = 0;
}
