/** Draws cooked dishes: food on a plate, with steam above it. */
import { aside, disc, fill, stroke, svg } from '../../brush/pen';
import { body, type Thing } from '../thingParts';
import { things as kitchen } from './kitchen';

const served =
  (ware: Thing): Thing =>
  (pen, dye) => {
    disc(pen, 0, 24, 43, 15);
    body(pen, '#ffffff', '#4f7ea8', 2.4);
    disc(pen, 0, 22, 31, 9);
    fill(pen, '#e4eef4');
    aside(pen, () => {
      pen.translate(0, 6);
      pen.scale(0.74, 0.74);
      ware(pen, dye);
    });
    svg(pen, 'M-14 -28C-20 -34 -8 -38 -14 -45M2 -30C-4 -36 8 -40 2 -47M18 -28C12 -34 24 -38 18 -45');
    stroke(pen, '#ffffff', 4);
  };

export const things = {
  steamedFish: served(kitchen.fish),
  stewedMushrooms: served(kitchen.mushrooms),
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  steamedFish: /清蒸河鲜/,
  stewedMushrooms: /素烩山珍/,
};
