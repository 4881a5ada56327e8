/** List entry for one of a suit's bonuses: its value at the current level, and how much the next level adds. */
import { SuitLvPropItemUI } from '../../../../gen/ui/ui/dress/item/SuitLvPropItemUI';

export class SuitLvPropItem extends SuitLvPropItemUI {
  override $varName = 'SuitLvPropItem';

  setData([name, value, increase]: readonly [name: string, value: string, increase: string]) {
    this.lbName.text = name;
    this.lbValue.text = value;
    this.lbAdd.text = increase === '+' || increase === '+0' ? '' : `↑${increase}`;
  }
}
