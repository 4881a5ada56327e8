/**
 * Tab for a group of furniture in the handbook, such as wall decorations. It is narrow enough for six tabs side by
 * side.
 */
import { ManorFilterItem } from './ManorFilterItem';

const WIDTH = 94;

export class ManorTabItem extends ManorFilterItem {
  override $varName = 'ManorTabItem';

  constructor() {
    super();
    this.width = WIDTH;
  }
}
