/** Tells that she has the garment already, before she buys it once more. */
import { Lang } from '../../../core/text/Lang';
import { type Callback, NodeEvent } from '../../../engine';
import { DressConfirmBuyClothesViewUI } from '../../../gen/ui/ui/dress/DressConfirmBuyClothesViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

declare global {
  interface ScreenArgs {
    DressConfirmBuyClothesView: readonly [confirmed: Callback, from?: string, shopItemId?: number];
  }
}

export class DressConfirmBuyClothesView extends BaseMediator<DressConfirmBuyClothesViewUI> {
  static override readonly NAME = 'DressConfirmBuyClothesView';
  override readonly layout = DressConfirmBuyClothesViewUI;

  override onInitUI() {
    const [confirmed] = this.getArgs<'DressConfirmBuyClothesView'>();
    this.view.txtContent.text = Lang.languageDress.dressHasClothes;
    this.view.btnConfirm.on(NodeEvent.Tap, this, () => {
      this.destroy();
      this.runForOpener(confirmed);
    });
  }
}
