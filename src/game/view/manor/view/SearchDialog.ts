/** Asks for words to search the manor's furniture for. */
import { Lang } from '../../../../core/text/Lang';
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { SearchDialogUI } from '../../../../gen/ui/ui/manor/SearchDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GameConfig } from '../../../../runtime/boot/GameConfig';

declare global {
  interface ScreenArgs {
    /** Hears the words. */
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
    const refusal = !text
      ? Lang.languageDress.dressNoSearchContent
      : GameConfig.fraudKey.split(',').some((word) => word && text.includes(word)) && Lang.w233;
    if (refusal) {
      UIHelper.showTips(refusal);
      return;
    }
    const found = this.getArgs<'SearchDialog'>();
    this.destroy();
    runCallback(found, text);
  }
}
