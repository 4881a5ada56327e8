/** Controls that are the roots of layouts: `View` fills its parent, and `Dialog` has a size of its own. */
import { Node } from '../Node';

export class View extends Node {
  constructor() {
    super();
    this.left = this.right = this.top = this.bottom = 0;
  }
}

export class Dialog extends Node {}
