/** Draws horses, camels and other animals. They look to the left and stand on the ground at y = 0. */
import type { Dye } from '../brush/palette';
import { aside, box, disc, down, fill, type Pen, stroke, svg } from '../brush/pen';
import { body, rim } from './thingParts';

/**
 * Each coat has three shades with set roles in animal(): `deep` paints the legs on the far side,
 * `base` those on the near side, and the body runs from `light` at the back to `deep` at the
 * belly. The ox also takes its horn colour from `ivory`, whatever its own coat is.
 */
export const coats = {
  brown: { deep: '#6b3a20', base: '#a9683c', light: '#d9a273' },
  bay: { deep: '#5a2a1c', base: '#8f4a2e', light: '#c98a60' },
  white: { deep: '#b3aba6', base: '#f3efe9', light: '#ffffff' },
  grey: { deep: '#6d6a70', base: '#a5a2a8', light: '#dddbdf' },
  black: { deep: '#231f24', base: '#4b454e', light: '#8b8490' },
  sand: { deep: '#a06a35', base: '#d9a264', light: '#f5d5a4' },
  ivory: { deep: '#b9a58a', base: '#f2e8d6', light: '#ffffff' },
} satisfies Record<string, Dye>;

/** Shape of an animal. */
interface Build {
  /** SVG path around the body, neck and head. */
  outline: string;
  /**
   * Distance from y = 0 up to the top of `outline`, without `rise`. The shading of the body starts
   * there, and a value below 30 gives a smaller eye. Ears and antlers may reach higher.
   */
  height: number;
  /**
   * Position and width of the legs. `far` has the x positions of the two legs on the side away from the viewer, and
   * `near` has those on the side towards the viewer.
   */
  legs: readonly [top: number, width: number, far: readonly [number, number], near: readonly [number, number]];
  /**
   * Centre of the eye in the coordinates of `outline`, so `rise` must not be added here.
   */
  eye: readonly [number, number];
  /** How much higher the body is drawn than `outline` says. This makes the legs longer. */
  rise: number;
}

/**
 * Shared by the horse, the donkey and the stag. Their ears, manes and straps have fixed
 * coordinates that fit this outline, so a change to its head or neck must be repeated in all of
 * them.
 */
const horseLike: Build = {
  outline:
    'M-23 -58C-30 -57 -36 -50 -41 -44C-43 -41 -41 -37 -37 -38C-33 -40 -31 -42 -28 -43C-27 -37 -24 -30 -24 -25C-24 -18 -18 -15 -10 -15C0 -13 8 -15 14 -17C22 -17 26 -24 23 -31C20 -38 10 -37 2 -35C-4 -34 -8 -36 -11 -41C-14 -48 -16 -55 -23 -58Z',
  height: 58,
  legs: [-21, 7, [-11, 11], [-19, 18]],
  eye: [-31, -50],
  rise: 7,
};

const oxLike: Build = {
  outline:
    'M-36 -41C-42 -39 -46 -31 -48 -24C-48 -18 -41 -17 -37 -21C-33 -24 -31 -25 -28 -25C-27 -19 -25 -13 -18 -12C-6 -10 8 -11 16 -13C27 -15 30 -24 27 -34C24 -42 12 -40 4 -39C-4 -39 -10 -47 -17 -46C-24 -45 -28 -42 -36 -41Z',
  height: 46,
  legs: [-18, 8.5, [-10, 12], [-19, 20]],
  eye: [-39, -33],
  rise: 3,
};

/**
 * The outline already leaves room for legs 33 units long, so it needs no `rise`.
 */
const camelLike: Build = {
  outline:
    'M-40 -75C-47 -76 -54 -70 -57 -66C-58 -61 -52 -59 -48 -61C-44 -63 -42 -62 -41 -58C-41 -44 -34 -29 -20 -27C-8 -24 12 -25 20 -28C29 -30 31 -40 27 -48C24 -54 21 -54 18 -57C16 -70 7 -71 4 -57C1 -52 -4 -52 -6 -57C-9 -71 -18 -69 -20 -55C-23 -47 -28 -46 -30 -54C-32 -62 -33 -73 -40 -75Z',
  height: 75,
  legs: [-33, 7, [-12, 13], [-20, 20]],
  eye: [-46, -69],
  rise: 0,
};

const elephantLike: Build = {
  outline:
    'M-28 -68C-42 -69 -47 -56 -46 -44C-46 -32 -49 -22 -55 -15C-60 -9 -52 -3 -46 -9C-41 -16 -37 -25 -35 -33C-30 -33 -28 -28 -26 -23C-14 -17 10 -17 22 -21C35 -27 37 -47 29 -57C20 -68 0 -67 -9 -63C-15 -63 -19 -68 -28 -68Z',
  height: 68,
  legs: [-30, 13, [-9, 11], [-19, 22]],
  eye: [-38, -53],
  rise: 0,
};

const dogLike: Build = {
  outline:
    'M-14 -27C-18 -28 -21 -23 -26 -21C-28 -18 -25 -16 -21 -17C-17 -17 -16 -15 -15 -12C-12 -7 -4 -9 3 -10C7 -8 14 -9 14 -15C14 -21 8 -21 2 -21C-4 -21 -7 -21 -9 -25C-11 -28 -12 -28 -14 -27Z',
  height: 28,
  legs: [-13, 4.6, [-7, 7], [-12, 11]],
  eye: [-18, -22.5],
  rise: 3,
};

/**
 * Draws one leg that narrows towards the ground, with its hoof. `x` is the middle of the leg, and
 * `top` is where it meets the body.
 */
function leg(pen: Pen, x: number, top: number, width: number, paint: string, hoof: string) {
  const half = width / 2;
  // The leg ends at y = -1, so that the hoof, which is painted later, covers its lower edge. With
  // a width of 7 and x = 0, it narrows from -4.5…4.9 at the top to -2.45…3.05 at the bottom.
  svg(pen, `M${x - half - 1} ${top}L${x - half * 0.7} -1L${x + half * 0.7 + 0.6} -1L${x + half + 1.4} ${top}Z`);
  body(pen, paint, rim, 1.6);
  // The hoof is half as high as the leg is wide and ends exactly on the ground: for a width of 7,
  // it goes from y = -3.5 to 0.
  box(pen, x - half * 0.9, -width * 0.5, width, width * 0.5, 1);
  body(pen, hoof, rim, 1);
}

/** Draws an animal. `behind` draws what the body covers, such as the tail. `before` draws what lies on the body. */
function animal(pen: Pen, build: Build, coat: Dye, behind: () => void, before: () => void, hoof = '#3b2420') {
  const [top, width, far, near] = build.legs;
  pen.lineCap = pen.lineJoin = 'round';
  // The tail and other parts at the back must move up with the body, but the legs below still need
  // the origin on the ground. Therefore, this shift ends with the call.
  at(pen, 0, -build.rise, 1, behind);
  // Subtracting `rise` makes the legs longer, while the hooves stay at y = 0. For the horse, they
  // start at -21 - 7 = -28, which is where the raised body has its -21.
  for (const x of far) leg(pen, x, top - build.rise, width, coat.deep, hoof);
  for (const x of near) leg(pen, x, top - build.rise, width, coat.base, hoof);
  // From here on, everything uses the coordinates of the outline. The shift is still active when
  // this function returns, so a caller that draws more afterwards has to restore the pen itself,
  // for example with at().
  pen.translate(0, -build.rise);
  svg(pen, build.outline);
  // For the horse, the shading runs from -58 to -21 * 0.6 = -12.6, which is about the lowest point
  // of its belly.
  body(pen, down(pen, -build.height, top * 0.6, [coat.light, coat.base, coat.base, coat.deep]), rim, 1.8);
  before();
  // The eye comes last so that no mane, ear or strap can cover it.
  disc(pen, ...build.eye, build.height < 30 ? 1.1 : 1.7);
  fill(pen, '#231512');
}

function tail(pen: Pen, paint: string, path = 'M21 -34C33 -36 36 -22 32 -7C27 -12 27 -21 21 -26Z') {
  svg(pen, path);
  body(pen, paint, rim, 1.6);
}

/**
 * Draws both ears, with (x, y) at the foot of the near one. The far ear is 4 units further right
 * and darker, and comes first so that the near one overlaps it.
 */
function ears(pen: Pen, x: number, y: number, length: number, { base, deep }: Dye) {
  for (const [shift, paint] of [
    [4, deep],
    [0, base],
  ] as const) {
    svg(
      pen,
      `M${x + shift - 2.4} ${y}C${x + shift - 3} ${y - length * 0.6} ${x + shift} ${y - length} ${x + shift + 1.6} ${y - length}C${x + shift + 3.6} ${y - length * 0.7} ${x + shift + 4} ${y - length * 0.3} ${x + shift + 2.6} ${y + 1}Z`,
    );
    body(pen, paint, rim, 1.3);
  }
}

/** Draws the straps on head, chest and belly, and a saddle if its colour is given. */
function harness(pen: Pen, strap: string, saddle?: string) {
  // These coordinates fit `horseLike`, so other builds need straps of their own.
  svg(pen, 'M-10 -39C-13 -33 -18 -27 -24 -26M-3 -35C-1 -28 -2 -20 -4 -15');
  stroke(pen, strap, 2.8);
  svg(pen, 'M-28 -57L-30 -43M-34 -52L-31 -42');
  stroke(pen, strap, 1.5);
  if (!saddle) return;
  svg(pen, 'M-8 -37C-2 -34 6 -35 11 -37L13 -22C6 -19 -2 -19 -7 -21Z');
  body(pen, saddle, '#7d4f1a', 1.5);
}

export function horse(pen: Pen, coat: Dye, strap = '#74190f', saddle?: string) {
  animal(
    pen,
    horseLike,
    coat,
    () => tail(pen, coat.deep),
    () => {
      ears(pen, -23, -56, 9, coat);
      // The mane is painted after the ears and before the harness, so it covers the foot of the
      // ears but not the straps.
      svg(pen, 'M-26 -60C-13 -62 -5 -48 -5 -35C-11 -37 -14 -43 -17 -49C-20 -54 -23 -57 -26 -60Z');
      body(pen, coat.deep, rim, 1.3);
      disc(pen, -39, -41, 1);
      fill(pen, rim);
      harness(pen, strap, saddle);
    },
  );
}

export function donkey(pen: Pen, coat: Dye) {
  animal(
    pen,
    horseLike,
    coat,
    () => tail(pen, coat.deep, 'M22 -31C28 -28 28 -20 27 -14L30 -6L24 -6L25 -14C25 -20 24 -24 21 -27Z'),
    () => {
      ears(pen, -22, -56, 18, coat);
      // The pale muzzle has to come before the nostril, which lies on top of it.
      disc(pen, -38.5, -41, 4, 3.6);
      fill(pen, coat.light);
      disc(pen, -39.5, -41.5, 1);
      fill(pen, rim);
      svg(pen, 'M-18 -57C-13 -52 -10 -46 -8 -38');
      stroke(pen, coat.deep, 3.4);
      harness(pen, '#6b3a20');
    },
  );
}

export function stag(pen: Pen, coat: Dye, antlers: Dye, saddle: string) {
  const antler = (shift: number) => {
    svg(
      pen,
      `M${-24 + shift} -57C${-28 + shift} -68 ${-18 + shift} -72 ${-22 + shift} -84M${-24 + shift} -66C${-30 + shift} -68 ${-33 + shift} -73 ${-33 + shift} -78M${-21.5 + shift} -73C${-15 + shift} -75 ${-13 + shift} -79 ${-13 + shift} -84`,
    );
    // Both strokes follow the same path. The wider dark one stays visible as an edge of (4.4 -
    // 2.4) / 2 = 1 unit on each side.
    stroke(pen, antlers.deep, 4.4);
    stroke(pen, antlers.light, 2.4);
  };
  animal(
    pen,
    horseLike,
    coat,
    () => {
      tail(pen, coat.light, 'M21 -34C27 -38 31 -34 29 -27C26 -27 23 -27 21 -28Z');
      // The far antler is the same shape moved 7 units to the right. It is drawn before the body,
      // and the near one after it.
      antler(7);
    },
    () => {
      antler(0);
      ears(pen, -19, -54, 8, coat);
      disc(pen, -41, -42, 1.8);
      fill(pen, rim);
      harness(pen, antlers.base, saddle);
    },
    antlers.base,
  );
}

export function ox(pen: Pen, coat: Dye) {
  const horn = (path: string) => {
    svg(pen, path);
    stroke(pen, rim, 5.6);
    stroke(pen, coats.ivory.base, 3.2);
  };
  animal(
    pen,
    oxLike,
    coat,
    () => {
      tail(pen, coat.deep, 'M26 -35C32 -32 32 -20 31 -14L34 -6L27 -6L28 -14C28 -22 28 -26 25 -28Z');
      // The body is painted over the root of this far horn, whereas the near horn lies on top of
      // the head.
      horn('M-31 -42C-24 -47 -25 -56 -31 -60');
    },
    () => {
      horn('M-37 -41C-46 -44 -48 -53 -42 -59');
      svg(pen, 'M-33 -39C-28 -42 -23 -39 -22 -35C-27 -33 -31 -34 -33 -36Z');
      body(pen, coat.base, rim, 1.3);
      disc(pen, -43.5, -22, 4.6, 3.8);
      fill(pen, coat.light);
      disc(pen, -45, -22.5, 1.1);
      fill(pen, rim);
      // Wooden yoke on the ox's neck.
      svg(pen, 'M-20 -48C-12 -40 -16 -24 -22 -16');
      stroke(pen, rim, 6);
      stroke(pen, '#c78f5c', 3.6);
    },
  );
}

export function camel(pen: Pen, coat: Dye) {
  animal(
    pen,
    camelLike,
    coat,
    () => tail(pen, coat.deep, 'M26 -48C32 -44 32 -34 31 -28L33 -21L27 -22L28 -30C28 -36 27 -38 25 -40Z'),
    () => {
      ears(pen, -39, -73, 6, coat);
      // Darkens the tips of the two humps. Both curves stay just inside the humps of `camelLike`
      // and have to move along with them.
      for (const path of ['M17 -58C14 -68 8 -68 5 -58', 'M-7 -58C-10 -68 -16 -66 -19 -57']) {
        svg(pen, path);
        fill(pen, coat.deep);
      }
      svg(pen, 'M-56 -63C-53 -63 -51 -63 -49 -65M-44 -75L-46 -62');
      stroke(pen, '#96261a', 1.5);
      disc(pen, -33, -42, 4);
      body(pen, '#f0bd4e', rim, 1.3);
    },
  );
}

export function elephant(pen: Pen, coat: Dye) {
  animal(
    pen,
    elephantLike,
    coat,
    () => tail(pen, coat.deep, 'M31 -54C38 -48 37 -36 36 -29L39 -21L33 -22L34 -30C34 -38 33 -42 30 -46Z'),
    () => {
      svg(pen, 'M-38 -35C-42 -28 -48 -26 -54 -28C-50 -33 -46 -36 -43 -40Z');
      body(pen, '#fffdf3', rim, 1.4);
      // One large ear that hangs down replaces the upright pair from ears().
      svg(pen, 'M-28 -62C-16 -66 -10 -54 -13 -43C-15 -34 -22 -30 -25 -36C-30 -42 -33 -56 -28 -62Z');
      body(pen, '#f3cdbb', rim, 1.6);
      svg(pen, 'M-47 -30L-42 -28M-49 -24L-44 -22M-52 -18L-47 -15');
      stroke(pen, coat.deep, 1.4);
    },
    '#d9c8a8',
  );
}

export function dog(pen: Pen, coat: Dye) {
  animal(
    pen,
    dogLike,
    coat,
    () => {
      // The tail is a thick line instead of a filled shape. It starts inside the outline, so the
      // body hides its end.
      svg(pen, 'M11 -18C20 -20 20 -31 12 -30');
      stroke(pen, rim, 6.4);
      stroke(pen, coat.light, 3.8);
    },
    () => {
      ears(pen, -13, -25, 6.5, coat);
      disc(pen, -26, -19.5, 1.3);
      fill(pen, rim);
      svg(pen, 'M-10 -23C-9 -18 -11 -14 -14 -12M-1 -21L-1 -9.5');
      stroke(pen, '#bd3c27', 2);
    },
  );
}

/** Moves the origin to (x, y) and scales the drawing by `size` while `draw` runs. */
export function at(pen: Pen, x: number, y: number, size: number, draw: () => void) {
  // Moving before scaling keeps x and y in the units of the caller. With a size of 0.5, a point at
  // (0, -58) lands 29 units above (x, y).
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    draw();
  });
}
