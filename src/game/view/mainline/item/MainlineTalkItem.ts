/** What somebody in the town says. */
import { MainlineTalkItemUI } from '../../../../gen/ui/ui/mainline/MainlineTalkItemUI';

const MARGIN = 52;
/** Where the bubble ends in a point, as a part of its width. */
const TIP = 0.1;

export class MainlineTalkItem extends MainlineTalkItemUI {
  /** Its tip is over who speaks; it leans away from whom she speaks to. */
  setWord(text: string, leansLeft = false) {
    this.txtWord.text = text;
    this.height = this.txtWord.textHeight + MARGIN;
    if (!leansLeft) return;
    this.anchorX = 1 - TIP;
    this.imgBg.scaleX = -1;
  }
}
