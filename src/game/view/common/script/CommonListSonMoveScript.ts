/** Lets the entries of a list slide in from the right, one after another. Add this script to the list in the layout. */
import { Component, type List, Tween, timer } from '../../../../engine';

const WAY = 500;
const MS = 200;
const GAP = 24;

export class CommonListSonMoveScript extends Component {
  declare owner: List;
  private tweens: Tween[] = [];

  override onEnable() {
    this.owner.visible = true;
    // The list may get its entries later in this frame.
    timer.callLater(this, this.slideIn);
  }

  override onDisable() {
    timer.clearAll(this);
    for (const tween of this.tweens) tween.complete();
    this.tweens = [];
  }

  private slideIn() {
    this.tweens = this.owner.cells.map((cell, index) => {
      const { x } = cell;
      Object.assign(cell, { x: x + WAY, alpha: 0 });
      return Tween.to(cell, { x, alpha: 1 }, MS, { delay: GAP * index });
    });
  }
}
