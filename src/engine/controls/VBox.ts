/** Box that places its visible children below each other. */
import { LineBox } from './LineBox';
import { standAtX, standAtY } from './stand';

/**
 * Share of the free width that lies left of a child: in a box 40 wide, `right` puts a child 10
 * wide at (40 - 10) * 1 = 30.
 */
const sides: Record<string, number> = { left: 0, center: 0.5, right: 1 };

export class VBox extends LineBox {
  protected override arrange() {
    const side = sides[this.align];
    const room = this.width;
    let y = 0;
    for (const child of this.line) {
      standAtY(child, y);
      y += child.displayHeight + this.space;
      // With an `align` that isn't in `sides`, each child keeps its own x.
      if (side !== undefined) standAtX(child, (room - child.displayWidth) * side);
    }
  }

  protected override contentWidth() {
    return this.align ? this.breadthOf('displayWidth') : super.contentWidth();
  }

  protected override contentHeight() {
    return this.lengthOf('displayHeight');
  }
}
