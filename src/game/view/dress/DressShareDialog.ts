/** Screen that shows an outfit which a player has shared in the chat. */
import { DressShareDialogUI } from '../../../gen/ui/ui/dress/DressShareDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../model/dress/DressModelBox';
import { sharedBackground } from './item/sharedBackground';

/**
 * Puts the shared clothes on a character model in front of the shared background, both taken from
 * the screen's arguments.
 */
declare global {
  interface ScreenArgs {
    DressShareDialog: readonly [background: string, clothes: readonly number[]];
  }
}

export class DressShareDialog extends BaseMediator<DressShareDialogUI> {
  static override readonly NAME = 'DressShareDialog';
  override readonly layout = DressShareDialogUI;

  override init() {
    super.init();
    this.toDialog(false, false);
  }

  override getCloseBtn() {
    // The whole view serves as the close button, so a tap anywhere closes the screen.
    return this.view;
  }

  override onInitUI() {
    const [background, clothes] = this.getArgs<'DressShareDialog'>();
    this.view.imgBG.skin = sharedBackground(background);
    // The model is handed over through a callback, so the clothes can only be put on in there.
    DressHelper.putModelCallback(this.view.boxAvatar, (model: DressModelBox) => {
      DressHelper.setModelClothes(model, clothes ?? []);
    });
  }
}
