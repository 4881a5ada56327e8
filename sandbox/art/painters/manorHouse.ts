/** Placeholder pictures for the manor, drawn by code: floors, walls, stairs, the gate and the outer wall. */
import type { FormName } from '../../tables/support/manorPieces';
import { blossom, cloud, lantern, lattice, leaf, meander, ruyi } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer, paper } from '../brush/palette';
import {
  across,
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
} from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import type { Draw } from './manorPieces';
import { type Make, ring, slab, strew } from './manorStyles';
import { at, block, Light, onFace, onSide, onTop, shadow } from './solids';
import { letters } from './thingParts';

/**
 * Paints the parts of an isometric manor on a canvas and picks the style of each part by a key.
 * Ground positions run along s and t with z pointing up, and at turns them into picture
 * coordinates, so pieces such as steps, posts and roofs fit together by their numbers. Nothing
 * hides what lies behind it, so the functions paint from back to front and later strokes cover
 * earlier ones. houseForms offers the building pieces by form name, while manorHouse offers
 * pictures drawn from a Job. The closed house and the wild plants are shared by the map cover and
 * the unlock dialog.
 */
const SIDE = 480;
const PLINTH = 12;
const stone: Dye = { deep: '#8f8577', base: '#c3b9a8', light: '#ece5d8' };

// ---- floors

type Field = (pen: Pen, chance: Chance, make: Make) => void;

/**
 * Returns a field of boards 30 wide and 180 long that run along v. The random colour is picked per
 * board, so the pattern depends on the order in which chance is used.
 */
const planks =
  (colors: readonly string[], seam: string): Field =>
  (pen, chance) => {
    for (let u = 0, row = 0; u < SIDE; u += 30, row++) {
      // Shifts the rows by 0, 60 and 120 in turn so that the joints don't line up. Row 1 starts at
      // -60, and the clamping below leaves a first board from 0 to 120; row 2 starts at -120 and
      // gets a first board only 60 long.
      for (let v = -(row % 3) * 60; v < SIDE; v += 180) {
        const from = Math.max(0, v);
        const length = Math.min(SIDE, v + 180) - from;
        if (length <= 0) continue;
        box(pen, u, from, 30, length);
        fill(pen, chance.pick(colors));
        stroke(pen, seam, 1.4);
        for (let grain = 0; grain < 2; grain++) {
          // The grain starts 5 to 26 into a board 30 wide and drifts by at most 2, so it stays
          // between the seams.
          const x = u + chance.between(5, 26);
          lines(pen, [
            [x, from + 6],
            [x + chance.between(-2, 2), from + length - 6],
          ]);
          stroke(pen, faded(seam, 0.25), 1.2);
        }
      }
    }
  };

/**
 * Returns a checkerboard field. The optional mark gets the centre of a tile and is drawn on the
 * odd squares, the ones with the first colour.
 */
const tiles =
  (colors: readonly string[], seam: string, size: number, mark?: (pen: Pen, x: number, y: number) => void): Field =>
  (pen, chance) => {
    for (let u = 0; u < SIDE; u += size) {
      for (let v = 0; v < SIDE; v += size) {
        box(pen, u, v, size, size);
        // Odd squares take the first colour and even squares a random one of the others, so a
        // palette needs at least two colours. The tile at u 48, v 0 with size 48 has the sum 1 and
        // is odd.
        fill(pen, colors[(u / size + v / size) % 2 ? 0 : 1 + chance.below(colors.length - 1)]);
        stroke(pen, seam, 1.6);
        if (mark && (u / size + v / size) % 2) mark(pen, u + size / 2, v + size / 2);
      }
    }
  };

/**
 * Floor patterns by the key of the make. floor looks them up without a fallback, so a key used
 * there needs an entry here, and one in plaster for its high walls.
 */
const floors: Record<string, Field> = {
  zhu: planks(['#dccb8c', '#d3c07e', '#e4d59a', '#cdb973'], '#a3904f'),
  tang: tiles(['#fbe3df', '#fff4f0', '#fdebe6'], '#e3b9b4', 48, (pen, x, y) => blossom(pen, x, y, 11, '#f4b3bb')),
  mo: planks(['#8d5f42', '#855739', '#966849', '#7d5236'], '#4f2f1c'),
  lian: tiles(['#a6d5cc', '#c9e9e1', '#bbe0d8'], '#7fb8ae', 60, (pen, x, y) => {
    disc(pen, x, y, 15);
    stroke(pen, '#e9f8f4', 3);
    disc(pen, x, y, 7);
    stroke(pen, '#e9f8f4', 2);
  }),
  xi(pen, chance, make) {
    planks(['#a8402c', '#9c3826', '#b34a34'], '#6d2016')(pen, chance, make);
  },
  yue(pen, chance) {
    box(pen, 0, 0, SIDE, SIDE);
    // The radius is 0.72 * 480 = 345.6, a little more than the 339.4 from the centre to a corner,
    // so the gradient still changes right into the corners.
    fill(pen, round(pen, SIDE / 2, SIDE / 2, SIDE * 0.72, ['#7d90c4', '#5567a0', '#3e4d82']));
    strew(pen, chance, SIDE, SIDE, 150, '#fff4c8');
    for (let line = 60; line < SIDE; line += 60) {
      lines(pen, [
        [line, 0],
        [line, SIDE],
      ]);
      stroke(pen, '#2f3c6a55', 1.6);
      lines(pen, [
        [0, line],
        [SIDE, line],
      ]);
      stroke(pen, '#2f3c6a55', 1.6);
    }
  },
  jin: tiles(['#e3bb5f', '#f0cf7d', '#e9c46b'], '#a87328', 48, (pen, x, y) => {
    ruyi(pen, x, y, 20);
    fill(pen, '#c89338');
  }),
};

const floor: Draw = (make) => {
  const { pen, key, chance, trim, wood, cloth, motif } = make;
  const [left, bottom, right] = [at(0, SIDE), at(SIDE, SIDE), at(SIDE, 0)];
  // Paints the two visible sides of the base by copying the front edges of the floor PLINTH lower
  // in the picture. The side facing right is darker.
  for (const [from, to, paint] of [
    [left, bottom, stone.base],
    [bottom, right, stone.deep],
  ] as const) {
    lines(pen, [from, to, [to[0], to[1] + PLINTH], [from[0], from[1] + PLINTH]], true);
    fill(pen, paint);
    stroke(pen, '#6b6256', 1.6);
  }
  onTop(pen, slab(0, 0, SIDE, SIDE, 0), () => {
    box(pen, 0, 0, SIDE, SIDE);
    // The box traced just before becomes the clip, so patterns can't spill over the edge of the
    // floor. The restore after the pattern lifts the clip again for the border.
    pen.save();
    pen.clip();
    floors[key](pen, chance, make);
    pen.restore();
    box(pen, 9, 9, SIDE - 18, SIDE - 18);
    // The border line runs 9 inside the edge. At width 16 it covers 1 to 17, and the lighter 11 on
    // top covers 3.5 to 14.5, which leaves a dark rim of 2.5 on both sides.
    stroke(pen, wood.deep, 16);
    stroke(pen, wood.base, 11);
    // Sets the meanders from 26 to 446 along the four edges. The offsets 4 and SIDE - 14 are
    // mirror images for a size of 10, so they sit in the middle of the border.
    for (let part = 26; part < SIDE - 30; part += 30) {
      for (const [x, y] of [
        [part, 4],
        [part, SIDE - 14],
        [4, part],
        [SIDE - 14, part],
      ]) {
        meander(pen, x, y, 10);
        stroke(pen, trim, 1.6);
      }
    }
    const middle = SIDE / 2;
    disc(pen, middle, middle, 78);
    fill(pen, faded(cloth.light, 0.55));
    stroke(pen, faded(trim, 0.9), 4);
    ring(pen, middle, middle, 68, 16, () => {
      disc(pen, 0, 0, 3);
      fill(pen, trim);
    });
    // This style gets a large flower instead of its motif. The return leaves just the callback, so
    // onTop can still finish.
    if (key === 'mo') {
      blossom(pen, middle, middle, 56, faded(cloth.light, 0.8), trim, 8);
      return;
    }
    // The alpha is set back by hand after the motif, because nothing here saves and restores the
    // pen around it.
    pen.globalAlpha = 0.7;
    motif(pen, middle, middle, 96);
    pen.globalAlpha = 1;
  });
};

// ---- walls

const [BAY, HIGH, LOW] = [160, 172, 46];
/** Position and height of the door opening, inside one section of a wall. */
const DOOR = { from: 40, to: 120, height: 136 };

/**
 * Wall colours by key, listed from the top of the wall to its foot, as the vertical gradient in
 * highWall uses them.
 */
const plaster: Record<string, readonly [string, string, string]> = {
  zhu: ['#fbf7e2', '#efe8c4', '#ddd09a'],
  tang: ['#fffaf7', '#fdeae7', '#f6d0cd'],
  mo: ['#fffdf6', '#f5edda', '#e3d5b6'],
  lian: ['#f6fdfb', '#ddf1ec', '#b9ddd5'],
  xi: ['#c94a35', '#b33a28', '#8f2a1c'],
  yue: ['#7c8dc0', '#5f70a6', '#48578a'],
  jin: ['#f8dfa0', '#eecb7c', '#d9a94e'],
};

/** Draws the roof tiles along the top of a wall. Their ends are golden. */
function coping(pen: Pen, width: number, y: number) {
  box(pen, 0, y - 15, width, 21);
  fill(pen, down(pen, y - 15, y + 6, ['#7f9aa0', '#4d686f']));
  stroke(pen, '#2c4046', 1.4);
  for (let x = 5; x < width; x += 11) {
    svg(pen, `M${x} ${y - 14}L${x} ${y + 4}`);
    stroke(pen, '#a9c0c3', 3);
    disc(pen, x, y + 5, 3.2);
    fill(pen, gold.base);
  }
}

/**
 * Paints a plain section in flat coordinates, with y 0 at the top and HIGH at the foot. The door
 * shapes call it first and then cut their opening out of it; wall adds the slant.
 */
function highWall({ pen, key, wood, trim }: Make) {
  const paints = plaster[key];
  box(pen, 0, 0, BAY, HIGH);
  fill(pen, down(pen, 0, HIGH, paints));
  box(pen, 0, HIGH - 38, BAY, 38);
  fill(pen, down(pen, HIGH - 38, HIGH, [wood.base, wood.deep]));
  // The step of 36.5 puts four panels at 8, 44.5, 81 and 117.5. The last one ends at 147.5, clear
  // of the post that wall draws from 154.
  for (let x = 8; x < BAY - 14; x += 36.5) {
    box(pen, x, HIGH - 32, 30, 26, 2);
    stroke(pen, faded(trim, 0.8), 1.6);
  }
  box(pen, 0, 6, BAY, 15);
  fill(pen, down(pen, 6, 21, [wood.light, wood.base]));
  for (let x = 10; x < BAY; x += 28) {
    ruyi(pen, x + 4, 13, 11);
    fill(pen, trim);
  }
  if (key === 'zhu') {
    // The translucent canes fill just the plaster between the beam, which ends at 21, and the
    // panelling, which starts at HIGH - 38.
    for (let x = 5; x < BAY; x += 10) {
      svg(pen, `M${x} 22L${x} ${HIGH - 38}`);
      stroke(pen, '#a9b86a55', 3);
    }
  }
}

function post({ pen, wood }: Make, x: number, height: number) {
  box(pen, x, 0, 12, height);
  fill(pen, across(pen, x, x + 12, [wood.light, wood.base, wood.deep]));
  stroke(pen, faded(wood.deep, 0.9), 1.2);
}

/** Cuts a hole into the wall, so that the garden behind it is visible. */
function cut(pen: Pen, path: () => void) {
  // Erasing removes everything already painted inside the path, whatever drew it. So a cut comes
  // after the wall and before the frame, and the composite mode is set inside aside so that later
  // strokes paint normally. The fill colour doesn't matter as long as it is opaque.
  aside(pen, () => {
    path();
    pen.globalCompositeOperation = 'destination-out';
    fill(pen, '#000000');
  });
}

const shapes: Record<string, (make: Make) => void> = {
  high(make) {
    highWall(make);
  },
  highDoor1(make) {
    const { pen, wood, trim } = make;
    highWall(make);
    const { from, to, height } = DOOR;
    const path = () => box(pen, from, HIGH - height, to - from, height);
    cut(pen, path);
    path();
    stroke(pen, wood.deep, 9);
    stroke(pen, wood.base, 5);
    // The two halves of the open door.
    for (const [x, side] of [
      [from, -1],
      [to, 1],
    ]) {
      // The leaves lie flat against the wall outside the opening, at 10 to 40 and 120 to 150, so
      // they don't cover the hole.
      const left = side < 0 ? x - 30 : x;
      box(pen, left, HIGH - height + 4, 30, height - 4, 1);
      fill(pen, down(pen, HIGH - height, HIGH, [wood.light, wood.base]));
      stroke(pen, wood.deep, 2);
      lattice(pen, left + 4, HIGH - height + 9, 22, height * 0.54, 9, trim, 1.4);
    }
  },
  highDoor2(make) {
    const { pen, wood, trim } = make;
    highWall(make);
    const middle = (DOOR.from + DOOR.to) / 2;
    const path = () => {
      pen.beginPath();
      // A round gate with a flat foot. The arc runs clockwise over the top through 1.76 * PI, from
      // about x 60 to x 100 near y 166, and the lines carry it down to a threshold 40 wide at the
      // foot of the wall.
      pen.arc(middle, HIGH - 56, 54, 0.62 * Math.PI, 0.38 * Math.PI);
      pen.lineTo(middle + 20, HIGH);
      pen.lineTo(middle - 20, HIGH);
      pen.closePath();
    };
    cut(pen, path);
    path();
    // Three strokes of shrinking width on the same path give a dark outline, a stone ring and a
    // thin line in the trim colour.
    stroke(pen, wood.deep, 10);
    stroke(pen, stone.light, 6);
    stroke(pen, trim, 1.6);
  },
  low(make) {
    const { pen, wood, trim } = make;
    const top = HIGH - LOW;
    // Panels come first, then the rails, then the posts, so that each layer covers the joints of
    // the one before. The panels are 28 wide and fit between posts that are 8 wide and 40 apart.
    for (let x = 0; x < BAY; x += 40) {
      box(pen, x + 9, top + 11, 28, 22, 2);
      stroke(pen, wood.deep, 4);
      stroke(pen, wood.base, 2.4);
      ruyi(pen, x + 23, top + 21, 12);
      fill(pen, trim);
    }
    for (const y of [top + 4, HIGH - 9]) {
      box(pen, 0, y, BAY, 7, 2);
      fill(pen, down(pen, y, y + 7, [wood.light, wood.deep]));
    }
    // The posts stand at 0, 40, 80 and 120. The right end at 160 gets none, so the rails end there
    // openly.
    for (let x = 0; x < BAY; x += 40) {
      box(pen, x, top - 6, 8, LOW + 6, 3);
      fill(pen, across(pen, x, x + 8, [wood.light, wood.deep]));
      disc(pen, x + 4, top - 8, 6);
      fill(pen, trim);
    }
  },
  lowDoor1(make) {
    lowWithGap(make);
  },
  lowDoor2(make) {
    const { pen, wood, chance } = make;
    lowWithGap(make);
    // Arch of roses over the opening.
    svg(
      pen,
      `M${DOOR.from} ${HIGH}L${DOOR.from} ${HIGH - 96}Q80 ${HIGH - 150} ${DOOR.to} ${HIGH - 96}L${DOOR.to} ${HIGH}`,
    );
    stroke(pen, wood.deep, 7);
    stroke(pen, wood.light, 4);
    // The 46 points spread evenly from one end of the arch to the other, both ends included,
    // because index is divided by 45. Every third point is a rose, which gives 16 roses and 30
    // leaves.
    for (let index = 0; index < 46; index++) {
      const turn = Math.PI * (1 + index / 45);
      // Angles from PI to 2 * PI have a negative sine, which is the upper half on a canvas. The 80
      // is the middle of DOOR, here and in the path of the arch, so both must move with it. Before
      // the random shift the flowers peak at y 46, close to the wooden arch, which peaks at 49.
      const [x, y] = [80 + Math.cos(turn) * 42, HIGH - 92 + Math.sin(turn) * 34 + chance.between(-8, 8)];
      if (index % 3) leaf(pen, x, y, 13, chance() * 6, '#7fae62');
      else blossom(pen, x, y, 8, chance.pick(['#f4a0ae', '#fde0e3', '#ee8097']));
    }
  },
};

function lowWithGap(make: Make) {
  shapes.low(make);
  const { pen, wood, trim } = make;
  // Erases the full height between 40 and 120, so the panels, rails and posts of the low wall
  // vanish there together.
  cut(pen, () => box(pen, DOOR.from, 0, DOOR.to - DOOR.from, HIGH));
  // The new posts come after the cut, or it would erase their inner parts. They cover 34 to 44 and
  // 116 to 126, hide the cut ends of the rails and leave a passage of 72.
  for (const x of [DOOR.from - 6, DOOR.to - 4]) {
    box(pen, x, HIGH - LOW - 16, 10, LOW + 16, 2);
    fill(pen, across(pen, x, x + 10, [wood.light, wood.deep]));
    disc(pen, x + 5, HIGH - LOW - 18, 7);
    fill(pen, trim);
  }
}

/** Draws one section of a wall that slants down to the right in the picture. The foot of its left end is at 0, 0. */
const wall: Draw = (make, shape) => {
  const { pen } = make;
  const isLow = shape.startsWith('low');
  aside(pen, () => {
    // Shears the flat drawing so that y grows by half of x, and lifts it by HIGH. The foot of the
    // left end, 0, 172, lands at 0, 0 and the foot of the right end, 160, 172, at 160, 80.
    pen.transform(1, 0.5, 0, 1, 0, -HIGH);
    // An unknown shape falls back to the plain high wall. Low shapes stop after this line, since
    // they bring their own posts and have no roof.
    (shapes[shape] ?? shapes.high)(make);
    if (isLow) return;
    post(make, 0, HIGH);
    post(make, BAY - 6, HIGH);
    // The second post reaches 6 beyond the section, so the roof is 6 longer too. It comes last to
    // cover the tops of the posts.
    coping(pen, BAY + 6, 0);
  });
};

// ---- stairs, and scenery behind the walls

const stairs: Draw = ({ pen, key: look }) => {
  const dye = look === 'jade' ? { deep: '#a9c4b8', base: '#dcebe2', light: '#fbfffc' } : stone;
  const light = new Light(false);
  // The steps share a base at -PLINTH, so their tops lie at 0, -4 and -8 and the first is level
  // with the floor. Going from the rear to the front lets nearer steps cover farther ones; each is
  // 14 deep at a distance of 13, so no gap shows.
  for (const [index, h] of [PLINTH, 8, 4].entries()) block(pen, slab(2, index * 13, 76, 14, h, -PLINTH), dye, light);
  for (const s of [-4, 78]) {
    block(pen, slab(s, 0, 7, 42, 16, -PLINTH), dye, light);
    const [x, y] = at(s + 3, 40, 8);
    disc(pen, x, y, 7);
    fill(pen, round(pen, x - 2, y - 3, 9, [dye.light, dye.base, dye.deep]));
  }
};

/** Calls `draw` for evenly spaced points behind the two back walls, from the left end to the right end. */
function along(count: number, draw: (x: number, y: number, index: number) => void) {
  for (let index = 0; index < count; index++) {
    // Needs a count of at least 2, because the last index has to reach exactly 1 and a count of 1
    // would divide zero by zero.
    const part = index / (count - 1);
    // The first half walks along the left wall towards the rear corner, the second half along the
    // right wall away from it, both 34 behind the wall. With 11 points, index 4 stands at s -34, t
    // 96 and index 5 at s 0, t -34.
    const [s, t] = part < 0.5 ? [-34, SIDE * (1 - 2 * part)] : [SIDE * (2 * part - 1), -34];
    draw(...at(s, t), index);
  }
}

const views: Record<string, (pen: Pen, chance: Chance) => void> = {
  cherry(pen, chance) {
    // Sorts the trees by their distance from the middle one, nearest first: 5, 6, 4, 7, 3 and so
    // on to 10 and 0. The middle stands at the rear corner, so trees farther back are painted
    // before those in front.
    const order = [...Array(11).keys()].sort((a, b) => Math.abs(b - 5) - Math.abs(a - 5)).reverse();
    const places: [number, number][] = [];
    along(11, (x, y) => places.push([x, y]));
    for (const index of order) {
      const [x, y] = places[index];
      const tall = 226 + chance.between(-20, 30);
      svg(pen, `M${x} ${y}Q${x + 6} ${y - tall * 0.5} ${x} ${y - tall * 0.8}`);
      stroke(pen, '#6b4229', 12);
      for (const [dx, dy, size] of [
        [-30, 0.82, 34],
        [30, 0.84, 36],
        [0, 0.98, 40],
      ]) {
        const cy = y - tall * dy;
        disc(pen, x + dx, cy, size, size * 0.8);
        fill(pen, round(pen, x + dx - 9, cy - 12, size * 1.4, ['#fff3f2', '#f9bfc7', '#dd8798']));
        for (let spot = 0; spot < 9; spot++)
          blossom(
            pen,
            x + dx + chance.between(-0.8, 0.8) * size,
            cy + chance.between(-0.6, 0.6) * size,
            5,
            '#ffffff',
            '#ee8097',
          );
      }
    }
  },
  bamboo(pen, chance) {
    along(46, (x, y) => {
      const tall = 200 + chance() * 96;
      const bend = chance.between(-18, 18);
      svg(pen, `M${x} ${y}Q${x} ${y - tall * 0.6} ${x + bend} ${y - tall}`);
      stroke(pen, '#4f7a36', 6);
      stroke(pen, chance.pick(['#8dbb58', '#a6cf6b', '#79a84c']), 4);
      for (let tuft = 0; tuft < 7; tuft++) {
        // Leaves grow on the upper third of the cane. Their sideways shift, bend * part * part,
        // follows the curve of the stem, so that they stay attached: none of the bend at the
        // ground, about 44 percent at 0.66 and all of it at the tip.
        const part = chance.between(0.66, 1);
        leaf(
          pen,
          x + bend * part * part,
          y - tall * part,
          chance.between(18, 28),
          chance.pick([-0.3, 0.4, 2.8, 3.5]),
          chance.pick(['#7db04d', '#5d9440', '#9ac765']),
        );
      }
    });
  },
  lanterns(pen) {
    const ends: [number, number][] = [];
    along(9, (x, y, index) => {
      // Every second pole is 18 taller. The tops are collected first, so that cords and lanterns
      // are painted over all the poles.
      const top = y - 268 - (index % 2) * 18;
      ends.push([x, top]);
      svg(pen, `M${x} ${y}L${x} ${top}`);
      stroke(pen, lacquer.deep, 7);
      stroke(pen, lacquer.bright, 4);
    });
    ends.forEach(([x, y], index) => {
      const next = ends[index + 1];
      if (next) {
        // The curve passes halfway to its control point, so the cord sags 19 below the average of
        // both ends. The small lantern is placed at 24 below it, just under the cord. The last
        // pole has no next one and gets no cord.
        const [mx, my] = [(x + next[0]) / 2, (y + next[1]) / 2 + 24];
        svg(pen, `M${x} ${y}Q${mx} ${my + 14} ${next[0]} ${next[1]}`);
        stroke(pen, gold.base, 2.4);
        lantern(pen, mx, my, 26);
      }
      lantern(pen, x, y, 38);
    });
  },
};

/**
 * A look without an entry draws nothing, unlike the walls, which fall back to a plain shape.
 */
const view: Draw = ({ pen, key: look, chance }) => views[look]?.(pen, chance);

// ---- gate, outer wall and notice board

/**
 * Draws a roof whose ridge points to the lower right of the picture. The rear slope is drawn only on low roofs, where
 * it is visible.
 */
export function gable(
  pen: Pen,
  own: { s: number; t: number; ds: number; dt: number; z: number; h: number },
  dye: Dye,
  wallPaint = '#f3e6cc',
) {
  const { s, t, ds, dt, z, h } = own;
  // The ridge runs along s, halfway across t and h above the eaves. The end with the larger s is
  // the near one, where the triangle of wall shows.
  const [far, near, ridge] = [s, s + ds, t + dt / 2];
  const eaves = [at(far, t + dt, z), at(near, t + dt, z)] as const;
  const top = [at(far, ridge, z + h), at(near, ridge, z + h)] as const;
  // Triangle of wall under the front end of the roof.
  lines(pen, [at(near - 9, t + 8, z), at(near - 9, t + dt - 8, z), at(near - 9, ridge, z + h - 8)], true);
  fill(pen, wallPaint);
  stroke(pen, '#8a7050', 1.4);
  ruyi(pen, ...at(near - 9, ridge, z + h * 0.45), Math.min(46, h * 0.34));
  fill(pen, gold.base);
  // Rows of tiles are about 13 apart, adjusted so that they end exactly at both edges. A length of
  // 290 gives 22 gaps of about 13.2 and so 23 rows. The length must round to at least one gap,
  // since it is divided by this count.
  const count = Math.round(ds / 13);
  // The rear slope shows when the height is less than half the depth. The closed house, 164 high
  // and 532 deep, draws it; the gate, 84 high and 150 deep, doesn't. It has to come before the
  // front slope, which may cover it.
  if (h < dt / 2) {
    const behind = [at(far, t, z), at(near, t, z)] as const;
    lines(pen, [...behind, top[1], top[0]], true);
    fill(pen, down(pen, behind[0][1], top[1][1], [dye.base, dye.deep]));
    stroke(pen, '#22343b', 2);
    for (let index = 0; index <= count; index++) {
      const at1 = far + (ds * index) / count;
      lines(pen, [at(at1, ridge, z + h), at(at1, t, z)]);
      stroke(pen, faded(dye.deep, 0.75), 3);
    }
  }
  lines(pen, [eaves[0], eaves[1], top[1], top[0]], true);
  fill(pen, down(pen, top[0][1], eaves[1][1], [dye.light, dye.base, dye.deep]));
  stroke(pen, '#22343b', 2);
  for (let index = 0; index <= count; index++) {
    const at1 = far + (ds * index) / count;
    const [from, to] = [at(at1, ridge, z + h), at(at1, t + dt, z)];
    // Moves the control point down by 8 percent of the height, so the row of tiles sags by half of
    // that in the middle: about 3.4 for the gate's height of 84.
    const bend: [number, number] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + h * 0.08];
    svg(pen, `M${from[0]} ${from[1]}Q${bend[0]} ${bend[1]} ${to[0]} ${to[1]}`);
    stroke(pen, faded(dye.deep, 0.75), 3);
    disc(pen, to[0], to[1], 3.4);
    fill(pen, gold.base);
    stroke(pen, gold.deep, 0.8);
  }
  // Ridge and edges of the roof. The ends of the ridge turn up.
  lines(pen, [top[0], top[1]]);
  pen.lineCap = 'round';
  stroke(pen, '#22343b', 13);
  stroke(pen, dye.light, 8);
  lines(pen, [at(near, t, z), top[1], eaves[1]]);
  pen.lineJoin = 'round';
  stroke(pen, '#22343b', 10);
  stroke(pen, dye.light, 5.6);
  for (const [x, y] of [top[0], top[1]]) {
    svg(pen, `M${x - 9} ${y + 3}Q${x} ${y - 24} ${x + 10} ${y - 18}Q${x + 2} ${y - 6} ${x + 8} ${y + 3}Z`);
    fill(pen, gold.base);
    stroke(pen, gold.deep, 1);
  }
}

const roofs: Record<string, Dye> = {
  wood: { deep: '#2c4046', base: '#56737b', light: '#93aeb3' },
  red: { deep: '#8a5a17', base: '#d3a13c', light: '#fbe3a0' },
};

/**
 * Paints the gate in two calls with the same origin: "up" gives the beam, roof and name plate, and
 * any other part gives everything below. Their heights must stay matched, since the beam starts at
 * 172 and the posts end at 176.
 */
const gate: Draw = ({ pen, key: look, light }, part) => {
  const isRed = look === 'red';
  const wood: Dye = isRed
    ? { deep: lacquer.deep, base: lacquer.bright, light: lacquer.light }
    : { deep: '#5b3620', base: '#96623b', light: '#cf9c68' };
  if (part !== 'up') {
    shadow(pen, 120, 60, 124, 62);
    block(pen, slab(-6, 8, 252, 104, 8), stone, light);
    // These are the rear posts. The lower part goes from back to front: rear posts, open leaves,
    // side walls, front posts and lanterns, so the order of the loops matters.
    for (const s of [6, 74, 154, 222]) block(pen, slab(s, 20, 13, 13, 168, 8), wood, light);
    // The two halves of the open gate, with golden studs.
    for (const s of [86, 152]) {
      // The leaves are thin along s and 46 deep along t, folded back beside the two middle posts.
      // The passage between them stays open.
      const leafOf = slab(s, 30, 5, 46, 140, 8);
      block(pen, leafOf, wood, light);
      // onFace paints the face that runs along t and onSide the one that runs along s, so here the
      // width is 46 and not the thickness of 5.
      onFace(pen, leafOf, (width, height) => {
        for (let x = 8; x < width; x += 13)
          for (let y = 10; y < height; y += 16) {
            disc(pen, x, y, 2.6);
            fill(pen, gold.light);
          }
      });
    }
    for (const s of [19, 167]) {
      // The walls fit exactly between two posts: from 19 to 74 and from 167 to 222. The space from
      // 87 to 154 is the entrance and gets none.
      const side = slab(s, 24, 55, 6, 150, 8);
      block(pen, side, { deep: '#d9c7a2', base: '#f3e6cc', light: '#fffaf0' }, light);
      onSide(pen, side, (width, height) => {
        box(pen, 8, 18, width - 16, height - 50, 3);
        fill(pen, isRed ? '#b33a28' : '#e6d7b6');
        stroke(pen, wood.deep, 2.4);
        ruyi(pen, width / 2, height * 0.4, 34);
        fill(pen, gold.base);
      });
    }
    for (const s of [6, 74, 154, 222]) block(pen, slab(s, 92, 13, 13, 168, 8), wood, light);
    for (const s of [40, 188]) lantern(pen, ...at(s, 104, 158), 40);
    return;
  }
  // The beam overlaps the posts by 4 and reaches up to 186, while the roof starts at 184. These
  // overlaps keep gaps from showing between the pieces.
  block(pen, slab(-2, 14, 244, 96, 14, 172), wood, light);
  onSide(pen, slab(-2, 14, 244, 96, 14, 172), (width) => {
    for (let x = 10; x < width - 10; x += 24) {
      ruyi(pen, x + 6, 7, 12);
      fill(pen, gold.light);
    }
  });
  gable(pen, { s: -22, t: -14, ds: 290, dt: 150, z: 184, h: 84 }, roofs[look] ?? roofs.wood);
  // The plate hangs in front of the beam and overlaps the edge of the roof, so it is painted after
  // the gable, which would cover it otherwise.
  const plate = slab(76, 132, 92, 4, 36, 168);
  block(pen, plate, { deep: '#1d1416', base: '#3d2b2b', light: '#6d584b' }, light);
  onSide(pen, plate, (width, height) => {
    box(pen, 3, 3, width - 6, height - 6, 2);
    stroke(pen, gold.light, 2.4);
    letters(pen, '锦绣园', width / 2, height / 2, 24, gold.light);
  });
};

/** Draws one section of the outer wall. `part` is "door" for a section with a door, or "up" for a corner tower. */
const around: Draw = ({ pen, key: look, light }, part) => {
  const isRed = look === 'red';
  const dye: Dye = isRed
    ? { deep: '#7d2417', base: '#b33f2c', light: '#d9735a' }
    : { deep: '#cdbd9d', base: '#f6ecd6', light: '#fffdf6' };
  if (part === 'up') {
    shadow(pen, 20, 20, 26, 26);
    block(pen, slab(0, 0, 40, 40, 24), stone, light);
    // The tower starts at 22, inside its base of 24, and ends at 150, above the eaves at 146. As
    // on the gate, the pieces overlap to hide the joints.
    block(pen, slab(3, 3, 34, 34, 128, 22), dye, light);
    gable(pen, { s: -8, t: -8, ds: 60, dt: 56, z: 146, h: 34 }, isRed ? roofs.red : roofs.wood);
    return;
  }
  const body = slab(0, 12, 200, 14, 122);
  shadow(pen, 100, 24, 100, 14);
  block(pen, { ...body, h: 20 }, stone, light);
  // Splits the body into a stone foot of 20 and a painted wall from 18 to 122, the full height of
  // the body. The panel painted next needs the same z and h, or its drawing would slide off the
  // wall.
  block(pen, { ...body, z: 18, h: 104 }, dye, light);
  onSide(pen, { ...body, z: 18, h: 104 }, (width, height) => {
    const [x, y] = [width / 2, height * 0.48];
    if (part === 'door') {
      box(pen, x - 34, 14, 68, height - 14, 3);
      fill(pen, '#4a2a1c');
      stroke(pen, lacquer.dark, 8);
      // Draws the right half of the door once and mirrors it at the middle x, so the two knobs sit
      // next to the gap.
      bothSides(pen, x, () => {
        box(pen, x + 1, 18, 31, height - 18, 1);
        fill(pen, lacquer.base);
        disc(pen, x + 7, height * 0.56, 3.4);
        fill(pen, gold.light);
      });
      return;
    }
    disc(pen, x, y, 30);
    fill(pen, isRed ? '#7d2417' : '#dfe9d2');
    // The lattice is a square of 64 and is clipped to the round window of radius 30. The frame
    // follows outside the clip and hides the cut ends of the bars.
    aside(pen, () => {
      disc(pen, x, y, 30);
      pen.clip();
      lattice(pen, x - 32, y - 32, 64, 64, 16, isRed ? gold.base : '#7c8f78', 2.6);
    });
    disc(pen, x, y, 30);
    stroke(pen, isRed ? gold.light : '#8f9c86', 4);
  });
  gable(pen, { s: 0, t: 0, ds: 204, dt: 38, z: 118, h: 26 }, isRed ? roofs.red : roofs.wood);
};

const board: Draw = ({ pen, key: look, light }) => {
  const isStone = look === 'stone';
  const dye: Dye = isStone ? stone : { deep: '#5b3620', base: '#96623b', light: '#cf9c68' };
  shadow(pen, 60, 20, 62, 16);
  for (const s of [6, 104]) block(pen, slab(s, 14, 9, 9, 108), dye, light);
  const plate = slab(12, 16, 96, 5, 66, 30);
  block(pen, plate, dye, light);
  onSide(pen, plate, (width, height) => {
    box(pen, 4, 4, width - 8, height - 8, 2);
    fill(pen, isStone ? '#d9d0c0' : '#c79a68');
    // Each slip of paper has its own centre and a slight turn. The positions are fixed for a plate
    // of 96 by 66 and don't scale with it.
    for (const [x, y, turn, text] of [
      [24, 34, -0.06, '安'],
      [50, 28, 0.05, '喜'],
      [74, 36, -0.03, '迎'],
    ] as const) {
      aside(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        box(pen, -10, -17, 20, 32, 1);
        fill(pen, isStone ? '#efe8da' : text === '喜' ? '#d8452f' : paper.light);
        stroke(pen, '#8a705055', 1);
        letters(pen, text, 0, -2, 15, text === '喜' && !isStone ? gold.pale : '#5a3a22');
      });
    }
  });
  gable(pen, { s: -8, t: -6, ds: 138, dt: 46, z: 104, h: 24 }, roofs.wood);
};

/**
 * The function names double as form names through the shorthand, so renaming a function here would
 * change the key under which its form is found.
 */
export const houseForms: Partial<Record<FormName, Draw>> = { floor, wall, stairs, view, gate, around, board };

// ---- locked rooms and litter

const closedRoofs: readonly Dye[] = [
  roofs.wood,
  { deep: '#24494a', base: '#45807b', light: '#9cc9bd' },
  { deep: '#6b3325', base: '#a8644c', light: '#dfa98c' },
  { deep: '#3a3550', base: '#6a6390', light: '#b0a8cc' },
];

/**
 * Draws a house over the full floor area with its doors shut. look must be the text of a whole
 * number that isn't negative; it wraps around the list of roofs, so with four roofs "5" gets the
 * second.
 */
function closedHouse(pen: Pen, look: string, light: Light) {
  const dye = closedRoofs[Number(look) % closedRoofs.length];
  const walls: Dye = { deep: '#d9c49c', base: '#f0e0c0', light: '#fffaf0' };
  // The walls start at -4, below the top of the stone base at 2, and end at 146, above the eaves
  // at 140, so no gap opens at either end.
  const body = slab(0, 0, SIDE, SIDE, 150, -4);
  block(pen, slab(-6, -6, SIDE + 12, SIDE + 12, 14, -PLINTH), stone, light);
  block(pen, body, walls, light);
  for (const [face, isDoor] of [
    [onSide, true],
    [onFace, false],
  ] as const) {
    face(pen, body, (width, height) => {
      // Divides a wall of 480 into five bays of 96. Each begins with a column 10 wide and holds
      // its window from 18 to 84.
      for (let x = 0; x < width; x += 96) {
        const middle = x + 48;
        box(pen, x, 0, 10, height);
        fill(pen, across(pen, x, x + 10, [lacquer.light, lacquer.base, lacquer.deep]));
        // The entrance is the middle bay of the side along s. The comparison needs 192 to be a
        // multiple of the bay width, or no bay would become the entrance.
        const isEntrance = isDoor && x === 192;
        box(pen, middle - 30, isEntrance ? 34 : 40, 66, isEntrance ? height - 34 : 68, 2);
        fill(pen, isEntrance ? lacquer.base : '#f6dca0');
        lattice(pen, middle - 30, isEntrance ? 38 : 40, 66, 68, 17, isEntrance ? gold.base : lacquer.dark, 2.4);
        // Traces the opening again for its frame, because the lattice has drawn its own lines in
        // between.
        box(pen, middle - 30, isEntrance ? 34 : 40, 66, isEntrance ? height - 34 : 68, 2);
        stroke(pen, lacquer.dark, 4);
      }
      // The beam comes after the columns and covers their upper ends.
      box(pen, 0, 0, width, 14);
      fill(pen, jade.deep);
    });
  }
  gable(pen, { s: -26, t: -26, ds: SIDE + 52, dt: SIDE + 52, z: 140, h: 164 }, dye);
}

/** Draws the wild plants that cover a locked terrace. */
function wilderness(pen: Pen, chance: Chance) {
  lines(pen, [at(0, 0), at(SIDE, 0), at(SIDE, SIDE), at(0, SIDE)], true);
  fill(pen, down(pen, 0, SIDE, ['#93b56d', '#7ba05c']));
  // Sorts the plants by their height in the picture, so that those farther down are nearer and
  // cover the ones behind. The index used below is the one after sorting.
  const spots = Array.from({ length: 120 }, () => at(chance() * SIDE, chance() * SIDE)).sort((a, b) => a[1] - b[1]);
  for (const [index, [x, y]] of spots.entries()) {
    // Every fourth of the 120 spots is a bush, 30 in all, and the other 90 become tufts of three
    // blades.
    if (index % 4 === 0) {
      const size = chance.between(24, 44);
      disc(pen, x, y - size * 0.5, size, size * 0.7);
      fill(pen, round(pen, x - size * 0.3, y - size * 0.9, size * 1.4, ['#bcd88a', '#76a457', '#487845']));
    } else
      for (const turn of [-2, -1.6, -1.2])
        leaf(pen, x, y, chance.between(20, 42), turn, chance.pick(['#86ab5b', '#a9c97a', '#6c944f']));
    // 24 spots get a flower on top. Six of them, the multiples of 20, are bushes.
    if (index % 5 === 0) blossom(pen, x, y - 22, 9, chance.pick(['#ffffff', '#f7c45a', '#e59ab0']));
  }
}

/** Litter that players leave in other players' manors as a prank. */
const litter: Record<string, (pen: Pen, chance: Chance) => void> = {
  /** Melon rinds and seeds. */
  1(pen, chance) {
    for (const [x, y, turn] of [
      [-16, 4, 0.3],
      [12, -3, 2.6],
      [4, 10, -0.4],
    ]) {
      aside(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        // Two curves between the same tips make a crescent, 5 thick in the middle: the outer one
        // reaches down to 8.5, the inner one to 3.5.
        svg(pen, 'M-17 0Q0 17 17 0Q0 7 -17 0Z');
        fill(pen, '#f2a28c');
        stroke(pen, '#3f7d44', 3);
      });
    }
    strew(pen, chance, 40, 16, 7, '#5a3a22');
  },
  /** Crumpled paper. */
  2(pen, chance) {
    for (const [x, y, size] of [
      [-15, 5, 11],
      [9, 7, 13],
      [0, -6, 10],
    ]) {
      disc(pen, x, y, size, size * 0.8);
      fill(pen, round(pen, x - 3, y - 4, size * 1.3, ['#fffdf4', '#e8dcc2', '#b9a682']));
      for (let fold = 0; fold < 4; fold++) {
        lines(pen, [
          [x, y],
          [x + chance.between(-size, size) * 0.8, y + chance.between(-size, size) * 0.6],
        ]);
        stroke(pen, '#a58f6a99', 1.4);
      }
    }
  },
  /** Dead leaves. */
  3(pen, chance) {
    for (let index = 0; index < 15; index++)
      leaf(
        pen,
        chance.between(-24, 16),
        chance.between(-8, 14),
        15,
        chance() * 6,
        chance.pick(['#d9843a', '#c5602c', '#e6b04c', '#9a6b34']),
      );
  },
};

/**
 * Place of the rear corner of the floor, 0, 0, in the mask picture. The floor reaches SIDE to the
 * left of that corner and the roof rises above it, so the drawing needs this room. Code that lays
 * the mask over the map has to allow for the same offset.
 */
const MASK = { left: SIDE + 50, up: 360 };

export const manorHouse = {
  /** Joystick for walking through the manor. `look` is "knob" for the part that moves, and "pad" for its background. */
  stick(pen: Pen, { look, width }: Job) {
    // Only the width counts, so the picture is meant to be square. The disc stays 4 inside the
    // edge, enough for the outer half of the border.
    const radius = width / 2;
    const isKnob = look === 'knob';
    disc(pen, radius, radius, radius - 4);
    fill(
      pen,
      isKnob ? round(pen, radius * 0.8, radius * 0.7, radius, [gold.pale, gold.light, gold.base]) : '#2a120a77',
    );
    stroke(pen, isKnob ? gold.deep : '#fff3d6bb', isKnob ? 3 : 5);
    if (isKnob) return;
    ring(pen, radius, radius, radius * 0.78, 4, () => {
      svg(pen, 'M-11 7L0 -7L11 7Z');
      fill(pen, '#fff3d6cc');
    });
  },

  manorLitter(pen: Pen, { look, width, height, chance }: Job) {
    aside(pen, () => {
      pen.translate(width / 2, height / 2);
      // A soft shadow below the centre, painted first so that the litter lies on it. The gradient
      // fades to full transparency.
      disc(pen, 0, 6, 34, 14);
      fill(pen, round(pen, 0, 6, 34, ['#2a120a44', '#2a120a00']));
      // There is no fallback, so look must be one of the keys of litter.
      litter[look](pen, chance);
    });
  },

  /** Cover for a locked room on the manor's map: a closed house, or wild plants if `look` begins with "w". */
  manorMask(pen: Pen, { look }: Job) {
    aside(pen, () => {
      pen.translate(MASK.left, MASK.up);
      // Uses a chance made from the look instead of the one in the job, so the plants are tied to
      // the look.
      const chance = chanceOf(`mask ${look}`);
      if (look.startsWith('w')) wilderness(pen, chance);
      else closedHouse(pen, look, new Light(false));
    });
  },

  /** Picture of a locked room, for the dialog in which the player unlocks it. */
  manorArea(pen: Pen, { look, width, height }: Job) {
    const chance = chanceOf(`area ${look}`);
    const isWild = look.startsWith('w');
    box(pen, 0, 0, width, height, 16);
    // The rounded box becomes the clip, which keeps the sky, the trees and the building inside the
    // corners of the picture.
    pen.save();
    pen.clip();
    box(pen, 0, 0, width, height);
    fill(pen, down(pen, 0, height, ['#fdf0d2', '#f3dba6', '#cfdc9f', '#a5c67f']));
    disc(pen, width * 0.8, height * 0.22, 28);
    fill(pen, '#f7a46acc');
    // The clouds use the same chance as the plants below, so changing their number also moves the
    // plants.
    for (let part = 0; part < 4; part++)
      cloud(pen, chance() * width, height * chance.between(0.14, 0.36), 90, '#fffaf0aa');
    // Fits the drawing by height alone. A height of 360 shows the house at half size. The house
    // gets a larger divisor and a lower origin than the plants, because its roof needs space
    // above.
    const scale = height / (isWild ? 560 : 720);
    pen.translate(width / 2, height * (isWild ? 0.3 : 0.46));
    pen.scale(scale, scale);
    if (isWild) wilderness(pen, chance);
    else closedHouse(pen, look, new Light(false));
    // Mirrors three trees around the middle of the picture, starting at 540, outside the corners
    // of the building at 480. They are measured in the scaled coordinates and shrink with the
    // house.
    bothSides(pen, 0, () => {
      for (let tree = 0; tree < 3; tree++) {
        const [x, y] = [540 + tree * 120, 300 + tree * 40];
        disc(pen, x, y - 90, 74, 62);
        fill(pen, round(pen, x - 20, y - 120, 100, ['#fff1f0', '#f8b7bd', '#d97f92']));
      }
    });
    // Ends the clip and the scaling before the frame, so that its line keeps its width of 4 and
    // runs exactly along the edge.
    pen.restore();
    box(pen, 2, 2, width - 4, height - 4, 14);
    stroke(pen, gold.base, 4);
  },
};
