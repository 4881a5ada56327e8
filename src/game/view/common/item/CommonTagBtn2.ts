/** A tab with title, state and red dot in one go. */
import { TagButton } from './TagButton';

export class CommonTagBtn2 extends TagButton {
  override $varName = 'CommonTagBtn2';

  setData(title: string, selected = false, red = false) {
    this.setTitle(title);
    this.selected = selected;
    this.setRed(red);
  }

  /** The name is the one that the guide and the records of taps know the tab by. */
  setVarNameAndData(varName: string, title: string, selected = false, red = false) {
    this.$varName = varName;
    this.setData(title, selected, red);
  }
}
