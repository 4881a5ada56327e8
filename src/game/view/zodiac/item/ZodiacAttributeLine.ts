/** List entry with the bonus that the zodiac's skill trees give to one attribute, such as attack. */
import { ZodiacAttributeLineUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacAttributeLineUI';

export class ZodiacAttributeLine extends ZodiacAttributeLineUI {
  setData([name, value]: readonly string[]) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
