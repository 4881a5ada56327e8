/** Screen where players pay one yuan, and get several rewards at once (一元转瞬). */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { OneYuanDisappearProxy } from '../../../model/oneYuan/OneYuanDisappearProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { OneYuanOfferView } from './OneYuanOfferView';

/**
 * Ties this offer's proxy, function id and server messages to OneYuanOfferView, which draws the
 * screen and handles the button. It leaves claimCode null, so the base class shows a single row of
 * items, and a tap after the purchase does nothing.
 */
declare global {
  interface ScreenArgs {
    OneYuanDisappearMainView: string;
  }
}

export class OneYuanDisappearMainView extends OneYuanOfferView {
  static override readonly NAME = 'OneYuanDisappearMainView';
  static override readonly fnId = eFnId.OneYuanDisappear;
  protected override readonly proxy = OneYuanDisappearProxy.re;
  protected override readonly reactions = onAny(
    [CmdCode.OneYuanDisappearActivityInfo, CmdCode.OneYuanDisappearBuyBc, CmdCode.ProductInfo],
    () => this.show(),
  );
}
