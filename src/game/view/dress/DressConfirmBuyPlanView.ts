/** Dialog that asks whether the player wants to buy a slot for one more saved outfit. */
import { type Callback, NodeEvent } from '../../../engine';
import { DressConfirmBuyPlanViewUI } from '../../../gen/ui/ui/dress/DressConfirmBuyPlanViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

/**
 * Shows a price and runs the caller's callback when the player confirms. The price arrives as
 * finished text, a count followed by an item name, and the dialog does no check of its own:
 * whether the player can pay is decided in the callback from `DressCollocationPlanView`.
 */
declare global {
  interface ScreenArgs {
    DressConfirmBuyPlanView: readonly [price: string, confirmed: Callback];
  }
}

export class DressConfirmBuyPlanView extends BaseMediator<DressConfirmBuyPlanViewUI> {
  static override readonly NAME = 'DressConfirmBuyPlanView';
  override readonly layout = DressConfirmBuyPlanViewUI;

  override onInitUI() {
    const [price, confirmed] = this.getArgs<'DressConfirmBuyPlanView'>();
    this.view.lbPrice.text = price;
    this.view.btnConfirm.on(NodeEvent.Tap, this, () => {
      // The dialog closes afterwards even if the callback finds that the player can't pay.
      this.runForOpener(confirmed);
      this.destroy();
    });
  }
}
