/** The help dialog with a title and a text of the caller's. To the view stack both are one screen. */
import { CommonHelpDialog } from './CommonHelpDialog';

export class CommonHelpDialog2 extends CommonHelpDialog {
  override updateUI() {
    const [title, text] = this.getArgs<[title: string, text: string]>();
    this.showTitle(title);
    this.showDesc(text);
  }
}
