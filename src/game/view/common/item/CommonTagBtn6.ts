/** Tab button for use as a list entry. The list remembers which tab is selected. */
import { TagButton } from './TagButton';

export class CommonTagBtn6 extends TagButton {
  override $varName = 'CommonTagBtn6';

  setData(title: string) {
    this.setTitle(title);
  }
}
