/** Placeholder background for battles, drawn by code: a stage in front of a hall, with spectators, flags and drums. */
import { blossom, cloud, lantern, ruyi } from '../../brush/ornaments';
import { type Dye, dyes, gold, lacquer } from '../../brush/palette';
import {
  aside,
  bothSides,
  box,
  disc,
  down,
  faded,
  fill,
  type Job,
  lines,
  type Pen,
  round,
  stroke,
  svg,
} from '../../brush/pen';
import type { Chance } from '../../brush/random';
import { things as play } from '../../painters/things/play';

/**
 * All coordinates below are in this space. The function draw scales it to the size of the job.
 */
const [WIDTH, HEIGHT] = [750, 1624];
/** Distances from the top of the picture to the stage's far edge and to its near edge. */
const [FAR, NEAR] = [600, 1240];
/** Half of the stage's width at its far edge and at its near edge. */
const [BACK, FRONT] = [262, 420];

const skins = ['#fbdcc6', '#f6cfb4', '#e0a67e', '#fde3d6'];
const hairs = ['#2e2730', '#3d2a20', '#46262b', '#8f8a90'];

/**
 * Draws one person around the point between head and shoulders. About a third of them raise an
 * arm, which is painted first so that the body covers its lower end.
 */
function spectator(pen: Pen, x: number, y: number, size: number, chance: Chance) {
  const dye = chance.pick(dyes);
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    if (chance() < 0.35) {
      svg(pen, 'M12 0C20 -14 22 -26 20 -36');
      stroke(pen, dye.base, 8);
      disc(pen, 20, -39, 4.6);
      fill(pen, skins[0]);
    }
    svg(pen, 'M-18 22C-18 0 18 0 18 22Z');
    fill(pen, down(pen, 0, 22, [dye.light, dye.base]));
    disc(pen, 0, -10, 11, 12);
    fill(pen, chance.pick(skins));
    // Picked once, because the hair on the head and the knot above it need the same colour.
    const hair = chance.pick(hairs);
    svg(pen, 'M-12 -9C-14 -28 14 -28 12 -9C8 -17 -8 -17 -12 -9Z');
    fill(pen, hair);
    disc(pen, 0, -25, 5);
    fill(pen, hair);
    for (const eye of [-4, 4]) {
      disc(pen, eye, -8, 1.4, 2);
      fill(pen, '#2b1c1a');
    }
  });
}

/**
 * Paints the rows from back to front. The rail comes last, covers the foot of the front row and
 * ends at y 588, where the ground begins.
 */
function stands(pen: Pen, chance: Chance) {
  for (const [row, y] of [392, 448, 506].entries()) {
    box(pen, -10, y - 8, WIDTH + 20, 70);
    fill(pen, down(pen, y - 8, y + 62, ['#8f5a3c', '#5b3424']));
    // Nearer rows have larger people, further apart: the back row starts at x -8 with steps of 47,
    // the front row at 18 with steps of 55. The different starts and the random shift keep people
    // from standing in straight columns.
    for (let x = -8 + row * 13; x < WIDTH + 20; x += 47 + row * 4)
      spectator(pen, x + chance.between(-6, 6), y + 6, 1 + row * 0.16, chance);
  }
  box(pen, -10, 548, WIDTH + 20, 40);
  fill(pen, down(pen, 548, 588, [lacquer.bright, lacquer.dark]));
  for (let x = 18; x < WIDTH; x += 62) {
    ruyi(pen, x, 566, 18);
    fill(pen, faded(gold.light, 0.8));
  }
}

function hall(pen: Pen) {
  svg(pen, 'M70 250C120 240 150 190 176 118L574 118C600 190 630 240 680 250Z');
  fill(pen, down(pen, 118, 250, ['#5c8790', '#2d5560', '#1a343e']));
  for (let x = 192; x < 570; x += 26) {
    // The tile lines fan out from the middle at x 375. The first one starts at x 192 on the ridge
    // and ends near x 115 at the eaves, because -183 * 1.42 is about -260.
    lines(pen, [
      [x, 120],
      [375 + (x - 375) * 1.42, 246],
    ]);
    stroke(pen, '#17303a88', 3);
  }
  box(pen, 160, 106, 430, 18, 7);
  fill(pen, down(pen, 106, 124, [gold.light, gold.dark]));
  box(pen, 128, 248, 494, 140);
  fill(pen, down(pen, 248, 388, ['#f6d9a0', '#d29a5c']));
  for (const x of [134, 236, 486, 590]) {
    box(pen, x, 248, 26, 140);
    fill(pen, down(pen, 248, 388, [lacquer.bright, lacquer.dark]));
  }
  // The signboard overlaps both the eaves and the wall, so it has to follow them.
  box(pen, 290, 226, 170, 66, 5);
  fill(pen, '#2b1c1e');
  stroke(pen, gold.base, 5);
  pen.font = '46px fz';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillStyle = gold.light;
  pen.fillText('演武场', 375, 260);
}

/**
 * Draws a pole and a cloth with a notch in its lower edge. The position x is near the pole, and
 * the cloth hangs to the right of it, with its middle at x + 38.
 */
function banner(pen: Pen, x: number, y: number, { deep, base, light }: Dye, letter: string) {
  box(pen, x - 4, y - 40, 8, 330, 3);
  fill(pen, '#6b4322');
  svg(pen, `M${x + 4} ${y - 30}L${x + 72} ${y - 30}L${x + 72} ${y + 150}L${x + 38} ${y + 126}L${x + 4} ${y + 150}Z`);
  fill(pen, down(pen, y - 30, y + 150, [light, base, deep]));
  stroke(pen, gold.base, 4);
  // The text settings stay on the pen after each call, so the banner sets all of them instead of
  // relying on those of the hall.
  pen.font = '50px fz';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillStyle = gold.pale;
  pen.fillText(letter, x + 38, y + 42);
}

function stage(pen: Pen) {
  const middle = WIDTH / 2;
  // The floor is a trapezium that widens towards the viewer. Its near edge runs from x -45 to 795,
  // beyond both sides of the picture.
  const edge = `M${middle - BACK} ${FAR}L${middle + BACK} ${FAR}L${middle + FRONT} ${NEAR}L${middle - FRONT} ${NEAR}Z`;
  svg(pen, edge);
  fill(pen, down(pen, FAR, NEAR, ['#c99060', '#dba973', '#b97d4c']));
  aside(pen, () => {
    svg(pen, edge);
    pen.clip();
    // The gaps between planks follow the same perspective as the floor: for plank 9 they go from
    // 261 units beside the middle to 423, almost exactly along the slanted edge (262 to 420).
    for (let plank = -9; plank <= 9; plank++) {
      lines(pen, [
        [middle + plank * 29, FAR],
        [middle + plank * 47, NEAR],
      ]);
      stroke(pen, '#7a4a2a66', 3);
    }
    // Round carpet with golden rings.
    disc(pen, middle, 930, 330, 226);
    fill(pen, round(pen, middle, 930, 330, ['#e0694a', lacquer.bright, lacquer.base]));
    for (const [radius, width] of [
      [318, 8],
      [296, 3],
      [150, 6],
    ]) {
      // The factor 0.685 is the carpet's own ratio of height to width (226 / 330), so the rings
      // stay parallel to its rim.
      disc(pen, middle, 930, radius, radius * 0.685);
      stroke(pen, gold.base, width);
    }
    // Squeezes the ornaments by the same factor, so that they seem to lie flat on the floor.
    aside(pen, () => {
      pen.translate(middle, 930);
      pen.scale(1, 0.685);
      for (let index = 0; index < 12; index++)
        aside(pen, () => {
          // Each cloud turns from the same start, 30 degrees further than the one before. The
          // inner call of aside keeps the rotations from adding up.
          pen.rotate((index / 12) * Math.PI * 2);
          cloud(pen, -4, -212, 78, faded(gold.light, 0.75));
        });
      blossom(pen, 0, 0, 132, faded(gold.base, 0.9), lacquer.bright, 8);
      blossom(pen, 0, 0, 74, lacquer.light, gold.light, 8);
    });
  });
  // Outlined again outside the clip, which would cut away the outer half of the stroke.
  svg(pen, edge);
  stroke(pen, '#5b2a14', 6);
  const front = `M${middle - FRONT} ${NEAR}L${middle + FRONT} ${NEAR}L${middle + FRONT} ${NEAR + 84}L${middle - FRONT} ${NEAR + 84}Z`;
  svg(pen, front);
  fill(pen, down(pen, NEAR, NEAR + 84, [lacquer.bright, lacquer.deep]));
  // Eleven panels, 76 units apart, with one in the middle. The outermost are centred at x -5 and
  // 755, so the picture's sides cut them.
  for (let x = -380; x <= 380; x += 76) {
    box(pen, middle + x - 32, NEAR + 14, 64, 54, 6);
    stroke(pen, gold.dark, 3);
    blossom(pen, middle + x, NEAR + 41, 18, faded(gold.light, 0.85), lacquer.bright);
  }
}

/**
 * Paints from far to near: sky, hall, spectators, ground, stage, and then the objects beside and
 * before it. The first row of seats hides the foot of the hall.
 */
export function draw(pen: Pen, { width, height, chance }: Job) {
  pen.scale(width / WIDTH, height / HEIGHT);
  box(pen, 0, 0, WIDTH, HEIGHT);
  fill(pen, down(pen, 0, 420, ['#f3b98a', '#fbdcae', '#f9ead0']));
  for (const [x, y, size] of [
    [90, 110, 170],
    [640, 76, 200],
  ])
    cloud(pen, x, y, size, '#fff6e4cc', '#e3b98c');
  hall(pen);
  stands(pen, chance);
  box(pen, 0, 588, WIDTH, HEIGHT - 588);
  fill(pen, down(pen, 588, HEIGHT, ['#b99c7c', '#9c7f62', '#6f5844']));
  // Each gap is 18 percent wider than the last, which makes the ground recede: the lines lie at y
  // 600, 620, 643.6, about 671 and so on.
  for (let y = 600, step = 20; y < HEIGHT; y += step, step *= 1.18) {
    lines(pen, [
      [0, y],
      [WIDTH, y],
    ]);
    stroke(pen, '#4f3a2a33', 2);
  }
  stage(pen);
  // The banners have separate calls because their colours and letters differ. The drums and
  // lanterns below are the same on both sides.
  banner(pen, 16, 520, dyes[2], '武');
  banner(pen, 658, 520, dyes[0], '勇');
  bothSides(pen, WIDTH / 2, () => {
    aside(pen, () => {
      pen.translate(62, 1330);
      pen.scale(1.7, 1.7);
      play.drum(pen);
    });
    lantern(pen, 150, 1380, 56);
  });
}
