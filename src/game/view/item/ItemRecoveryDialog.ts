/** Dialog that asks for confirmation before pets or vehicles are sold, and shows what the player gets for them. */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, type List, NodeEvent } from '../../../engine';
import { ItemRecoveryDialogUI } from '../../../gen/ui/ui/item/ItemRecoveryDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { ItemVO } from '../../../model/item/ItemVO';
import { growWith } from '../common/component/growWith';
import { listGoods } from './item/listGoods';

/** `button` is also the title of the dialog. `caption` is the text above the items that the player gets. */
type Args = [items: readonly ItemVO[], confirm: Callback | null, button: string, message: string, caption: string];

declare global {
  interface ScreenArgs {
    ItemRecoveryDialog: Args;
  }
}

/** How many items are in a row. */
const A_ROW = 4;
const CELL = 128;

export class ItemRecoveryDialog extends BaseMediator<ItemRecoveryDialogUI> {
  static override readonly NAME = 'ItemRecoveryDialog';
  override readonly layout = ItemRecoveryDialogUI;

  override onInitUI() {
    const [items, , button, message, caption] = this.getArgs<'ItemRecoveryDialog'>();
    const { lbTitle, lbMessage, lbCaption, listItems, listYield, boxYield, btnCancel, btnConfirm, boxParts } =
      this.view;
    const brought = ItemUtils.itemSell(items);
    lbTitle.text = btnConfirm.label = button;
    lbMessage.text = message;
    lbCaption.text = caption;
    fill(listItems, items);
    fill(listYield, brought);
    boxYield.visible = brought.length > 0;
    btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    btnConfirm.on(NodeEvent.Tap, this, this.onConfirm);
    growWith(this.view, boxParts);
  }

  private onConfirm() {
    const [, confirm] = this.getArgs<'ItemRecoveryDialog'>();
    this.destroy();
    this.runForOpener(confirm);
  }
}

/** Fills a list. It is at most two and a half rows high: the half row shows players that the list scrolls. */
function fill(list: List, items: readonly ItemVO[]) {
  const rows = Math.ceil(items.length / A_ROW);
  list.height = Math.min(rows, 2.5) * (CELL + list.spaceY) - list.spaceY;
  listGoods(list, items);
  GameUtil.setListItemMiddle(list, items.length, A_ROW);
}
