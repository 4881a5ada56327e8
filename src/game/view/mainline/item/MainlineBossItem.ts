/** Label above a boss on the map of the story. */
import { MainlineBossItemUI } from '../../../../gen/ui/ui/mainline/MainlineBossItemUI';

export class MainlineBossItem extends MainlineBossItemUI {
  setBoss(text: string) {
    this.txtBoss.text = text;
  }
}
