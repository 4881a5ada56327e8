/** Dialog that sells triggered packs (机缘礼包). Opens from the button on the city screen that shows the time left. */
import { eFnId } from '../../../core/defs/eFnId';
import { LimitGiftBase } from './LimitGiftBase';

export class LimitGiftDialog extends LimitGiftBase {
  static override readonly NAME = 'LimitGiftDialog';
  static override readonly fnId = eFnId.limitGift;
  protected readonly showView = 0;
}
