/** Screen where VIP players pay one yuan, and then claim rewards on three days (一元尊礼). */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { OneYuanNobleProxy } from '../../../model/oneYuan/OneYuanNobleProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { OneYuanOfferView } from './OneYuanOfferView';

/**
 * Ties this offer's proxy, function id and server messages to OneYuanOfferView. The VIP limit
 * isn't set here: the base class compares vipLevel from the offer's config with the player's
 * level. Without hasCountdown, the screen isn't closed by a timer at the end time.
 */
declare global {
  interface ScreenArgs {
    OneYuanNobleMainView: string;
  }
}

export class OneYuanNobleMainView extends OneYuanOfferView {
  static override readonly NAME = 'OneYuanNobleMainView';
  static override readonly fnId = eFnId.OneYuanNoble;
  protected override readonly proxy = OneYuanNobleProxy.re;
  protected override readonly reactions = onAny(
    [CmdCode.OneYuanNobleActivityInfo, CmdCode.OneYuanNobleBuyBc, CmdCode.OneYuanNobleClaim, CmdCode.ProductInfo],
    () => this.show(),
  );
  /**
   * Needed for the list of days and for claiming; with null, the base class would treat the
   * purchase as giving everything.
   */
  protected override readonly claimCode = CmdCode.OneYuanNobleClaim;
}
