/** Tab button whose title and badge are set together. */
import { TagButton } from './TagButton';

export class CommonTagBtn extends TagButton {
  override $varName = 'CommonTagBtn';

  override setTitle(title: string, red = false) {
    super.setTitle(title);
    this.setRed(red);
  }
}
