/** Script for a group of buttons of which only one can be selected. Add it to each button. */
import { type Button, type Callback, Component, NodeEvent, runCallback } from '../../../../engine';

export class ToggleButtonScript extends Component {
  declare owner: Button;
  /** Unselects all buttons of the group that this button belongs to. */
  private reset: Callback | null = null;

  get selected() {
    return this.owner.selected;
  }

  /** Sets whether the button is selected at first. `reset` has to unselect all buttons of the group. */
  setDefault(selected: boolean, reset: Callback) {
    this.reset = reset;
    this.owner.selected = selected;
  }

  unselect() {
    this.owner.selected = false;
  }

  override onAwake() {
    this.owner.on(NodeEvent.Tap, this, this.onTap);
  }

  private onTap() {
    runCallback(this.reset);
    this.owner.selected = true;
  }
}
