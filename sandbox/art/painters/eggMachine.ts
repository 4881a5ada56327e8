/** The egg machine: a dome of glass for its balls on a lacquered box, with the mouth from which they come. */
import { blossom, meander, ruyi } from '../brush/ornaments';
import { gold, ink, lacquer, paper } from '../brush/palette';
import { box, cast, corners, disc, down, fill, goldDown, type Painter, round, stroke } from '../brush/pen';

const draw: Painter = (pen, { width, height }) => {
  pen.scale(width / 620, height / 780);
  // Feet, box and shelf.
  for (const x of [96, 464]) {
    box(pen, x, 730, 60, 40, [4, 4, 16, 16]);
    cast(pen, down(pen, 730, 770, [gold.base, gold.deep]), 8, 4);
  }
  box(pen, 60, 430, 500, 312, [24, 24, 34, 34]);
  cast(pen, down(pen, 430, 742, [lacquer.bright, lacquer.base, lacquer.dark]), 16, 8);
  stroke(pen, goldDown(pen, 430, 742), 6);
  pen.save();
  pen.translate(78, 448);
  corners(pen, 464, 276, () => {
    meander(pen, 8, 8, 26);
    stroke(pen, gold.base, 3);
  });
  pen.restore();
  // The plate for how many are left.
  box(pen, 150, 462, 320, 60, 30);
  fill(pen, lacquer.deep);
  stroke(pen, gold.base, 3);
  // The mouth, with a knob beside it.
  disc(pen, 310, 628, 74);
  fill(pen, round(pen, 310, 628, 74, [ink.soft, ink.base, ink.deep]));
  stroke(pen, goldDown(pen, 554, 702), 8);
  for (const x of [150, 470]) {
    disc(pen, x, 628, 36);
    cast(pen, round(pen, x - 10, 616, 50, [gold.pale, gold.base, gold.dark]), 6, 3);
    blossom(pen, x, 628, 22, lacquer.bright);
  }
  // The dome and its lid.
  disc(pen, 310, 226, 250, 214);
  fill(pen, round(pen, 310, 210, 260, ['#ffffffcc', '#eef6f4b0', '#b9d5d5c0']));
  stroke(pen, goldDown(pen, 12, 440), 10);
  stroke(pen, paper.light, 2);
  disc(pen, 168, 110, 70, 20, -0.7);
  fill(pen, '#ffffffb0');
  box(pen, 90, 408, 440, 42, 20);
  cast(pen, goldDown(pen, 408, 450), 6, 3);
  disc(pen, 310, 16, 60, 14);
  cast(pen, goldDown(pen, 2, 30), 4, 2);
  ruyi(pen, 310, 430, 20);
  fill(pen, lacquer.bright);
};

export const eggMachine = { eggMachine: draw };
