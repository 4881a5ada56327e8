/** Tab button that selects itself when it is tapped. Taps on the selected tab do nothing. */
import type { PointerEvent } from '../../../../engine';
import { TagButton } from './TagButton';

export class CommonTagBtn5 extends TagButton {
  override $varName = 'CommonTagBtn5';

  setData(title: string) {
    this.setTitle(title);
  }

  protected override runClickHandler(event: PointerEvent) {
    if (this.selected) return;
    this.selected = true;
    super.runClickHandler(event);
  }
}
