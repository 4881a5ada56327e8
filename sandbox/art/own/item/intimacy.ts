import type { Painter } from '../../brush/pen';
import { things } from '../../painters/things/treasure';

/** Draws a heart, the icon of a soulmate's intimacy. */
export const draw: Painter = (pen, { width, height }) => {
  pen.translate(width / 2, height / 2);
  pen.scale(width / 110, height / 110);
  things.heart(pen);
};
