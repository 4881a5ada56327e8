/** Dialog that asks for confirmation before the player pays diamonds to get a new selection of items in a shop. */
import { eItem } from '../../../core/defs/eItem';
import { type Callback, NodeEvent } from '../../../engine';
import { ShopConfirmRefreshViewUI } from '../../../gen/ui/ui/shop/ShopConfirmRefreshViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemVO } from '../../../model/item/ItemVO';

/**
 * `diamonds` is used for the icon and the text, and the dialog itself doesn't spend anything.
 * Whatever happens after the player agrees is up to `confirm`.
 */
type Args = [diamonds: number, confirm: Callback];

declare global {
  interface ScreenArgs {
    ShopConfirmRefreshView: Args;
  }
}

export class ShopConfirmRefreshView extends BaseMediator<ShopConfirmRefreshViewUI> {
  static override readonly NAME = 'ShopConfirmRefreshView';
  override readonly layout = ShopConfirmRefreshViewUI;

  override onInitUI() {
    const { imgIcon, txtContent, btnCancel, btnConfirm } = this.view;
    const [diamonds] = this.getArgs<'ShopConfirmRefreshView'>();
    imgIcon.skin = new ItemVO(eItem.DIAMONDS, diamonds).getItemIcon();
    txtContent.text = `${diamonds}，换一批新货？`;
    // Cancelling closes the dialog without running `confirm`, so the opener isn't told about it.
    btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    btnConfirm.on(NodeEvent.Tap, this, this.onConfirm);
  }

  /**
   * Takes `confirm` out of the arguments before closing, so that the callback doesn't depend on a
   * dialog that is already gone. It runs last, after `destroy`.
   */
  private onConfirm() {
    const [, confirm] = this.getArgs<'ShopConfirmRefreshView'>();
    this.destroy();
    this.runForOpener(confirm);
  }
}
