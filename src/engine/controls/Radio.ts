/** One of several choices: a tap selects it, only another one's tap lets it go. */
import { NodeEvent } from '../NodeEvent';
import { CheckBox } from './CheckBox';

export class Radio extends CheckBox {
  /** What the choice stands for. */
  value: unknown = null;

  protected override toggled() {
    if (this.selected) return;
    this.selected = true;
    this.event(NodeEvent.Change, true);
  }
}
