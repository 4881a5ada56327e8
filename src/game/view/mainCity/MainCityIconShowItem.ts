/** Word in the corner of an icon on the city screen, such as "cross-server". */
import { MainCityIconShowItemUI } from '../../../gen/ui/ui/mainCity/MainCityIconShowItemUI';

export class MainCityIconShowItem extends MainCityIconShowItemUI {
  get txt() {
    return this.lbText.text;
  }

  setTxt(text: string) {
    this.lbText.text = text;
    this.width = this.lbText.textWidth + 20;
  }
}
