/** What somebody in the town says. */
import { MainlineTalkItemUI } from '../../../../gen/ui/ui/mainline/MainlineTalkItemUI';

const MARGIN = 52;

export class MainlineTalkItem extends MainlineTalkItemUI {
  setWord(text: string) {
    this.txtWord.text = text;
    this.height = this.txtWord.textHeight + MARGIN;
  }
}
