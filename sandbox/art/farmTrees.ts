/**
 * Draws the trees of the farm in three stages of growth, and lets them sway in the wind. The trunk begins at (0, 0).
 */
import { blossom, leaf } from './brush/ornaments';
import { jade, peach } from './brush/palette';
import { disc, down, fill, type Pen, round, stroke, svg } from './brush/pen';
import { body, wood } from './painters/thingParts';
import { build, type Picture, type SkeletonFiles, swing } from './rig';

/**
 * All stages share this frame, given as left, top, width and height, so the foot of each tree
 * stays at the same spot. It must hold the largest one: the top disc of `grown` reaches up to -134
 * - 28 = -162, and its shadow down to 2 + 11.2 = 13.2.
 */
const FRAME: Picture['frame'] = [-90, -170, 180, 186];

/**
 * Each stage calls this first, so that the trunk covers the shadow. The last two digits of the
 * colour make it about 27% opaque.
 */
function shadow(pen: Pen, width: number) {
  disc(pen, 0, 2, width, width * 0.2);
  fill(pen, '#2a160c44');
}

function sprout(pen: Pen) {
  shadow(pen, 26);
  svg(pen, 'M0 0C-3 -14 3 -24 0 -36');
  stroke(pen, '#4b7f4a', 5);
  leaf(pen, 0, -32, 34, -0.6, '#8cc878');
  // Mirrors the leaf above: 3.74 is about π + 0.6.
  leaf(pen, 0, -32, 34, 3.74, '#6fb064');
  leaf(pen, 0, -16, 18, -0.3, '#a5d68d');
}

function sapling(pen: Pen) {
  shadow(pen, 34);
  svg(pen, 'M-5 0C-3 -24 -5 -40 -2 -62L3 -62C4 -40 3 -24 5 0Z');
  body(pen, wood.base, wood.deep, 2);
  for (const [x, y, size] of [
    [-18, -62, 21],
    [18, -66, 22],
    [0, -84, 26],
  ]) {
    disc(pen, x, y, size);
    // The gradient's centre lies up and to the left of the disc's, so the light seems to come from
    // there.
    body(pen, round(pen, x - 6, y - 8, size * 1.3, ['#b9dd97', '#79b565', '#4f8f52']), '#3c6f43', 2);
  }
  leaf(pen, -8, -80, 14, 2.2, '#d3edb4');
  leaf(pen, 12, -72, 12, -0.8, '#d3edb4');
}

function grown(pen: Pen) {
  shadow(pen, 56);
  svg(pen, 'M-12 0C-6 -24 -10 -44 -28 -62L-18 -66L-4 -48L6 -70L14 -66C4 -44 8 -22 13 0Z');
  body(pen, down(pen, -70, 0, [wood.light, wood.base, wood.deep]), wood.deep, 2.4);
  // Later discs cover earlier ones, so the large one in the middle hides where the four before it
  // meet.
  for (const [x, y, size] of [
    [-46, -76, 32],
    [46, -80, 32],
    [-26, -114, 36],
    [28, -116, 36],
    [0, -86, 38],
    [2, -134, 28],
  ]) {
    disc(pen, x, y, size);
    body(pen, round(pen, x - 8, y - 12, size * 1.35, ['#b4d98e', '#6fae60', jade.deep]), '#2f5f3f', 2.2);
  }
  for (const [x, y] of [
    [-48, -68],
    [-20, -92],
    [24, -82],
    [50, -92],
    [-30, -126],
    [22, -128],
  ]) {
    disc(pen, x, y, 9);
    body(pen, round(pen, x - 3, y - 4, 12, [peach.light, peach.base, peach.deep]), peach.deep, 1.4);
  }
  blossom(pen, 0, -108, 9, '#fff2ee');
  blossom(pen, -52, -98, 7, '#fff2ee');
}

/**
 * The keys name both the pictures and the motions.
 */
const ages = { dashu: grown, shumiao: sapling, shuya: sprout };

/**
 * Each motion shows one stage: `value` is the position of its key in `ages`, and thus in `shows`,
 * such as 1 for `shumiao`. The root bone turns around (0, 0), so the tree sways about its foot.
 */
export const farmTrees = (image: string): SkeletonFiles =>
  build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }],
    slots: [{ name: 'tree', bone: 'root', shows: Object.keys(ages) }],
    pictures: Object.entries(ages).map(([name, draw]) => ({ name, frame: FRAME, draw })),
    motions: Object.keys(ages).map((name, value) => ({
      name,
      duration: 72,
      bone: [{ name: 'root', rotateFrame: swing(36, { rotate: -1.6 }, { rotate: 1.6 }) }],
      slot: [{ name: 'tree', displayFrame: [{ duration: 72, value }] }],
    })),
  });
