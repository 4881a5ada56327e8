/** Makes a check box, or any button whose picture has a second state, one to switch on and off. */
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
