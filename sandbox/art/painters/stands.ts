/** Draws the round stand for a suit of clothes in the suit show (服饰展), where players exhibit their suits. */
import { blossom } from '../brush/ornaments';
import { gold, lacquer } from '../brush/palette';
import { across, disc, down, fill, goldDown, type Painter, round, stroke, svg } from '../brush/pen';

const stand: Painter = (pen, { width, height }) => {
  // All numbers below belong to a grid of 240 by 96. A picture of 480 by 192 is simply doubled,
  // while other proportions stretch the stand.
  pen.scale(width / 240, height / 96);
  disc(pen, 120, 78, 118, 17);
  fill(pen, round(pen, 120, 78, 118, ['#2a120a88', '#2a120a00']));
  svg(pen, 'M8 34L8 60C8 96 232 96 232 60L232 34Z');
  fill(pen, across(pen, 8, 232, [lacquer.deep, lacquer.base, lacquer.bright, lacquer.base, lacquer.deep]));
  stroke(pen, lacquer.deep, 2);
  svg(pen, 'M9 54C9 88 231 88 231 54');
  stroke(pen, goldDown(pen, 50, 88), 4);
  for (const [x, y] of [
    [52, 66],
    [120, 73],
    [188, 66],
  ])
    blossom(pen, x, y - 4, 9, gold.base, lacquer.base);
  // The top is drawn after the wall, whose straight upper edge at 34 runs through the middle of
  // this ellipse and must be hidden. It covers 7 to 61, the same range as its gradients.
  disc(pen, 120, 34, 112, 27);
  fill(pen, down(pen, 7, 61, ['#e9785c', lacquer.bright, lacquer.base]));
  stroke(pen, goldDown(pen, 7, 61), 4);
  disc(pen, 120, 34, 92, 20);
  stroke(pen, gold.light, 1.6);
};

export const stands: Record<string, Painter> = { stand };
