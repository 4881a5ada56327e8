/**
 * Help dialog whose title and text come from the caller. It has the same name as `CommonHelpDialog`, so only one of
 * them can be open.
 */
import { CommonHelpDialog } from './CommonHelpDialog';

export class CommonHelpDialog2 extends CommonHelpDialog {
  override updateUI() {
    const [title, text] = this.getArgs<[title: string, text: string]>();
    this.showTitle(title);
    this.showDesc(text);
  }
}
