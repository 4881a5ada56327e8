/**
 * Placeholder pictures for the player's shops, drawn by code: a large room seen from above, with the streets around it.
 */
import { AREAS, DOOR, ROOM } from '../../tables/support/rooms';
import { blossom, cloud, lantern, lattice, meander, ruyi } from '../brush/ornaments';
import { gold, ink, jade, lacquer, paper } from '../brush/palette';
import {
  across,
  around,
  aside,
  box,
  disc,
  down,
  faded,
  fill,
  type Job,
  lines,
  type Paint,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import type { Chance } from '../brush/random';
import { letters } from './thingParts';

/**
 * Height of the walls in picture units. `wall` draws with y from 0 at the top edge down to `WALL`
 * at the foot, and `walls` lifts its origin by the same amount, so the foot meets the floor.
 */
const WALL = 226;
/**
 * Depth of the floor's visible front edge, measured straight down in the picture.
 */
const BASE = 30;
const { left, right, top, bottom } = ROOM;

/** Converts a position to a point in the picture: `u` runs to the lower right, `v` to the lower left, and `z` up. */
const ground = (u: number, v: number, z = 0): [number, number] => [u - v, (u + v) / 2 - z];

/** Draws flat on the ground: x runs to the lower right of the picture, and y to the lower left. */
function onGround(pen: Pen, draw: () => void) {
  aside(pen, () => {
    // The matrix gives the same result as `ground` with `z` at 0, so the two must change together.
    // For example, (100, 40) lands at (60, 70) either way. A circle drawn here becomes an ellipse
    // twice as wide as it is high.
    pen.transform(1, 0.5, -1, 0.5, 0, 0);
    draw();
  });
}

/**
 * The point (`x`, `y`) is the foot of the trunk, and every other measure is a share of `size`,
 * with the crown above it. The three colors shade each clump of leaves, and the first one also
 * paints the light spots.
 */
export function tree(pen: Pen, x: number, y: number, size: number, chance: Chance, colors: [string, string, string]) {
  disc(pen, x, y, size * 0.5, size * 0.16);
  fill(pen, round(pen, x, y, size * 0.5, ['#2a301a66', '#2a301a00']));
  svg(
    pen,
    `M${x - size * 0.05} ${y}C${x - size * 0.02} ${y - size * 0.3} ${x - size * 0.1} ${y - size * 0.4} ${x - size * 0.04} ${y - size * 0.6}L${x + size * 0.06} ${y - size * 0.6}C${x + size * 0.04} ${y - size * 0.35} ${x + size * 0.05} ${y - size * 0.2} ${x + size * 0.07} ${y}Z`,
  );
  fill(pen, '#6b4229');
  // Each entry is a clump's offset from the foot and its radius, as shares of `size`. Later clumps
  // cover earlier ones, so the order shapes the crown.
  for (const [dx, dy, part] of [
    [-0.26, -0.62, 0.3],
    [0.26, -0.64, 0.32],
    [0, -0.56, 0.3],
    [-0.1, -0.86, 0.32],
    [0.16, -0.9, 0.26],
  ]) {
    const [cx, cy, radius] = [x + dx * size, y + dy * size, part * size];
    disc(pen, cx, cy, radius, radius * 0.82);
    fill(pen, round(pen, cx - radius * 0.3, cy - radius * 0.4, radius * 1.4, colors));
    for (let spot = 0; spot < 9; spot++) {
      const turn = chance() * 6.3;
      // The square root spreads the spots evenly over the clump; a plain random reach would crowd
      // them around its middle. The factor 0.8 keeps their centers inside the edge.
      const reach = Math.sqrt(chance()) * 0.8 * radius;
      disc(pen, cx + Math.cos(turn) * reach, cy + Math.sin(turn) * reach * 0.8, size * 0.022);
      fill(pen, faded(colors[0], 0.8));
    }
  }
}

export const cherry: [string, string, string] = ['#fff1f0', '#f8b7bd', '#d97f92'];
export const green: [string, string, string] = ['#cfe3a0', '#84b26a', '#47764a'];

/** Draws lawns and paved streets around the house. */
function outside(pen: Pen, width: number, height: number, chance: Chance) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  fill(pen, down(pen, 0, height, ['#a9c886', '#93ba76', '#7fa968']));
  // The tufts are scattered over the whole picture, because the streets and the house are painted
  // over them afterwards.
  for (let tuft = 0; tuft < 900; tuft++) {
    const [x, y] = [chance() * width, chance() * height];
    svg(
      pen,
      `M${x - 5} ${y}Q${x - 3} ${y - 7} ${x - 6} ${y - 11}M${x} ${y}L${x} ${y - 13}M${x + 5} ${y}Q${x + 3} ${y - 7} ${x + 6} ${y - 11}`,
    );
    stroke(pen, faded(chance() < 0.5 ? '#cfe3a0' : '#5f8f55', 0.7), 2);
  }
  const street = (u: number, v: number, wide: number, deep: number) =>
    onGround(pen, () => {
      box(pen, u, v, wide, deep);
      fill(pen, '#d9ccb4');
      stroke(pen, '#a99878', 10);
      // Cuts off stones that stick out past the street's far edges. The clip has to end with the
      // `aside` in `onGround`, or the next street would be cut to this one's outline.
      pen.clip();
      for (let x = u; x < u + wide; x += 64) {
        for (let y = v, row = 0; y < v + deep; y += 40, row++) {
          // Odd rows shift by half of the 64 step, so the joints don't line up. Stones of 60 by 36
          // on a step of 64 by 40 leave gaps of 4, where the base color shows.
          const from = x + (row % 2) * 32;
          box(pen, from + 2, y + 2, 60, 36, 5);
          fill(pen, chance.pick(['#e4d8c1', '#dccfb6', '#e9dfcb', '#d4c6aa']));
        }
      }
    });
  // Streets behind the left wall, behind the right wall, and in front of the house.
  street(left - 460, -900, 300, 2700);
  street(left - 460, top - 370, 2700, 370);
  street(right + 40, -1300, 250, 2700);
}

/** Draws the floor: planks, a border, and a round carpet. */
function floor(pen: Pen, chance: Chance) {
  const sides: [[number, number], [number, number], Paint][] = [
    [ground(left, bottom), ground(right, bottom), '#a99a86'],
    [ground(right, bottom), ground(right, top), '#877866'],
  ];
  // Each side is a floor edge plus the same edge moved down by `BASE`. The points are already
  // picture points, so this must be drawn outside `onGround`.
  for (const [from, to, paint] of sides) {
    lines(pen, [from, to, [to[0], to[1] + BASE], [from[0], from[1] + BASE]], true);
    fill(pen, paint);
    stroke(pen, '#5d5042', 3);
  }
  const [wide, deep] = [right - left, bottom - top];
  onGround(pen, () => {
    box(pen, left, top, wide, deep);
    fill(pen, '#b98152');
    for (let u = left, row = 0; u < right; u += 46, row++) {
      // Rows start 0, 110 or 220 before the top edge, so the plank ends are staggered and the
      // pattern repeats every three rows. The part before the edge is cut off below: in the second
      // row the first plank starts at `top` and is 220 long instead of 330.
      for (let v = top - (row % 3) * 110; v < bottom; v += 330) {
        const from = Math.max(top, v);
        const length = Math.min(bottom, v + 330) - from;
        if (length <= 0) continue;
        box(pen, u, from, Math.min(46, right - u), length);
        fill(pen, chance.pick(['#c78f5d', '#bf8655', '#cd9765', '#b97f4f']));
        stroke(pen, '#8a552f66', 1.6);
        for (let grain = 0; grain < 3; grain++) {
          const x = u + chance.between(6, 40);
          pen.beginPath();
          pen.moveTo(x, from + 8);
          pen.lineTo(x + chance.between(-3, 3), from + length - 8);
          stroke(pen, '#8a552f2e', 1.4);
        }
      }
    }
    box(pen, left + 26, top + 26, wide - 52, deep - 52);
    // The line is centered 26 in from the floor's edge, so it covers 15 to 37. The next stroke
    // reuses the path with a width of 16 and leaves a dark rim of 3 on both sides.
    stroke(pen, '#6d3a20', 22);
    stroke(pen, '#8a4c2a', 16);
    for (let u = left + 60; u < right - 60; u += 46) {
      // The 35 is the inset of 17 plus the ornament's size of 18, which mirrors the row on the
      // opposite side. The loops begin 60 in, which leaves the corners free.
      for (const v of [top + 17, bottom - 35]) {
        meander(pen, u, v, 18);
        stroke(pen, gold.base, 2.4);
      }
    }
    for (let v = top + 60; v < bottom - 60; v += 46) {
      for (const u of [left + 17, right - 35]) {
        meander(pen, u, v, 18);
        stroke(pen, gold.base, 2.4);
      }
    }
    // Both calls stay inside `onGround` because they use floor coordinates. The light comes last
    // so that it also falls on the carpet.
    carpet(pen, AREAS.across, AREAS.along);
    lightOnFloor(pen);
  });
}

function carpet(pen: Pen, u: number, v: number) {
  // Discs go from large to small, and each leaves only a ring of the one before it visible. The
  // red disc of 218, for example, shows as a band from 168 to 218.
  for (const [radius, paint] of [
    [236, '#6d1f18'],
    [226, gold.base],
    [218, lacquer.base],
    [168, gold.base],
    [162, '#f0dfbd'],
    [112, gold.base],
    [106, lacquer.bright],
  ] as const) {
    disc(pen, u, v, radius);
    fill(pen, paint);
  }
  // Positions inside these callbacks count from the carpet's center. The 192 puts the ornaments in
  // the red band between 168 and 218, and the 126 below puts the clouds in the pale band between
  // 112 and 162.
  around(pen, u, v, 16, () => {
    pen.translate(0, -192);
    ruyi(pen, 0, 0, 40);
    fill(pen, gold.light);
  });
  around(pen, u, v, 10, () => cloud(pen, -6, -126, 48, faded(jade.base, 0.8)));
  blossom(pen, u, v, 92, '#f8d4c8', gold.light, 8);
  blossom(pen, u, v, 50, '#f28ba0', gold.light, 8);
}

/** Draws the sunlight that falls through the windows. */
function lightOnFloor(pen: Pen) {
  // The step of 240 equals `bay` in `wall`, so the patches keep the rhythm of the wall. Each one
  // slants by 140 along `v` and fades to nothing 330 from the wall.
  for (let v = bottom - 250; v > top + 100; v -= 240) {
    lines(
      pen,
      [
        [left + 6, v],
        [left + 6, v + 130],
        [left + 330, v + 270],
        [left + 330, v + 140],
      ],
      true,
    );
    fill(pen, across(pen, left, left + 330, ['#fff3c455', '#fff3c400']));
  }
}

/**
 * Draws a wall with red posts, windows and scrolls. `gap` is the opening for a door. The wall's foot is at y = `WALL`.
 */
function wall(pen: Pen, width: number, bright: boolean, chance: Chance, gap?: { from: number; to: number }) {
  const bay = 240;
  const shade = bright ? ['#fff6e2', '#f3e0bd', '#e3c795'] : ['#f4e3c3', '#e4cb9f', '#cfae7c'];
  // The stretches of wall on either side of the door. Nothing is filled between them, so what was
  // painted earlier stays visible through the opening.
  const solid = gap
    ? [
        [0, gap.from],
        [gap.to, width],
      ]
    : [[0, width]];
  for (const [from, to] of solid) {
    box(pen, from, 0, to - from, WALL);
    fill(pen, down(pen, 0, WALL, shade));
    box(pen, from, WALL - 54, to - from, 54);
    fill(pen, down(pen, WALL - 54, WALL, ['#9a5a34', '#6d3a20']));
    for (let x = from + 8; x < to - 20; x += 46) {
      box(pen, x, WALL - 46, 36, 36, 3);
      stroke(pen, '#c78f5c', 2);
    }
    box(pen, from, 0, to - from, 24);
    fill(pen, down(pen, 0, 24, [jade.deep, jade.base]));
    for (let x = from + 12; x < to - 20; x += 40) {
      box(pen, x, 6, 24, 12, 4);
      fill(pen, gold.base);
    }
  }
  // Only whole bays get a window or scroll; a shorter rest at the end stays plain. The index also
  // counts bays skipped for the door, so the alternation carries on unchanged behind it.
  for (let x = 0, index = 0; x + bay <= width; x += bay, index++) {
    // The margin of 20 also drops bays that merely touch the door. With a gap from 480 to 720, the
    // bay at 240 is skipped too, since its end at 480 lies beyond 460.
    const isOpen = gap && x + bay > gap.from - 20 && x < gap.to + 20;
    if (isOpen) continue;
    if (index % 2) hanging(pen, x + bay / 2, index, chance);
    else {
      box(pen, x + 50, 44, bay - 100, 112, 4);
      fill(pen, round(pen, x + bay / 2, 100, 130, ['#fffbe0', '#fde3a0', '#f0bd70']));
      lattice(pen, x + 50, 44, bay - 100, 112, 28, lacquer.dark, 3);
      // The outline is laid out again so that the frame follows the window's edge and not the
      // lattice drawn just before.
      box(pen, x + 50, 44, bay - 100, 112, 4);
      stroke(pen, lacquer.dark, 8);
      stroke(pen, lacquer.bright, 4);
    }
  }
  // One post stands at each multiple of `bay`, and one more closes the end. A width of 1000 gives
  // 0, 240, 480, 720 and 960, plus 978.
  const posts = [...Array.from({ length: Math.floor(width / bay) + 1 }, (_, index) => index * bay), width - 22];
  if (gap) posts.push(gap.from - 22, gap.to);
  for (const x of posts) {
    // Drops regular posts that would reach into the opening. The strict comparisons keep the
    // door's own two posts: with a gap from 500 to 700, the post at 480 goes while those at 478
    // and 700 stay.
    if (gap && x > gap.from - 22 && x < gap.to) continue;
    box(pen, x, 0, 22, WALL);
    fill(pen, across(pen, x, x + 22, [lacquer.light, lacquer.base, lacquer.deep]));
    stroke(pen, faded(lacquer.deep, 0.8), 1.6);
    box(pen, x - 4, WALL - 16, 30, 16, 2);
    fill(pen, '#c9bfae');
  }
}

/**
 * Each saying has four characters, which is what fits on a scroll in `hanging`: they are placed at
 * 56, 85, 114 and 143, between the rods at 32 and 160.
 */
const SAYINGS = ['和气生财', '宾至如归', '货真价实', '童叟无欺', '财源广进', '生意兴隆'];

function hanging(pen: Pen, x: number, index: number, chance: Chance) {
  box(pen, x - 34, 36, 68, 128, 2);
  fill(pen, paper.light);
  stroke(pen, gold.dark, 3);
  box(pen, x - 40, 32, 80, 7, 3);
  fill(pen, '#6d3a20');
  box(pen, x - 40, 160, 80, 7, 3);
  fill(pen, '#6d3a20');
  // `wall` passes only odd indexes, so scrolls take turns: 1, 5 and 9 carry writing, while 3 and 7
  // carry a landscape. For the writing, index 5 picks entry 2, and 13 wraps around to entry 0.
  if (index % 4 === 1) {
    [...SAYINGS[(index >> 1) % SAYINGS.length]].forEach((letter, row) => {
      letters(pen, letter, x, 56 + row * 29, 27, ink.deep);
    });
    return;
  }
  svg(
    pen,
    `M${x - 30} 150C${x - 14} 96 ${x - 2} 118 ${x + 8} 84C${x + 16} 104 ${x + 24} 108 ${x + 30} 126L${x + 30} 156L${x - 30} 156Z`,
  );
  fill(pen, faded(jade.base, 0.6));
  disc(pen, x + 14, 60, 9);
  fill(pen, faded(lacquer.bright, 0.8));
  for (let bird = 0; bird < 3; bird++) {
    const [bx, by] = [x - 22 + bird * 11, 66 + chance.below(14)];
    svg(pen, `M${bx - 4} ${by - 2}Q${bx} ${by - 4} ${bx} ${by}Q${bx} ${by - 4} ${bx + 4} ${by - 2}`);
    stroke(pen, ink.base, 1.4);
  }
}

/** Draws roof tiles along the top of a wall, from one point to another. */
function coping(pen: Pen, [x1, y1]: [number, number], [x2, y2]: [number, number], dark: boolean) {
  lines(
    pen,
    [
      [x1, y1 - 26],
      [x2, y2 - 26],
      [x2, y2 + 8],
      [x1, y1 + 8],
    ],
    true,
  );
  fill(pen, dark ? '#3f5a63' : '#56757d');
  stroke(pen, '#24363c', 2.4);
  // One tile for about every 22 units of horizontal distance, with a rib at both ends. The points
  // must lie at least 11 apart horizontally, because a count of 0 would make `part` 0 divided by
  // 0.
  const count = Math.round(Math.abs(x2 - x1) / 22);
  for (let index = 0; index <= count; index++) {
    const part = index / count;
    const [x, y] = [x1 + (x2 - x1) * part, y1 + (y2 - y1) * part];
    svg(pen, `M${x} ${y - 24}L${x} ${y + 4}`);
    stroke(pen, '#86a3a8', 5);
    disc(pen, x, y + 6, 6);
    fill(pen, gold.base);
    stroke(pen, gold.deep, 1.2);
  }
}

function walls(pen: Pen, chance: Chance) {
  aside(pen, () => {
    // The left wall's x starts at the front corner and rises toward the back one, half a unit up
    // for each unit across. Uprights stay vertical because the matrix leaves the y axis alone.
    pen.transform(1, -0.5, 0, 1, ...ground(left, bottom, WALL));
    wall(pen, bottom - top, true, chance);
  });
  // The wall's own x starts at `left`, so the door's floor positions are converted to distances
  // from there.
  const gap = { from: DOOR.from - left, to: DOOR.to - left };
  aside(pen, () => {
    pen.transform(1, 0.5, 0, 1, ...ground(left, top, WALL));
    wall(pen, right - left, false, chance, gap);
  });
  coping(pen, ground(left, bottom, WALL), ground(left, top, WALL), false);
  coping(pen, ground(left, top, WALL), ground(DOOR.from - 4, top, WALL), true);
  coping(pen, ground(DOOR.to + 4, top, WALL), ground(right, top, WALL), true);
  for (const u of [DOOR.from - 12, DOOR.to + 12]) lantern(pen, ...ground(u, top + 14, WALL - 18), 54);
  // Measured along the left wall, these are 246, 726 and 1206, which fall on the posts that start
  // at 240, 720 and 1200. Lanterns come after the copings so that they hang in front.
  for (const v of [bottom - 246, bottom - 726, bottom - 1206]) lantern(pen, ...ground(left + 14, v, WALL - 12), 44);
}

function garden(pen: Pen, width: number, height: number, chance: Chance) {
  const back: [number, number, number][] = [
    [90, 130, 250],
    [330, 90, 210],
    [560, 60, 190],
    [width - 120, 150, 260],
    [width - 420, 90, 230],
    [width - 700, 50, 190],
  ];
  const front: [number, number, number][] = [
    [120, 1390, 300],
    [430, 1560, 330],
    [760, 1700, 300],
    [90, 1730, 340],
    [width - 110, 1420, 280],
    [width - 420, 1640, 320],
    [width - 130, 1770, 340],
    [width - 800, 1770, 260],
    [1130, 1790, 270],
  ];
  // The index runs on through both lists, so trees 1, 4, 7, 10 and 13 are green. In a low picture
  // the foot is pulled up to 8 above the lower edge.
  for (const [index, [x, y, size]] of [...back, ...front].entries())
    tree(pen, x, Math.min(y, height - 8), size, chance, index % 3 === 1 ? green : cherry);
  for (let petal = 0; petal < 160; petal++) {
    const [x, y] = [chance() * width, chance() * height];
    // Reverses `ground` for a point on the floor: (60, 70) gives back (100, 40).
    const [u, v] = [y + x / 2, y - x / 2];
    // Keeps petals off the house. A point raised by z reads z lower in `v`, so the limit is moved
    // by `WALL` to take in the back wall above the floor's edge.
    if (u > left && u < right && v > top - WALL && v < bottom) continue;
    disc(pen, x, y, 6, 3.4, chance() * 3);
    fill(pen, '#ffe1e4');
  }
}

export const shopRooms = {
  shopRoom(pen: Pen, { width, height, chance }: Job) {
    // Each step paints over the one before, so the order matters: the house covers the streets,
    // and the trees in front may overlap the house. All steps draw from the same `chance`, so an
    // extra call in an early one changes which values the later ones receive.
    outside(pen, width, height, chance);
    floor(pen, chance);
    walls(pen, chance);
    garden(pen, width, height, chance);
  },

  /** Cover for a locked part of the shop's floor: dark stripes with a rope around them. */
  closedArea(pen: Pen) {
    // The same projection as `ground`, with its own origin for an area of 720 by 720. The 40
    // leaves room for the posts: the rearmost one stands at y = 46 and its knob reaches up to 1.
    const corner = (u: number, v: number): [number, number] => [720 + u - v, 40 + (u + v) / 2];
    const outline = [corner(6, 6), corner(714, 6), corner(714, 714), corner(6, 714)];
    lines(pen, outline, true);
    fill(pen, '#2f1d1799');
    aside(pen, () => {
      lines(pen, outline, true);
      pen.clip();
      for (let part = -700; part < 1500; part += 90) {
        // Both ends of a stripe's edge have the same `u + v`, so the stripes run level in the
        // picture, 22 high and 45 apart. They overshoot the area, and the clip trims them.
        lines(pen, [corner(part, 0), corner(part + 44, 0), corner(part - 676, 720), corner(part - 720, 720)], true);
        fill(pen, '#2f1d1733');
      }
    });
    // Rope between posts.
    const posts = outline.flatMap(([x, y], index) => {
      const [nextX, nextY] = outline[(index + 1) % 4];
      // Steps 0 to 4 leave out the far corner, which the next side supplies as its first post.
      // That gives 20 posts with no corner doubled.
      return Array.from({ length: 5 }, (_, step): [number, number] => [
        x + ((nextX - x) * step) / 5,
        y + ((nextY - y) * step) / 5,
      ]);
    });
    posts.forEach(([x, y], index) => {
      const [nextX, nextY] = posts[(index + 1) % posts.length];
      // The rope is tied 30 above the ground. The control point at 8 makes it sag to 19 in the
      // middle, and the wrapped index joins the last post to the first.
      svg(pen, `M${x} ${y - 30}Q${(x + nextX) / 2} ${(y + nextY) / 2 - 8} ${nextX} ${nextY - 30}`);
      stroke(pen, lacquer.bright, 7);
      stroke(pen, lacquer.light, 2.4);
    });
    // A separate loop, so that the posts cover the ends of all the ropes.
    for (const [x, y] of posts) {
      box(pen, x - 5, y - 36, 10, 38, 2);
      fill(pen, across(pen, x - 5, x + 5, [gold.light, gold.dark]));
      disc(pen, x, y - 38, 7);
      fill(pen, gold.light);
    }
  },
};
