/** Dialog that asks before a vehicle or a pet is reset, and lists the items that the player gets back. */
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, NodeEvent } from '../../../engine';
import { VehicleResetConfirmViewUI } from '../../../gen/ui/ui/vehicle/VehicleResetConfirmViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../model/item/ItemVO';
import { growWith } from '../common/component/growWith';
import { listGoods } from '../item/item/listGoods';

/**
 * Reads the items, the message and the callback from the screen arguments once, when the UI is set
 * up, and fills the dialog from them. Both buttons close the dialog, but the confirm button alone
 * then passes the callback to `runForOpener`.
 */
declare global {
  interface ScreenArgs {
    VehicleResetConfirmView: readonly [items: readonly ItemVO[], message: string, confirm: Callback | null];
  }
}

const A_ROW = 4;

export class VehicleResetConfirmView extends BaseMediator<VehicleResetConfirmViewUI> {
  static override readonly NAME = 'VehicleResetConfirmView';
  override readonly layout = VehicleResetConfirmViewUI;

  override onInitUI() {
    const { lbMessage, list, btnConfirm, btnCancel, boxParts } = this.view;
    const [items, message, confirm] = this.getArgs<'VehicleResetConfirmView'>();
    lbMessage.text = message;
    listGoods(list, items);
    GameUtil.setListItemMiddle(list, items.length, A_ROW);
    btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    btnConfirm.on(NodeEvent.Tap, this, () => {
      // The dialog closes before the callback is passed on, so a screen that the callback opens
      // does not meet this dialog. `confirm` is a local read earlier, so it does not depend on the
      // arguments after `destroy`.
      this.destroy();
      this.runForOpener(confirm);
    });
    growWith(this.view, boxParts);
  }
}
