/** Nothing to see, and nothing below it to tap: lies over all screens while an animation plays that must not be disturbed. */
import { single } from '../../../framework/single';
import { LayerMgr } from './LayerMgr';
import { ViewMask } from './ViewMask';

export class EmptyDialog {
  static ins() {
    return single(this);
  }

  private readonly sheet = new ViewMask(0);

  show() {
    LayerMgr.it.topLayer.addChild(this.sheet);
    this.sheet.show(true);
  }

  hide() {
    this.sheet.show(false);
  }
}
