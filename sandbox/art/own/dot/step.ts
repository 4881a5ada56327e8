/** Draws one of the many dots that form the roads on the map of the silk road feature. */
import { disc, fill, type Painter, stroke } from '../../brush/pen';

export const draw: Painter = (pen, { width, height }) => {
  disc(pen, width / 2, height / 2, width * 0.4, height * 0.32);
  fill(pen, '#a8713c');
  stroke(pen, '#fff0cc', 1.6);
};
