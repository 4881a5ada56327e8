/** One attribute with what it is raised by. */
import { ZodiacAttributeLineUI } from '../../../../gen/ui/ui/zodiac/item/ZodiacAttributeLineUI';

export class ZodiacAttributeLine extends ZodiacAttributeLineUI {
  setData([name, value]: readonly string[]) {
    this.lbName.text = name;
    this.lbValue.text = value;
  }
}
