/** A row of tabs, of which one is open. */
import { Button } from './Button';
import { ButtonGroup } from './ButtonGroup';

export class Tab extends ButtonGroup {
  protected override makeButton() {
    return new Button();
  }
}
