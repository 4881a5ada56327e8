/** Placeholder pictures for vehicles, drawn by code. Each vehicle is scaled to fit its picture. */
import { createCanvas } from '@napi-rs/canvas';
import { blossom, cloud, lattice, tassel } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer, plum, silver } from '../brush/palette';
import {
  across,
  around,
  bothSides,
  box,
  disc,
  down,
  fill,
  type Job,
  lines,
  type Pen,
  stroke,
  svg,
  within,
} from '../brush/pen';
import { at, camel, coats, dog, donkey, elephant, horse, ox, stag } from './beasts';
import { body, goldDye, rim, shine, wood } from './thingParts';

/**
 * The shades don't match by name: the lacquer's dark serves as deep here, and its bright as base.
 */
const red: Dye = { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light };
const blue: Dye = { deep: '#24364f', base: '#4a6b92', light: '#a8c2d6' };
const cloth: Dye = { deep: '#2f6b5c', base: '#6fae96', light: '#d3eadb' };
const straw: Dye = { deep: '#9a7233', base: '#d9b878', light: '#f4e1ae' };
const bamboo: Dye = { deep: '#5f7030', base: '#a9b95a', light: '#e3e8a4' };
const sky: Dye = { deep: '#6f9cc7', base: '#cfe5f7', light: '#ffffff' };

// ---- parts of vehicles; the ground is at y = 0

function wheel(pen: Pen, x: number, radius: number, dye: Dye = wood, spokes = 8) {
  // Puts the lowest point of the rim's middle line at y = -2, whatever the radius. With radius 22
  // the hub is at y = -24. Callers therefore give only x and the radius.
  const y = -radius - 2;
  disc(pen, x, y, radius);
  // The same circle is stroked twice. The dark stroke of 7 shows for 1.5 on both sides of the
  // coloured one of 4 and forms the outline.
  stroke(pen, rim, 7);
  stroke(pen, dye.base, 4);
  disc(pen, x, y, radius - 2.6);
  stroke(pen, dye.light, 0.9);
  // One spoke is described from the hub at (0, 0) straight up, and `around` repeats it. It stops 2
  // short of the rim's middle line.
  around(pen, x, y, spokes, () => {
    lines(pen, [
      [0, 0],
      [0, -radius + 2],
    ]);
    stroke(pen, dye.deep, 2.2);
  });
  // The hub comes after the spokes because it hides the place where they meet.
  disc(pen, x, y, radius * 0.27);
  body(pen, dye.light, rim, 1.4);
  disc(pen, x, y, radius * 0.1);
  fill(pen, rim);
}

/** Draws a pole along a path. */
function beam(pen: Pen, path: string, dye: Dye = wood, width = 3.6) {
  svg(pen, path);
  // The outline is 2.8 wider than the pole, so 1.4 of it shows on both sides at any width. A pole
  // of width 4 gets strokes of 6.8, 4 and 1.
  stroke(pen, rim, width + 2.8);
  stroke(pen, dye.base, width);
  svg(pen, path);
  stroke(pen, dye.light, width * 0.25);
}

/** Draws a cabin with a lattice window between two posts. */
function cabin(pen: Pen, x: number, y: number, width: number, height: number, dye: Dye) {
  box(pen, x, y, width, height, 2);
  body(pen, down(pen, y, y + height, [dye.light, dye.base, dye.deep]));
  // The window takes 48% of the width and half the height. It runs from 18% to 68% of the height,
  // so it stays clear of the roof that callers lay over the top edge and of the rail at 82%.
  const [w, h] = [width * 0.48, height * 0.5];
  const [left, top] = [x + (width - w) / 2, y + height * 0.18];
  box(pen, left, top, w, h, 1.5);
  fill(pen, down(pen, top, top + h, ['#fff3cf', '#f7cf85']));
  // The first callback gives the shape that limits the drawing, the second draws inside it. The
  // bars of the lattice thus end at the window's rounded corners.
  within(
    pen,
    () => box(pen, left, top, w, h, 1.5),
    () => lattice(pen, left, top, w, h, 6, lacquer.base, 0.9),
  );
  // The window is traced once more for its frame, which must follow the lattice to cover the ends
  // of the bars.
  box(pen, left, top, w, h, 1.5);
  stroke(pen, gold.deep, 2);
  for (const post of [x + 3, x + width - 3]) {
    lines(pen, [
      [post, y + 2],
      [post, y + height - 2],
    ]);
    stroke(pen, gold.base, 1.8);
  }
  lines(pen, [
    [x + 2, y + height * 0.82],
    [x + width - 2, y + height * 0.82],
  ]);
  stroke(pen, gold.base, 1.4);
}

/** Draws a roof with raised ends. The middle of its lower edge is at x, y. */
function eaves(pen: Pen, x: number, y: number, width: number, height: number, dye: Dye = goldDye, knob = true) {
  const [l, r] = [x - width / 2, x + width / 2];
  // Height of the raised ends above y. It is 35% of the roof's height but at most 7: a roof of 10
  // gets 3.5, and from 20 upwards the value stays 7.
  const lift = Math.min(7, height * 0.35);
  // The path runs from the left end up to the ridge at y - height, down to the right end, and back
  // along the lower edge, which sinks to y + 3 in the middle. The gradient below spans the same
  // two heights.
  svg(
    pen,
    `M${l} ${y - lift}C${l + width * 0.16} ${y - 2} ${x - width * 0.14} ${y - height * 0.6} ${x} ${y - height}C${x + width * 0.14} ${y - height * 0.6} ${r - width * 0.16} ${y - 2} ${r} ${y - lift}C${r - width * 0.05} ${y + 2} ${x + width * 0.22} ${y + 3} ${x} ${y + 3}C${x - width * 0.22} ${y + 3} ${l + width * 0.05} ${y + 2} ${l} ${y - lift}Z`,
  );
  body(pen, down(pen, y - height, y + 3, [dye.light, dye.base, dye.deep]));
  // Ribs that spread from the ridge. Their upper ends have 22% of the offset of their lower ends:
  // on a roof 80 wide, the outer right rib goes from x + 4.9 to x + 22.4.
  for (const part of [-0.28, -0.13, 0, 0.13, 0.28]) {
    svg(pen, `M${x + width * part * 0.22} ${y - height * 0.72}L${x + width * part} ${y + 1}`);
    stroke(pen, dye.deep, 1.1);
  }
  // Roofs with another storey or roof on top are drawn without a knob.
  if (!knob) return;
  disc(pen, x, y - height - 2.4, 3.4);
  // This compares the object and not its colours. Passing `goldDye` itself gives a red knob;
  // another dye, even one with equal colours, gives a gold knob.
  body(pen, dye === goldDye ? lacquer.bright : gold.light, rim, 1.3);
}

function lantern(pen: Pen, x: number, y: number) {
  // y is where the string meets the lantern. The string starts 7 higher, so to hang a lantern from
  // an arm at y = -53, pass -46, as the cart with the green cover does.
  lines(pen, [
    [x, y - 7],
    [x, y],
  ]);
  stroke(pen, gold.deep, 1.5);
  disc(pen, x, y + 4, 4.6, 5);
  body(pen, '#e8502f', gold.deep, 1.4);
  lines(pen, [
    [x, y + 10],
    [x, y + 14],
  ]);
  stroke(pen, gold.base, 1.8);
}

function sack(pen: Pen, x: number, y: number, size = 1) {
  // The origin is the middle of the sack's bottom, so x and y say where it stands, and a larger
  // size grows upwards from there.
  at(pen, x, y, size, () => {
    svg(pen, 'M-10 0C-14 -14 -6 -15 -3 -19L-5 -23L6 -23L4 -19C6 -15 14 -14 10 0Z');
    body(pen, down(pen, -23, 0, ['#f6e6c2', '#d9bb82', '#a9834d']));
    svg(pen, 'M-3.4 -18.6L4.4 -18.6');
    stroke(pen, lacquer.base, 2);
  });
}

/** Draws the water under a boat. Call it after `hull`, because the water covers the hull's lower edge. */
function water(pen: Pen, half: number) {
  // The water reaches 5 beyond `half` on both sides and lies between about y = -8 and 6, so it
  // crosses the ground line.
  svg(
    pen,
    `M${-half} -5C${-half * 0.5} -10 ${half * 0.4} 0 ${half} -6C${half + 5} 1 ${half * 0.6} 6 0 6C${-half * 0.6} 6 ${-half - 5} 1 ${-half} -5Z`,
  );
  fill(pen, down(pen, -8, 6, ['#9fd0dc', '#5f9fbb']));
  for (const [x, y] of [
    [-half * 0.62, 0],
    [-2, 2],
    [half * 0.56, -1],
  ]) {
    svg(pen, `M${x - 11} ${y}C${x - 5} ${y - 4} ${x + 3} ${y + 3} ${x + 12} ${y - 1}`);
    stroke(pen, '#e6f5f6', 1.8);
  }
}

/** Draws the hull of a boat. `half` is half its length; `bow` and `stern` are the heights of its raised ends. */
function hull(pen: Pen, dye: Dye, half: number, bow = 14, stern = 14) {
  // The left end is the bow, as the vehicles face left. The ends rise to -18 - bow and -18 -
  // stern; with 0 they are level with the deck at y = -18. The flat bottom ends 34 before the
  // tips, so `half` must be greater than 34.
  svg(
    pen,
    `M${-half} ${-18 - bow}C${-half + 8} -20 ${-half + 20} -18 ${-half * 0.4} -18L${half * 0.4} -18C${half - 20} -18 ${half - 8} -20 ${half} ${-18 - stern}C${half - 2} -10 ${half - 18} 0 ${half - 34} 0L${-half + 34} 0C${-half + 18} 0 ${-half + 2} -10 ${-half} ${-18 - bow}Z`,
  );
  body(pen, down(pen, -26, 0, [dye.light, dye.base, dye.deep]));
  svg(pen, `M${-half + 8} -14C${-half + 20} -11 ${half - 20} -11 ${half - 8} -14`);
  stroke(pen, dye.deep, 1.4);
}

/** Draws a man who carries a sedan chair. The pole on his shoulder is at y = -31. */
function bearer(pen: Pen, x: number, tunic: Dye, step = 1) {
  at(pen, x, 0, 1, () => {
    // With a step of 1 or -1 the feet stand in the same two places. The sign only decides which
    // leg is drawn last and so lies in front. The toes point left in both cases.
    for (const foot of [-4 * step, 4 * step]) {
      svg(pen, `M0 -15L${foot} -2L${foot - 2.6} -2`);
      stroke(pen, rim, 5);
      stroke(pen, '#5b4a52', 2.8);
    }
    // The tunic follows the legs and hides their upper ends at y = -15.
    svg(pen, 'M-5 -13C-7 -22 -6 -29 0 -30C6 -29 7 -22 5 -13Z');
    body(pen, down(pen, -30, -13, [tunic.light, tunic.base, tunic.deep]), rim, 1.5);
    svg(pen, 'M-5.4 -18L5.4 -18');
    stroke(pen, gold.light, 1.8);
    disc(pen, 0, -35.5, 5);
    body(pen, '#f7d3b0', rim, 1.4);
    svg(pen, 'M-6 -36.5C-5 -43 5 -43 6 -36.5Z');
    body(pen, '#33282c', rim, 1.2);
  });
}

// ---- the vehicles, in the order of their numbers

const shapes: readonly ((pen: Pen) => void)[] = [
  // Wheelbarrow with two sacks.
  (pen) => {
    sack(pen, -29, -30, 1.15);
    sack(pen, 21, -31, 1.15);
    beam(pen, 'M21 -29L25 -2M29 -31L34 -2');
    wheel(pen, -4, 22, wood, 10);
    // Guard over the wheel. Its curve peaks at y = -48, just above the wheel's top at y = -46, and
    // its middle is at the wheel's x = -4. Move the guard and the wheel together.
    svg(pen, 'M-23 -30C-20 -54 12 -54 15 -30');
    stroke(pen, rim, 6);
    stroke(pen, wood.light, 3.4);
    // The long pole comes last because it passes in front of the wheel and the sacks.
    beam(pen, 'M-47 -26L30 -29L60 -38', wood, 4.6);
    svg(pen, 'M50 -35L61 -38.4');
    stroke(pen, lacquer.bright, 5);
  },
  // Donkey with a cart of hay.
  (pen) => {
    // The hay ends at y = -30 and the cart's side starts at y = -32, so the side, drawn later,
    // hides the lower edge of the hay.
    svg(pen, 'M10 -30C6 -48 22 -56 36 -54C52 -58 66 -46 62 -30Z');
    body(pen, down(pen, -56, -30, [straw.light, straw.base, straw.deep]));
    for (const [x, y] of [
      [18, -38],
      [27, -46],
      [36, -37],
      [45, -47],
      [53, -38],
    ]) {
      svg(pen, `M${x} ${y}L${x + 5} ${y - 5}M${x} ${y}L${x - 4} ${y - 5}`);
      stroke(pen, straw.deep, 1.5);
    }
    svg(pen, 'M24 -31C22 -44 26 -52 29 -54M46 -31C48 -44 46 -52 44 -54');
    stroke(pen, lacquer.base, 2);
    at(pen, -29, 0, 0.95, () => donkey(pen, coats.grey));
    // The shaft follows the donkey because it runs along the near side of the animal.
    beam(pen, 'M-44 -31L8 -29');
    box(pen, 2, -32, 66, 7, 2);
    body(pen, wood.base);
    wheel(pen, 36, 15);
  },
  // Cart with a round green cover.
  (pen) => {
    beam(pen, 'M-52 -21L-50 -1');
    svg(pen, 'M-32 -30C-36 -88 44 -90 42 -30Z');
    body(pen, across(pen, -32, 42, [cloth.light, cloth.base, cloth.deep]));
    for (const path of [
      'M-12 -31C-14 -56 -8 -72 0 -74',
      'M8 -31C8 -56 10 -72 12 -74',
      'M27 -31C30 -52 26 -68 20 -72',
    ]) {
      svg(pen, path);
      stroke(pen, cloth.deep, 1.7);
    }
    // Dark opening at the front of the cover. The red curtain is drawn into it next, so that it
    // seems to hang inside.
    svg(pen, 'M-32 -30C-34 -56 -24 -70 -13 -71C-20 -60 -19 -44 -17 -30Z');
    body(pen, '#4a3a2c', rim, 1.6);
    svg(pen, 'M-24 -66C-18 -58 -28 -44 -31 -40C-34 -52 -30 -62 -24 -66Z');
    body(pen, lacquer.bright, rim, 1.3);
    lantern(pen, -38, -46);
    // Short arm from the cover to the top of the lantern's string at (-38, -53).
    svg(pen, 'M-32 -54L-38 -53');
    stroke(pen, rim, 2);
    box(pen, -38, -32, 86, 8, 2);
    body(pen, wood.base);
    beam(pen, 'M-62 -18L-34 -27', wood, 4.4);
    wheel(pen, 7, 21, wood, 10);
  },
  // Bamboo sedan chair with a sunshade.
  (pen) => {
    // The far pole comes before the chair and is partly hidden by it. The near pole, 5 lower,
    // follows after the seat.
    beam(pen, 'M-58 -31L58 -31', bamboo, 3);
    beam(pen, 'M-17 -28L-19 -1M17 -28L19 -1M-18 -11L18 -11', bamboo, 3);
    beam(pen, 'M-17 -36L-17 -80M18 -36L18 -80', bamboo, 2.6);
    svg(pen, 'M-30 -77C-18 -92 18 -92 31 -77L28 -70C20 -74 14 -70 8 -73C2 -70 -4 -70 -9 -73C-15 -70 -21 -74 -27 -70Z');
    body(pen, down(pen, -90, -70, [straw.light, straw.base, straw.deep]));
    svg(pen, 'M-10 -74L-5 -87M11 -74L6 -87M0 -73L0 -88');
    stroke(pen, straw.deep, 1.3);
    box(pen, -13, -64, 27, 28, 4);
    body(pen, bamboo.light, rim, 1.6);
    within(
      pen,
      () => box(pen, -12, -63, 25, 26, 3),
      () => {
        // The slanting lines move 28 sideways. The first start at x = -40, which is 28 left of the
        // clipped area's edge at x = -12, so the mesh leaves no empty corner on the left.
        for (let x = -40; x < 40; x += 6) {
          svg(pen, `M${x} -64L${x + 28} -36M${x + 28} -64L${x} -36`);
          stroke(pen, bamboo.deep, 1);
        }
      },
    );
    box(pen, -19, -41, 38, 9, 4);
    body(pen, down(pen, -41, -32, [red.light, red.base]));
    beam(pen, 'M-66 -26L66 -26', bamboo, 4);
    for (const x of [-48, -30, 30, 48]) {
      svg(pen, `M${x} -28.5L${x} -23.5`);
      stroke(pen, bamboo.deep, 1.6);
    }
  },
  // Ox with a cart that has a straw roof.
  (pen) => {
    at(pen, -27, 0, 1.05, () => ox(pen, coats.bay));
    cabin(pen, 10, -54, 48, 30, wood);
    // The roof's lower edge hangs below the cabin's top at y = -54, so the roof must follow the
    // cabin.
    svg(
      pen,
      'M2 -50C14 -58 22 -78 34 -80C46 -78 54 -58 66 -50C62 -45 56 -49 52 -45C46 -49 40 -45 34 -48C28 -45 22 -49 16 -45C12 -49 6 -45 2 -50Z',
    );
    body(pen, down(pen, -80, -46, [straw.light, straw.base, straw.deep]));
    svg(pen, 'M24 -68L17 -51M32 -72L29 -52M38 -72L41 -52M45 -68L52 -51');
    stroke(pen, straw.deep, 1.4);
    beam(pen, 'M-46 -31L12 -28', wood, 4);
    wheel(pen, 34, 19, wood, 12);
  },
  // River boat with a roof of black mats.
  (pen) => {
    beam(pen, 'M38 -50L66 -4', wood, 3);
    // The hull follows the oar and hides the part that passes behind it. `water` is drawn at the
    // very end.
    hull(pen, { deep: '#3b2a22', base: '#6b4a35', light: '#a37a58' }, 64, 9, 12);
    svg(pen, 'M-36 -19C-36 -56 34 -56 34 -19Z');
    body(pen, down(pen, -48, -18, ['#7a7068', '#453d38', '#2c2624']));
    // Second mat, pushed over the first. It comes later so that its curved front edge lies on top.
    svg(pen, 'M-15 -20C-15 -58 55 -54 50 -19L33 -19C34 -38 16 -48 -3 -47Z');
    body(pen, down(pen, -50, -18, ['#8d8276', '#544a43', '#332b28']));
    for (const x of [-27, -15, -2, 12, 24]) {
      svg(pen, `M${x} -21C${x - 1} -32 ${x + 1} -39 ${x + 3} -43`);
      stroke(pen, '#a89c8d', 1.2);
    }
    svg(pen, 'M-36 -32L34 -32');
    stroke(pen, '#a89c8d', 1.2);
    svg(pen, 'M-46 -20L-46 -44');
    stroke(pen, rim, 3);
    lantern(pen, -46, -40);
    water(pen, 62);
  },
  // Camel with luggage and a bell.
  (pen) => {
    camel(pen, coats.sand);
    // The load is built from the back of the camel upwards: blanket, fringe, chest, and at last
    // the roll on the chest's top edge.
    svg(pen, 'M-11 -57C-5 -51 0 -51 7 -57L16 -30C4 -25 -10 -25 -19 -30Z');
    body(pen, down(pen, -57, -28, [red.light, red.base, red.deep]), gold.deep, 1.8);
    svg(pen, 'M-16 -33C-8 -28 4 -28 13 -33');
    stroke(pen, gold.light, 2);
    for (const x of [-15, -6, 3, 12]) tassel(pen, x, -29, 8, gold.base);
    box(pen, -13, -51, 23, 18, 2);
    body(pen, down(pen, -51, -33, [wood.light, wood.base]));
    svg(pen, 'M-7 -51L-7 -33M4 -51L4 -33');
    stroke(pen, gold.base, 2);
    // The roll is drawn around its own centre, so its straps are symmetrical about x = 0 and it
    // can be moved as one piece.
    at(pen, -2, -57, 1, () => {
      disc(pen, 0, 0, 13, 6);
      body(pen, cloth.base, rim, 1.6);
      svg(pen, 'M-6 -5L-6 5M6 -5L6 5');
      stroke(pen, gold.light, 1.6);
    });
  },
  // Horse with a small carriage that has a folding hood.
  (pen) => {
    at(pen, -22, 0, 0.98, () => horse(pen, coats.brown));
    svg(pen, 'M24 -62C26 -86 64 -86 70 -56L62 -30L56 -34C60 -46 50 -60 24 -62Z');
    body(pen, across(pen, 24, 70, [jade.light, jade.base, jade.deep]));
    svg(pen, 'M38 -79C48 -72 58 -56 59 -36M54 -78C62 -68 66 -56 63 -38');
    stroke(pen, jade.deep, 1.5);
    // The seat follows the hood, whose lower end it hides. The wheel then covers the lower part of
    // the seat.
    svg(pen, 'M16 -48L20 -28L62 -28L62 -46C50 -50 48 -40 38 -38L24 -38L21 -49Z');
    body(pen, down(pen, -50, -28, [red.light, red.base, red.deep]));
    beam(pen, 'M-37 -32L20 -29', wood, 3.2);
    wheel(pen, 42, 19, wood, 12);
  },
  // Sedan chair for a bride.
  (pen) => {
    // The pole comes before the cabin, so only its two ends stay visible, as if it passed behind.
    beam(pen, 'M-62 -34L62 -34', red, 4);
    for (const x of [-24, 24]) beam(pen, `M${x} -10L${x} -1`, red, 4);
    cabin(pen, -28, -66, 56, 58, red);
    // This curtain hides the lattice window that `cabin` has drawn. The window spans about x =
    // -13.4 to 13.4 and y = -55.6 to -26.6, so the curtain must stay larger than that.
    svg(pen, 'M-15 -57L15 -57L15 -14L-15 -14Z');
    body(pen, across(pen, -15, 15, [red.base, red.light, red.base]), gold.base, 2);
    // The font must be registered under the name `fz` before this is drawn. The size is in the
    // vehicle's units and grows with the vehicle.
    pen.font = '24px fz';
    // Centres the character on (0, -30) in both directions, so it needs no correction for its own
    // size.
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillStyle = gold.light;
    pen.fillText('囍', 0, -30);
    eaves(pen, 0, -63, 80, 26, red);
    svg(pen, 'M-36 -63C-26 -52 -14 -52 0 -60C14 -52 26 -52 36 -63');
    stroke(pen, gold.deep, 5);
    stroke(pen, '#f2657a', 3.2);
    blossom(pen, 0, -63, 10, '#f58a97', gold.light);
    for (const x of [-36, 36]) tassel(pen, x, -62, 24, gold.base, lacquer.bright);
  },
  // Two dogs with a sledge.
  (pen) => {
    svg(pen, 'M-70 2C-40 -7 -10 2 20 -3C44 -6 62 -2 72 3C50 8 -48 8 -70 2Z');
    fill(pen, '#ffffff');
    // The dog farther away stands 4 higher and comes first, so that the nearer one can cover it.
    at(pen, -13, -4, 1.15, () => dog(pen, coats.grey));
    at(pen, -42, 0, 1.25, () => dog(pen, coats.white));
    svg(pen, 'M-40 -27C-20 -22 -6 -20 12 -18');
    stroke(pen, '#7a4a2a', 2);
    beam(pen, 'M24 -18L24 -4M44 -18L44 -4M58 -18L58 -4');
    beam(pen, 'M66 -3L14 -3C0 -3 -2 -20 10 -24', wood, 4);
    svg(pen, 'M10 -18L14 -30C26 -26 40 -28 50 -52L66 -54L64 -18Z');
    body(pen, down(pen, -54, -18, ['#a8c2d6', '#5f86ad', '#34557c']));
    svg(
      pen,
      'M10 -29C14 -36 20 -31 25 -33C31 -35 36 -36 40 -44C42 -52 46 -58 52 -57C58 -62 68 -60 69 -54C72 -48 66 -44 60 -46C54 -46 54 -38 48 -32C42 -24 34 -26 29 -23C22 -20 8 -22 10 -29Z',
    );
    body(pen, '#fffaf2', silver.deep, 1.6);
    for (const [x, y] of [
      [-56, -54],
      [-18, -60],
      [16, -62],
    ])
      around(pen, x, y, 6, () => {
        // One arm of a snowflake with its two side points; `around` repeats it six times.
        svg(pen, 'M0 0L0 -6M-2 -4L0 -2.6L2 -4');
        stroke(pen, '#8fc2e6', 1.8);
      });
  },
  // Pleasure boat with two pavilions.
  (pen) => {
    // The pillars come first: the roofs cover their upper ends and the hull their feet at y = -18.
    for (const x of [-38, -14, 8, 24, 40]) {
      svg(pen, `M${x} -18L${x} -48`);
      stroke(pen, rim, 4.6);
      stroke(pen, lacquer.bright, 2.8);
    }
    box(pen, -36, -30, 76, 11, 1);
    fill(pen, '#fbe3ad');
    lattice(pen, -36, -30, 76, 11, 7, lacquer.base, 1);
    cabin(pen, 8, -66, 32, 20, red);
    eaves(pen, -26, -46, 48, 18, jade);
    // The wide lower roof has no knob because the upper roof stands on it. Its ridge at y = -54
    // lies behind the upper storey's eave.
    eaves(pen, 24, -44, 56, 10, jade, false);
    eaves(pen, 24, -63, 50, 20, jade);
    hull(pen, red, 66, 16, 18);
    svg(pen, 'M-58 -19C-40 -14 40 -14 58 -20');
    stroke(pen, gold.light, 2.2);
    for (const x of [-50, 52]) lantern(pen, x, -37);
    water(pen, 62);
  },
  // White horse with a carriage on red wheels.
  (pen) => {
    at(pen, -28, 0, 0.98, () => horse(pen, coats.white, lacquer.base, lacquer.bright));
    cabin(pen, 8, -66, 54, 44, blue);
    eaves(pen, 35, -63, 74, 26);
    lantern(pen, 2, -56);
    box(pen, 0, -27, 70, 6, 2);
    body(pen, goldDye.base);
    beam(pen, 'M-43 -31L4 -25', red, 3.4);
    wheel(pen, 17, 13, red, 10);
    wheel(pen, 53, 13, red, 10);
  },
  // Large sedan chair with eight bearers.
  (pen) => {
    // Far row of four bearers, 5 to the right of the listed x, 5 higher and a little smaller. The
    // cabin is drawn over this row, and the near row comes after the cabin.
    for (const [index, x] of [-54, -37, 37, 54].entries())
      at(pen, x + 5, -5, 0.94, () => bearer(pen, 0, plum, index % 2 ? 1 : -1));
    beam(pen, 'M-68 -33L68 -33', goldDye, 2.4);
    cabin(pen, -25, -66, 50, 56, plum);
    box(pen, -29, -14, 58, 6, 2);
    body(pen, goldDye.base);
    eaves(pen, 0, -63, 76, 16, goldDye, false);
    eaves(pen, 0, -75, 50, 20);
    for (const x of [-33, 33]) tassel(pen, x, -63, 14, lacquer.bright);
    // The sign of the step is the opposite of that in the far row, so the two rows don't march
    // with the same leg in front.
    for (const [index, x] of [-59, -42, 32, 49].entries()) bearer(pen, x + 5, red, index % 2 ? -1 : 1);
    // The near pole comes last because it lies on the shoulders of the near row.
    beam(pen, 'M-70 -29L70 -29', goldDye, 3.4);
  },
  // Tower with three floors, on wheels.
  (pen) => {
    // The floors are drawn from the bottom up. The second cabin reaches down to y = -51 and so
    // covers the ridge of the first roof at y = -59. Drawn the other way round, the lower roofs
    // would cut into the cabins above.
    cabin(pen, -32, -46, 64, 30, red);
    eaves(pen, 0, -44, 94, 15, jade, false);
    cabin(pen, -23, -73, 46, 22, red);
    eaves(pen, 0, -71, 74, 14, jade, false);
    cabin(pen, -14, -95, 28, 18, red);
    eaves(pen, 0, -93, 52, 18, jade);
    for (const x of [-40, 40]) lantern(pen, x, -41);
    box(pen, -38, -22, 76, 6, 2);
    body(pen, goldDye.base);
    for (const x of [-26, 0, 26]) wheel(pen, x, 10, goldDye, 8);
  },
  // White elephant with a pavilion on its back.
  (pen) => {
    elephant(pen, coats.ivory);
    for (const x of [-7, 22]) {
      svg(pen, `M${x} -64L${x} -88`);
      stroke(pen, rim, 4.4);
      stroke(pen, gold.base, 2.6);
    }
    // The blanket follows the two posts and hides their feet at y = -64. The floor and the roof
    // are added later, over the posts.
    svg(pen, 'M-12 -65C0 -69 16 -69 27 -63L33 -33C18 -26 0 -26 -11 -32Z');
    body(pen, down(pen, -68, -28, [red.light, red.base, red.deep]), gold.deep, 2);
    svg(pen, 'M-8 -37C2 -32 18 -32 28 -38');
    stroke(pen, gold.light, 2.2);
    blossom(pen, 9, -49, 8, gold.light, lacquer.bright);
    for (const x of [-8, 3, 14, 25]) tassel(pen, x, -31, 9, gold.base);
    box(pen, -12, -75, 40, 10, 3);
    body(pen, down(pen, -75, -65, [goldDye.light, goldDye.base]));
    eaves(pen, 8, -86, 54, 20, red);
    svg(pen, 'M-44 -60C-38 -64 -32 -64 -28 -62');
    stroke(pen, gold.deep, 5);
    stroke(pen, gold.light, 3);
    disc(pen, -40, -62, 2.6);
    body(pen, lacquer.bright, gold.deep, 1);
  },
  // Four horses with a golden carriage.
  (pen) => {
    // Each horse stands 9 further left and 4 lower than the one before: x = 0, -9, -18, -27 and y
    // = -12, -8, -4, 0. The last one is the nearest and hides most of the others, so it alone gets
    // the red colour.
    for (const [index, coat] of [coats.black, coats.bay, coats.brown, coats.white].entries())
      at(pen, 0 - index * 9, -12 + index * 4, 0.88, () =>
        horse(pen, coat, gold.base, index === 3 ? lacquer.bright : undefined),
      );
    for (const x of [64, 70]) {
      svg(pen, `M60 -34L${x} -92`);
      stroke(pen, rim, 2.6);
    }
    svg(pen, 'M64 -92L84 -86L72 -80L82 -72L68 -70Z');
    body(pen, lacquer.bright, gold.deep, 1.5);
    cabin(pen, 18, -62, 44, 38, goldDye);
    // The canopy's wavy lower edge hangs over the top of the cabin, which must therefore be drawn
    // first.
    svg(
      pen,
      'M8 -60C12 -92 68 -92 72 -60C66 -55 60 -59 56 -55C50 -59 46 -55 40 -58C34 -55 30 -59 24 -55C20 -59 14 -55 8 -60Z',
    );
    body(pen, down(pen, -84, -56, [red.light, red.base, red.deep]), gold.deep, 2);
    svg(pen, 'M26 -60C26 -72 32 -80 40 -83C48 -80 54 -72 54 -60');
    stroke(pen, gold.light, 1.5);
    disc(pen, 40, -86, 4.4);
    body(pen, gold.light);
    beam(pen, 'M-41 -28L22 -27', goldDye, 3);
    wheel(pen, 42, 18, goldDye, 12);
  },
  // Boat in the shape of a dragon, with a sail.
  (pen) => {
    beam(pen, 'M10 -18L10 -98', wood, 3.6);
    svg(pen, 'M12 -95C40 -88 52 -60 46 -30L12 -30Z');
    body(pen, across(pen, 12, 50, ['#fff0c4', '#f2a25a', '#c94a2d']));
    svg(pen, 'M12 -79L39 -76M12 -63L47 -60M12 -46L48 -45');
    stroke(pen, gold.deep, 1.7);
    svg(pen, 'M8 -90C-8 -82 -16 -60 -14 -34L8 -32Z');
    body(pen, across(pen, -16, 8, ['#f9c77c', '#e8743c']));
    svg(pen, 'M10 -98L-8 -102L-2 -97L-8 -92L10 -92');
    body(pen, lacquer.bright, rim, 1.3);
    // The dragon's tail.
    svg(pen, 'M50 -20C66 -24 70 -42 62 -56C72 -54 76 -46 76 -38C78 -22 66 -6 52 -6Z');
    body(pen, down(pen, -56, -6, [jade.light, jade.base]), rim);
    svg(pen, 'M62 -56C58 -62 62 -68 68 -70C67 -64 72 -64 76 -66C74 -58 70 -54 66 -53Z');
    body(pen, goldDye.base, rim, 1.4);
    // The bow and stern are 0 because the dragon's neck and tail take the place of raised ends.
    // The tail comes before the hull and the neck after it.
    hull(pen, jade, 60, 0, 0);
    // Row of scales. Each arc is 12 wide, the same as the step, so neighbours touch. The seven
    // arcs are centred on x = -34 to 38.
    for (let x = -34; x <= 40; x += 12) {
      svg(pen, `M${x - 6} -13C${x - 5} -5 ${x + 5} -5 ${x + 6} -13`);
      stroke(pen, jade.light, 1.5);
    }
    // The dragon's neck, mane and head.
    svg(pen, 'M-32 -18C-42 -26 -40 -38 -46 -46L-60 -44C-58 -32 -66 -22 -56 -10C-50 -4 -38 -6 -32 -18Z');
    body(pen, down(pen, -46, -6, [jade.base, jade.base, jade.deep]));
    // The mane lies over the neck, and the head, drawn next, over the front of the mane. The eye
    // must follow the head.
    svg(
      pen,
      'M-42 -58C-30 -60 -30 -50 -34 -48C-28 -46 -30 -38 -35 -38C-30 -34 -32 -28 -37 -28C-40 -36 -42 -46 -48 -52Z',
    );
    body(pen, '#f0a03c', rim, 1.5);
    svg(
      pen,
      'M-42 -60C-52 -68 -62 -62 -66 -56C-74 -56 -80 -52 -80 -47C-76 -44 -70 -45 -66 -46L-78 -41C-74 -36 -60 -38 -54 -42C-46 -44 -40 -50 -42 -60Z',
    );
    body(pen, down(pen, -66, -38, [jade.light, jade.base]), rim);
    svg(pen, 'M-50 -63C-46 -70 -40 -70 -34 -76M-44 -68C-40 -67 -38 -66 -34 -67');
    stroke(pen, gold.deep, 4);
    stroke(pen, gold.light, 2.2);
    svg(pen, 'M-78 -50C-84 -54 -84 -60 -80 -64');
    stroke(pen, gold.base, 2);
    disc(pen, -59, -55, 3.4);
    body(pen, '#fffbe8', rim, 1.2);
    disc(pen, -60, -55, 1.5);
    fill(pen, rim);
    water(pen, 66);
  },
  // Carriage in the shape of a peacock.
  (pen) => {
    for (let feather = 0; feather < 11; feather++)
      at(pen, 10, -26, 1, () => {
        // The angles run from -1.25 to 1.25 radians in steps of 0.25, so the sixth feather stands
        // upright. Each feather has its own `at` call, so its turn counts from upright and not
        // from the feather before.
        pen.rotate(-1.25 + feather * 0.25);
        svg(pen, 'M-2 0C-11 -38 -9 -64 0 -68C9 -64 11 -38 2 0Z');
        // Even and odd feathers differ in colour, because they overlap and would otherwise merge.
        body(pen, down(pen, -68, 0, feather % 2 ? ['#6cc5b4', '#2f8f8a'] : ['#79a5dc', '#3f6fb0']), '#1d4a5c', 1.4);
        disc(pen, 0, -56, 5.6, 6.6);
        fill(pen, gold.light);
        disc(pen, 0, -55, 3.2, 3.8);
        fill(pen, '#23407a');
      });
    svg(pen, 'M-14 -48C-10 -60 30 -60 36 -48L34 -28L-12 -28Z');
    body(pen, down(pen, -58, -28, ['#f8d4c8', '#e3968a', '#a8504a']), gold.deep, 2);
    svg(
      pen,
      'M-32 -22C-44 -34 -34 -46 -40 -60C-42 -68 -54 -68 -54 -59C-50 -50 -56 -40 -50 -28C-44 -18 -36 -16 -28 -16Z',
    );
    body(pen, across(pen, -56, -30, ['#7fb4ea', '#3f7fc0', '#285a98']), '#1d4a5c', 1.8);
    svg(pen, 'M-53 -62L-64 -58L-53 -56Z');
    body(pen, goldDye.base, rim, 1.3);
    for (const x of [-53, -47, -41]) {
      svg(pen, `M-47 -66L${x} -76`);
      stroke(pen, '#1d4a5c', 1.3);
      disc(pen, x, -77, 2.2);
      body(pen, '#6cc5b4', '#1d4a5c', 0.9);
    }
    disc(pen, -49, -60, 2);
    fill(pen, '#ffffff');
    disc(pen, -49.5, -60, 1.1);
    fill(pen, '#231512');
    // The carriage's body comes after the feathers and hides the point (10, -26) from which they
    // all spread.
    svg(pen, 'M-40 -34C-24 -24 30 -24 52 -40C52 -22 44 -12 30 -12L-20 -12C-32 -12 -40 -20 -40 -34Z');
    body(pen, down(pen, -38, -12, [plum.light, plum.base, plum.deep]), gold.deep, 2);
    svg(pen, 'M-32 -26C-16 -18 26 -18 46 -30');
    stroke(pen, gold.light, 2);
    for (const x of [-18, 30]) wheel(pen, x, 12, goldDye, 8);
  },
  // White stag with a carriage on clouds.
  (pen) => {
    at(pen, -27, -8, 0.94, () => stag(pen, coats.white, goldDye, '#7fb0d8'));
    cabin(pen, 8, -74, 50, 44, { deep: '#5d7fb0', base: '#a9c8ea', light: '#ffffff' });
    eaves(pen, 33, -71, 74, 28, sky);
    for (const x of [0, 66]) tassel(pen, x, -71, 18, '#7fb0d8');
    beam(pen, 'M-42 -37L8 -33', goldDye, 3);
    box(pen, 2, -34, 62, 6, 2);
    body(pen, goldDye.base);
    // The clouds come last, to cover the feet of the stag and the underside of the carriage. The
    // gradient depends on the cloud's size: a cloud of 50 at y = -2 shades from y = -22 to -2.
    for (const [x, y, size] of [
      [50, -2, 50],
      [-48, 2, 50],
      [14, 3, 66],
    ])
      cloud(pen, x, y, size, down(pen, y - size * 0.4, y, ['#ffffff', '#d8ebf7']), '#8fb6d6');
    shine(pen, 2, -104, 6);
    shine(pen, -66, -92, 4);
  },
  // Sedan chair on clouds, with a phoenix on its roof.
  (pen) => {
    // Two layers of plumage. The orange one is smaller and comes second, so the red one remains
    // visible around it.
    for (const [path, paint] of [
      ['M4 -82C34 -84 56 -70 60 -44C62 -34 56 -26 50 -30C54 -50 36 -70 4 -74Z', '#d8402a'],
      ['M4 -80C26 -80 42 -66 45 -46C46 -38 41 -34 38 -38C38 -54 26 -68 4 -72Z', '#f5a53a'],
    ])
      bothSides(pen, 0, () => {
        svg(pen, path);
        body(pen, paint, '#7a1c12', 1.5);
      });
    beam(pen, 'M-66 -24L66 -24', goldDye, 4);
    cabin(pen, -27, -62, 54, 44, red);
    box(pen, -32, -21, 64, 7, 2);
    body(pen, goldDye.base);
    eaves(pen, 0, -59, 84, 22, goldDye, false);
    for (const x of [-37, 37]) tassel(pen, x, -59, 24, lacquer.bright);
    // The wings follow the roof and stand in front of it. Their inner ends near x = 3 are hidden
    // by the bird's body, which is drawn next.
    bothSides(pen, 0, () => {
      svg(
        pen,
        'M3 -84C16 -110 42 -116 62 -108C54 -106 54 -102 58 -98C48 -100 46 -96 49 -91C40 -94 36 -90 38 -85C28 -88 14 -82 4 -76Z',
      );
      body(pen, across(pen, 4, 60, ['#fff0b0', '#f5a53a', '#d8402a']), '#7a1c12', 1.6);
      svg(pen, 'M14 -90C24 -100 36 -104 48 -104M14 -85C22 -91 30 -94 40 -95');
      stroke(pen, '#d8402a', 1.3);
    });
    svg(pen, 'M-9 -76C-12 -92 -7 -108 -1 -111C7 -112 9 -104 7 -98C12 -90 11 -82 9 -76C4 -73 -4 -73 -9 -76Z');
    body(pen, down(pen, -111, -74, ['#ffe08a', '#f5a53a', '#d8402a']), '#7a1c12', 1.6);
    svg(pen, 'M-4 -108L-14 -104L-4 -102Z');
    body(pen, gold.light, rim, 1.2);
    svg(pen, 'M0 -111C-2 -120 4 -122 3 -112M4 -110C6 -118 12 -118 7 -108');
    body(pen, lacquer.bright, '#7a1c12', 1.2);
    disc(pen, 0, -105.5, 1.5);
    fill(pen, '#231512');
    for (const [x, y, size] of [
      [-34, 0, 46],
      [32, 0, 46],
      [-2, 4, 60],
    ])
      cloud(pen, x, y, size, down(pen, y - size * 0.4, y, ['#ffffff', '#fbe0ac']), '#dd9a45');
  },
];

// ---- scaling vehicles to fit their picture

interface Extent {
  /**
   * Counted from the vehicle's own origin and not from the corner of the trial canvas, so it is
   * usually negative.
   */
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Half the width of the canvas on which a vehicle is measured. */
const REACH = 160;
/**
 * If a vehicle doesn't fill the height of its picture, this share of the empty space is below the vehicle, and the rest
 * above it.
 */
const LOW = 0.34;
/**
 * Measuring needs a whole drawing and a look at every pixel, so the result is kept for each index.
 * This works because a shape gets nothing but the pen and must look the same each time.
 */
const extents = new Map<number, Extent>();

/** Returns the area that a vehicle covers. It is measured on a trial drawing, so that no part is cut off later. */
function extentOf(index: number): Extent {
  const known = extents.get(index);
  if (known) return known;
  const trial = createCanvas(2 * REACH, 2 * REACH).getContext('2d');
  // Puts the origin at (160, 240) on a canvas of 320 × 320. That leaves 240 units above the
  // ground, 80 below it and 160 on both sides. Parts beyond these limits are not measured.
  trial.translate(REACH, 1.5 * REACH);
  // Round ends make lines longer. `vehicle` sets the same style, and the two must agree or the
  // measured area is wrong.
  trial.lineCap = trial.lineJoin = 'round';
  shapes[index](trial);
  const { data } = trial.getImageData(0, 0, 2 * REACH, 2 * REACH);
  // The limits start reversed, so the first visible pixel sets all four. A shape that draws
  // nothing would leave a width of -320.
  let [left, top, right, bottom] = [2 * REACH, 2 * REACH, 0, 0];
  // Each pixel has four bytes, and the fourth is its opacity. The loop visits only those, and
  // pixels that are fully transparent don't count.
  for (let at = 3; at < data.length; at += 4) {
    if (!data[at]) continue;
    // Turns the byte's position into a pixel. For at = 1283 the pixel number is 320, which gives x
    // = 0 and y = 1.
    const [x, y] = [((at - 3) / 4) % (2 * REACH), Math.floor(at / 4 / (2 * REACH))];
    left = Math.min(left, x);
    // The right and lower limits lie just after the last pixel. Pixels 10 to 19 give left = 10,
    // right = 20 and a width of 10.
    right = Math.max(right, x + 1);
    top = Math.min(top, y);
    bottom = Math.max(bottom, y + 1);
  }
  // Takes the shift of the origin off again: a left limit at pixel 60 becomes -100.
  const extent = { left: left - REACH, top: top - 1.5 * REACH, width: right - left, height: bottom - top };
  extents.set(index, extent);
  return extent;
}

/** Draws the vehicle whose number is at the end of `look`. If there is no such vehicle, draws one chosen by chance. */
function vehicle(pen: Pen, { width, height, look, chance }: Job) {
  // Without digits at the end this is NaN.
  const number = Number(/\d+$/.exec(look)?.[0]);
  // Numbers start at 1, so `look` ending in 12 gives index 11. NaN, 0 and numbers above the length
  // of `shapes` find no entry and lead to the choice by chance.
  const index = shapes[number - 1] ? number - 1 : Math.floor(chance() * shapes.length);
  const extent = extentOf(index);
  // The smaller factor wins, so the proportions stay and both limits hold. In a picture of 200 ×
  // 200, an extent of 100 × 80 allows 1.9 and 2.2, and gets 1.9.
  const size = Math.min((width * 0.95) / extent.width, (height * 0.88) / extent.height);
  // Height that stays empty: 200 - 80 * 1.9 = 48 in the same example, of which 16.32 goes below
  // the vehicle.
  const above = height - extent.height * size;
  // Places the middle of the measured area at the middle of the picture, and its lower edge above
  // the share of empty space. These are pixels of the picture, so the shift must come before the
  // scaling.
  pen.translate(
    width / 2 - (extent.left + extent.width / 2) * size,
    height - (extent.top + extent.height) * size - above * LOW,
  );
  pen.scale(size, size);
  pen.lineCap = pen.lineJoin = 'round';
  // Shadow on the ground line, drawn first so that the vehicle stands on it. It isn't part of the
  // measured area; it is 92% as wide as the vehicle.
  disc(pen, extent.left + extent.width / 2, 0, extent.width * 0.46, 4);
  fill(pen, '#2a120a33');
  shapes[index](pen);
}

// ---- parts of vehicles that can have inscriptions (bonuses), in a square of 80 × 80

const parts: Record<string, (pen: Pen) => void> = {
  // Here and in the next entry, the inner call reaches the drawing function of the same name above
  // and not this key.
  wheel: (pen) => wheel(pen, 0, 34, red, 10),
  cabin: (pen) => {
    cabin(pen, -25, -44, 50, 42, blue);
    eaves(pen, 0, -42, 74, 26);
  },
  // Two long beams, joined by three short ones.
  frame: (pen) => {
    // The short beams come first, so that the two long ones cross over them near their ends.
    for (const x of [-12, 8, 28]) beam(pen, `M${x} -54L${x} -18`);
    for (const y of [-50, -22]) beam(pen, `M-36 ${y}L36 ${y}`, red, 6);
    for (const y of [-50, -22]) {
      disc(pen, -36, y, 4.5);
      body(pen, gold.light, rim, 1.4);
    }
  },
  axle: (pen) => {
    beam(pen, 'M-34 -36L34 -36', wood, 8);
    for (const x of [-23, 23]) {
      // The discs are seen from the side, as upright boxes 12 wide around x = -23 and 23. They
      // follow the beam and cover it.
      box(pen, x - 6, -58, 12, 44, 4);
      body(pen, across(pen, x - 6, x + 6, [goldDye.light, goldDye.base, goldDye.deep]));
    }
    box(pen, -9, -43, 18, 14, 3);
    body(pen, red.base);
  },
};

function vehiclePart(pen: Pen, { width, height, look }: Job) {
  // The origin is in the middle, 5% above the lower edge, so a part has 76 of the 80 units above y
  // = 0. The wheel needs about 73.5 with its outline.
  pen.translate(width / 2, height * 0.95);
  // Width and height are scaled separately, so a picture that isn't square stretches the part.
  pen.scale(width / 80, height / 80);
  pen.lineCap = pen.lineJoin = 'round';
  // `look` must be one of the keys of `parts`. There is no choice by chance here, and another
  // value throws.
  parts[look](pen);
}

/**
 * Both painters move and scale the pen and leave it so, which means that a pen used again
 * afterwards must first be reset.
 */
export const vehicles = { vehicle, vehiclePart };
