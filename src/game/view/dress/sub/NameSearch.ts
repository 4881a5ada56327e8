/** Search by name: the text field, and the list of recent searches below it. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { List, TextInput } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { SearchHistory } from '../../../../model/dress/SearchHistory';
import { DressSearchHistoryItem } from '../item/DressSearchHistoryItem';

export class NameSearch {
  private readonly history: SearchHistory;

  constructor(
    private readonly view: { txtSearchKey: TextInput; listName: List },
    historyKey: string,
  ) {
    this.history = new SearchHistory(historyKey);
  }

  begin() {
    this.view.txtSearchKey.text = '';
    this.showHistory();
  }

  private showHistory() {
    const { txtSearchKey, listName } = this.view;
    const { texts } = this.history;
    GameUtil.setSelectableList(listName, texts, DressSearchHistoryItem, (index: number) => {
      txtSearchKey.text = texts[index];
    });
  }

  /**
   * Returns the typed text and adds it to the recent searches. If the field is empty, tells the player to type a name.
   */
  take(): string {
    const text = this.view.txtSearchKey.text.trim();
    if (!text) {
      UIHelper.showTips(Lang.languageDress.dressNoSearchContent);
      return '';
    }
    this.history.add(text);
    this.showHistory();
    return text;
  }
}
