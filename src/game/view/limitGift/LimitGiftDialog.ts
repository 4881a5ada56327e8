/** The limited gifts behind the icon that counts down. */
import { eFnId } from '../../../core/defs/eFnId';
import { LimitGiftBase } from './LimitGiftBase';

export class LimitGiftDialog extends LimitGiftBase {
  static override readonly NAME = 'LimitGiftDialog';
  static override readonly fnId = eFnId.limitGift;
  protected readonly showView = 0;
}
