/**
 * Dialog that shows the picture of a soulmate card in full size. Players collect these cards to read a character's
 * memories.
 */
import { NodeEvent } from '../../../../engine';
import { SoulmateCardPreViewDialogUI } from '../../../../gen/ui/ui/soulmateMeet/SoulmateCardPreViewDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { SoulmateCardVO } from '../../../../model/soulmate/SoulmateCardVO';

declare global {
  interface ScreenArgs {
    SoulmateCardPreViewDialog: SoulmateCardVO;
  }
}

export class SoulmateCardPreViewDialog extends BaseMediator<SoulmateCardPreViewDialogUI> {
  static override readonly NAME = 'SoulmateCardPreViewDialog';
  override readonly layout = SoulmateCardPreViewDialogUI;

  override onInitUI() {
    this.view.imgCard.skin = this.getArgs<'SoulmateCardPreViewDialog'>().getCardSkin();
    this.view.on(NodeEvent.Tap, this, this.destroy);
  }
}
