/** Script for a check box, or another button with two states: each tap switches it on or off. */
import { type Button, Component } from '../../../../engine';

export class ToggleScript extends Component {
  declare owner: Button;

  get selected() {
    return this.owner.selected;
  }

  set selected(selected: boolean) {
    this.owner.selected = selected;
  }

  override onAwake() {
    this.owner.toggle = true;
  }
}
