/** Dialog that asks for confirmation before a prize draw that costs two kinds of items. */
import { type Callback, NodeEvent } from '../../../engine';
import { WishTreeTenAlertDialogUI } from '../../../gen/ui/ui/wishtree/WishTreeTenAlertDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../model/item/ItemVO';
import { listGoods } from '../item/item/listGoods';

/**
 * Shows the prices handed over by the opener and waits for a decision. The confirm callback runs
 * only from the confirm button; the cancel button uses the inherited close handler and leaves the
 * callback alone.
 */
declare global {
  interface ScreenArgs {
    WishTreeTenAlertDialog: readonly [costs: readonly ItemVO[], confirm: Callback | null];
  }
}

export class WishTreeTenAlertDialog extends BaseMediator<WishTreeTenAlertDialogUI> {
  static override readonly NAME = 'WishTreeTenAlertDialog';
  override readonly layout = WishTreeTenAlertDialogUI;

  override onInitUI() {
    const { listCost, btnConfirm, btnCancel } = this.view;
    const [costs, confirm] = this.getArgs<'WishTreeTenAlertDialog'>();
    listGoods(listCost, [...costs]);
    btnCancel.on(NodeEvent.Tap, this, this.onBtnClose);
    btnConfirm.on(NodeEvent.Tap, this, () => {
      // `confirm` was read from the arguments beforehand, so it can still run, on behalf of the
      // opener, after the dialog is gone.
      this.destroy();
      this.runForOpener(confirm);
    });
  }
}
