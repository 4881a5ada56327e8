/** Draws items, backgrounds that show an item's quality, currencies, badges on buttons, and signs such as a lock. */
import { blossom, curl, lantern, meander } from '../brush/ornaments';
import { amber, type Dye, dyes, gold, indigo, jade, lacquer, paper, peach, plum, qualities } from '../brush/palette';
import {
  across,
  around,
  aside,
  box,
  cast,
  corners,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { thingOf } from './thingOf';
import { goldDye, letters, silverDye, star, type Thing } from './thingParts';
import { things as flowers } from './things/flowers';
import { things as treasure } from './things/treasure';

/** Draws in the middle of the picture, with coordinates from -50 to 50. */
function centred(pen: Pen, { width, height }: Job, draw: () => void, size = Math.min(width, height)) {
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    // A picture of 64 by 64 gets a scale of 0.64, so the point (0, 40) lands at 32 across and 57.6
    // down. The shift comes before the scale, so it counts in whole pixels of the picture.
    pen.scale(size / 100, size / 100);
    draw();
  });
}

/**
 * The looks "dot", "count", "level" and "up" each draw a round badge and return early. Any other
 * look falls through to the label at the end, which shows the text of `look` itself.
 */
function badge(pen: Pen, job: Job) {
  const { width, height, look } = job;
  // A function, so that the red gradient is made only for the looks that use it. "level" and "up"
  // bring their own colours.
  const ground = () => down(pen, 0, height, ['#ff8a6b', '#e8402c', '#bb2317']);
  if (look === 'dot' || look === 'count') {
    disc(pen, width / 2, height / 2, Math.min(width, height) / 2 - 3);
    cast(pen, ground(), 2, 1, '#3a0a0688');
    stroke(pen, '#fff1d6', 1.8);
    // Both looks share the red disc, but only "dot" goes on to the pale highlight at the upper
    // left.
    if (look === 'count') return;
    disc(pen, width * 0.42, height * 0.36, width * 0.12, width * 0.08, -0.6);
    fill(pen, '#ffffffaa');
    return;
  }
  if (look === 'level') {
    disc(pen, width / 2, height / 2, width / 2 - 3);
    cast(pen, goldDown(pen, 0, height), 2, 1, '#3a0a0688');
    stroke(pen, gold.deep, 1.4);
    // The inner disc is 5 smaller than the gold one, which leaves a gold ring. With a width of 40
    // the radii are 17 and 12.
    disc(pen, width / 2, height / 2, width / 2 - 8);
    fill(pen, down(pen, 0, height, ['#6b3d2a', '#3d2018']));
    stroke(pen, gold.deep, 1.4);
    return;
  }
  if (look === 'up') {
    disc(pen, width / 2, height / 2, width / 2 - 3);
    cast(pen, down(pen, 0, height, ['#9be08f', '#4caa55', '#2b7b3d']), 2, 1, '#0a2a1088');
    stroke(pen, '#fff8e0', 1.8);
    centred(pen, job, () => {
      svg(pen, 'M0 -26L24 2L10 2L10 25L-10 25L-10 2L-24 2Z');
      fill(pen, '#ffffff');
    });
    return;
  }
  box(pen, 3, 3, width - 6, height - 7, [9, 9, 9, 2]);
  cast(pen, look === '完' ? down(pen, 0, height, ['#8cc3a8', '#34705f']) : ground(), 2, 1, '#3a0a0688');
  stroke(pen, '#fff1d6', 1.6);
  // The box runs from 3 to `height - 4`, so its middle is `(height - 1) / 2` and not half the
  // height. With a height of 40 that is 19.5.
  letters(pen, look, width / 2, (height - 1) / 2, height * 0.58, '#ffffff');
}

/**
 * Signs by the name that `look` gives. They use the coordinates of `centred`, from -50 to 50, so a
 * new sign must fit that range.
 */
const marks: Record<string, (pen: Pen) => void> = {
  lock(pen) {
    // The shackle comes first, because its ends at -4 must disappear under the body, which starts
    // at -6.
    svg(pen, 'M-19 -4L-19 -20C-19 -46 19 -46 19 -20L19 -4');
    stroke(pen, gold.deep, 11);
    stroke(pen, gold.light, 7);
    box(pen, -31, -6, 62, 48, 7);
    cast(pen, down(pen, -6, 42, [gold.pale, gold.base, gold.dark]), 2, 2);
    stroke(pen, gold.deep, 2.6);
    disc(pen, 0, 13, 7.5);
    fill(pen, '#5a2a12');
    // This overlaps the disc above it and has the same colour, so the two look like one keyhole.
    svg(pen, 'M-4 14L4 14L6 31L-6 31Z');
    fill(pen, '#5a2a12');
  },
  tick(pen) {
    svg(pen, 'M-40 4C-28 10 -18 20 -12 34C2 4 20 -18 44 -32C24 -26 2 -12 -14 10C-20 6 -30 4 -40 4Z');
    cast(pen, down(pen, -32, 34, ['#8fd28c', '#3f9a58', '#256b3d']), 2, 2);
    stroke(pen, '#fffbe9', 2.6);
  },
  cross(pen) {
    svg(pen, 'M-30 -34L0 -9L30 -34L35 -28L10 1L36 31L29 37L0 11L-29 37L-36 31L-10 1L-35 -28Z');
    cast(pen, down(pen, -32, 34, [lacquer.light, lacquer.bright, lacquer.base]), 2, 2);
    stroke(pen, '#fffbe9', 2.6);
  },
  heart: (pen) => treasure.heart(pen),
  fire(pen) {
    svg(
      pen,
      'M2 -44C10 -24 36 -14 32 16C30 36 14 43 0 43C-16 43 -32 34 -32 14C-32 0 -24 -6 -20 -18C-14 -12 -10 -8 -9 0C2 -10 6 -26 2 -44Z',
    );
    cast(pen, down(pen, -44, 43, ['#ffd55c', '#f98a2b', '#d8361f']), 2, 2);
    stroke(pen, '#8a1d10', 2);
    svg(pen, 'M2 -6C8 4 18 10 16 24C14 36 -12 38 -15 22C-16 12 -6 10 2 -6Z');
    fill(pen, '#fff3b0');
  },
  clock(pen) {
    disc(pen, 0, 0, 39);
    cast(pen, goldDown(pen, -40, 40), 2, 2);
    stroke(pen, gold.deep, 2);
    disc(pen, 0, 0, 30);
    fill(pen, paper.light);
    // Twelve marks, one for each hour. Each is centred on x = 0 and ends at 28 from the middle,
    // just inside the white face with its radius of 30.
    around(pen, 0, 0, 12, () => {
      box(pen, -1.6, -28, 3.2, 6);
      fill(pen, gold.deep);
    });
    // Both hands are one line that bends in the middle of the clock. The round join keeps that
    // bend smooth, so it has to be set before the stroke.
    svg(pen, 'M0 -19L0 0L13 9');
    pen.lineCap = pen.lineJoin = 'round';
    stroke(pen, lacquer.base, 6);
  },
  flower: (pen) => flowers.rose(pen),
  finger(pen) {
    svg(
      pen,
      'M-30 -44C-22 -50 -14 -44 -12 -36L-2 -8C2 -14 10 -13 12 -7C17 -12 25 -10 26 -3C32 -6 39 -2 39 6C40 24 38 34 30 44L0 46C-10 38 -20 24 -30 14C-36 6 -26 -2 -18 4L-14 8L-32 -34C-34 -38 -33 -42 -30 -44Z',
    );
    cast(pen, down(pen, -44, 46, ['#fffaf0', '#ffe3c4']), 4, 3, '#2a0d0888');
    pen.lineJoin = 'round';
    stroke(pen, '#8a4a2a', 3);
    svg(pen, 'M-2 -8L4 8M12 -7L17 8M26 -3L29 9');
    stroke(pen, '#8a4a2a', 2.4);
  },
};

/** Draws a glow behind something. `look` can be "rays" to add rays. */
function glow(pen: Pen, { width, height, look }: Job) {
  const [x, y, reach] = [width / 2, height / 2, Math.min(width, height) / 2];
  if (look === 'rays') {
    around(pen, x, y, 16, (index) => {
      // Rays with an even index are twice as wide as the others. With a reach of 50, `half` is 5
      // and then 2.5 in turn.
      const half = reach * (index % 2 ? 0.05 : 0.1);
      svg(pen, `M0 0L${-half} ${-reach}L${half} ${-reach}Z`);
      // The gradient starts at 0, 0 because `around` draws relative to the centre it was given.
      // The disc below is drawn outside it and needs `x` and `y` again.
      fill(pen, round(pen, 0, 0, reach, ['#ffe9a8cc', '#ffd97055', '#ffd97000']));
    });
  }
  disc(pen, x, y, reach);
  fill(pen, round(pen, x, y, reach, ['#fff6d0ee', '#ffe08a88', '#ffcf5c2e', '#ffcf5c00']));
}

// ---- backgrounds whose colour shows an item's quality

function cell(pen: Pen, { width, height, look }: Job) {
  // A look that isn't a number in the list falls back to the first quality. Only the exact text
  // "0" counts as empty, so such a fallback still gets the curls and corner dots.
  const { deep, base, light } = qualities[Number(look)] ?? qualities[0];
  const isEmpty = look === '0';
  plaque(pen, 3, 3, width - 6, height - 7, 9);
  cast(pen, down(pen, 0, height, isEmpty ? ['#e5d5b6', '#f0e4ca'] : [light, base]), 3, 1.5, '#3a160c66');
  if (!isEmpty) {
    plaque(pen, 3, 3, width - 6, height - 7, 9);
    fill(pen, round(pen, width / 2, height * 0.48, width * 0.62, ['#ffffffdd', faded(light, 0.5), faded(base, 0)]));
    curl(pen, width * 0.78, height * 0.76, 9, 1.3);
    stroke(pen, faded(deep, 0.22), 2.4);
    curl(pen, width * 0.22, height * 0.24, 9, 1.3, 0);
    stroke(pen, faded(deep, 0.22), 2.4);
  }
  // The curls have replaced the current path, so the outline must be set again before the border
  // is stroked.
  plaque(pen, 3, 3, width - 6, height - 7, 9);
  stroke(pen, isEmpty ? '#b99d70' : gold.deep, 3.4);
  stroke(pen, isEmpty ? '#cdb58a' : goldDown(pen, 0, height), 2);
  plaque(pen, 7.5, 7.5, width - 15, height - 16, 7);
  stroke(pen, faded(deep, isEmpty ? 0.35 : 0.75), 1.6);
  if (isEmpty) return;
  // The plaque runs from 3 to `height - 4`, so its corners are symmetrical within `height - 1`,
  // not within the full height.
  corners(pen, width, height - 1, () => {
    disc(pen, 12.5, 12.5, 2);
    fill(pen, deep);
  });
}

/**
 * Draws the background for the name of a talent (staff member). The line at the top has the colour of the talent's
 * quality.
 */
function plate(pen: Pen, { width, height, look }: Job) {
  const { deep, base } = qualities[Number(look)] ?? qualities[0];
  box(pen, 1, 1, width - 2, height - 2, [0, 0, 8, 8]);
  fill(pen, down(pen, 0, height, ['#fffdf4f2', '#f8ecd2f2']));
  box(pen, 1, 1, width - 2, 4, 0);
  fill(pen, across(pen, 0, width, [faded(deep, 0), base, deep, base, faded(deep, 0)]));
}

/**
 * Colours of the glass balls. Each attribute of a talent (staff member) has its own ball, whose index is the
 * `eAttributeType`. Ball 0 is empty.
 */
const balls: readonly Dye[] = [
  { deep: '#4a4038', base: '#7d7166', light: '#b3a799' },
  amber,
  plum,
  peach,
  jade,
  indigo,
];

/** Draws a glass ball. `look` is its index in `balls`. */
function ball(pen: Pen, { width, height, look }: Job) {
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2 - 3];
  const { deep, base, light } = balls[Number(look)] ?? balls[0];
  disc(pen, x, y, radius);
  // The bright spot sits half a radius from the centre, up and to the left. The far edge of the
  // ball is therefore 1.5 radii away, exactly where the gradient ends. With a radius of 20, the
  // shift is 6 and 8, which makes 10, and the gradient reaches 30.
  fill(pen, round(pen, x - radius * 0.3, y - radius * 0.4, radius * 1.5, [light, base, deep]));
  stroke(pen, gold.deep, 4);
  stroke(pen, goldDown(pen, 0, height), 2.4);
  disc(pen, x - radius * 0.25, y - radius * 0.5, radius * 0.4, radius * 0.2, -0.4);
  fill(pen, '#ffffff66');
}

/**
 * Draws a large background in the colours of a quality, with a dark strip along the bottom. The
 * border comes after the curls and the strip, since they would otherwise cover its inner half.
 */
function card(pen: Pen, { width, height, look }: Job) {
  const { deep, base, light } = qualities[Number(look)] ?? qualities[0];
  box(pen, 4, 4, width - 8, height - 10, 12);
  cast(pen, down(pen, 0, height, [light, base, deep]), 5, 3, '#3a160c88');
  disc(pen, width / 2, height * 0.4, width * 0.4);
  fill(pen, round(pen, width / 2, height * 0.4, width * 0.42, ['#ffffffcc', '#ffffff55', '#ffffff00']));
  for (const [x, y] of [
    [34, 46],
    [width - 40, 66],
    [30, height * 0.55],
  ]) {
    curl(pen, x, y, 13, 1.3, x);
    stroke(pen, faded(deep, 0.22), 3);
  }
  box(pen, 6, height - 66, width - 12, 56, [0, 0, 10, 10]);
  fill(pen, down(pen, height - 66, height - 10, [faded(deep, 0.2), faded(deep, 0.95)]));
  box(pen, 4, 4, width - 8, height - 10, 12);
  stroke(pen, gold.deep, 5);
  stroke(pen, goldDown(pen, 0, height), 3.4);
  plaque(pen, 11, 11, width - 22, height - 24, 8);
  stroke(pen, faded(gold.pale, 0.8), 1);
  corners(pen, width, height - 2, () => {
    meander(pen, 15, 15, 13);
    stroke(pen, faded(gold.pale, 0.85), 1.5);
  });
}

/** Draws the ring around a portrait. The space for the portrait stays empty. */
function avatarFrame(pen: Pen, { width, height, chance, look }: Job) {
  const dye = look === 'frame1' ? { deep: '#4d2a19', base: '#8a5330', light: '#c78f5c' } : chance.pick(dyes);
  const middle = width / 2;
  const radius = Math.min(width, height) / 2 - 9;
  disc(pen, middle, height / 2, radius);
  stroke(pen, faded('#2a0d08', 0.4), 11);
  stroke(pen, down(pen, 0, height, [dye.light, dye.base, dye.deep]), 9);
  // The band is 9 wide, so offsets of 4.5 put a gold line on both of its edges.
  for (const offset of [-4.5, 4.5]) {
    disc(pen, middle, height / 2, radius + offset);
    stroke(pen, gold.deep, 2.4);
    stroke(pen, gold.light, 1.4);
  }
  // "frame1" has a fixed look with four gold dots, while other frames get a random colour and
  // number of blossoms.
  const count = look === 'frame1' ? 4 : chance.pick([3, 5, 6, 8]);
  around(pen, middle, height / 2, count, (index) => {
    if (look === 'frame1') {
      disc(pen, 0, -radius, 4);
      fill(pen, gold.light);
      // Index 0 is the blossom at the top, which is larger than the rest.
      stroke(pen, gold.deep, 1.2);
    } else blossom(pen, 0, -radius, index ? 8 : 12, dye.light, lacquer.bright);
  });
}

// ---- items and currencies

function item(pen: Pen, job: Job) {
  const thing = thingOf(job);
  // Gold is tested first, so a look with both characters becomes gold. Without either, the colour
  // is a random one of the first nine dyes.
  const dye = /金/.test(job.look) ? goldDye : /银/.test(job.look) ? silverDye : job.chance.pick(dyes.slice(0, 9));
  centred(pen, job, () => {
    disc(pen, 0, 40, 34, 6);
    fill(pen, round(pen, 0, 40, 34, ['#3a160c55', '#3a160c00']));
    thing.draw(pen, dye);
  });
}

/**
 * `look` must be a key of `treasure`. There is no fallback, and the cast hides a wrong name from
 * the type checker, so it would fail only when drawn.
 */
function currency(pen: Pen, job: Job) {
  centred(
    pen,
    job,
    () => {
      // Canvas shadows ignore the scale, so the blur and offset stay the same in pixels whatever
      // the size of the picture.
      pen.shadowColor = '#2a0d0866';
      pen.shadowBlur = 3;
      pen.shadowOffsetY = 1;
      (treasure as Record<string, Thing>)[job.look](pen, dyes[0]);
    },
    Math.min(job.width, job.height),
  );
}

/** Draws a lantern on a cord that hangs from the upper edge. */
function hangingLantern(pen: Pen, { width, height }: Job) {
  const size = width * 0.36;
  pen.beginPath();
  pen.moveTo(width / 2, 0);
  pen.lineTo(width / 2, height * 0.4);
  stroke(pen, gold.dark, 3);
  lantern(pen, width / 2, height * 0.4, size);
}

export const signs: Record<string, Painter> = {
  badge,
  hangingLantern,
  star(pen, job) {
    const off = { deep: '#8b8071', base: '#b9ad9b', light: '#e0d7c8' };
    const on = { deep: '#c06a14', base: '#ffc63f', light: '#fff7c9' };
    star(pen, job.width / 2, job.height / 2 + 1, job.width * 0.46, job.look === 'off' ? off : on);
  },
  // An unknown name draws the flower instead of failing.
  sign: (pen, job) => centred(pen, job, () => (marks[job.look] ?? marks.flower)(pen)),
  glow,
  cell,
  card,
  plate,
  ball,
  avatarFrame,
  item,
  currency,
};
