import type { Painter } from '../../brush/pen';
import { things } from '../../painters/things/treasure';

/** Draws a heart, the icon for the intimacy between the player and a soulmate. */
export const draw: Painter = (pen, { width, height }) => {
  pen.translate(width / 2, height / 2);
  pen.scale(width / 110, height / 110);
  things.heart(pen);
};
