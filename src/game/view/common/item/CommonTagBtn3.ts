/** A tab whose screen selects it after it has its title. */
import { TagButton } from './TagButton';

export class CommonTagBtn3 extends TagButton {
  override $varName = 'CommonTagBtn3';

  /** The name is the one that the guide and the records of taps know the tab by. */
  setVarNameAndTitle(varName: string, title: string) {
    this.$varName = varName;
    this.setTitle(title);
  }
}
