/** Searches by name: the field, and below it the names that were searched for last. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { Image, Label, List, Node, TextInput } from '../../../../engine';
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

  /** What was typed, which the history keeps; she is told where it is nothing. */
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

/** Draws a tab of a search: its pictures are numbered, the one for a chosen tab follows the other. */
export function markTab(button: Node, isChosen: boolean, picture = 1) {
  (button.getChildByName<Image>('img') as Image).skin = `ui/common/com_btn_tap_p_0${picture + Number(isChosen)}.png`;
  (button.getChildByName<Label>('lbl') as Label).color = isChosen ? '#fff3d6' : '#5a3a22';
}
