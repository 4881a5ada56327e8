/** Dialog with a progress bar that fills while the player searches for ingredients. It closes by itself. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Callback, runCallback, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { FeastAniDialogUI } from '../../../gen/ui/ui/feast/FeastAniDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

declare global {
  interface ScreenArgs {
    /** Called when the progress bar is full. */
    FeastAniDialog: Callback;
  }
}

/** Milliseconds until the progress bar is full. */
const SEARCH = 500;

export class FeastAniDialog extends BaseMediator<FeastAniDialogUI> {
  static override readonly NAME = 'FeastAniDialog';
  override readonly layout = FeastAniDialogUI;

  override init() {
    super.init();
    this.toDialog(true, false);
  }

  override onInitUI() {
    const { bar, lbPart } = this.view;
    const found = this.getArgs<'FeastAniDialog'>();
    const update = () => {
      lbPart.text = `${Math.trunc(bar.value * 100)}%`;
    };
    const complete = () => {
      runCallback(found);
      this.destroy();
    };
    bar.value = 0;
    update();
    Tween.to(bar, { value: 1 }, SEARCH, { update, complete });
  }

  override onClose() {
    super.onClose();
    Tween.clearAll(this.view.bar);
  }

  override finalClose() {
    EventCenter.event(NotifyName.DIALOG_CLOSE, FeastAniDialog.NAME);
  }
}
