/** Draws the upturned bowl that hides the dice in a game of the silk road feature. */
import { cloud } from '../../brush/ornaments';
import { gold, lacquer } from '../../brush/palette';
import { across, cast, disc, faded, fill, goldDown, type Painter, stroke, svg } from '../../brush/pen';

/**
 * Works in a space of 200 by 190 units, stretched to the job's size, and paints from back to
 * front, so each shape may hide edges of those before it.
 */
export const draw: Painter = (pen, { width, height }) => {
  pen.scale(width / 200, height / 190);
  disc(pen, 100, 172, 92, 13);
  fill(pen, '#2a0d0844');
  svg(pen, 'M10 164C14 84 40 34 74 26L126 26C160 34 186 84 190 164Z');
  cast(pen, across(pen, 10, 190, [lacquer.dark, lacquer.bright, lacquer.light, lacquer.base, lacquer.deep]), 4, 2);
  stroke(pen, lacquer.deep, 3);
  svg(pen, 'M46 66C38 92 32 118 30 146');
  stroke(pen, '#ffffff55', 8);
  cloud(pen, 96, 104, 84, faded(gold.light, 0.85));
  svg(pen, 'M70 14L130 14L126 32L74 32Z');
  fill(pen, goldDown(pen, 14, 32));
  stroke(pen, gold.deep, 2);
  // This ellipse reaches from y 153 to 177, so it hides the bowl's straight lower edge at y 164.
  disc(pen, 100, 165, 91, 12);
  fill(pen, goldDown(pen, 153, 177));
  stroke(pen, gold.deep, 2);
};
