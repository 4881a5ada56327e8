/** Draws round backgrounds for items, in the colour of the item's quality. */
import { curl } from '../brush/ornaments';
import { gold, qualities } from '../brush/palette';
import { cast, disc, down, faded, fill, goldDown, type Job, type Painter, type Pen, round, stroke } from '../brush/pen';

function roundCell(pen: Pen, { width, height, look }: Job) {
  // A look that is not a number, or has no entry in the table, gives undefined here and falls back
  // to the first quality.
  const { deep, base, light } = qualities[Number(look)] ?? qualities[0];
  const [x, y, radius] = [width / 2, height / 2 - 1, Math.min(width, height) / 2 - 5];
  disc(pen, x, y, radius);
  cast(pen, down(pen, 0, height, [light, base]), 4, 2, '#3a160c77');
  disc(pen, x, y, radius);
  fill(pen, round(pen, x, y, radius, ['#ffffffdd', faded(light, 0.5), faded(base, 0)]));
  for (const side of [-1, 1]) {
    curl(pen, x + side * radius * 0.56, y + side * radius * 0.5, 9, 1.3, side < 0 ? 0 : undefined);
    stroke(pen, faded(deep, 0.22), 2.4);
  }
  disc(pen, x, y, radius);
  // Both strokes follow the same outline. The gold one is narrower, so (4.4 - 2.8) / 2 = 0.8 of
  // the dark one stays visible on either side as an edge.
  stroke(pen, gold.deep, 4.4);
  stroke(pen, goldDown(pen, 0, height), 2.8);
  disc(pen, x, y, radius - 5.5);
  stroke(pen, faded(deep, 0.7), 1.6);
}

export const roundCells: Record<string, Painter> = { roundCell };
