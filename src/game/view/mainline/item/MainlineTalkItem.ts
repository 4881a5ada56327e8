/** Speech bubble of a person on the map of the story. */
import { MainlineTalkItemUI } from '../../../../gen/ui/ui/mainline/MainlineTalkItemUI';

const MARGIN = 52;
/** Position of the bubble's tip, as a fraction of the bubble's width. */
const TIP = 0.1;

export class MainlineTalkItem extends MainlineTalkItemUI {
  /**
   * Sets the text. With `leansLeft`, the bubble extends to the left of the speaker, so that it doesn't cover the
   * listener.
   */
  setWord(text: string, leansLeft = false) {
    this.txtWord.text = text;
    this.height = this.txtWord.textHeight + MARGIN;
    if (!leansLeft) return;
    this.anchorX = 1 - TIP;
    this.imgBg.scaleX = -1;
  }
}
