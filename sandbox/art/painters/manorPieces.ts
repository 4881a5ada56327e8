/**
 * Placeholder pictures for the manor's furniture, drawn by code: "bed_zhu" is the bed of the furniture set "zhu".
 * A piece of furniture has its far corner at 0, 0. One cell of the floor is 40 long and 40 wide.
 */
import { pieceBox } from '../../../src/model/manor/pieceBox';
import { type FormName, forms } from '../../tables/support/manorPieces';
import { blossom, cloud, lantern, lattice, leaf, peony, ruyi, tassel } from '../brush/ornaments';
import { dyes, gold, paper } from '../brush/palette';
import { aside, box, disc, down, fill, type Job, lines, type Pen, round, stroke, svg } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { houseForms } from './manorHouse';
import { type Make, panels, ring, slab, solid, strew, styles, valance, weave } from './manorStyles';
import { at, block, drum, Light, onFace, onSide, onTop, shadow } from './solids';
import { thingOf } from './thingOf';
import { letters } from './thingParts';

/** Draws one piece of furniture, or one part of the house. `shape` chooses a variant, such as a wall with a door. */
export type Draw = (make: Make, shape: string) => void;

/** Draws a small object, such as a vase, which stands on the given point. */
function ware(pen: Pen, name: string, [x, y]: [number, number], size: number, dye = dyes[1]) {
  // The lift comes before the scaling, so it counts in the caller's units. With size 50 the origin
  // rises by 21 and the scale is 0.5, so the point 42 units below the centre of the object's own
  // drawing lands on the given point.
  aside(pen, () => {
    pen.translate(x, y - size * 0.42);
    pen.scale(size / 100, size / 100);
    thingOf({ look: name, path: name }).draw(pen, dye);
  });
}

/** Small objects that stand on the tables and shelves of each furniture suit (matching set). */
const wares: Record<string, readonly string[]> = {
  zhu: ['tea', 'vase', 'herb'],
  tang: ['blossom', 'cake', 'vase'],
  mo: ['brush', 'scroll', 'book'],
  lian: ['lotus', 'tea', 'vase'],
  xi: ['wine', 'cake', 'peach'],
  yue: ['incense', 'cake', 'wine'],
  jin: ['incense', 'peony', 'vase'],
};

/**
 * Puts one post in each corner of the ds by dt area, with the outer sides flush with its edges.
 * For s = 18, ds = 36 and thick = 7, the posts start at 18 and 47 and the last one ends at 54. The
 * far corner comes first and the near one last, so that nearer posts cover farther ones.
 */
function legs(make: Make, s: number, t: number, ds: number, dt: number, h: number, thick = 7) {
  for (const [x, y] of [
    [0, 0],
    [ds - thick, 0],
    [0, dt - thick],
    [ds - thick, dt - thick],
  ])
    solid(make, slab(s + x, t + y, thick, thick, h));
}

/** Draws a tree with flowers or fruit. The foot of its trunk is at the given point. */
function tree(make: Make, [x, y]: [number, number], height: number) {
  // potted calls this for the sets that have no entry in plants. The offsets below are written for
  // a tree 160 tall and multiplied by unit, so a height of 170 gives a unit of 1.0625.
  const { pen, key, chance } = make;
  const looks: Record<string, { leaves: string[]; spot: string; size: number }> = {
    tang: { leaves: ['#ffe6e8', '#f7b4bf', '#df8496'], spot: '#fff6f6', size: 7 },
    xi: { leaves: ['#cfe08f', '#83ad58', '#4d7c45'], spot: '#d8402c', size: 8 },
    yue: { leaves: ['#b9d6a0', '#6f9f6a', '#42705a'], spot: '#ffd977', size: 5 },
    mo: { leaves: ['#9fc49a', '#568a66', '#2f5f4c'], spot: '#3f7257', size: 4 },
  };
  // A key without its own entry takes the colours of "mo", but it does not get the flat crowns,
  // because isFlat compares the key itself.
  const { leaves, spot, size } = looks[key] ?? looks.mo;
  const unit = height / 160;
  pen.lineCap = 'round';
  svg(
    pen,
    `M${x} ${y}C${x - 14 * unit} ${y - 36 * unit} ${x + 18 * unit} ${y - 62 * unit} ${x + 2 * unit} ${y - 110 * unit}M${x + 6 * unit} ${y - 66 * unit}Q${x + 30 * unit} ${y - 80 * unit} ${x + 40 * unit} ${y - 98 * unit}M${x - 2 * unit} ${y - 52 * unit}Q${x - 26 * unit} ${y - 66 * unit} ${x - 38 * unit} ${y - 84 * unit}`,
  );
  // Trunk and branches are one path, stroked twice. The wide dark stroke stays visible beside the
  // narrower light one as an outline, 2.25 units on each side.
  stroke(pen, '#4d2a19', 11 * unit);
  stroke(pen, '#8a5a3a', 6.5 * unit);
  const isFlat = key === 'mo';
  // Each row is a clump of leaves: its offset from the foot of the trunk and its radius. The rows
  // go from the lowest clump to the highest, so higher clumps overlap lower ones.
  for (const [dx, dy, part] of [
    [-40, -86, 26],
    [40, -100, 28],
    [-14, -110, 32],
    [20, -134, 30],
    [-4, -146, 24],
  ]) {
    const [cx, cy, radius] = [x + dx * unit, y + dy * unit, part * unit];
    // A flat crown is wider and much lower. For a radius of 32 it measures 43.2 by 16, where the
    // usual clump measures 35.2 by 27.5. The scatter below is flattened in a similar way, which
    // keeps leaves and flowers on the clump.
    disc(pen, cx, cy, radius * (isFlat ? 1.35 : 1.1), radius * (isFlat ? 0.5 : 0.86));
    fill(pen, round(pen, cx - radius * 0.3, cy - radius * 0.45, radius * 1.5, leaves));
    for (let index = 0; index < 11; index++) {
      const turn = chance() * 6.3;
      // The square root spreads the spots evenly over the area. Without it they would crowd in the
      // middle, since a ring near the edge has more room than one near the centre. A chance of
      // 0.25 gives a reach of 0.45 of the radius.
      const reach = Math.sqrt(chance()) * radius * 0.9;
      const [sx, sy] = [cx + Math.cos(turn) * reach, cy + Math.sin(turn) * reach * (isFlat ? 0.45 : 0.8)];
      if (key === 'xi') {
        // Of the eleven spots, those with index 0, 3, 6 and 9 become fruit and the other seven
        // become leaves.
        if (index % 3) leaf(pen, sx, sy, 9 * unit, turn, '#a9cc6f');
        else {
          disc(pen, sx, sy, size * unit);
          fill(pen, round(pen, sx - 2, sy - 2, size * 1.4 * unit, ['#ff9d7c', spot, '#8f1c14']));
        }
      } else if (isFlat) leaf(pen, sx, sy, 8 * unit, -1.57 + chance.between(-0.5, 0.5), '#82b58b');
      else blossom(pen, sx, sy, size * unit, spot, key === 'tang' ? '#ee8097' : gold.base);
    }
  }
}

/**
 * Plants that replace the tree of potted. Each starts at a height written out by hand (26, 44 or
 * 30), which has to agree with the pot height that potted chooses: 44 for "lian" and 28 for the
 * others.
 */
const plants: Record<string, Draw> = {
  zhu({ pen, chance }) {
    for (let stem = 0; stem < 9; stem++) {
      // The stems stand at random places between 16 and 62 in both directions, around the middle
      // of the pot at 40, 40. Their feet are 2 below the soil at 28.
      const [x, y] = at(16 + chance() * 46, 16 + chance() * 46, 26);
      const [tall, bend] = [chance.between(110, 178), chance.between(-16, 16)];
      svg(pen, `M${x} ${y}Q${x + bend * 0.2} ${y - tall * 0.6} ${x + bend} ${y - tall}`);
      stroke(pen, '#4f7a36', 5.4);
      stroke(pen, stem % 2 ? '#8dbb58' : '#a6cf6b', 3.6);
      // Joints start 18 above the foot and follow every 22. Their sideways shift grows with the
      // square of the height, to stay close to the curved stem: with bend 16 and tall 110, the
      // joint at 44 moves by 2.56, and one at the very top would move by the full 16.
      for (let joint = 18; joint < tall; joint += 22) {
        svg(pen, `M${x - 3 + (bend * joint * joint) / tall / tall} ${y - joint}l6 0`);
        stroke(pen, '#4f7a36', 1.4);
      }
      for (let tuft = 0; tuft < 7; tuft++) {
        const part = chance.between(0.45, 1);
        // Leaves point to the right or to the left with equal chance. The second range lies about
        // half a turn from the first, so no leaf points straight up or down the stem.
        const turn = chance() < 0.5 ? chance.between(-0.5, 0.7) : chance.between(2.5, 3.7);
        leaf(
          pen,
          x + bend * part * part,
          y - tall * part,
          chance.between(16, 26),
          turn,
          chance.pick(['#7db04d', '#5d9440', '#9ac765']),
        );
      }
    }
  },
  lian({ pen }) {
    const [x, y] = at(40, 40, 44);
    // The water covers the brown soil which potted has already painted at this height with the
    // same radius of 33.
    disc(pen, x, y, 33, 16);
    fill(pen, round(pen, x, y, 34, ['#bfe6e4', '#67a9ae']));
    for (const [dx, up, size] of [
      [-24, 34, 21],
      [24, 46, 23],
      [-6, 78, 24],
      [6, 10, 20],
    ]) {
      svg(pen, `M${x + dx * 0.3} ${y}Q${x + dx * 0.4} ${y - up * 0.6} ${x + dx} ${y - up}`);
      stroke(pen, '#4d8450', 3);
      disc(pen, x + dx, y - up, size, size * 0.44);
      fill(pen, round(pen, x + dx - 4, y - up - 3, size, ['#b4dc9a', '#5c9f6c']));
      for (let vein = 0; vein < 7; vein++) {
        // Seven veins share a full turn. They reach 0.8 of the leaf's width and about the same
        // part of its flattened height (0.35 of 0.44), so they stop before the edge.
        const turn = (vein / 7) * 6.28;
        lines(pen, [
          [x + dx, y - up],
          [x + dx + Math.cos(turn) * size * 0.8, y - up + Math.sin(turn) * size * 0.35],
        ]);
        stroke(pen, '#3f7d5288', 1);
      }
    }
    // The flowers come after the leaves and therefore lie over them. The motif is raised by 0.3 of
    // its size above the end of the stem.
    for (const [dx, up, size] of [
      [12, 108, 44],
      [-26, 66, 32],
    ]) {
      svg(pen, `M${x + dx * 0.2} ${y}Q${x + dx * 0.4} ${y - up * 0.5} ${x + dx} ${y - up}`);
      stroke(pen, '#4d8450', 3);
      styles.lian.motif(pen, x + dx, y - up - size * 0.3, size);
    }
  },
  jin({ pen }) {
    const [x, y] = at(40, 40, 30);
    const dye = { deep: '#a32a55', base: '#e06a92', light: '#ffd3e0' };
    // Sixteen leaves fan out from one point, from -0.2 to -2.9 radians, which covers nearly the
    // whole upper half circle.
    for (let index = 0; index < 16; index++)
      leaf(pen, x, y - 10, 62, -0.2 - index * 0.18, index % 2 ? '#4f8552' : '#79ad63');
    // The second number is the height of the flower and also picks its colour: the flowers at 42
    // and 86 are golden and the others pink. Moving one of those two up or down also turns it
    // pink, unless the test below changes with it.
    for (const [dx, up, radius] of [
      [-30, 42, 19],
      [30, 46, 19],
      [0, 38, 18],
      [-16, 78, 21],
      [18, 86, 22],
      [0, 118, 20],
    ])
      peony(
        pen,
        x + dx,
        y - up,
        radius,
        up === 86 || up === 42 ? { deep: '#c98a3a', base: '#f6cf7c', light: '#fff3c8' } : dye,
      );
  },
};

/**
 * Builds from the bottom up: shadow, foot, pot, soil, rim, ornaments, and last the plant, which
 * has to cover the soil and the back of the rim.
 */
const potted: Draw = (make) => {
  const { pen, key, light, trim, wood } = make;
  shadow(pen, 40, 40, 36, 36);
  const isVat = key === 'lian';
  // Radius and height of the pot. The soil, the rim, the ornaments and the tree follow these
  // numbers, but the drawings in plants have their starting heights written into them.
  const [radius, high] = isVat ? [38, 44] : [34, 28];
  const pot = key === 'mo' ? { deep: '#36607d', base: '#7fb0c9', light: '#e4f3f6' } : wood;
  drum(pen, 40, 40, 0, radius - 6, 6, wood, light);
  drum(pen, 40, 40, 5, radius, high - 5, pot, light);
  const [x, y] = at(40, 40, high);
  disc(pen, x, y, radius - 5, (radius - 5) / 2);
  fill(pen, '#5b3d28');
  disc(pen, x, y, radius, radius / 2);
  stroke(pen, trim, 2.4);
  // The ornaments follow the curve of the pot's near side, so the outer two sit higher. With
  // radius 34 and height 28, the middle one is about 27.1 below the centre of the rim and the
  // others about 23.8.
  for (const part of [-0.6, 0, 0.6]) {
    ruyi(pen, x + part * radius, y + radius * (0.5 - Math.abs(part) * 0.16) + high * 0.36, 13);
    fill(pen, trim);
  }
  const grown = plants[key];
  if (grown) grown(make, '');
  else tree(make, at(40, 40, high), 170);
};

/**
 * Heads of the lamps, drawn upwards from the foot of the post at 0, 0. The lamp entry of movable
 * draws the post first and then moves the origin there, so heights are negative and the lower ends
 * have to meet the top of the post.
 */
const lamps: Record<string, Draw> = {
  zhu: ({ pen }) => lantern(pen, 0, -104, 50),
  tang({ pen }) {
    // The outer petals come first and the upright one last, so that it lies in front. The origin
    // moves to the base of the flower before the turn; otherwise the petals would swing around the
    // foot of the lamp.
    for (const turn of [-0.9, 0.9, -0.45, 0.45, 0]) {
      aside(pen, () => {
        pen.translate(0, -62);
        pen.rotate(turn);
        svg(pen, 'M0 0C-14 -10 -12 -34 0 -44C12 -34 14 -10 0 0Z');
        fill(pen, down(pen, -44, 0, ['#ffe9ec', '#f49aaa']));
        stroke(pen, '#d8798b', 1.2);
      });
    }
  },
  mo({ pen }) {
    box(pen, -17, -112, 34, 52, 3);
    fill(pen, down(pen, -112, -60, ['#fff6d6', '#ffe0a0', '#f3bf74']));
    lattice(pen, -17, -112, 34, 52, 12, '#5a3626', 1.8);
    box(pen, -21, -116, 42, 6, 2);
    fill(pen, '#5a3626');
    // This lower bar runs from -62 to -56 and so covers the top of the post, which ends at -58.
    box(pen, -19, -62, 38, 6, 2);
    fill(pen, '#5a3626');
  },
  lian: ({ pen }) => styles.lian.motif(pen, 0, -78, 62),
  xi({ pen }) {
    lantern(pen, 0, -116, 62);
    letters(pen, '喜', 0, -77, 26, '#ffe9ad');
  },
  yue({ pen }) {
    disc(pen, 0, -84, 25);
    fill(pen, round(pen, -6, -92, 34, ['#ffffff', '#fff2b8', '#f2cf76']));
    stroke(pen, '#8fa3cc', 2.4);
    cloud(pen, -2, -60, 46, '#dfe8f7', '#8fa3cc');
  },
  jin({ pen }) {
    svg(pen, 'M-20 -112L20 -112L26 -84L18 -56L-18 -56L-26 -84Z');
    fill(pen, down(pen, -112, -56, ['#fff0bd', '#ffc873', '#ef8f4a']));
    stroke(pen, gold.deep, 3);
    stroke(pen, gold.light, 1.4);
    svg(pen, 'M-9 -112L-12 -84L-8 -56M9 -112L12 -84L8 -56M-26 -84L26 -84');
    stroke(pen, gold.base, 2);
    for (const x of [-22, 22]) tassel(pen, x, -66, 26, '#c8402b');
    svg(pen, 'M-26 -112Q0 -132 26 -112Z');
    fill(pen, gold.base);
  },
};

/** Decorative furniture, such as a swing or a drum: one piece for each furniture suit (matching set). */
const curios: Record<string, Draw> = {
  /** Low table with tea, between cushions. */
  zhu(make) {
    const { pen, light, cloth } = make;
    block(pen, slab(2, 2, 76, 76, 3), { deep: '#a9975c', base: '#d9cb92', light: '#f1e7bd' }, light);
    // These two cushions lie behind the table and the third lies in front of it, so the third is
    // drawn after the table and its wares. All of them stand on the mat, at height 3.
    for (const [s, t] of [
      [16, 40],
      [40, 14],
    ])
      drum(pen, s, t, 3, 13, 6, cloth, light);
    // The table starts on the mat at 3 and is 18 high, which gives the height of 21 at which the
    // wares stand.
    solid(make, slab(26, 26, 40, 40, 18, 3));
    for (const [name, s, t, size] of [
      ['tea', 36, 40, 34],
      ['cake', 56, 38, 24],
      ['tea', 50, 58, 22],
    ] as const)
      ware(pen, name, at(s, t, 21), size, dyes[7]);
    drum(pen, 70, 68, 3, 12, 6, cloth, light);
  },
  /** Swing with flowers on its frame. */
  tang(make) {
    const { pen, light, cloth, chance } = make;
    for (const t of [6, 70]) solid(make, slab(34, t, 6, 6, 134));
    solid(make, slab(34, 0, 7, 80, 8, 132));
    for (const t of [26, 54]) {
      // The ropes run from the underside of the beam at 132 to just inside the seat, which reaches
      // from 30 to 35. The seat is drawn afterwards and hides their ends.
      lines(pen, [at(38, t, 132), at(42, t, 34)]);
      stroke(pen, '#c98a8c', 3);
    }
    block(pen, slab(32, 22, 20, 36, 5, 30), cloth, light);
    // Steps of 2.4 carry the garland from 0 to 79.2, along the whole beam of 80. Every third item
    // is a blossom, which makes 12 blossoms and 22 leaves.
    for (let index = 0; index < 34; index++) {
      const [x, y] = at(38, index * 2.4, 138 + chance.between(-6, 8));
      if (index % 3) leaf(pen, x, y, 12, chance() * 6, '#86b268');
      else blossom(pen, x, y, 8, chance.pick(['#f4a0ae', '#ee8097', '#fde0e3']));
    }
  },
  /** Zither on a table, with incense. */
  mo(make) {
    const { pen } = make;
    legs(make, 18, 2, 36, 76, 40);
    solid(make, slab(14, 0, 44, 80, 6, 40));
    const body = slab(24, 6, 20, 68, 6, 48);
    solid(make, body, { deep: '#1f1412', base: '#46291f', light: '#7b4f3a' });
    onTop(pen, body, (width, depth) => {
      // Dividing the width by seven places six strings with equal gaps, none of them on the edge
      // of the body.
      for (let string = 1; string < 7; string++) {
        lines(pen, [
          [(width * string) / 7, 2],
          [(width * string) / 7, depth - 2],
        ]);
        stroke(pen, '#f4e6c0', 0.9);
      }
    });
    ware(pen, 'incense', at(52, 70, 46), 34, dyes[5]);
  },
  /** Round basin with fish. */
  lian({ pen, light, wood, trim }) {
    drum(pen, 40, 40, 0, 26, 14, wood, light);
    // The basin starts at 12, inside the stand that reaches up to 14, so there is no gap between
    // them. Its height of 40 puts the water at 52.
    drum(pen, 40, 40, 12, 38, 40, { deep: '#3c6f97', base: '#a9cfe3', light: '#f4fbfd' }, light);
    const [x, y] = at(40, 40, 52);
    disc(pen, x, y, 33, 16);
    fill(pen, round(pen, x, y, 36, ['#d4f1ee', '#7fc3c9', '#4f97a4']));
    for (const [dx, dy, turn, color] of [
      [-12, -3, 0.3, '#f0612f'],
      [10, 3, 2.7, '#f7a53c'],
      [4, -7, 1.2, '#ffffff'],
    ] as const) {
      // The fish is drawn around 0, 0 and then placed and turned as a whole, so body and tail stay
      // together at whatever angle.
      aside(pen, () => {
        pen.translate(x + dx, y + dy);
        pen.rotate(turn);
        disc(pen, 0, 0, 8, 3.4);
        fill(pen, color);
        svg(pen, 'M-7 0L-14 -4L-12 0L-14 4Z');
        fill(pen, color);
      });
    }
    disc(pen, x + 16, y - 5, 9, 4);
    fill(pen, '#6fae6f');
    styles.lian.motif(pen, x + 17, y - 18, 22);
    // The rim comes last, to cover the edge of the water and whatever reaches over it.
    disc(pen, x, y, 38, 19);
    stroke(pen, trim, 2.6);
  },
  /** A drum on its stand. */
  xi({ pen, light, wood }) {
    for (const s of [14, 62]) block(pen, slab(s, 20, 6, 40, 44), wood, light);
    const dye = { deep: '#7b1b12', base: '#cf3f2a', light: '#f28a66' };
    // The drum starts at 34, below the tops of the supports at 44, and is 62 high. Its skin
    // therefore lies at 96, the height used for the drawings on top.
    drum(pen, 40, 40, 34, 40, 62, dye, light);
    const [x, y] = at(40, 40, 96);
    disc(pen, x, y, 40, 20);
    fill(pen, round(pen, x, y, 42, ['#fffaf0', '#f7e3ba']));
    stroke(pen, gold.dark, 3);
    letters(pen, '喜', x, y, 24, '#c8402b');
    // Half a turn gives studs on the near side only. Dividing by 14 instead of 15 puts a stud at
    // both ends, and number 7 lands exactly in the middle, 28 below the centre of the skin.
    for (let stud = 0; stud < 15; stud++) {
      const turn = (stud / 14) * Math.PI;
      disc(pen, x + Math.cos(turn) * 39, y + 9 + Math.sin(turn) * 19, 2.4);
      fill(pen, gold.light);
    }
    for (const dx of [-17, 17]) {
      svg(pen, `M${x + dx * 1.6} ${y - 30}L${x + dx * 0.4} ${y - 2}`);
      stroke(pen, '#8a5330', 5);
      disc(pen, x + dx * 0.4, y - 2, 5);
      fill(pen, '#c8402b');
    }
    ruyi(pen, x, y + 48, 26);
    fill(pen, gold.light);
  },
  /** Armillary sphere: a globe inside rings that show how the stars move. */
  yue({ pen, light, wood, trim }) {
    drum(pen, 40, 40, 0, 34, 12, wood, light);
    drum(pen, 40, 40, 12, 9, 26, wood, light);
    const [x, y] = at(40, 40, 86);
    disc(pen, x, y, 15);
    fill(pen, round(pen, x - 5, y - 6, 20, ['#dff0ff', '#7fa3d8', '#3f5a94']));
    // Each ring is an ellipse with its two radii, its turn and its colour. The wider dark stroke
    // below leaves an edge of 1 on each side, which keeps the rings apart where they cross.
    for (const [wide, high, turn, color] of [
      [46, 46, 0, gold.base],
      [46, 15, 0.4, trim],
      [46, 15, -0.5, gold.light],
      [14, 46, 0.2, trim],
    ] as const) {
      disc(pen, x, y, wide, high, turn);
      stroke(pen, '#2c355788', 5.4);
      stroke(pen, color, 3.4);
    }
    ring(pen, x, y, 46, 8, () => {
      disc(pen, 0, 0, 3);
      fill(pen, '#fff4c8');
    });
  },
  /** Loom with half-woven cloth. */
  jin(make) {
    const { pen, trim } = make;
    // The tall frame at the back comes first, then the cloth and the threads, and the low frame at
    // the front last, since each of these covers part of the one before.
    for (const t of [4, 70]) solid(make, slab(10, t, 6, 6, 116));
    solid(make, slab(10, 2, 7, 76, 7, 112));
    // This slab is not drawn as a solid: only its top, at 43, carries the pattern. The threads end
    // just above it at 44, and their places from 14 to 64.6 stay within its length from 12 to 68.
    const cloth = slab(14, 12, 46, 56, 3, 40);
    solid(make, slab(12, 8, 52, 64, 6, 34));
    weaveOn(make, cloth);
    for (let thread = 0; thread < 12; thread++) {
      lines(pen, [at(14, 14 + thread * 4.6, 112), at(16, 14 + thread * 4.6, 44)]);
      stroke(pen, thread % 3 ? '#e9a2c0' : trim, 1.4);
    }
    for (const t of [4, 70]) solid(make, slab(58, t, 6, 6, 44));
    solid(make, slab(58, 2, 8, 76, 7, 42));
  },
};

function weaveOn(make: Make, top: ReturnType<typeof slab>) {
  onTop(make.pen, top, (width, depth) => weave(make, 0, 0, width, depth));
}

/**
 * drawPiece looks here first and then in houseForms, so a form in both would use this entry. The
 * type is partial because the parts of the house are drawn elsewhere.
 */
const movable: Partial<Record<FormName, Draw>> = {
  plant: potted,

  lamp(make) {
    const { pen, light, wood, key } = make;
    shadow(pen, 20, 20, 17, 17);
    drum(pen, 20, 20, 0, 15, 7, wood, light);
    const [x, y] = at(20, 20, 7);
    // The glow is painted before the post and the lamp so that it stays behind them. Its last
    // colour is fully transparent, which hides the edge of the disc.
    disc(pen, x, y - 78, 62);
    fill(pen, round(pen, x, y - 78, 62, ['#ffd98a77', '#ffc86a2e', '#ffc86a00']));
    // Lamps of "zhu" and "xi" hang from a tall hooked post, while the others stand on a short
    // straight one. The same test below moves the hanging head 9 to the side, under the hook, so
    // both tests have to name the same sets.
    if (key === 'zhu' || key === 'xi') {
      svg(pen, `M${x - 3} ${y}L${x - 3} ${y - 118}Q${x + 2} ${y - 124} ${x + 12} ${y - 116}`);
      stroke(pen, wood.deep, 6.4);
      stroke(pen, wood.base, 4);
    } else {
      svg(pen, `M${x} ${y}L${x} ${y - 58}`);
      stroke(pen, wood.deep, 7);
      stroke(pen, wood.base, 4.6);
    }
    aside(pen, () => {
      pen.translate(x + (key === 'zhu' || key === 'xi' ? 9 : 0), y);
      lamps[key](make, '');
    });
  },

  bed(make) {
    // Nothing is sorted by depth here: the order of the calls decides what covers what. The work
    // goes from the far corner to the near one: base, boards, bedding, far posts and curtains, far
    // rails, near post, and finally the front rails with their valances.
    const { pen, cloth, light } = make;
    shadow(pen, 60, 80, 64, 84);
    const [wide, long] = [116, 156];
    solid(make, slab(2, 2, wide, long, 30));
    onFace(pen, slab(2, 2, wide, long, 30), (width, height) => panels(make, width, height, 4, 3));
    onSide(pen, slab(2, 2, wide, long, 30), (width, height) => panels(make, width, height, 3, 3));
    // Corner post of the bed, and boards along its back and its head.
    solid(make, slab(2, 2, 6, 6, 150));
    const back = slab(2, 2, 5, long, 74, 30);
    solid(make, back);
    onFace(pen, back, (width, height) => panels(make, width, height, 4, 5));
    const head = slab(2, 2, wide, 5, 74, 30);
    solid(make, head);
    onSide(pen, head, (width, height) => panels(make, width, height, 3, 5));
    // Mattress, pillow and quilt.
    block(
      pen,
      slab(8, 8, wide - 8, long - 8, 12, 30),
      { deep: cloth.base, base: cloth.light, light: '#fffdf6' },
      light,
    );
    // The mattress starts at 30 and is 12 thick, so the pillow lies on it at 42. It ends at 34
    // along the bed, well before the quilt begins at 60.
    block(pen, slab(18, 12, 78, 22, 9, 42), cloth, light);
    // The quilt starts at 41, 1 below the top of the mattress, so no gap shows. It reaches 118
    // across the bed, 2 beyond the mattress, and so hangs slightly over its edge.
    const quilt = slab(9, 60, wide - 7, long - 62, 7, 41);
    block(pen, quilt, cloth, light);
    onTop(pen, quilt, (width, depth) => weave(make, 3, 3, width - 6, depth - 6));
    // Canopy with curtains.
    for (const [s, t] of [
      [wide - 4, 2],
      [2, long - 4],
    ])
      solid(make, slab(s, t, 6, 6, 120, 30));
    // The last argument mirrors the curtain: 1 lets it swell to the right of its hanging point and
    // -1 to the left. The hanging height of 148 is the underside of the rails drawn afterwards,
    // which hide the upper ends.
    curtain(make, at(wide, 8, 148), 1);
    curtain(make, at(8, long, 148), -1);
    solid(make, slab(0, 0, 120, 6, 8, 148));
    solid(make, slab(0, 0, 6, 160, 8, 148));
    solid(make, slab(wide - 4, long - 4, 6, 6, 120, 30));
    curtain(make, at(wide, long - 6, 148), -1);
    const front = slab(114, 0, 6, 160, 9, 148);
    const side = slab(0, 154, 120, 6, 9, 148);
    solid(make, side);
    solid(make, front);
    // The copies keep the outline of the rails but cover the heights from 130 to 148, so each
    // valance hangs directly below its rail.
    onSide(pen, { ...side, z: 130, h: 18 }, (width) => valance(make, width, 18));
    onFace(pen, { ...front, z: 130, h: 18 }, (width) => valance(make, width, 18));
  },

  table(make) {
    const { pen, key, trim } = make;
    shadow(pen, 40, 60, 40, 60);
    const isRound = key === 'tang' || key === 'lian';
    if (isRound) {
      const { light, wood, cloth } = make;
      // The three drums stack without gaps: 0 to 8, 8 to 46 and 46 to 53. The cloth is painted at
      // 53.
      drum(pen, 40, 60, 0, 24, 8, wood, light);
      drum(pen, 40, 60, 8, 13, 38, wood, light);
      drum(pen, 40, 60, 46, 50, 7, wood, light);
      const [x, y] = at(40, 60, 53);
      disc(pen, x, y, 38, 19);
      fill(pen, cloth.light);
      stroke(pen, cloth.base, 3);
      disc(pen, x, y, 50, 25);
      stroke(pen, trim, 2);
    } else {
      legs(make, 4, 4, 72, 112, 46, 8);
      // This board under the tabletop runs from 38 to 47. It closes the gap between the legs,
      // which end at 46, and the top, which starts at 47.
      solid(make, slab(6, 6, 68, 108, 9, 38));
      const top = slab(0, 0, 80, 120, 7, 47);
      solid(make, top);
      // The cloth leaves 0.24 of the length free at each end. On a top of 120 it runs from 28.8 to
      // 91.2.
      onTop(pen, top, (width, depth) => weave(make, 6, depth * 0.24, width - 12, depth * 0.52));
      // onFace paints the side that runs along the second direction, here 120 long, and onSide the
      // one along the first, here 80. The lengths have to match the slab, because the line is
      // drawn from them.
      for (const [face, long] of [
        [onFace, 120],
        [onSide, 80],
      ] as const)
        face(pen, top, () => {
          lines(pen, [
            [2, 3],
            [long - 2, 3],
          ]);
          stroke(pen, trim, 1.6);
        });
    }
    // Takes exactly three wares, so each list needs three names. They are placed from back to
    // front at height 54, which suits both kinds of table, as the tops end at 53 and 54.
    const [one, two, three] = wares[key];
    ware(pen, one, at(28, 34, 54), 48, dyes[1]);
    ware(pen, two, at(50, 62, 54), 42, dyes[4]);
    ware(pen, three, at(34, 90, 54), 48, dyes[5]);
  },

  chair(make) {
    const { pen, key, light, cloth, trim } = make;
    shadow(pen, 20, 20, 18, 18);
    // These three sets have a round stool in place of a chair with a back, and the early return
    // skips the chair completely.
    if (key === 'tang' || key === 'lian' || key === 'yue') {
      drum(pen, 20, 20, 0, 16, 32, make.wood, light);
      const [x, y] = at(20, 20, 32);
      disc(pen, x, y, 14, 7);
      fill(pen, cloth.base);
      stroke(pen, trim, 2);
      for (const part of [-0.5, 0.5]) {
        disc(pen, x + part * 17, y + 18, 5, 7);
        stroke(pen, trim, 2);
      }
      return;
    }
    legs(make, 4, 4, 32, 32, 30, 5);
    const seat = slab(3, 3, 34, 34, 6, 28);
    solid(make, seat);
    onTop(pen, seat, (width, depth) => {
      box(pen, 4, 4, width - 8, depth - 8, 4);
      fill(pen, cloth.base);
      stroke(pen, cloth.light, 2);
    });
    // The far armrest, the back and the near armrest follow in this order, so that the near one
    // covers the others. All three start at 34, where the seat ends (28 + 6).
    solid(make, slab(3, 3, 32, 3, 20, 34));
    const back = slab(3, 3, 4, 34, 46, 34);
    solid(make, back);
    onFace(pen, back, (width, height) => panels(make, width, height, 1, 4));
    solid(make, slab(3, 34, 32, 3, 18, 34));
  },

  cabinet(make) {
    const { pen, key, trim } = make;
    shadow(pen, 20, 60, 22, 62);
    const body = slab(2, 2, 36, 116, 146, 8);
    solid(make, slab(0, 0, 40, 120, 9));
    solid(make, body);
    onSide(pen, body, (width, height) => panels(make, width, height, 1, 5));
    const isOpen = key === 'zhu' || key === 'mo';
    onFace(pen, body, (width, height) => {
      if (!isOpen) {
        // A closed front has two blocks of panels, the upper with 0.66 of the height and the lower
        // with the remaining 0.34. The knob sits at 0.34 from the top, close to the middle of the
        // upper block.
        panels(make, width, height * 0.66, 2, 5);
        aside(pen, () => {
          pen.translate(0, height * 0.66);
          panels(make, width, height * 0.34, 3, 5);
        });
        disc(pen, width / 2, height * 0.34, 7);
        fill(pen, gold.light);
        stroke(pen, gold.deep, 1.6);
        return;
      }
      for (let row = 0; row < 4; row++) {
        for (let column = 0; column < 3; column++) {
          // Size of one compartment including its gap. On a front of 116 by 146 it is about 35.3
          // by 34, of which 3 and 4 stay free as the boards between compartments.
          const [w, h] = [(width - 10) / 3, (height - 10) / 4];
          box(pen, 6 + column * w, 6 + row * h, w - 3, h - 4, 2);
          fill(pen, down(pen, row * h, (row + 1) * h, ['#3b2119', '#7a5236']));
          stroke(pen, trim, 1.6);
        }
      }
    });
    // The wares are placed with at, outside the drawing of the front, and have to match its
    // compartments by their numbers. Row 0 is the top one at height 119 and row 3 the lowest at
    // 14; column 0 is at the near end. Adding row and column shifts the choice by one per row, so
    // the same ware never stands directly above itself.
    if (isOpen) {
      for (let row = 0; row < 4; row++)
        for (let column = 0; column < 3; column++)
          ware(
            pen,
            wares[key][(row + column) % 3],
            at(38, 100 - column * 38, 14 + (3 - row) * 35),
            33,
            dyes[(row * 3 + column) % 8],
          );
    }
    // The top starts at 152, 2 below the upper end of the body, and reaches 160, where the last
    // two wares stand.
    solid(make, slab(-1, -1, 42, 122, 8, 152));
    ware(pen, wares[key][2], at(20, 36, 160), 40, dyes[1]);
    ware(pen, wares[key][0], at(20, 84, 160), 34, dyes[5]);
  },

  screen(make) {
    const { pen, key, chance, panel, trim } = make;
    shadow(pen, 20, 60, 20, 60);
    for (let index = 0; index < 4; index++) {
      // Each panel is 30 long and joins the next, while its depth switches between 12 and 22,
      // which gives the folded look. Drawing from the far end lets each nearer panel cover the one
      // before it.
      const part = slab(index % 2 ? 22 : 12, index * 30, 5, 30, 138, 4);
      solid(make, part);
      onFace(pen, part, (width, height) => {
        box(pen, 3, 5, width - 6, height - 36, 2);
        fill(pen, down(pen, 0, height, panel));
        stroke(pen, trim, 1.8);
        // The motif sits at 30 on even panels and at 64 on odd ones, so neighbours do not line up.
        make.motif(pen, width / 2, 30 + (index % 2) * 34, width * 0.82);
        if (key === 'jin') ring(pen, width / 2, 76, 10, 7, () => disc(pen, 0, 0, 2));
        if (key === 'yue') strew(pen, chance, width, height - 40, 10, '#fff4c8');
        // The picture above ends at height - 31, so this lower field starts 1 below it.
        panelsAt(make, 0, height - 30, width, 27);
      });
    }
  },

  curio(make) {
    shadow(make.pen, 40, 40, 40, 40);
    curios[make.key](make, '');
  },

  rug(make) {
    const { pen, cloth, trim, motif, wood } = make;
    const flat = slab(0, 0, 160, 160, 0);
    onTop(pen, flat, (width, depth) => {
      // Each thread runs across the whole rug and 5 beyond it at both ends. The cloth painted next
      // covers the middle, so only the ends remain visible as a fringe.
      for (let fringe = 6; fringe < width; fringe += 7) {
        lines(pen, [
          [fringe, -5],
          [fringe, depth + 5],
        ]);
        stroke(pen, trim, 2);
      }
      box(pen, 0, 0, width, depth, 5);
      fill(pen, cloth.deep);
      box(pen, 5, 5, width - 10, depth - 10, 4);
      fill(pen, cloth.base);
      for (const edge of [12, 24]) {
        box(pen, edge, edge, width - 2 * edge, depth - 2 * edge, 3);
        stroke(pen, edge > 20 ? trim : cloth.light, 3);
      }
      disc(pen, width / 2, depth / 2, 46);
      fill(pen, cloth.light);
      stroke(pen, trim, 4);
      ring(pen, width / 2, depth / 2, 54, 12, () => {
        disc(pen, 0, 0, 3.4);
        fill(pen, trim);
      });
      motif(pen, width / 2, depth / 2, 66);
      for (const [x, y] of [
        [34, 34],
        [width - 34, 34],
        [34, depth - 34],
        [width - 34, depth - 34],
      ]) {
        ruyi(pen, x, y, 22);
        fill(pen, wood.light);
        stroke(pen, cloth.deep, 1);
      }
    });
  },

  /** Draws a decoration on a wall that slants down to the right. The lower left corner of the decoration is at 0, 0. */
  hang(make) {
    const { pen } = make;
    aside(pen, () => {
      // Keeps x and moves y down by half of x, after lifting everything by 80. The lower left
      // corner 0, 80 of the square lands on 0, 0 and the lower right corner 80, 80 on 80, 40,
      // while upright lines stay upright.
      pen.transform(1, 0.5, 0, 1, 0, -80);
      hangings[make.key](make, '');
    });
  },
};

/**
 * panels takes a size but no position, so the origin is moved for it and restored afterwards.
 */
function panelsAt(make: Make, x: number, y: number, width: number, height: number) {
  aside(make.pen, () => {
    make.pen.translate(x, y);
    panels(make, width, height, 1, 3);
  });
}

/** Draws a curtain that hangs from the given point of the canopy and is tied in the middle. */
function curtain({ pen, cloth, trim }: Make, [x, y]: [number, number], side: number) {
  // Multiplying the sideways offsets by side mirrors the whole outline. The cloth swells at first,
  // narrows to 5 at the tie 58 below the top, and widens again down to the hem at 108. The tie is
  // painted last to cover the narrow place.
  svg(
    pen,
    `M${x} ${y}C${x + side * 26} ${y + 20} ${x + side * 20} ${y + 44} ${x + side * 5} ${y + 58}C${x + side * 12} ${y + 78} ${x + side * 10} ${y + 94} ${x + side * 12} ${y + 108}L${x - side * 2} ${y + 108}Z`,
  );
  fill(pen, down(pen, y, y + 108, [cloth.light, cloth.base, cloth.deep]));
  stroke(pen, cloth.deep, 1);
  disc(pen, x + side * 4, y + 58, 4);
  fill(pen, trim);
}

/** Decorations that hang on walls, one for each matching set of furniture. Each is drawn in a square of 80 × 80. */
const hangings: Record<string, Draw> = {
  zhu({ pen }) {
    disc(pen, 40, 40, 33);
    fill(pen, round(pen, 34, 32, 40, ['#fbf0c4', '#dcc078', '#b08f48']));
    stroke(pen, '#7d6230', 2);
    for (const radius of [8, 15, 22, 28]) {
      disc(pen, 40, 40, radius);
      stroke(pen, '#8f7338aa', 1.6);
    }
    ring(pen, 40, 40, 16, 14, () => {
      lines(pen, [
        [0, -14],
        [0, 12],
      ]);
      stroke(pen, '#8f733888', 1.2);
    });
    svg(pen, 'M18 62Q40 84 62 62');
    stroke(pen, '#b23a22', 3);
  },
  tang(make) {
    const { pen } = make;
    disc(pen, 40, 32, 28);
    fill(pen, round(pen, 36, 26, 36, ['#ffffff', '#fff1ee', '#fbd9d8']));
    stroke(pen, '#d98f99', 4);
    twig(make, 40, 32, 44);
    svg(pen, 'M40 60L40 76');
    stroke(pen, '#c08a8c', 5);
    tassel(pen, 40, 70, 18, '#e77f92');
  },
  mo({ pen }) {
    box(pen, 22, 3, 36, 74, 1);
    fill(pen, paper.light);
    stroke(pen, '#8a6a4a', 2);
    // The two rods overlap the upper and lower edges of the paper at 3 and 77, so they have to be
    // painted after it.
    for (const y of [2, 76]) {
      box(pen, 17, y - 3, 46, 6, 3);
      fill(pen, '#4d2a19');
    }
    letters(pen, '静', 40, 26, 27, '#201a1b');
    letters(pen, '远', 40, 53, 27, '#201a1b');
    box(pen, 50, 66, 6, 6, 1);
    fill(pen, '#c8402b');
  },
  lian({ pen }) {
    box(pen, 6, 14, 68, 54, 3);
    fill(pen, down(pen, 14, 68, ['#eefaf6', '#a9d8d2']));
    stroke(pen, '#3f7f78', 5);
    // The narrow stroke runs along the middle of the wide one and leaves 1.5 of the darker colour
    // on each side.
    stroke(pen, '#e9cf8e', 2);
    for (const [x, y, turn, color] of [
      [30, 36, 0.5, '#f0612f'],
      [46, 50, 3.4, '#f7a53c'],
    ] as const) {
      aside(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        disc(pen, 0, 0, 11, 5);
        fill(pen, color);
        svg(pen, 'M-9 0L-19 -6L-16 0L-19 6Z');
        fill(pen, color);
      });
    }
    styles.lian.motif(pen, 60, 28, 20);
  },
  xi({ pen }) {
    // The square of 50 turns by an eighth of a full turn and then reaches about 35.4 from its
    // centre, which still fits into 80. The letter is drawn after the turn has ended, so it stays
    // upright.
    aside(pen, () => {
      pen.translate(40, 36);
      pen.rotate(Math.PI / 4);
      box(pen, -25, -25, 50, 50, 3);
      fill(pen, '#cf3f2a');
      stroke(pen, gold.light, 3);
    });
    letters(pen, '喜', 40, 36, 36, gold.pale);
    tassel(pen, 40, 66, 20, '#cf3f2a');
  },
  yue({ pen, chance }) {
    disc(pen, 40, 38, 32);
    fill(pen, down(pen, 6, 70, ['#3f4f80', '#6f83b8']));
    stroke(pen, '#dfe4f2', 5);
    strew(pen, chance, 60, 50, 6, '#fff4c8');
    styles.yue.motif(pen, 40, 40, 48);
  },
  jin({ pen }) {
    ruyi(pen, 40, 26, 54);
    fill(pen, down(pen, 0, 54, [gold.pale, gold.light, gold.base]));
    stroke(pen, gold.deep, 2.4);
    ruyi(pen, 40, 26, 34);
    fill(pen, '#8a3b5f');
    blossom(pen, 40, 24, 9, '#ffd3e0');
    for (const x of [28, 40, 52]) tassel(pen, x, 46, 28, '#b5426e');
  },
};

/**
 * Drops the chance to pass a Make around: it takes only the pen and uses the motif of "tang"
 * whatever the current set is. It is called while a picture is drawn, when this constant already
 * has its value.
 */
const twig = ({ pen }: Make, x: number, y: number, size: number) => styles.tang.motif(pen, x, y, size);

/** Draws a piece of furniture ("bed_zhu") or a part of the house. Walls also have a variant: "wall_zhu_high". */
export function drawPiece(pen: Pen, look: string) {
  // "wall_zhu_high" gives the form "wall", the key "zhu" and the part "high". Without a third
  // section the part is an empty string, and anything after a third underscore is ignored.
  const [form, key, part = ''] = look.split('_');
  // An unknown key borrows the style of "mo", but make.key keeps the name as given, so tables
  // indexed by it do not share this fallback. The fields after the spread replace any of the same
  // name in the style. Chance is built from the full look, so the variant counts as well.
  const make: Make = { ...(styles[key] ?? styles.mo), pen, key, light: new Light(false), chance: chanceOf(look) };
  // The casts only satisfy the compiler; the form may be any text. One found in neither table ends
  // in the error below, before anything is drawn.
  const draw = movable[form as FormName] ?? houseForms[form as FormName];
  if (!draw) throw new Error(`No placeholder picture for the manor piece "${look}"`);
  draw(make, part);
}

/**
 * Only the form decides the shape: "bed_zhu" and "bed_mo" both give forms.bed. The painters below
 * pass the result to pieceBox for the size and the anchor of a picture.
 */
export const shapeOf = (look: string) => forms[look.split('_')[0] as FormName];

/** Furniture in the picture of a whole furniture set, from back to front. */
const arranged: readonly (readonly [form: FormName, x: number, y: number, scale: number])[] = [
  ['screen', 60, 96, 0.62],
  ['plant', 300, 118, 0.62],
  ['bed', 168, 74, 0.62],
  ['lamp', 40, 132, 0.62],
  ['table', 262, 112, 0.58],
  ['chair', 104, 150, 0.6],
];

/**
 * For manorSuit the look is the bare name of a set, such as "zhu", which it joins to each form in
 * arranged. The other two expect the full name of a piece, such as "bed_zhu".
 */
export const manorPieces = {
  manorSuit(pen: Pen, { look, width, height }: Job) {
    const { cloth, panel } = styles[look];
    box(pen, 0, 0, width, height, 14);
    fill(pen, down(pen, 0, height, [cloth.light, panel[0], cloth.base]));
    aside(pen, () => {
      // The path is laid again so that the clip follows the rounded card. The clip lasts until
      // this aside ends, so furniture cannot reach over the corners and the frame afterwards is
      // not cut.
      box(pen, 0, 0, width, height, 14);
      pen.clip();
      disc(pen, width / 2, height * 0.9, width * 0.6, height * 0.4);
      fill(pen, '#ffffff55');
      // Positions and scales are fixed numbers that do not follow the width and height of the job.
      // Later entries cover earlier ones, so the order of arranged matters.
      for (const [form, x, y, scale] of arranged) {
        aside(pen, () => {
          pen.translate(x, y);
          pen.scale(scale, scale);
          drawPiece(pen, `${form}_${look}`);
        });
      }
    });
    // With an inset of 2 and a line width of 3, the frame lies between 0.5 and 3.5 from the edge
    // and is not cut off by the border of the picture.
    box(pen, 2, 2, width - 4, height - 4, 12);
    stroke(pen, gold.base, 3);
  },

  manorPiece(pen: Pen, { look, width, height }: Job) {
    // The anchor is given in parts of the picture: with a width of 200 and anchorX of 0.5, the far
    // corner of the piece lands at x = 100.
    const { anchorX, anchorY } = pieceBox(shapeOf(look));
    aside(pen, () => {
      pen.translate(width * anchorX, height * anchorY);
      drawPiece(pen, look);
    });
  },

  /** Draws a piece of furniture as a small icon. */
  manorIcon(pen: Pen, { look, width, height }: Job) {
    const full = pieceBox(shapeOf(look));
    // The smaller ratio keeps the proportions, and the factor then enlarges the piece by 6
    // percent. A box of 200 by 300 in an icon of 60 by 60 gets 0.2 × 1.06 = 0.212, so it is 63.6
    // tall and passes the icon by 1.8 at top and bottom.
    const scale = Math.min(width / full.width, height / full.height) * 1.06;
    aside(pen, () => {
      pen.translate(width / 2, height / 2);
      pen.scale(scale, scale);
      // Brings the middle of the full box to the middle of the icon. This comes after the scaling,
      // so it counts in the units of the piece: an anchorY of 0.25 in a box 300 high moves the far
      // corner up by 75.
      pen.translate((full.anchorX - 0.5) * full.width, (full.anchorY - 0.5) * full.height);
      drawPiece(pen, look);
    });
  },
};
