/** Row or column of tabs, of which one is selected. */
import { Button } from './Button';
import { ButtonGroup } from './ButtonGroup';

export class Tab extends ButtonGroup {
  protected override makeButton() {
    return new Button();
  }
}
