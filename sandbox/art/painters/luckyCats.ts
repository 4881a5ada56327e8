/**
 * Placeholder pictures for the lucky cat, drawn by code. The cat waves in the player's shop, or sleeps until the player
 * unlocks it.
 */
import { blossom } from '../brush/ornaments';
import { gold, ink, lacquer } from '../brush/palette';
import { aside, bothSides, box, disc, down, fill, type Job, type Pen, round, stroke, svg } from '../brush/pen';

/**
 * From light to shaded. The order matters, because gradients use the whole list and the feet use
 * its first colour.
 */
const fur = ['#ffffff', '#fdf3e4', '#e9d2b4'];
const LINE = '#5a3a2c';

function body(pen: Pen, paint: string | CanvasGradient, width = 2.4) {
  fill(pen, paint);
  stroke(pen, LINE, width);
}

function head(pen: Pen, isAwake: boolean) {
  // The ears are drawn before the head, which covers their lower ends.
  bothSides(pen, 0, () => {
    svg(pen, 'M10 -62C16 -84 30 -92 34 -90C40 -80 42 -62 38 -50Z');
    body(pen, down(pen, -90, -50, fur));
    svg(pen, 'M20 -66C24 -78 30 -82 32 -81C35 -74 35 -64 34 -58Z');
    fill(pen, '#f2a08e');
  });
  disc(pen, 0, -38, 44, 36);
  body(pen, round(pen, -10, -52, 70, fur));
  bothSides(pen, 0, () => {
    if (isAwake) {
      disc(pen, 17, -40, 5.4, 7);
      fill(pen, ink.deep);
      disc(pen, 15.4, -42.6, 1.8);
      fill(pen, '#ffffff');
    } else {
      svg(pen, 'M10 -40C14 -35 21 -35 25 -40');
      stroke(pen, ink.deep, 2.6);
    }
    disc(pen, 27, -27, 7, 4.4);
    fill(pen, '#f6a89a99');
    svg(pen, 'M30 -30L52 -34M30 -25L51 -22');
    stroke(pen, '#8a6a5a', 1.3);
    svg(pen, 'M0 -26C3 -20 9 -20 11 -25');
    stroke(pen, LINE, 2);
  });
  svg(pen, 'M-4 -31L4 -31L0 -26Z');
  fill(pen, '#e0705e');
}

/**
 * Draws around (0, 0), from the ears at about y = -92 to the shadow's edge at y = 70. The head
 * comes after paw and coin, and collar and bell after the head, because they overlap its chin.
 */
function cat(pen: Pen, isAwake: boolean) {
  disc(pen, 0, 60, 52, 10);
  fill(pen, round(pen, 0, 60, 52, ['#2a120a66', '#2a120a00']));
  svg(pen, 'M-34 -8C-50 20 -50 56 -28 60L28 60C50 56 50 20 34 -8Z');
  body(pen, down(pen, -10, 60, fur));
  bothSides(pen, 0, () => {
    disc(pen, 20, 56, 15, 8);
    body(pen, fur[0]);
  });
  if (isAwake) {
    // Waving paw.
    svg(pen, 'M32 6C48 0 56 -20 54 -40C52 -54 38 -54 37 -42C38 -26 30 -14 24 -8Z');
    body(pen, down(pen, -50, 6, fur));
  }
  box(pen, -24, 12, 40, 34, 14);
  body(pen, down(pen, 12, 46, [gold.pale, gold.light, gold.base]));
  svg(pen, 'M-4 18L-4 40M-12 24L4 24M-12 32L4 32');
  stroke(pen, lacquer.base, 3);
  head(pen, isAwake);
  svg(pen, 'M-36 -10C-18 4 18 4 36 -10L34 -2C18 12 -18 12 -34 -2Z');
  body(pen, lacquer.bright, 1.6);
  disc(pen, 0, 7, 8);
  body(pen, down(pen, -1, 15, [gold.pale, gold.base]), 1.6);
  if (isAwake) blossom(pen, -30, -66, 9, '#f28ba0');
}

export const luckyCats = {
  luckyCat(pen: Pen, { width, height, look }: Job) {
    aside(pen, () => {
      // The cat reaches further up than down from its origin, so it is moved down by 12 of 170
      // units. In a picture 170 high, the origin is at y = 97, which leaves about 5 free above the
      // ears and 3 below the shadow.
      pen.translate(width / 2, height / 2 + (height * 12) / 170);
      // The smaller of the two ratios keeps the proportions and fits the cat into narrow and wide
      // pictures alike. A size of 248 by 170 gives 1, not 2.
      const scale = Math.min(width / 124, height / 170);
      pen.scale(scale, scale);
      // Any other value of `look` draws the sleeping cat.
      cat(pen, look === 'awake');
    });
  },
};
