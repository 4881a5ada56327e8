/** List entry for a recipe in the bag: shows the item that it makes and the item that it uses up. */
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { ComposeItemUI } from '../../../../gen/ui/ui/bag/item/ComposeItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import type { ItemComposeRef } from '../../../../model/item/ItemComposeRefMgr';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { canCompose } from '../composing';

/**
 * Draws a recipe and opens ItemComposeDialog for it, where the actual combining happens. setData
 * stores the row, which `update` and the tap handler then share, so `update` can redraw the entry
 * with current amounts without being given the row again.
 */
export class ComposeItem extends ComposeItemUI {
  override $varName = 'ComposeItem';
  private row: ItemComposeRef | null = null;

  constructor() {
    super();
    this.btnCompose.on(NodeEvent.Tap, this, this.open);
  }

  setData(row: ItemComposeRef) {
    this.row = row;
    this.update();
  }

  update() {
    // No recipe is set until setData has run.
    if (!this.row) return;
    const [target] = ItemUtils.design2itemList(this.row.targetGoods);
    const [source] = ItemUtils.design2itemList(this.row.consumeGoods);
    this.uiItem.setData(target);
    this.uiItem.setLabNum('');
    this.txtName.text = target.itemName;
    this.txtName.color = target.orderColor;
    this.imgSource.skin = source.getItemIcon();
    this.lbSource.text = `${MathUtil.brief(source.getBagCount())}/${source.count}`;
    // The colour depends only on the amount of items, while the badge below also needs the destiny
    // bonus. A recipe can therefore show the colour for enough items and still have no badge.
    this.lbSource.color = ItemUtils.isCostEnough(this.row.consumeGoods) ? '#8a6a4a' : '#b23a22';
    RPMgr.setIcon(canCompose(this.row), this.btnCompose);
  }

  private open(click: PointerEvent) {
    if (this.row) ViewMgr.it.pushFrom(click.target, 'ItemComposeDialog', [this.row]);
  }
}
