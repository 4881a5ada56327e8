/** The strip over a list that shows what was searched for, and ends the search. */
import { type Callback, NodeEvent, runCallback } from '../../../engine';
import { DressSearchResultViewUI } from '../../../gen/ui/ui/dress/DressSearchResultViewUI';

export class DressSearchResultView extends DressSearchResultViewUI {
  override $varName = 'DressSearchResultView';
  private closed: Callback | null = null;

  constructor() {
    super();
    this.btnClose.on(NodeEvent.Tap, this, this.onEnd);
  }

  setData(text: string, closed: Callback | null) {
    this.closed = closed;
    this.txtContent.text = text;
    this.visible = true;
  }

  hide() {
    this.visible = false;
  }

  private onEnd() {
    this.hide();
    runCallback(this.closed);
  }

  protected override onDestroy() {
    this.closed = null;
    super.onDestroy();
  }
}
