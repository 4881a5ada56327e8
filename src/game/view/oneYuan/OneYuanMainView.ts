/** Screen where players pay one yuan, and then claim rewards on three days (一元好礼). */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { OneYuanProxy } from '../../../model/oneYuan/OneYuanProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { OneYuanOfferView } from './OneYuanOfferView';

/**
 * Ties this offer's proxy, function id and server messages to OneYuanOfferView, which does the
 * drawing, buying and claiming.
 */
declare global {
  interface ScreenArgs {
    OneYuanMainView: string;
  }
}

export class OneYuanMainView extends OneYuanOfferView {
  static override readonly NAME = 'OneYuanMainView';
  static override readonly fnId = eFnId.OneYuan;
  protected override readonly proxy = OneYuanProxy.re;
  protected override readonly reactions = onAny(
    [CmdCode.OneYuanGiftActivityInfo, CmdCode.OneYuanGiftBuyBc, CmdCode.OneYuanGiftClaim, CmdCode.ProductInfo],
    () => this.show(),
  );
  /**
   * A non-null code makes the base class list one entry per day and lets the button claim once the
   * gift is bought.
   */
  protected override readonly claimCode = CmdCode.OneYuanGiftClaim;
  /**
   * When the end time passes, the base class closes the screen for players who haven't bought the
   * gift.
   */
  protected override readonly hasCountdown = true;
}
