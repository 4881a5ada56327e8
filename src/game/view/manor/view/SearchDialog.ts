/** Dialog where the player searches the furniture handbook by name. */
import { Lang } from '../../../../core/text/Lang';
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { SearchDialogUI } from '../../../../gen/ui/ui/manor/SearchDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GameConfig } from '../../../../runtime/boot/GameConfig';

/**
 * Checks the text when the player confirms. A refused text shows a tip and leaves the dialog open
 * for another try, while an accepted one closes it and goes to the callback. Cancelling closes it
 * without a call.
 */
declare global {
  interface ScreenArgs {
    /** Called with the text that the player has entered. */
    SearchDialog: Callback;
  }
}

export class SearchDialog extends BaseMediator<SearchDialogUI> {
  static override readonly NAME = 'SearchDialog';
  override readonly layout = SearchDialogUI;

  override onInitUI() {
    const { btnCancel, btnConfirm, input } = this.view;
    input.prompt = Lang.languageDress.dressNoSearchContent;
    btnCancel.on(NodeEvent.Tap, this, this.destroy);
    btnConfirm.on(NodeEvent.Tap, this, this.search);
  }

  private search() {
    const { text } = this.view.input;
    // Holds a message, or false if the text is accepted. `word &&` skips empty entries of the
    // comma-separated list: every string includes the empty string, so one such entry would refuse
    // every search.
    const refusal = !text
      ? Lang.languageDress.dressNoSearchContent
      : GameConfig.fraudKey.split(',').some((word) => word && text.includes(word)) && Lang.w233;
    if (refusal) {
      UIHelper.showTips(refusal);
      return;
    }
    // Read before the dialog is destroyed, so the callback runs after closing without needing the
    // dialog's arguments.
    const found = this.getArgs<'SearchDialog'>();
    this.destroy();
    runCallback(found, text);
  }
}
