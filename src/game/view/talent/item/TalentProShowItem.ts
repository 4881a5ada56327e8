/** One attribute with its value. */
import { TalentProShowItemUI } from '../../../../gen/ui/ui/talent/item/TalentProShowItemUI';

export interface AttributeLine {
  name: string;
  value: string | number;
  /** The figure behind the text. */
  amount?: number;
}

export class TalentProShowItem extends TalentProShowItemUI {
  setData({ name, value }: AttributeLine) {
    this.lbName.text = name;
    this.lbValue.text = String(value);
  }
}
