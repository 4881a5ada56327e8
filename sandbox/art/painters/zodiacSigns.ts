/** Draws the faces of the twelve zodiac animals. Each face is about 88 wide and high, with 0, 0 in its middle. */
import { type Dye, gold, jade } from '../brush/palette';
import { bothSides, disc, fill, type Pen, stroke, svg } from '../brush/pen';
import { body, coat, face, LINE, smile } from './pets';

/**
 * Several of these dyes are shared, so a change shows on more than one animal: `brown` colours the
 * ox, the horse and the monkey, and `white` the rabbit, the goat and the rooster.
 */
const grey: Dye = { deep: '#7f7a88', base: '#b4afbb', light: '#e6e3ea' };
const brown: Dye = { deep: '#6b3d24', base: '#a56a42', light: '#d6a078' };
const orange: Dye = { deep: '#c8641c', base: '#f19a3c', light: '#ffd08a' };
const white: Dye = { deep: '#c4bab4', base: '#f7f2ec', light: '#ffffff' };
const pink: Dye = { deep: '#d98a8c', base: '#f6b9b6', light: '#ffe0da' };
const green: Dye = { deep: '#3d7f4d', base: '#79b866', light: '#c6e6a0' };
const tan: Dye = { deep: '#96602f', base: '#d6a265', light: '#f5d9ae' };
const ivory: Dye = { deep: '#b89a63', base: '#eddcb2', light: '#fff8e2' };

/**
 * `width` and `height` are radii, so 35 gives a head 70 wide. The centre of the coat's light is
 * tied to `y`, so it stays at the upper left when a head sits lower.
 */
function head(pen: Pen, dye: Dye, width: number, height: number, y = 4) {
  disc(pen, 0, y, width, height);
  body(pen, coat(pen, dye, -8, y - 12, 50));
}

/** Draws the light area around nose and mouth. */
function muzzle(pen: Pen, paint: string, y: number, width: number, height: number, hasNostrils = true) {
  disc(pen, 0, y, width, height);
  body(pen, paint, 1.8);
  if (!hasNostrils) return;
  // The nostrils follow the size of the muzzle: for the ox, with a width of 21, they are 8.8 to
  // each side of the middle.
  for (const x of [-width * 0.42, width * 0.42]) {
    disc(pen, x, y - height * 0.1, 2.2, 3);
    fill(pen, LINE);
  }
}

/** Draws a part of the face, such as an ear, on both sides. The paths are those of the right side. */
const pair = (pen: Pen, path: string, paint: string, inner?: readonly [path: string, paint: string]) =>
  bothSides(pen, 0, () => {
    svg(pen, path);
    body(pen, paint);
    // This leaves only the drawing of the current side. The inner shape comes after the outer one,
    // which would otherwise cover it.
    if (!inner) return;
    svg(pen, inner[0]);
    fill(pen, inner[1]);
  });

const whiskers = (pen: Pen, y: number) =>
  bothSides(pen, 0, () => {
    // Both whiskers are in one path, so a single stroke draws them. They spread apart toward the
    // outside.
    svg(pen, `M17 ${y}L36 ${y - 4}M17 ${y + 4}L35 ${y + 7}`);
    stroke(pen, LINE, 1.6);
  });

/**
 * The position in this list is the animal's number, so the order must stay as it is. Within each
 * function, what is drawn later covers what came before, which is why ears and horns mostly come
 * ahead of the head.
 */
const signs: readonly ((pen: Pen) => void)[] = [
  function rat(pen) {
    bothSides(pen, 0, () => {
      disc(pen, 25, -20, 16);
      body(pen, grey.base);
      disc(pen, 25, -19, 10);
      fill(pen, pink.base);
    });
    svg(pen, 'M0 38C-14 36 -29 20 -28 2C-27 -16 -12 -24 0 -24C12 -24 27 -16 28 2C29 20 14 36 0 38Z');
    body(pen, coat(pen, grey, -8, -8, 50));
    face(pen, 2, 12, 5);
    whiskers(pen, 18);
    svg(pen, 'M-4 28L-4 36L4 36L4 28Z');
    body(pen, '#ffffff', 1.4);
    // The nose reaches down to 28.4 and the teeth start at 28, so drawing it after them hides
    // their upper edge.
    disc(pen, 0, 24, 5.4, 4.4);
    body(pen, pink.deep, 1.6);
  },
  function ox(pen) {
    // The roots of the horns lie inside the oval of the head, which is painted later and hides
    // where they join.
    pair(pen, 'M14 -22C26 -24 33 -32 31 -44C44 -32 40 -12 18 -10Z', ivory.base);
    pair(pen, 'M22 -8C32 -14 42 -10 44 -3C38 4 28 4 22 2Z', brown.base, [
      'M28 -6C34 -8 38 -6 40 -3C36 0 31 0 28 -1Z',
      pink.base,
    ]);
    head(pen, brown, 27, 32);
    svg(pen, 'M-9 -27C-6 -16 6 -16 9 -27C6 -20 3 -30 0 -21C-3 -30 -6 -20 -9 -27Z');
    body(pen, brown.deep, 1.6);
    face(pen, -2, 13, 4.8);
    muzzle(pen, ivory.light, 24, 21, 13);
  },
  function tiger(pen) {
    pair(pen, 'M14 -22C14 -38 34 -40 35 -24C35 -16 30 -10 24 -10Z', orange.base, [
      'M20 -22C21 -31 30 -32 30 -24C30 -19 28 -16 25 -15Z',
      '#fff1d8',
    ]);
    head(pen, orange, 35, 31);
    // Three bars and one upright line make the mark on the forehead, in a single path.
    svg(pen, 'M-8 -22L8 -22M-6 -16L6 -16M-8 -10L8 -10M0 -22L0 -10');
    stroke(pen, LINE, 3.2);
    bothSides(pen, 0, () => {
      svg(pen, 'M34 -2L24 0M35 8L25 8M31 18L23 15');
      stroke(pen, LINE, 3.2);
    });
    face(pen, 2, 15, 5);
    // The two discs overlap between x -2 and 2. They have no outline, so they read as one muzzle
    // without a seam.
    for (const x of [-7, 7]) {
      disc(pen, x, 20, 9, 7.6);
      fill(pen, '#fff4e0');
    }
    smile(pen, 18);
  },
  function rabbit(pen) {
    pair(pen, 'M4 -14C0 -48 22 -54 23 -14Z', white.base, ['M9 -16C7 -40 17 -42 18 -16Z', pink.base]);
    // The head sits at 10 instead of the usual 4 to leave room for the long ears within the height
    // of the face.
    head(pen, white, 31, 27, 10);
    face(pen, 6, 13, 5.2);
    smile(pen, 20);
  },
  function dragon(pen) {
    pair(
      pen,
      'M10 -22C12 -34 16 -40 26 -44C24 -38 24 -36 25 -34C29 -37 33 -38 38 -37C31 -31 24 -26 20 -18Z',
      gold.base,
    );
    pair(pen, 'M24 -12L42 -16L35 -4L45 2L35 8L41 18L28 18Z', '#e88b3a');
    svg(
      pen,
      'M0 -26C16 -26 30 -16 30 0C30 12 24 18 22 28C18 38 -18 38 -22 28C-24 18 -30 12 -30 0C-30 -16 -16 -26 0 -26Z',
    );
    body(pen, coat(pen, jade, -8, -10, 52));
    // The golden brows and whiskers are drawn after the head because they run across it. The
    // antlers and the spiky frill came earlier and only stick out from behind.
    bothSides(pen, 0, () => {
      svg(pen, 'M6 -10C12 -16 20 -15 24 -10');
      stroke(pen, gold.light, 4);
      svg(pen, 'M16 24C28 22 36 28 34 40');
      stroke(pen, gold.light, 3);
    });
    face(pen, -1, 13, 5.2);
    muzzle(pen, jade.light, 21, 20, 10);
  },
  function snake(pen) {
    // The lower, wider coil comes first. The upper one spans 10 to 30 and the lower one 22 to 42,
    // so the upper one lies on top where they meet.
    for (const [y, width] of [
      [32, 34],
      [20, 28],
    ]) {
      disc(pen, 0, y, width, 10);
      body(pen, coat(pen, green, -8, y - 6, 44));
    }
    // The tongue is drawn over the coils but before the head, which reaches down to y 8. Only the
    // part below that shows, with its fork ending at 22.
    svg(pen, 'M0 -8L0 -1M0 4L0 16M0 16L-5 22M0 16L5 22');
    stroke(pen, '#d23b30', 3);
    svg(pen, 'M0 -40C20 -40 28 -26 26 -12C24 2 12 8 0 8C-12 8 -24 2 -26 -12C-28 -26 -20 -40 0 -40Z');
    body(pen, coat(pen, green, -8, -24, 46));
    svg(pen, 'M0 -36L7 -29L0 -22L-7 -29Z');
    fill(pen, gold.light);
    // This head fills the upper part of the picture, from -40 to 8, so the face is much higher
    // than on the other animals.
    face(pen, -17, 13, 5.2);
    svg(pen, 'M-8 0C-3 4 3 4 8 0');
    stroke(pen, LINE, 2);
  },
  function horse(pen) {
    pair(pen, 'M8 -24C8 -40 16 -45 19 -44C24 -38 24 -28 20 -20Z', brown.base);
    svg(
      pen,
      'M0 -32C16 -32 25 -22 24 -8C23 6 19 16 19 26C18 44 -18 44 -19 26C-19 16 -23 6 -24 -8C-25 -22 -16 -32 0 -32Z',
    );
    body(pen, coat(pen, brown, -8, -12, 56));
    svg(pen, 'M-6 -14L6 -14L4 16L-4 16Z');
    fill(pen, '#fff1dc');
    // The mane is one uneven shape without a mirrored copy, so it falls to one side. It comes
    // after the light stripe and can cover its upper end.
    svg(pen, 'M-14 -30C-4 -48 18 -42 15 -26C11 -30 9 -18 3 -14C2 -20 -1 -22 -3 -16C-6 -22 -10 -20 -14 -30Z');
    body(pen, '#4a2a1e', 1.8);
    face(pen, -3, 12, 4.6);
    muzzle(pen, brown.light, 29, 17, 11);
  },
  function goat(pen) {
    bothSides(pen, 0, () => {
      // The horn is an open line. Stroking the same path 12 wide in dark and 8 wide in ivory
      // leaves an outline of 2 on each side.
      svg(pen, 'M12 -20C20 -40 44 -34 42 -16C41 -4 28 -4 28 -13C28 -18 33 -18 34 -15');
      stroke(pen, LINE, 12);
      stroke(pen, ivory.base, 8);
    });
    pair(pen, 'M22 0C32 0 40 8 40 14C32 16 24 14 20 8Z', white.base);
    // The beard starts at y 30 and the head ends at 36, so the head, drawn next, hides the beard's
    // upper edge.
    svg(pen, 'M-8 30L0 46L8 30Z');
    body(pen, white.light, 1.8);
    svg(pen, 'M0 -24C16 -24 25 -14 24 0C23 16 14 36 0 36C-14 36 -23 16 -24 0C-25 -14 -16 -24 0 -24Z');
    body(pen, coat(pen, white, -8, -8, 54));
    // The middle curl comes last and overlaps the two beside it.
    for (const [x, y] of [
      [-10, -22],
      [10, -22],
      [0, -26],
    ]) {
      disc(pen, x, y, 9, 7);
      body(pen, white.light, 1.6);
    }
    face(pen, 0, 12, 4.8);
    smile(pen, 20);
  },
  function monkey(pen) {
    bothSides(pen, 0, () => {
      disc(pen, 32, 2, 12);
      body(pen, brown.base);
      disc(pen, 32, 2, 7);
      fill(pen, '#ffd9b0');
    });
    head(pen, brown, 31, 32, 2);
    // The light face patch lies on the head and under the eyes and mouth. Its two halves are
    // written out in one path, so an edit on one side needs the same edit on the other.
    svg(pen, 'M0 -12C8 -22 26 -16 24 0C23 6 22 8 22 14C20 32 -20 32 -22 14C-22 8 -23 6 -24 0C-26 -16 -8 -22 0 -12Z');
    body(pen, '#ffe0bd', 1.8);
    face(pen, 0, 11, 4.8);
    smile(pen, 16);
  },
  function rooster(pen) {
    // The comb is a single uneven shape across the middle, so it does not use `pair`. The head
    // covers its lower edge.
    svg(pen, 'M-14 -20C-20 -36 -8 -40 -6 -30C-6 -46 8 -46 7 -31C12 -42 24 -34 15 -20Z');
    body(pen, '#dc3b2c');
    svg(
      pen,
      'M0 -26C18 -26 25 -12 24 4C26 18 32 28 34 40L17 34L10 42L0 35L-10 42L-17 34L-34 40C-32 28 -26 18 -24 4C-25 -12 -18 -26 0 -26Z',
    );
    body(pen, coat(pen, white, -8, -8, 56));
    // The wattles span 12 to 30 and the beak ends at 17, so the beak has to follow them to cover
    // their tops.
    for (const x of [-6, 6]) {
      disc(pen, x, 21, 6, 9);
      body(pen, '#dc3b2c', 1.8);
    }
    face(pen, -5, 10.5, 4.8);
    svg(pen, 'M-11 2L11 2L0 17Z');
    body(pen, '#f3a52f', 1.8);
  },
  function dog(pen) {
    head(pen, tan, 30, 31);
    disc(pen, 0, 20, 15, 12);
    fill(pen, '#fff3df');
    face(pen, -1, 12, 5);
    // The tongue comes before the mouth and the nose so that their dark shapes stay on top of it.
    svg(pen, 'M-5 24C-6 38 6 38 5 24Z');
    body(pen, '#f08a86', 1.6);
    smile(pen, 18);
    disc(pen, 0, 13, 6, 4.6);
    fill(pen, LINE);
    // The ears come last here, unlike on the other animals, because they hang down over the sides
    // of the head.
    pair(pen, 'M14 -26C30 -34 42 -20 40 2C38 18 26 14 26 0C26 -10 22 -18 14 -26Z', tan.deep);
  },
  function pig(pen) {
    pair(pen, 'M10 -22C18 -38 34 -40 36 -36C36 -24 32 -14 26 -8Z', pink.base, [
      'M17 -22C22 -32 30 -34 31 -32C31 -25 29 -18 26 -14Z',
      pink.deep,
    ]);
    head(pen, pink, 35, 31);
    face(pen, -2, 16, 4.8);
    // The small muzzle in the deep pink serves as the snout. It ends at 24.5, just above the
    // mouth, which starts at 28.
    muzzle(pen, pink.deep, 14, 14, 10.5);
    svg(pen, 'M-7 28C-3 32 3 32 7 28');
    stroke(pen, LINE, 2);
  },
];

/** Draws an animal by its number, from 0 for the rat to 11 for the pig. */
export const drawSign = (pen: Pen, index: number) => signs[index](pen);
