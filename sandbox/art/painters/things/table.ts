/** Draws tea, wine, cake and medicine. */
import { blossom } from '../../brush/ornaments';
import { gold, lacquer, peach } from '../../brush/palette';
import { across, around, aside, box, curve, disc, down, fill, round, stroke, svg } from '../../brush/pen';
import { body, lit, type Thing } from '../thingParts';

/**
 * Every entry builds its dish or vessel from back to front around 0,0, tracing a shape and then
 * painting it. Tea, wine and cake end with their decoration or character on top. Wine and medicine
 * use fixed colours for the vessel itself, so the dye passed in does not change them.
 */
export const things = {
  tea(pen, dye) {
    // The steam is painted first and starts at y -18, the top of the rim (-10 minus 8), so it
    // seems to rise from behind the cup's edge.
    for (const x of [-10, 4]) {
      curve(pen, [
        [x, -18],
        [x + 5, -26],
        [x - 2, -34],
        [x + 4, -42],
      ]);
      stroke(pen, '#ffffffbb', 3);
    }
    disc(pen, 0, 33, 38, 8);
    body(pen, lit(pen, dye, 40));
    svg(pen, 'M-31 -10C-30 20 -18 30 0 30C18 30 30 20 31 -10Z');
    body(pen, across(pen, -31, 31, ['#ffffff', '#eef3f0', '#b9c9c4']));
    disc(pen, 0, -10, 31, 8);
    body(pen, '#dfe8e4');
    // The tea is a smaller ellipse than the rim, 26 by 5.6 inside 31 by 8, which leaves a pale
    // ring of china around it.
    disc(pen, 0, -9, 26, 5.6);
    fill(pen, round(pen, 0, -9, 26, ['#c98a3a', '#8d5420']));
    blossom(pen, 0, 12, 9, dye.base, gold.light);
  },

  wine(pen, dye) {
    svg(pen, 'M-9 -34L9 -34L8 -20C30 -12 34 10 24 34L-24 34C-34 10 -30 -12 -8 -20Z');
    body(pen, lit(pen, { deep: '#5f3a22', base: '#a9703f', light: '#ecc78f' }, 40));
    box(pen, -12, -43, 24, 13, 5);
    body(pen, lacquer.bright);
    svg(pen, 'M-11 -29C-4 -25 4 -25 11 -29');
    stroke(pen, gold.light, 3);
    aside(pen, () => {
      // The move must come before the turn, so that the label spins about its own centre at 0,10.
      // In the other order the centre would land near -7,7.
      pen.translate(0, 10);
      pen.rotate(Math.PI / 4);
      box(pen, -14, -14, 28, 28, 2);
      body(pen, dye.base === peach.base ? lacquer.bright : lacquer.bright, gold.deep, 1.6);
    });
    // The character is painted outside the label's callback, so it stands upright on the turned
    // square.
    pen.fillStyle = gold.pale;
    pen.font = '20px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('酒', 0, 11);
  },

  cake(pen) {
    disc(pen, 0, 18, 40, 15);
    body(pen, down(pen, 4, 34, ['#d08a3c', '#8a4d1b']));
    // The top is as wide as the side below it, 40 units each way, and covers its upper part. Only
    // a crust down to y 33 stays visible.
    disc(pen, 0, -2, 40, 24);
    body(pen, round(pen, -10, -14, 54, ['#ffe6ae', '#eeb25a', '#c67a2c']), '#7b4415', 2);
    // The callback traces a single ring, and around repeats it twelve times about the centre of
    // the cake's top.
    around(pen, 0, -2, 12, () => {
      disc(pen, 0, -20, 4.4);
      stroke(pen, '#a8621f88', 1.8);
    });
    pen.fillStyle = '#8f4f17';
    pen.font = '25px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('福', 0, -2);
  },

  medicine(pen) {
    svg(pen, 'M-9 -34C-22 -30 -20 -14 -11 -10C-36 -2 -34 38 0 38C34 38 36 -2 11 -10C20 -14 22 -30 9 -34Z');
    body(pen, lit(pen, { deep: '#9c5a1e', base: '#e0a04c', light: '#fbe3a9' }, 42));
    // The cord lies at the gourd's waist, where the outline narrows to x -11 and 11 at y -10. If
    // the outline changes, the cord has to move with it.
    svg(pen, 'M-14 -12C-5 -7 5 -7 14 -12');
    stroke(pen, lacquer.bright, 5);
    svg(pen, 'M6 -10C14 -4 16 6 12 14');
    stroke(pen, lacquer.bright, 3);
    // The stopper reaches down to y -33 and covers the flat top of the gourd at -34.
    box(pen, -5, -42, 10, 9, 3);
    body(pen, lacquer.bright);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  tea: /茶/,
  wine: /酒|酿/,
  cake: /糕|饼|点心|食|面|包子/,
  medicine: /药|葫芦/,
};
