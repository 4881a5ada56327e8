/** The roots that layouts are built on: a full page, and a dialog of its own size. */
import { Node } from '../Node';

/** Covers the page it stands on. */
export class View extends Node {
  constructor() {
    super();
    this.left = this.right = this.top = this.bottom = 0;
  }
}

export class Dialog extends Node {}
