/** Dialog that asks whether the player really wants to buy or make a garment that they already own. */
import { Lang } from '../../../core/text/Lang';
import { type Callback, NodeEvent } from '../../../engine';
import { DressConfirmBuyClothesViewUI } from '../../../gen/ui/ui/dress/DressConfirmBuyClothesViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

/**
 * Asks for confirmation and runs the caller's callback when the player taps the confirm button.
 * The optional `from` selects the wording: the workshop screen gets a question and a button label
 * about making the garment, and other callers keep the default text.
 */
declare global {
  interface ScreenArgs {
    DressConfirmBuyClothesView: readonly [confirmed: Callback, from?: string, shopItemId?: number];
  }
}

export class DressConfirmBuyClothesView extends BaseMediator<DressConfirmBuyClothesViewUI> {
  static override readonly NAME = 'DressConfirmBuyClothesView';
  override readonly layout = DressConfirmBuyClothesViewUI;

  override onInitUI() {
    const [confirmed, from] = this.getArgs<'DressConfirmBuyClothesView'>();
    const { txtContent, btnConfirm } = this.view;
    txtContent.text = Lang.languageDress.dressHasClothes;
    if (from === 'DesignWorkshopMakeView') {
      txtContent.text = '小主，您已经拥有此服饰，重复的服饰可到衣柜分解，是否制作？';
      btnConfirm.label = '仍要制作';
    }
    btnConfirm.on(NodeEvent.Tap, this, () => {
      // The callback was read from the arguments when the dialog opened, so it is still at hand
      // after the dialog is destroyed.
      this.destroy();
      this.runForOpener(confirmed);
    });
  }
}
