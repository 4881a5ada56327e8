/** List entry for one way to sort suits. */
import { DressSortItemUI } from '../../../../gen/ui/ui/dress/item/DressSortItemUI';

export class DressSortItem extends DressSortItemUI {
  override $varName = 'DressSortItem';

  setData(text: string) {
    this.lbText.text = text;
  }

  select(selected: boolean) {
    this.lbText.color = selected ? '#5a3a22' : '#8a6a4a';
  }
}
