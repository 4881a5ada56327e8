/** Radio button: a tap selects it, and it stays selected until another button of its group is tapped. */
import { NodeEvent } from '../NodeEvent';
import { CheckBox } from './CheckBox';

export class Radio extends CheckBox {
  /** Value that this button represents. */
  value: unknown = null;

  protected override toggled() {
    if (this.selected) return;
    this.selected = true;
    this.event(NodeEvent.Change, true);
  }
}
