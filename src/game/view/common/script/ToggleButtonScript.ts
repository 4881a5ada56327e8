/** One of several buttons of which one is selected: a tap selects it and has the others unselected. */
import { type Button, type Callback, Component, NodeEvent, runCallback } from '../../../../engine';

export class ToggleButtonScript extends Component {
  declare owner: Button;
  /** Unselects all of them. */
  private reset: Callback | null = null;

  get selected() {
    return this.owner.selected;
  }

  /** What it is at first, and what unselects the whole group before a tap selects this one. */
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
