/** Tab page of the sky gift where the player exchanges petals for rewards. Each prize draw gives a petal. */
import { onAny } from '../../../framework/Mediator';
import { SkyGiftExchangMainViewUI } from '../../../gen/ui/ui/skyGift/SkyGiftExchangMainViewUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import type { SkyGiftExchangeRef } from '../../../model/skyGift/skyGiftTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SkyGiftExchangeItem } from './item/SkyGiftExchangeItem';
import { SkyGiftPage } from './SkyGiftPage';

export class SkyGiftExchangeMainView extends SkyGiftPage<SkyGiftExchangMainViewUI> {
  static override readonly NAME = 'SkyGiftExchangeMainView';
  override readonly layout = SkyGiftExchangMainViewUI;

  protected override build(state: SkyGiftActivityVO) {
    const { itemBig } = this.view;
    const [item] = ItemUtils.design2itemList(state.getSkyGiftExchangeBigRewardRef()?.reward);
    itemBig.visible = !!item;
    if (item) itemBig.setData(item);
  }

  protected override show(state: SkyGiftActivityVO) {
    const { list } = this.view;
    const isUsedUp = ({ refId, maxNum }: SkyGiftExchangeRef) =>
      maxNum <= state.getSkyGiftEchangeInfoeEchangeCount(refId);
    const rows = state.getSkyGiftExchangeRefs().filter(({ refId }) => refId);
    rows.sort((a, b) => Number(isUsedUp(a)) - Number(isUsedUp(b)) || a.refId - b.refId);
    list.itemRender = SkyGiftExchangeItem;
    list.renderHandler = (cell: SkyGiftExchangeItem, index: number) =>
      cell.setExchangeData(rows[index], this.activityId);
    list.array = rows;
  }

  /**
   * Updates the list when the player returns to this tab page: they may now have more petals, with which they pay here.
   */
  override onReopen() {
    this.refresh();
  }

  protected override readonly reactions = onAny([CmdCode.SkyGiftInfo, CmdCode.SkyGiftExchange], () => this.refresh());
}
