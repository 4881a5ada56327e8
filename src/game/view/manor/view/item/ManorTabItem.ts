/** A parent type above the handbook's pieces: six stand side by side. */
import { ManorFilterItem } from './ManorFilterItem';

const WIDTH = 94;

export class ManorTabItem extends ManorFilterItem {
  override $varName = 'ManorTabItem';

  constructor() {
    super();
    this.width = WIDTH;
  }
}
