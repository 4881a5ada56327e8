/** Variant of the bag that lists only items of one type, for example those of timed activities. */
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { BagViewTips } from '../../../core/defs/Labels';
import { BagViewUI } from '../../../gen/ui/ui/bag/BagViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BagProxy } from '../../../model/item/BagProxy';
import { inBagOrder, showCells } from './bagCells';

/**
 * Reuses the layout of the full bag for a single item type, which the caller must pass as the
 * argument. The items go through the same sorting and cell drawing as in BagView, and a tap opens
 * the item dialog from the tapped cell.
 */
declare global {
  interface ScreenArgs {
    BagView1: eITEM_TYPE;
  }
}

export class BagView1 extends BaseMediator<BagViewUI> {
  static override readonly NAME = 'BagView1';
  override readonly layout = BagViewUI;

  override onInitUI() {
    const { viewRes, listTab, listCompose, listItem } = this.view;
    viewRes.dataSource = eItem.DIAMONDS;
    // The layout also contains the tabs and the recipe list, which have no use here.
    listTab.visible = listCompose.visible = false;
    const type = this.getArgs<'BagView1'>();
    const cells = inBagOrder(BagProxy.re.getTypeItemVOs(type));
    showCells(listItem, cells, (item, { target }) =>
      ViewMgr.it.pushFrom(target, 'ItemInfoDialog', [item, true, true, BagView1.NAME]),
    );
    // An item type without a message of its own falls back to the one for ordinary items.
    EmptyTip.checkTip(!cells.length, BagViewTips[type] ?? BagViewTips[eITEM_TYPE.item], listItem);
  }
}
