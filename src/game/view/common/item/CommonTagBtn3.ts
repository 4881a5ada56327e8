/** Tab button for screens that set its title and its selection separately. */
import { TagButton } from './TagButton';

export class CommonTagBtn3 extends TagButton {
  override $varName = 'CommonTagBtn3';

  /** `varName` identifies the tab in the new-player guide and in the records of taps. */
  setVarNameAndTitle(varName: string, title: string) {
    this.$varName = varName;
    this.setTitle(title);
  }
}
