/** Draws the icon for the currency of the silk road feature: coins with a camel on them. */
import { gold, lacquer } from '../../brush/palette';
import { aside, disc, fill, goldDown, type Painter, stroke } from '../../brush/pen';
import { things as street } from '../../painters/things/street';

export const draw: Painter = (pen, { width, height }) => {
  pen.translate(width / 2, height / 2);
  pen.scale(width / 100, height / 100);
  for (const [x, y] of [
    [9, 10],
    [-5, -4],
  ]) {
    disc(pen, x, y, 36);
    fill(pen, goldDown(pen, y - 36, y + 36));
    stroke(pen, gold.deep, 3);
  }
  disc(pen, -5, -4, 28);
  fill(pen, lacquer.light);
  stroke(pen, gold.deep, 2);
  aside(pen, () => {
    pen.translate(-6, -4);
    pen.scale(0.52, 0.52);
    street.camel(pen);
  });
};
