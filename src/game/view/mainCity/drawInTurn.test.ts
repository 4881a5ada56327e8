/** Tests that a street is drawn part by part, in several frames. */
import { expect, test } from 'vitest';

import { Box, Panel, stage } from '../../../engine';
import { drawStreet } from './drawInTurn';

// Follows `culled` on ten houses, 100 pixels apart, through the first frame, a scroll and the
// frames after it.
test('a street draws its visible part first, and the rest later or when the player scrolls to it', () => {
  const panel = stage.addChild(new Panel());
  panel.direction = 'horizontal';
  panel.size(100, 100);
  const street = panel.addChild(new Box());
  street.size(1000, 100);
  const houses = Array.from({ length: 10 }, (_, index) =>
    street
      .addChild(new Box())
      .size(50, 100)
      .pos(index * 100, 0),
  );
  const drawn = () => houses.flatMap((house, index) => (house.culled ? [] : [index]));

  drawStreet(panel, street);
  stage.step();
  // The visible range is -40 to 140, so the house at 100 counts but not the one at 200.
  expect(drawn()).toEqual([0, 1]);
  panel.hScrollBar.value = 800;
  // Now the range is 760 to 940. House 7 ends at 750 and stays hidden.
  expect(drawn()).toEqual([0, 1, 8, 9]);
  for (let frame = 0; frame < 6; frame++) stage.step();
  expect(drawn()).toHaveLength(10);
  panel.destroy();
});
