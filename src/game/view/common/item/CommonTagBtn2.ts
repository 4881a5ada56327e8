/** Tab button whose title, selection and badge are set together. */
import { TagButton } from './TagButton';

export class CommonTagBtn2 extends TagButton {
  override $varName = 'CommonTagBtn2';

  setData(title: string, selected = false, red = false) {
    this.setTitle(title);
    this.selected = selected;
    this.setRed(red);
  }

  /** `varName` identifies the tab in the new-player guide and in the records of taps. */
  setVarNameAndData(varName: string, title: string, selected = false, red = false) {
    this.$varName = varName;
    this.setData(title, selected, red);
  }
}
