/** Tests boxes that place their children in a row or column, also when the children change. */
import { expect, it } from 'vitest';
import { Node } from '../Node';
import { HBox } from './HBox';
import { VBox } from './VBox';

it.each([
  [
    'row',
    new HBox(),
    { align: 'middle' },
    [
      [0, 10],
      [20, 0],
      [70, 15],
    ],
    [80, 40],
  ],
  [
    'column',
    new VBox(),
    { align: 'right' },
    [
      [20, 0],
      [0, 30],
      [30, 80],
    ],
    [40, 90],
  ],
])('a %s lines up its visible children, and fits its size to them', (_, box, props, places, size) => {
  // Both cases share the gap of 10. In the row, the widths 10, 40 and 10 give x = 0, 20 and 70,
  // and a total of 80.
  Object.assign(box, props, { space: 10 });
  const [first, second, third] = [10, 20, 10].map((side) => box.addChild(new Node().size(side, side)));
  // If this child counted although it is hidden, it would push the later ones away by more than
  // 500 pixels.
  const hidden = box.addChildAt(new Node().size(500, 500), 1);
  hidden.visible = false;
  // These sizes change after the children were added, so the box has to arrange them again.
  first.size(20 / (box instanceof HBox ? 2 : 1), 20);
  second.size(40, 40);
  expect([[first, second, third].map(({ x, y }) => [x, y]), [box.width, box.height]]).toEqual([places, size]);
});

it('moves nodes down if the text above them needs more lines in a narrower column', () => {
  class Wrapped extends Node {
    protected override contentHeight() {
      // A width of 100 gives a height of 10, and a width of 50 gives 20, like text that wraps.
      return 1000 / this.width;
    }
  }
  const page = new Node().size(100, 500);
  const box = page.addChild(new VBox());
  const text = box.addChild(new Wrapped());
  const below = box.addChild(new Node().size(10, 10));
  // With both sides at 0, the width follows the parent, so the change of the page's width has to
  // pass through the box to the text.
  Object.assign(text, { left: 0, right: 0 });
  Object.assign(box, { left: 0, right: 0 });
  expect([below.y, box.height]).toEqual([10, 20]);
  page.width = 50;
  expect([below.y, box.height]).toEqual([20, 30]);
});
