/** List entry for a text that the player has searched for before. */
import { DressSearchHistoryItemUI } from '../../../../gen/ui/ui/dress/item/DressSearchHistoryItemUI';

export class DressSearchHistoryItem extends DressSearchHistoryItemUI {
  override $varName = 'DressSearchHistoryItem';

  setData(text: string) {
    this.lbText.text = text;
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
