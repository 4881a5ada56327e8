/** Group of radio buttons, of which one is selected. */
import { ButtonGroup } from './ButtonGroup';
import { Radio } from './Radio';

export class RadioGroup extends ButtonGroup {
  protected override makeButton() {
    return new Radio();
  }
}
