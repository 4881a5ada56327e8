/** A word in the corner of a city icon. */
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
