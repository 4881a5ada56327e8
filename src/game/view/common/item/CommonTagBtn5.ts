/** A tab that a tap selects; on the selected one a tap does nothing. */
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
