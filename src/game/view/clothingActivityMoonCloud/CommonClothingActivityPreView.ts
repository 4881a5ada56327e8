/** Screen that shows a character in a whole suit, in full size. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { NodeEvent } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { CommonClothingActivityPreViewUI } from '../../../gen/ui/ui/clothingActivityMoonCloud/CommonClothingActivityPreViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';

/**
 * Shows one suit on a character in front of a picture, both picked by the caller through the
 * screen arguments. All the work happens once, when the layout is ready, and a tap on the view
 * closes the screen again.
 */
declare global {
  interface ScreenArgs {
    CommonClothingActivityPreView: readonly [suitId: number, background: string];
  }
}

/** Size of the character, relative to its box in the layout. */
const SHARE = 0.9;

export class CommonClothingActivityPreView extends BaseMediator<CommonClothingActivityPreViewUI> {
  static override readonly NAME = 'CommonClothingActivityPreView';
  override readonly layout = CommonClothingActivityPreViewUI;

  override onInitUI() {
    const { view } = this;
    const { boxAvatar } = view;
    const share = SHARE / ScreenAdapter.scale;
    const [suitId, background] = this.getArgs<'CommonClothingActivityPreView'>();
    view.imgBg.skin = background;
    // Dividing by the screen scale makes the box smaller where the scale is larger: at scale 1.5,
    // the share is 0.9 / 1.5 = 0.6, and a box 500 wide becomes 300 wide.
    boxAvatar.size(boxAvatar.width * share, boxAvatar.height * share);
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    // Skipped if the table has no suit with this id.
    if (suit) this.setFemaleBg(suit.clothingRefIds, view.getChildIndex(boxAvatar));
    DressHelper.putModelWithSuit(boxAvatar, suitId);
    view.on(NodeEvent.Tap, this, this.destroy);
  }
}
