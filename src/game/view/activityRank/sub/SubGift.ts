/** Tab page with a single discounted pack, which is sold only during the token contest. */
import type { Reactions } from '../../../../framework/Mediator';
import { ForwardPackSubUI } from '../../../../gen/ui/ui/activityRank/sub/ForwardPackSubUI';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { ForwardSub } from './ForwardSub';

export class SubGift extends ForwardSub<ForwardPackSubUI> {
  static override readonly NAME = 'SubGift';
  override readonly layout = ForwardPackSubUI;

  protected draw() {
    const { re } = ActivityRankProxy;
    const row = re.getFlashSaleRef();
    const { sale, boxSteps } = this.view;
    // The layout is shared with `SubDiscount`. A single pack has no discount steps, so their box
    // is hidden.
    boxSteps.visible = false;
    // Without a row there is no pack to show, and the entry must not get empty data.
    sale.visible = !!row;
    if (!row) return;
    const bought = re.getflashSaleInfo()?.buyCount ?? 0;
    // No `ratio` is passed, so the entry calculates the discount from the old and the new price.
    sale.setData({ row, bought, send: (id) => re.sendForwardRankFlashSale(id) });
  }

  protected override readonly reactions: Reactions = { [CmdCode.ForwardRankFlashSale]: () => this.redraw() };
}
