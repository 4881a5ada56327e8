/** Bar above a list of clothes that shows what the player searched for, and can end the search. */
import type { Callback } from '../../../engine';
import { DressSearchResultViewUI } from '../../../gen/ui/ui/dress/DressSearchResultViewUI';
import { SearchEnd } from './sub/SearchEnd';

export class DressSearchResultView extends DressSearchResultViewUI {
  override $varName = 'DressSearchResultView';
  private readonly end = new SearchEnd(this);

  setData(text: string, closed: Callback | null) {
    this.txtContent.text = text;
    this.end.await(closed);
  }

  hide() {
    this.visible = false;
  }
}
