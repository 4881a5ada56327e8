/** Invisible cover over all screens. It blocks taps while an animation plays that the player must not interrupt. */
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
