/**
 * Dialog where the player gives presents to a soulmate to win their affection. Opens through links on other screens.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import type { Reactions } from '../../../framework/Mediator';
import { SoulmateGiftgivingDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateGiftgivingDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGifts } from './item/SoulmateGiftItem';

/**
 * Fills one list with the gifts for the soulmate whose id comes first in the arguments, and fills
 * it again whenever items change, so the amounts stay current after a present. The second argument
 * isn't read here.
 */
type Args = readonly [soulmateRefId: number, from?: unknown];

declare global {
  interface ScreenArgs {
    SoulmateGiftgivingDialog: Args;
  }
}

export class SoulmateGiftgivingDialog extends BaseMediator<SoulmateGiftgivingDialogUI> {
  static override readonly NAME = 'SoulmateGiftgivingDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateGiftgivingDialogUI;

  override collectGuideNode() {
    // Passed as a function, because the cell can be found only after draw() has filled the list.
    this.setGuideUI(CGuideUid.uid192, () => this.getListGuideGift(0));
  }

  override onInitUI() {
    this.draw();
  }

  getListGuideGift(index: number) {
    return this.view.listGiveItem.getCell(index);
  }

  /**
   * Redraws for every item change without checking which items changed, unlike screens that watch
   * stamina alone.
   */
  protected override readonly reactions: Reactions = { [CmdCode.ItemBc]: () => this.draw() };

  private draw() {
    listGifts(this.view.listGiveItem, this.getArgs<'SoulmateGiftgivingDialog'>()[0]);
  }
}
