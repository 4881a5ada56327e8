/** A tab in a list of them, which knows the selected one. */
import { TagButton } from './TagButton';

export class CommonTagBtn6 extends TagButton {
  override $varName = 'CommonTagBtn6';

  setData(title: string) {
    this.setTitle(title);
  }
}
