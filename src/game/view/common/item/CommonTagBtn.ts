/** A tab that leaves its taps to the list it stands in. */
import { TagButton } from './TagButton';

export class CommonTagBtn extends TagButton {
  override $varName = 'CommonTagBtn';

  override setTitle(title: string, red = false) {
    super.setTitle(title);
    this.setRed(red);
  }
}
