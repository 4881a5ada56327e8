/** The label over a boss. */
import { MainlineBossItemUI } from '../../../../gen/ui/ui/mainline/MainlineBossItemUI';

export class MainlineBossItem extends MainlineBossItemUI {
  setBoss(text: string) {
    this.txtBoss.text = text;
  }
}
