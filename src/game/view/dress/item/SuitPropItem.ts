/** List entry with the name and value of a bonus that suits give. */
import { SuitPropItemUI } from '../../../../gen/ui/ui/dress/item/SuitPropItemUI';

export class SuitPropItem extends SuitPropItemUI {
  override $varName = 'SuitPropItem';

  setData(text: string) {
    this.lbText.text = text;
  }
}
