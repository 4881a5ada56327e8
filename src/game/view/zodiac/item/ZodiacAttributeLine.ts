/** List entry that shows how much the zodiac adds to one attribute. */
import { ZodiacAttributeLineUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacAttributeLineUI';

export class ZodiacAttributeLine extends ZodiacAttributeLineUI {
  setData([name, value]: readonly string[]) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
