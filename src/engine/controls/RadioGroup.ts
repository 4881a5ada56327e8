/** Choices of which one holds. */
import { ButtonGroup } from './ButtonGroup';
import { Radio } from './Radio';

export class RadioGroup extends ButtonGroup {
  protected override makeButton() {
    return new Radio();
  }
}
