/**
 * Placeholder picture for the egg machine, drawn by code: a red box with a glass dome.
 * Players get balls with random prizes from this machine.
 */
import { blossom, meander, ruyi } from '../brush/ornaments';
import { gold, ink, lacquer, paper } from '../brush/palette';
import { box, cast, corners, disc, down, fill, goldDown, type Painter, type Pen, round, stroke } from '../brush/pen';

/** Draws the red box of the egg machine, which gives out balls with prizes. */
function drawBox(pen: Pen, height: number) {
  const end = 430 + height;
  for (const x of [96, 464]) {
    box(pen, x, end - 12, 60, 40, [4, 4, 16, 16]);
    cast(pen, down(pen, end - 12, end + 28, [gold.base, gold.deep]), 8, 4);
  }
  box(pen, 60, 430, 500, height, [24, 24, 34, 34]);
  cast(pen, down(pen, 430, end, [lacquer.bright, lacquer.base, lacquer.dark]), 16, 8);
  stroke(pen, goldDown(pen, 430, end), 6);
  pen.save();
  pen.translate(78, 448);
  corners(pen, 464, height - 36, () => {
    meander(pen, 8, 8, 26);
    stroke(pen, gold.base, 3);
  });
  pen.restore();
}

/** Draws the opening of the egg machine, where balls with prizes come out. */
function drawMouth(pen: Pen, x: number, y: number, radius: number) {
  disc(pen, x, y, radius);
  fill(pen, round(pen, x, y, radius, [ink.soft, ink.base, ink.deep]));
  stroke(pen, goldDown(pen, y - radius, y + radius), 8);
}

function drawKnob(pen: Pen, x: number, y: number) {
  disc(pen, x, y, 36);
  cast(pen, round(pen, x - 10, y - 12, 50, [gold.pale, gold.base, gold.dark]), 6, 3);
  blossom(pen, x, y, 22, lacquer.bright);
}

/** Draws the dark panel on the front of the egg machine, which gives out balls with prizes. */
function drawPlate(pen: Pen, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 30);
  fill(pen, lacquer.deep);
  stroke(pen, gold.base, 3);
}

/**
 * Draws the whole egg machine, which gives out balls with prizes. If `look` is "low", the box below the glass is only
 * half as high.
 */
const draw: Painter = (pen, { width, height, look }) => {
  const isLow = look === 'low';
  pen.scale(width / 620, height / (isLow ? 620 : 780));
  drawBox(pen, isLow ? 152 : 312);
  if (isLow) {
    drawPlate(pen, 212, 462, 316, 92);
    drawMouth(pen, 144, 508, 46);
  } else {
    drawPlate(pen, 150, 462, 320, 60);
    drawMouth(pen, 310, 628, 74);
    for (const x of [150, 470]) drawKnob(pen, x, 628);
  }
  // Glass dome, with a golden rim below and a small lid on top.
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
