/** Placeholder pictures for the wish tree and the magpie tree, where players win clothes. Drawn by code. */
import { blossom, leaf, tassel } from '../brush/ornaments';
import { gold, ink, jade, lacquer } from '../brush/palette';
import { across, aside, box, disc, down, faded, fill, type Job, type Pen, round, stroke, svg } from '../brush/pen';
import type { Chance } from '../brush/random';

/**
 * The coordinates in this drawing are for a square of this size, and `wishingTree` scales that
 * square to the picture.
 */
const SIZE = 600;
/** Clusters of blossoms behind the trunk: x, y, size, and an index in `shades`. */
const behind = [
  [128, 250, 92, 2],
  [478, 246, 94, 2],
  [300, 128, 104, 2],
  [206, 168, 92, 2],
  [400, 160, 94, 2],
] as const;
/** Clusters of blossoms in front of the trunk: x, y, size, and an index in `shades`. */
const before = [
  [92, 306, 68, 1],
  [512, 302, 70, 1],
  [186, 268, 82, 1],
  [420, 264, 84, 1],
  [300, 230, 92, 1],
  [236, 128, 66, 0],
  [372, 126, 68, 0],
  [304, 84, 58, 0],
  [148, 214, 56, 0],
  [462, 208, 58, 0],
] as const;
/**
 * A higher index is darker, which puts the clusters behind the trunk in shadow. Within a row the
 * colours run from light to dark, and `head` also takes the first two for its single flowers.
 */
const shades = [
  ['#ffeef0', '#fbc6cd', '#ee9bab'],
  ['#fde0e4', '#f4aab7', '#dc7f95'],
  ['#eeaab6', '#d5798f', '#b25873'],
];

function head(pen: Pen, chance: Chance, [x, y, size, shade]: readonly [number, number, number, number]) {
  const colors = shades[shade];
  for (let puff = 0; puff < 11; puff++) {
    // Eleven puffs stand at equal angles on a ring that is flattened to 78% of its width, which
    // gives the cluster a bumpy outline.
    const turn = (puff / 11) * Math.PI * 2;
    const reach = size * chance.between(0.5, 0.64);
    disc(pen, x + Math.cos(turn) * reach, y + Math.sin(turn) * reach * 0.78, size * chance.between(0.36, 0.46));
    // The gradient is placed relative to the cluster, not to the puff, so the puffs look like one
    // mass lit from the upper left.
    fill(pen, round(pen, x - size * 0.3, y - size * 0.5, size * 1.6, colors));
  }
  // The puffs reach inward only to between 4% and 28% of `size` from the middle at the sides, so
  // this disc closes the hole in the ring.
  disc(pen, x, y, size * 0.8, size * 0.66);
  fill(pen, round(pen, x - size * 0.3, y - size * 0.5, size * 1.6, colors));
  // The number of flowers grows with the cluster: a size of 56 gives 35 and a size of 104 gives
  // 64.
  const count = Math.round(size * 0.62);
  for (let flower = 0; flower < count; flower++) {
    const turn = chance() * Math.PI * 2;
    // The square root spreads the flowers evenly over the area. Without it they would crowd in the
    // middle, since half of them would fall within half the radius instead of a quarter.
    const reach = Math.sqrt(chance()) * size * 0.98;
    const [fx, fy] = [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach * 0.8];
    // The light falls on the tree from the upper left.
    const isLit = fx - x + (fy - y) * 1.4 < size * 0.1;
    // About one in seven is a leaf, turned at any angle, as 6.3 is roughly a full turn. For a
    // cluster of size 100, a flower 30 to the right and 30 up gives 30 - 42 = -12, which is below
    // 10, so it gets the light colour.
    if (chance() < 0.14) leaf(pen, fx, fy, chance.between(9, 15), chance() * 6.3, '#8fb56a');
    else blossom(pen, fx, fy, chance.between(5, 10), isLit ? colors[0] : faded(colors[1], 0.9), gold.light);
  }
}

const bark = ['#8a5d3c', '#6d4429', '#4c2d1b'];

function trunk(pen: Pen) {
  svg(
    pen,
    'M276 560C290 500 280 446 246 398C214 352 168 326 132 296L146 284C190 306 238 330 270 366C276 330 262 280 232 236L248 228C284 266 302 300 306 344C320 296 352 262 392 228L404 242C370 276 346 316 340 366C372 332 420 314 462 286L474 300C440 330 394 352 364 400C338 446 330 502 342 558C356 574 384 574 414 588C378 588 352 582 334 584C326 588 322 592 314 596C306 590 300 586 292 586C274 584 238 592 202 590C226 574 262 576 276 560Z',
  );
  // The gradient covers only the width around the trunk. Branches that reach beyond 210 or 410
  // keep its first or last colour.
  fill(pen, across(pen, 210, 410, bark));
  stroke(pen, '#3a2113', 2);
  for (const line of [
    'M294 566C306 500 296 440 272 396',
    'M314 572C320 500 314 440 308 380',
    'M328 556C318 500 330 440 346 404',
    'M250 380C226 350 190 326 160 306',
    'M372 372C400 340 430 322 456 304',
  ]) {
    svg(pen, line);
    stroke(pen, '#2f1a0f66', 3);
  }
  disc(pen, 302, 462, 9, 14, 0.2);
  fill(pen, '#2a170d');
}

/** Draws grass and a few stones at the foot of the tree. */
function knoll(pen: Pen, chance: Chance) {
  disc(pen, 304, 586, 236, 14);
  fill(pen, round(pen, 304, 586, 236, ['#1d2a2266', '#1d2a2200']));
  svg(pen, 'M106 588C130 560 206 548 304 548C404 548 478 560 502 588C440 600 168 600 106 588Z');
  fill(pen, down(pen, 548, 598, ['#a9cb7e', '#7fa95f', '#567f4c']));
  for (let tuft = 0; tuft < 90; tuft++) {
    const x = chance.between(126, 482);
    // Tufts start lower toward the sides to follow the curve of the mound: the base is 556 at x
    // 304 and 576 at x 126 or 482, before the random part.
    const y = 556 + (Math.abs(x - 304) / 178) ** 2 * 20 + chance.between(0, 16);
    svg(pen, `M${x} ${y}L${x + chance.between(-4, 4)} ${y - chance.between(6, 13)}`);
    stroke(pen, chance() < 0.5 ? '#c9e09c' : '#4f7a44', 1.6);
  }
  for (const [x, y, size] of [
    [176, 580, 17],
    [200, 586, 10],
    [436, 580, 15],
  ]) {
    disc(pen, x, y, size, size * 0.6);
    fill(pen, down(pen, y - size, y + size, ['#e4ddd0', '#a79f92', '#776f66']));
  }
}

/** Threads on which strips of paper and jade rings hang: x, y and length. */
const threads = [
  [76, 346, 36],
  [122, 336, 82],
  [170, 330, 36],
  [214, 330, 104],
  [396, 330, 100],
  [440, 330, 38],
  [488, 336, 84],
  [532, 346, 34],
] as const;

/** Draws a strip of red paper with a wish on it. */
function plaque(pen: Pen, x: number, y: number) {
  // `x` is the middle of the strip and `y` its upper edge, which is where the thread ends.
  box(pen, x - 12, y, 24, 58, 3);
  fill(pen, down(pen, y, y + 58, [lacquer.light, lacquer.bright, lacquer.base]));
  stroke(pen, gold.light, 2.4);
  for (const line of [14, 24, 34, 44]) {
    svg(pen, `M${x - 5} ${y + line}L${x + 5} ${y + line - 1}`);
    stroke(pen, gold.pale, 2.6);
  }
  tassel(pen, x, y + 58, 34, lacquer.bright);
}

function jadeRing(pen: Pen, x: number, y: number) {
  // The same circle is stroked twice, 12 wide and then 8.6 wide, which leaves a dark rim of 1.7 on
  // both sides. The ring reaches from about y - 1 to y + 37, so it touches the thread above and
  // the tassel below.
  disc(pen, x, y + 18, 13);
  stroke(pen, jade.deep, 12);
  disc(pen, x, y + 18, 13);
  stroke(pen, down(pen, y, y + 36, [jade.light, jade.base]), 8.6);
  tassel(pen, x, y + 36, 36, lacquer.bright);
}

function hang(pen: Pen, isForRings: boolean) {
  for (const [index, [x, y, length]] of threads.entries()) {
    // The thread starts 34 above its listed y, so it seems to come out of the blossoms.
    svg(pen, `M${x} ${y - 34}L${x} ${y + length}`);
    stroke(pen, lacquer.bright, 2.6);
    // With rings, the threads at odd indexes carry jade and the others keep their strips. Without
    // rings, all eight carry strips.
    if (isForRings && index % 2) jadeRing(pen, x, y + length);
    else plaque(pen, x, y + length);
  }
}

/** Draws a magpie that looks to the right. If `size` is negative, it looks to the left. */
function magpie(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    // Only the horizontal scale keeps the sign. A negative size therefore mirrors the bird without
    // turning it upside down.
    pen.scale(size, Math.abs(size));
    // The parts overlap in drawing order: tail, body, belly, wing, the white patch on the wing,
    // then beak, eye and legs.
    svg(pen, 'M-20 4C-40 14 -56 26 -70 40L-62 42C-46 32 -28 22 -12 14Z');
    fill(pen, across(pen, -70, -12, ['#2b5a86', ink.deep]));
    svg(pen, 'M-24 6C-20 -12 2 -22 18 -20C30 -18 34 -8 28 2C20 16 -6 22 -24 6Z');
    fill(pen, ink.deep);
    svg(pen, 'M-8 12C4 16 20 10 24 -2C14 2 0 4 -8 12Z');
    fill(pen, '#ffffff');
    svg(pen, 'M-26 6C-20 -8 -4 -14 8 -10C4 2 -10 10 -26 6Z');
    fill(pen, across(pen, -26, 8, ['#3f7fb0', '#23405f']));
    svg(pen, 'M-10 -8C-4 -12 4 -12 8 -10C4 -4 -2 -2 -8 -2Z');
    fill(pen, '#ffffff');
    svg(pen, 'M29 -13L42 -9L29 -6Z');
    fill(pen, ink.base);
    disc(pen, 23, -12, 2.2);
    fill(pen, '#ffffff');
    svg(pen, 'M0 16L-2 26M8 14L8 25');
    stroke(pen, ink.base, 2);
  });
}

export const wishingTrees = {
  wishingTree(pen: Pen, { width, height, look, chance }: Job) {
    // The look "magpies" adds rings and birds. Any other look gives the tree with paper strips
    // alone.
    const isForRings = look === 'magpies';
    aside(pen, () => {
      // The smaller side decides the scale, so the tree keeps its proportions. It is centred
      // across and stands on the bottom edge: a picture of 600 by 900 has scale 1 and moves the
      // tree down by 300.
      const scale = Math.min(width, height) / SIZE;
      pen.translate((width - SIZE * scale) / 2, height - SIZE * scale);
      pen.scale(scale, scale);
      pen.lineCap = 'round';
      // The order makes the depth: ground, dark clusters, trunk, light clusters, then the hanging
      // things in front. The steps up to the light clusters share one `chance`, so changing their
      // order also changes their random shapes.
      knoll(pen, chance);
      for (const one of behind) head(pen, chance, one);
      trunk(pen);
      for (const one of before) head(pen, chance, one);
      hang(pen, isForRings);
      if (!isForRings) return;
      // The first two birds face each other. Their beaks end near x 284 and 330, which leaves a
      // gap between them, and the third sits at the top of the tree.
      magpie(pen, 250, 366, 0.8);
      magpie(pen, 364, 370, -0.8);
      magpie(pen, 306, 36, 0.8);
    });
  },
};
