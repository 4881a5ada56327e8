/** Page on the top-up screen that sells small daily packs (一元特惠). */
import { eFnId } from '../../../core/defs/eFnId';
import { onAny } from '../../../framework/Mediator';
import { DyOneYuanBuyViewUI } from '../../../gen/ui/ui/oneYuanBuy/DyOneYuanBuyViewUI';
import { DyOneYuanBuyProxy } from '../../../model/oneYuanBuy/DyOneYuanBuyProxy';
import type { DyOneYuanBuyVO } from '../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackPage } from '../activity/PackPage';
import { PackOffer, packNews } from './PackOffer';

/**
 * Hosts a PackOffer as a page. It supplies the activity type, the proxy and the layout to
 * PackPage, and build() creates the PackOffer for the given state and shows it at once, which the
 * dialog's build() leaves out. Afterwards the messages in packNews refresh the page, so purchases
 * and late product data reach it.
 */
export class DyOneYuanBuyView extends PackPage<DyOneYuanBuyViewUI, DyOneYuanBuyVO> {
  static override readonly NAME = 'DyOneYuanBuyView';
  static readonly fnId = eFnId.dyOneYuanBuy;
  override readonly layout = DyOneYuanBuyViewUI;
  protected override readonly proxy = DyOneYuanBuyProxy.re;

  override getActivityType() {
    return CmdEnumActivityType.OneYuanBuyActivity;
  }

  protected override build(state: DyOneYuanBuyVO) {
    const packs = new PackOffer(this.view, state);
    packs.show();
    return packs;
  }

  protected override readonly reactions = onAny(packNews, () => this.refresh());
}
