/**
 * Placeholder pictures for the ground of the manor, drawn by code: meadows outside the wall, gardens and paths inside.
 * The ground is cut into several pictures, because it is large.
 */
import {
  GROUND,
  garden,
  gate,
  paved,
  pond,
  ROOM,
  rooms,
  SCENE,
  STEP,
  sceneOf,
  starts,
} from '../../../src/model/manor/manorPlan';
import { blossom, leaf } from '../brush/ornaments';
import { aside, box, disc, down, fill, type Job, lines, type Paint, type Pen, round, stroke, svg } from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import { styles } from './manorStyles';
import { cherry, green, tree } from './shopRooms';
import { block, drum, Light } from './solids';

/**
 * The ground is cut into 4 * 2 pictures. `look` has to name a column from 0 to 3 and a row from 0
 * to 1.
 */
const TILES = { columns: 4, rows: 2 };
/** Position on the ground, counted in cells of its grid. `u` grows to the lower right, `v` to the lower left. */
type Spot = readonly [u: number, v: number];

const point = ([u, v]: Spot): [number, number] => {
  const { x, y } = sceneOf(u, v);
  return [x, y];
};

/**
 * Tilts everything that `draw` draws, so that it lies flat on the ground. x and y are counted in cells of the ground's
 * grid.
 */
function onGround(pen: Pen, draw: () => void) {
  aside(pen, () => {
    // Puts cell (u, v) at x = origin + (u - v) * STEP.x and y = origin + (u + v) * STEP.y. For
    // example, (3, 1) is 2 steps to the right and 4 steps down. woods() calculates the reverse, so
    // both have to change together.
    pen.transform(STEP.x, STEP.y, -STEP.x, STEP.y, SCENE.origin.x, SCENE.origin.y);
    draw();
  });
}

/**
 * Returns the corners in order around the edge, as the outline needs them. The area is a rectangle
 * on the grid and only looks like a diamond in the picture.
 */
const diamond = (u: number, v: number, du: number, dv: number): Spot[] => [
  [u, v],
  [u + du, v],
  [u + du, v + dv],
  [u, v + dv],
];

/**
 * Converts the corners itself, so it must not be called inside onGround, which would tilt them a
 * second time.
 */
function plain(pen: Pen, spots: readonly Spot[], paint: Paint) {
  lines(pen, spots.map(point), true);
  fill(pen, paint);
}

function tufts(pen: Pen, chance: Chance, count: number, from: Spot, to: Spot, colors: readonly string[]) {
  pen.lineCap = 'round';
  for (let index = 0; index < count; index++) {
    const [x, y] = point([chance.between(from[0], to[0]), chance.between(from[1], to[1])]);
    svg(pen, `M${x - 3} ${y}l-1 -5M${x} ${y}l0 -7M${x + 3} ${y}l1 -5`);
    stroke(pen, chance.pick(colors), 1.3);
  }
}

// ---- land outside the manor's wall

function meadows(pen: Pen, chance: Chance) {
  box(pen, 0, 0, SCENE.width, SCENE.height);
  fill(pen, down(pen, 0, SCENE.height, ['#cfe0ae', '#b9d393', '#a5c67d', '#93b86c']));
  for (let patch = 0; patch < 70; patch++) {
    const [x, y, size] = [chance() * SCENE.width, chance() * SCENE.height, chance.between(60, 190)];
    disc(pen, x, y, size, size * 0.5);
    // The colour fades to fully transparent at the rim, so the patches blend into the meadow
    // without an edge.
    fill(pen, round(pen, x, y, size, [chance() < 0.5 ? '#dcebbd66' : '#86ad5f44', '#a5c67d00']));
  }
  // River in the left corner, and rice fields on the right.
  svg(pen, 'M-20 190C190 260 300 190 420 60C470 10 560 -20 640 -30L-20 -30Z');
  fill(pen, down(pen, 0, 250, ['#a9d9dc', '#6fb2bd']));
  stroke(pen, '#efe3bd', 9);
  for (let wave = 0; wave < 26; wave++) {
    const [x, y] = [chance.between(0, 420), chance.between(0, 150)];
    // Keeps the waves on the river, which narrows towards the lower right. A wave at (300, 100)
    // gives 460 and is drawn, one at (400, 100) gives 560 and is left out.
    if (x + y * 1.6 > 480) continue;
    lines(pen, [
      [x, y],
      [x + chance.between(16, 40), y],
    ]);
    stroke(pen, '#ffffff77', 2);
  }
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 5; column++) {
      // The fields are 8 by 7 cells apart but only 7.4 by 6.4 in size, which leaves a strip of 0.6
      // between them.
      const corner: Spot = [40 + column * 8, -26 - row * 7];
      plain(pen, diamond(...corner, 7.4, 6.4), chance.pick(['#d8e39b', '#c4d880', '#a9d0c4', '#e4e2a0']));
      lines(pen, diamond(...corner, 7.4, 6.4).map(point), true);
      stroke(pen, '#a98f5a88', 2);
    }
  }
}

/** Draws trees outside the manor's wall, in the four corners of the picture. */
function woods(pen: Pen, chance: Chance) {
  const spots: [number, number][] = [];
  for (let tries = 0; tries < 700; tries++) {
    // Feet may be up to 40 below the picture, because the top of such a tree can still be seen.
    const [x, y] = [chance() * SCENE.width, chance() * (SCENE.height + 40)];
    // Turns a place in the picture back into cells: `across` is u - v and `along` is u + v. With 2
    // and 4, the next line gets u = 3 and v = 1.
    const [across, along] = [(x - SCENE.origin.x) / STEP.x, (y - SCENE.origin.y) / STEP.y];
    const [u, v] = [(along + across) / 2, (along - across) / 2];
    // Trees keep a distance of 7 cells behind the manor's ground and 5 in front of it. The three
    // conditions after this one keep the way to the gate, the river and the rice fields free.
    const isOutside = u < -7 || v < -7 || u > GROUND + 5 || v > GROUND + 5;
    const isBeforeGate = Math.abs(u - gate.u) < 5 && v > GROUND;
    const isWet = x < 640 && x + y * 2 < 700;
    const isField = u > 38 && v < -4 && x > 1900;
    if (isOutside && !isBeforeGate && !isWet && !isField) spots.push([x, y]);
  }
  // Sorted by y, so that trees further down, which are nearer, are painted over those behind them.
  // At most 230 are drawn.
  for (const [x, y] of spots.sort((a, b) => a[1] - b[1]).slice(0, 230))
    tree(pen, x, y, chance.between(46, 84), chance, chance() < 0.3 ? cherry : green);
}

// ---- gardens inside the manor's wall

function lawn(pen: Pen, chance: Chance) {
  plain(pen, diamond(0, 0, GROUND, GROUND), '#b6d68c');
  onGround(pen, () => {
    for (let u = 0; u < GROUND; u += 5) {
      for (let v = 0; v < GROUND; v += 5) {
        // Both numbers are multiples of 5, so this leaves out every other square like on a
        // chessboard: (5, 0) is skipped, (5, 5) is coloured.
        if ((u + v) % 10) continue;
        box(pen, u, v, 5, 5);
        fill(pen, '#c3df9a88');
      }
    }
  });
  // Outside onGround, because blades of grass stand upright and must not be tilted. They stay one
  // cell away from the edge of the lawn.
  tufts(pen, chance, 900, [1, 1], [GROUND - 1, GROUND - 1], ['#8fb866', '#d5eab0', '#7daa58']);
}

function pavement(pen: Pen, chance: Chance) {
  onGround(pen, () => {
    // Edges, surfaces and slabs are drawn in three separate rounds over the paths. In a single
    // round, the edge of one path would cross the surface of another where they meet.
    for (const { u, v, du, dv } of paved) {
      box(pen, u - 0.25, v - 0.25, du + 0.5, dv + 0.5, 0.2);
      fill(pen, '#a8976f');
    }
    for (const { u, v, du, dv } of paved) {
      box(pen, u, v, du, dv);
      fill(pen, '#d9c9a4');
    }
    for (const { u, v, du, dv } of paved) {
      // Subtracting 0.01 prevents an extra slab when rounding leaves x a little below the end.
      // With u = 3 and du = 2, slabs start at 3 and 4.
      for (let x = u; x < u + du - 0.01; x += 1) {
        for (let y = v; y < v + dv - 0.01; y += 1) {
          // A slab fills 0.88 of its cell and starts 0.06 inside it, so the gaps between
          // neighbours are 0.12 wide.
          box(pen, x + 0.06, y + 0.06, 0.88, 0.88, 0.14);
          fill(pen, chance.pick(['#ecdfc0', '#e5d6b3', '#f1e6cc', '#dfcfaa']));
        }
      }
    }
  });
}

/** Draws flowers along the paths. */
function beds(pen: Pen, chance: Chance) {
  const colors = ['#f4a0ae', '#ffffff', '#f7c45a', '#c79be0', '#ee8097'];
  // Flower beds are drawn only along paths that are longer than 20 cells in one direction.
  for (const { u, v, du, dv } of paved.filter(({ du, dv }) => Math.max(du, dv) > 20)) {
    const isLong = dv > du;
    for (let part = 0; part < (isLong ? dv : du); part += 0.8) {
      for (const side of [-0.9, (isLong ? du : dv) + 0.9]) {
        const spot: Spot = isLong ? [u + side, v + part] : [u + part, v + side];
        // Leaves out flowers that would grow on another path or within 0.6 of it, such as at
        // crossings. The path that the flowers belong to does not block them, because they are 0.9
        // away from it.
        if (
          paved.some(
            (way) =>
              spot[0] > way.u - 0.6 &&
              spot[1] > way.v - 0.6 &&
              spot[0] < way.u + way.du + 0.6 &&
              spot[1] < way.v + way.dv + 0.6,
          )
        )
          continue;
        const [x, y] = point(spot);
        leaf(pen, x, y, 8, chance.between(-2.4, -0.8), '#6f9d4c');
        blossom(pen, x + chance.between(-2, 2), y - 4, chance.between(3, 4.6), chance.pick(colors));
      }
    }
  }
}

/** Draws the shadows of the rooms. */
function shadows(pen: Pen) {
  for (const { u, v } of rooms) {
    // The shadow reaches 0.6 cells beyond the room at the back but 1.2 at the front. The smaller
    // area after it is painted on top and leaves the shadow visible as a rim.
    plain(pen, diamond(u - 0.6, v - 0.6, ROOM + 1.8, ROOM + 1.8), '#4d5f3566');
    plain(pen, diamond(u - 0.2, v - 0.2, ROOM + 0.8, ROOM + 0.8), '#8f8567');
  }
}

/** Draws a pond with lotuses, stones around it and a bridge. */
function water(pen: Pen, chance: Chance) {
  const [x, y] = point([pond.u, pond.v]);
  // A circle on the grid becomes an ellipse in the picture. Its half axes are the radius times the
  // step times the root of 2, because u - v and u + v reach their largest values diagonally to the
  // grid.
  const [wide, high] = [pond.radius * STEP.x * Math.SQRT2, pond.radius * STEP.y * Math.SQRT2];
  disc(pen, x, y, wide + 9, high + 5);
  fill(pen, '#b9ab88');
  disc(pen, x, y, wide, high);
  fill(pen, round(pen, x - 20, y - 14, wide, ['#cdeeee', '#86c5cc', '#4f97a4']));
  for (let stone = 0; stone < 46; stone++) {
    const turn = (stone / 46) * Math.PI * 2;
    const [sx, sy] = [x + Math.cos(turn) * (wide + 4), y + Math.sin(turn) * (high + 2)];
    disc(pen, sx, sy, chance.between(5, 9), chance.between(3.4, 5));
    fill(pen, chance.pick(['#cfc7b6', '#b5ad9c', '#e0d9ca']));
    stroke(pen, '#7f776744', 1);
  }
  for (let pad = 0; pad < 22; pad++) {
    // The root spreads the pads evenly over the water; without it they would crowd in the middle.
    // The factor 0.86 keeps them away from the bank. A draw of 0.25 gives 0.43 of the way out.
    const [turn, far] = [chance() * 6.28, Math.sqrt(chance()) * 0.86];
    const [px, py] = [x + Math.cos(turn) * wide * far, y + Math.sin(turn) * high * far];
    // Leaves a slanted strip through the middle free of pads. A pad 50 to the right and 100 below
    // the middle gives 50 - 40 = 10 and is skipped.
    if (Math.abs(px - x - (py - y) * 0.4) < 22) continue;
    disc(pen, px, py, 9, 4.4);
    fill(pen, chance.pick(['#6fae6f', '#86c07c']));
    if (pad % 3 === 0) styles.lian.motif(pen, px, py - 6, 17);
  }
  // Bridge from one bank to the other.
  const light = new Light(false);
  const wood = { deep: '#7b2418', base: '#c04a35', light: '#f0a07f' };
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(0.4, 0.4);
    // Half the length of the bridge, measured before the scale of 0.4 above. It grows with the
    // pond, and the 20 extra units are added at either end.
    const reach = pond.radius * 40 + 20;
    block(
      pen,
      { s: 0, t: 0, a: 26, b: reach, z: 4, h: 8 },
      { deep: '#a98a5c', base: '#d9bd8c', light: '#f1dcb2' },
      light,
    );
    for (const s of [-26, 26]) {
      // The posts are a quarter of `reach` apart. They come before the handrail, which is drawn
      // over their upper ends.
      for (let t = -reach; t <= reach; t += reach / 4) block(pen, { s, t, a: 3, b: 3, z: 10, h: 24 }, wood, light);
      block(pen, { s, t: 0, a: 2.4, b: reach, z: 28, h: 5 }, wood, light);
    }
  });
}

/** Draws a pavilion with six posts and a pointed roof. `spot` is the middle of its floor. */
function pavilion(pen: Pen, spot: Spot) {
  const light = new Light(false);
  const red = { deep: '#7b1b12', base: '#c03c2a', light: '#ee8566' };
  const stone = { deep: '#a59b89', base: '#d6cdbb', light: '#f4eee2' };
  aside(pen, () => {
    pen.translate(...point(spot));
    pen.scale(0.4, 0.4);
    drum(pen, 0, 0, 0, 92, 12, stone, light);
    const posts = Array.from({ length: 6 }, (_, index) => (index / 6) * Math.PI * 2 + 0.4);
    // The circle is half as high as it is wide, because it is seen at an angle. The 12 lifts the
    // feet of the posts onto the floor, which is 12 high.
    const place = (turn: number): [number, number] => [Math.cos(turn) * 66, Math.sin(turn) * 33 - 12];
    // A larger sine means further down in the picture, so the posts at the back are drawn first.
    for (const turn of posts.sort((a, b) => Math.sin(a) - Math.sin(b))) {
      const [x, y] = place(turn);
      box(pen, x - 5, y - 112, 10, 112, 3);
      fill(pen, red.base);
      stroke(pen, red.deep, 1.6);
    }
    const rim = Array.from({ length: 6 }, (_, index): [number, number] => {
      const turn = (index / 6) * Math.PI * 2;
      return [Math.cos(turn) * 104, Math.sin(turn) * 52 - 122];
    });
    const top: [number, number] = [0, -226];
    for (const [index, from] of rim.entries()) {
      const to = rim[(index + 1) % 6];
      // Leaves out the three sides at the back, whose sums are -289, -334 and -289. The front ones
      // have -199, -154 and -199. The tip at y = -226 is so high that the front sides hide those
      // at the back anyway.
      if (from[1] + to[1] < -250 && index > 2) continue;
      lines(pen, [from, to, top], true);
      fill(pen, ['#5f8f96', '#4a757c', '#3d646b', '#7fa9ae', '#7fa9ae', '#55838a'][index]);
      stroke(pen, '#22343b', 2.4);
    }
    disc(pen, 0, -232, 9);
    fill(pen, '#efc761');
    for (const [x, y] of rim) {
      disc(pen, x, y, 5);
      fill(pen, '#efc761');
    }
  });
}

function bamboo(pen: Pen, chance: Chance, [x, y]: [number, number]) {
  for (let stem = 0; stem < 4; stem++) {
    const [left, tall, bend] = [x + chance.between(-9, 9), chance.between(66, 108), chance.between(-9, 9)];
    svg(pen, `M${left} ${y}Q${left} ${y - tall * 0.6} ${left + bend} ${y - tall}`);
    stroke(pen, '#4f7a36', 3.2);
    stroke(pen, chance.pick(['#8dbb58', '#a6cf6b']), 2);
    for (let tuft = 0; tuft < 7; tuft++) {
      // Leaves grow only on the upper 60 percent of the stem. Squaring `part` below follows the
      // stem's curve: halfway up, a bend of 8 has moved it only 2 to the side.
      const part = chance.between(0.4, 1);
      leaf(
        pen,
        left + bend * part * part,
        y - tall * part,
        chance.between(9, 15),
        chance.pick([-0.4, 0.4, 2.8, 3.5]),
        chance.pick(['#7db04d', '#5d9440', '#9ac765']),
      );
    }
  }
}

/**
 * The place is the middle of the rock's foot, and the rock rises from there. The shape depends
 * only on `size`, so rocks of the same size look alike.
 */
function rock(pen: Pen, [x, y]: [number, number], size: number) {
  svg(
    pen,
    `M${x - size} ${y}C${x - size * 1.1} ${y - size * 0.7} ${x - size * 0.5} ${y - size * 1.3} ${x - size * 0.1} ${y - size}C${x + size * 0.1} ${y - size * 1.6} ${x + size * 0.7} ${y - size * 1.1} ${x + size * 0.7} ${y - size * 0.6}C${x + size * 1.2} ${y - size * 0.5} ${x + size} ${y} ${x + size} ${y}Z`,
  );
  fill(pen, down(pen, y - size * 1.5, y, ['#f0ebe0', '#c4bcae', '#8f887c']));
  stroke(pen, '#6b6459', 1.4);
}

/** Draws trees, bamboo, rocks and a pavilion. High trees stand behind rooms, where they hide nothing. */
function gardens(pen: Pen, chance: Chance) {
  // Things are collected first and drawn at the end, because their order from back to front is
  // known only when all of them are there. Random values inside a `draw` function are therefore
  // taken in drawing order, not in the order of the add() calls.
  const grown: { spot: Spot; draw: (place: [number, number]) => void }[] = [];
  const add = (spot: Spot, draw: (place: [number, number]) => void) => grown.push({ spot, draw });
  for (const [index, { u, v }] of rooms.entries()) {
    const colors = index % 2 ? green : cherry;
    // The trees stand 2.4 cells behind the two rear sides of a room. The gap between 2.6 and 8.8
    // leaves the middle of both sides free.
    for (const part of [0.6, 2.6, 8.8, 10.8]) {
      add([u + part, v - 2.4], ([x, y]) => tree(pen, x, y, chance.between(84, 104), chance, colors));
      add([u - 2.4, v + part], ([x, y]) => tree(pen, x, y, chance.between(84, 104), chance, colors));
    }
  }
  // Used for u and v alike, so the grove fills the square of a room at the first start in both
  // directions.
  const grove = starts[0];
  for (let index = 0; index < 34; index++)
    add([grove + chance() * ROOM, grove + chance() * ROOM], (place) => bamboo(pen, chance, place));
  for (let index = 0; index < 7; index++)
    add([grove + chance() * ROOM, grove + chance() * ROOM], (place) => rock(pen, place, chance.between(9, 17)));
  for (let index = 0; index < 9; index++) {
    // Nine places in a circle of 8 cells around the middle of the pond. Numbers 1, 4 and 7 become
    // rocks, the others trees.
    const turn = (index / 9) * Math.PI * 2;
    const spot: Spot = [pond.u + Math.cos(turn) * 8, pond.v + Math.sin(turn) * 8];
    if (index % 3 === 1) add(spot, (place) => rock(pen, place, chance.between(8, 14)));
    else add(spot, ([x, y]) => tree(pen, x, y, chance.between(48, 66), chance, index % 2 ? cherry : green));
  }
  add([garden.u + 3.4, garden.v + 3.4], () => pavilion(pen, [garden.u + 3.4, garden.v + 3.4]));
  // The y position in the picture grows with u + v, so this order paints nearer things over those
  // behind them.
  grown.sort((a, b) => a.spot[0] + a.spot[1] - b.spot[0] - b.spot[1]);
  for (const { spot, draw } of grown) draw(point(spot));
}

export const manorGround = {
  manorGround(pen: Pen, { look, width, height }: Job) {
    // `look` is the column and the row, such as "2_1".
    const [column, row] = look.split('_').map(Number);
    // The fixed name gives each of the pictures the same random sequence. With different
    // sequences, trees and flowers would not continue across the cuts.
    const chance = chanceOf('manor');
    aside(pen, () => {
      // Scales the whole scene to four pictures in width and two in height, then moves the wanted
      // part into view. For "2_1", the scene moves left by half its width and up by half its
      // height. The whole ground is drawn for each picture, and what lies outside is cut off.
      pen.scale((width * TILES.columns) / SCENE.width, (height * TILES.rows) / SCENE.height);
      pen.translate((-column * SCENE.width) / TILES.columns, (-row * SCENE.height) / TILES.rows);
      // These steps share one random sequence and cover each other in this order. Adding a random
      // draw to one of them changes what the later ones draw, so the pictures must all be made
      // again together.
      meadows(pen, chance);
      woods(pen, chance);
      lawn(pen, chance);
      pavement(pen, chance);
      beds(pen, chance);
      shadows(pen);
      water(pen, chance);
      gardens(pen, chance);
    });
  },
};
