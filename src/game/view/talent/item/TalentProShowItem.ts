/** List entry with the name and value of an attribute. */
import { TalentProShowItemUI } from '../../../../gen/ui/ui/talent/item/TalentProShowItemUI';

export interface AttributeLine {
  name: string;
  value: string | number;
  /** The value as a number, to find out whether it has grown. */
  amount?: number;
}

export class TalentProShowItem extends TalentProShowItemUI {
  setData({ name, value }: AttributeLine) {
    this.lbName.text = name;
    this.lbValue.text = String(value);
  }
}
