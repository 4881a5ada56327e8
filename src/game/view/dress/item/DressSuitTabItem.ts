/** Tab for one type of suits, with the number of suits that the player owns. */
import { DressSuitTabItemUI } from '../../../../gen/ui/ui/dress/item/DressSuitTabItemUI';

export interface SuitTab {
  /** ID of a type of suits, or 0 for all suits. */
  typeId: number;
  name: string;
  owned: number;
  all: number;
}

export class DressSuitTabItem extends DressSuitTabItemUI {
  override $varName = 'DressSuitTabItem';
  typeId = 0;

  setData({ typeId, name, owned, all }: SuitTab) {
    this.typeId = typeId;
    this.btnTab.label = name;
    this.lbNum.text = `${owned}/${all}`;
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
    this.lbNum.color = selected ? '#ffd977' : '#8a6a4a';
  }
}
