/**
 * Tab page where the player buys packs in the sky gift, a timed activity with prize draws. Sold-out packs are at the
 * end.
 */
import { onAny } from '../../../framework/Mediator';
import { SkyGiftBuyMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftBuyMainViewUI';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SkyGiftItem } from './item/SkyGiftItem';
import { SkyGiftPage } from './SkyGiftPage';

/**
 * Lists the packs with the purchase counts from the activity's state. `show` builds the rows anew,
 * and `reactions` refreshes the page after replies about purchases or products, so a pack moves
 * down once its limit is reached.
 */
export class SkyGiftBuyMainView extends SkyGiftPage<SkyGiftBuyMainViewUI> {
  static override readonly NAME = 'SkyGiftBuyMainView';
  override readonly layout = SkyGiftBuyMainViewUI;

  protected override show(state: SkyGiftActivityVO) {
    const { list } = this.view;
    const isSold = (row: { refId: number; num: number }) => state.getSkyGiftBuyPurchaseCount(row.refId) >= row.num;
    // Sorts a copy, because `sort` would reorder the array of the state. `false` counts as 0 and
    // comes first, and packs with equal status keep their order.
    const rows = [...state.getSkyGiftRef()].sort((a, b) => Number(isSold(a)) - Number(isSold(b)));
    list.itemRender = SkyGiftItem;
    list.renderHandler = (cell: SkyGiftItem, index: number) => cell.setSkyGiftBuyData(rows[index], this.activityId);
    list.array = rows;
  }

  protected override readonly reactions = onAny(
    [CmdCode.SkyGiftInfo, CmdCode.SkyGiftBuy, CmdCode.SkyGiftBuyBc, CmdCode.ProductInfo],
    () => this.refresh(),
  );
}
