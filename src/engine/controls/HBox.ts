/** Box that places its visible children side by side. */
import { LineBox } from './LineBox';
import { standAtX, standAtY } from './stand';

const sides: Record<string, number> = { top: 0, middle: 0.5, bottom: 1 };

export class HBox extends LineBox {
  protected override arrange() {
    // An empty or unknown `align` gives undefined here, which is different from the 0 of "top":
    // the children then keep their own y.
    const side = sides[this.align];
    const room = this.height;
    let x = 0;
    for (const child of this.line) {
      standAtX(child, x);
      x += child.displayWidth + this.space;
      // With a height of 100, a child 40 high leaves 60, so "middle" places it at 30.
      if (side !== undefined) standAtY(child, (room - child.displayHeight) * side);
    }
  }

  protected override contentWidth() {
    return this.lengthOf('displayWidth');
  }

  protected override contentHeight() {
    return this.align ? this.breadthOf('displayHeight') : super.contentHeight();
  }
}
