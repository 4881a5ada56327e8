/** Controls that are the roots of layouts: `View` fills the screen, and `Dialog` has a size of its own. */
import { Node } from '../Node';

/** Fills its parent. */
export class View extends Node {
  constructor() {
    super();
    this.left = this.right = this.top = this.bottom = 0;
  }
}

export class Dialog extends Node {}
