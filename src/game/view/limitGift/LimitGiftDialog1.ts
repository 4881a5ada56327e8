/**
 * Dialog that sells triggered packs (机缘礼包), which are offered for a short time, for example after a lost battle. It
 * sells the packs with `showView` 1, and shows all items of each pack.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { LimitGiftBase } from './LimitGiftBase';

export class LimitGiftDialog1 extends LimitGiftBase {
  static override readonly NAME = 'LimitGiftDialog1';
  static override readonly fnId = eFnId.LimitGift1;
  protected readonly showView = 1;
  protected override readonly most = Infinity;
  protected override readonly perRow = 7;
}
