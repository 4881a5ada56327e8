/** Placeholder pictures for pets, drawn by code: one animal for each pet, and the eggs from which they hatch. */
import { blossom, cloud, curl, leaf } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer, qualities } from '../brush/palette';
import {
  around,
  aside,
  bothSides,
  disc,
  down,
  fill,
  type Job,
  lines,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';

export const LINE = '#4b2c22';

/**
 * Paints whatever path is current, so build the path just before the call. The fill comes first
 * because the outline is centred on the path's edge, and a later fill would hide its inner half.
 * The round joins and caps stay set on the pen afterwards.
 */
export function body(pen: Pen, paint: string | CanvasGradient, width = 2.2) {
  pen.lineJoin = pen.lineCap = 'round';
  fill(pen, paint);
  stroke(pen, LINE, width);
}

/**
 * The highlight sits at (x, y) in the pen's current coordinates, by default a little up and to the
 * left of the origin. Large parts pass their own centre and radius so that the light falls on them
 * from the same side.
 */
export const coat = (pen: Pen, { light, base, deep }: Dye, x = -10, y = -14, radius = 64) =>
  round(pen, x, y, radius, [light, base, deep]);

/** Draws two eyes with red cheeks below them. */
export function face(pen: Pen, y: number, apart = 12, size = 5) {
  // The gleam moves to the right in both eyes, while the cheeks scale with `x` and so lie outside
  // the eyes on either side. With the default sizes the eyes are at -12 and 12, and the cheeks at
  // -19.8 and 19.8, 9.5 lower. The cheeks are half transparent, so the coat shows through.
  for (const x of [-apart, apart]) {
    disc(pen, x, y, size, size * 1.25);
    fill(pen, '#2d1c1a');
    disc(pen, x + size * 0.3, y - size * 0.5, size * 0.36);
    fill(pen, '#ffffff');
    disc(pen, x * 1.65, y + size * 1.9, size * 0.95, size * 0.6);
    fill(pen, '#f2817a88');
  }
}

export function smile(pen: Pen, y: number) {
  // `y` is the lower tip of the nose, where both halves of the mouth begin. Nose and mouth are one
  // path, so the fill also colours the area between each open curve and its chord.
  svg(
    pen,
    `M-3 ${y - 4}L3 ${y - 4}L0 ${y}ZM0 ${y}C-1 ${y + 5} -7 ${y + 5} -8 ${y + 1}M0 ${y}C1 ${y + 5} 7 ${y + 5} 8 ${y + 1}`,
  );
  fill(pen, '#c2544c');
  stroke(pen, LINE, 1.7);
}

function collar(pen: Pen, y: number, width = 20) {
  // The ends are at `y - 6` and the control points at `y + 2`, which puts the lowest point of the
  // band exactly at `y`. The bell is centred one unit below that, so it hangs from the middle.
  svg(pen, `M${-width} ${y - 6}C${-width * 0.4} ${y + 2} ${width * 0.4} ${y + 2} ${width} ${y - 6}`);
  stroke(pen, lacquer.bright, 4.6);
  disc(pen, 0, y + 1, 4.6);
  body(pen, gold.light, 1.2);
}

const yellow: Dye = { deep: '#e59a20', base: '#ffd34f', light: '#fff2ae' };
const grey: Dye = { deep: '#8a8288', base: '#bcb6bb', light: '#eceaec' };
const ginger: Dye = { deep: '#c26a24', base: '#f2a34a', light: '#ffdfae' };
const tan: Dye = { deep: '#96602f', base: '#d0995c', light: '#f3d5a6' };
const white: Dye = { deep: '#bdb4b0', base: '#f6f1ec', light: '#ffffff' };
const spiny: Dye = { deep: '#4e3428', base: '#85604a', light: '#b58d72' };

/** Animals in the order of the pets' numbers, beginning with pet 1. */
const shapes: readonly ((pen: Pen) => void)[] = [
  // A chick.
  (pen) => {
    // The legs start at 34, inside the body, whose edge is near 37 at that place. The body is
    // painted later and hides their upper ends.
    for (const x of [-9, 9]) {
      svg(pen, `M${x} 34L${x} 43M${x - 6} 44L${x} 41L${x + 6} 44`);
      stroke(pen, '#d9772a', 3.4);
    }
    disc(pen, 0, 8, 33, 30);
    body(pen, coat(pen, yellow, -10, -6, 52));
    bothSides(pen, 0, () => {
      svg(pen, 'M26 4C42 6 42 22 28 26Z');
      body(pen, yellow.base);
    });
    svg(pen, 'M-3 -21C-8 -34 2 -36 0 -25C3 -36 12 -32 5 -21Z');
    body(pen, yellow.base, 1.8);
    face(pen, -2, 12, 4.6);
    svg(pen, 'M-6 5L6 5L0 13Z');
    body(pen, '#ee8433', 1.6);
  },
  // A rabbit.
  (pen) => {
    // Ears and tail are painted before the body and head, which then cover the places where they
    // join.
    bothSides(pen, 0, () => {
      svg(pen, 'M5 -22C2 -52 20 -56 20 -26Z');
      body(pen, grey.base);
      svg(pen, 'M9 -24C8 -42 16 -44 16 -26Z');
      fill(pen, '#f3b7b2');
    });
    disc(pen, 24, 32, 8);
    body(pen, white.light);
    disc(pen, 0, 24, 24, 19);
    body(pen, coat(pen, grey));
    disc(pen, 0, 28, 13, 12);
    fill(pen, grey.light);
    disc(pen, 0, -6, 26, 22);
    body(pen, coat(pen, grey, -8, -14, 46));
    face(pen, -8, 12, 4.8);
    smile(pen, 3);
    for (const x of [-10, 10]) {
      disc(pen, x, 41, 8, 5);
      body(pen, grey.light, 1.6);
    }
  },
  // A ginger cat.
  (pen) => {
    // Tubes such as this tail are one path stroked twice: first wide in the outline colour, then
    // narrower in the coat's colour. Here 12 and 8.6 leave a rim of 1.7 on each side. Swapping the
    // two strokes would hide the coat's colour.
    curl(pen, 33, 16, 15, 0.9, 0.5);
    stroke(pen, LINE, 12);
    stroke(pen, ginger.base, 8.6);
    disc(pen, 0, 24, 25, 20);
    body(pen, coat(pen, ginger));
    bothSides(pen, 0, () => {
      svg(pen, 'M6 -30L28 -48L32 -18Z');
      body(pen, ginger.base);
      svg(pen, 'M14 -31L25 -40L27 -24Z');
      fill(pen, '#f3b7a0');
    });
    disc(pen, 0, -11, 32, 26);
    body(pen, coat(pen, ginger, -8, -20, 52));
    // The factor 0.8 makes the stripes converge towards the eyes: the outer ones run from 9 at the
    // top to 7.2 at the bottom.
    for (const x of [-9, 0, 9]) {
      svg(pen, `M${x} -36L${x * 0.8} -25`);
      stroke(pen, ginger.deep, 4);
    }
    face(pen, -10, 13);
    smile(pen, 1);
    bothSides(pen, 0, () => {
      svg(pen, 'M20 -1L42 -5M20 3L41 4');
      stroke(pen, '#7d5a44', 1.4);
    });
    collar(pen, 16);
    for (const x of [-11, 11]) {
      disc(pen, x, 41, 8, 5.4);
      body(pen, ginger.light, 1.6);
    }
  },
  // A sitting dog.
  (pen) => {
    svg(pen, 'M22 24C44 22 46 2 36 -2');
    stroke(pen, LINE, 12);
    stroke(pen, tan.base, 8.6);
    svg(pen, 'M-22 42C-26 4 26 4 22 42Z');
    body(pen, coat(pen, tan, -6, 14, 44));
    svg(pen, 'M-9 42C-11 18 11 18 9 42Z');
    fill(pen, white.light);
    disc(pen, 0, -12, 29, 25);
    body(pen, coat(pen, tan, -8, -20, 50));
    disc(pen, 0, 0, 15, 11);
    fill(pen, white.light);
    // These ears hang down over the sides of the head, so they are painted after it, unlike the
    // cat's upright ears.
    bothSides(pen, 0, () => {
      svg(pen, 'M16 -34C38 -40 44 -10 32 2C26 -2 22 -18 16 -34Z');
      body(pen, tan.deep);
    });
    face(pen, -13, 11);
    disc(pen, 0, -4, 5, 3.6);
    fill(pen, '#2d1c1a');
    svg(pen, 'M-4 4C-4 14 4 14 4 4Z');
    body(pen, '#ee8079', 1.5);
    collar(pen, 16, 18);
  },
  // An old turtle with leaves on its shell.
  (pen) => {
    const skin: Dye = { deep: '#5d7f45', base: '#9dbd72', light: '#dcebb4' };
    // Feet and head come before the shell, so its rim overlaps them and they seem to reach out
    // from under it.
    for (const x of [-22, 20]) {
      disc(pen, x, 36, 10, 7);
      body(pen, skin.base);
    }
    svg(pen, 'M-30 20C-48 14 -50 -10 -36 -14C-24 -16 -20 0 -22 18Z');
    body(pen, coat(pen, skin, -40, -8, 40));
    svg(pen, 'M-30 30C-32 -26 46 -32 46 30Z');
    body(pen, down(pen, -18, 30, ['#b98a54', '#8a5f36', '#5d3d22']), 2.4);
    for (const [x, y] of [
      [-8, 12],
      [10, 2],
      [28, 13],
    ]) {
      around(pen, x, y, 6, (index) => {
        // One call draws a whole hexagon, so the calls for the other indexes have nothing to add.
        // The corners are relative to the centre of the plate, which `around` receives as x and y.
        if (index) return;
        lines(
          pen,
          Array.from({ length: 6 }, (_, corner): [number, number] => [
            Math.cos((corner * Math.PI) / 3) * 9,
            Math.sin((corner * Math.PI) / 3) * 9,
          ]),
          true,
        );
        body(pen, '#c9a067', 1.6);
      });
    }
    for (const [x, turn] of [
      [2, -2],
      [12, -1.4],
      [22, -0.8],
    ])
      leaf(pen, x, -11, 14, turn, jade.base);
    disc(pen, -41, -4, 2.6);
    fill(pen, '#2d1c1a');
    svg(pen, 'M-47 4C-43 8 -39 8 -36 5');
    stroke(pen, LINE, 1.8);
  },
  // A hedgehog with a chestnut.
  (pen) => {
    aside(pen, () => {
      pen.translate(0, 8);
      // The 15 spines fan out from -1.95 to 1.97 radians, a little past horizontal on both sides.
      // Their bases lie 32 from the centre, within the body that is painted next, and their tips
      // at 50 stick out. Each spine needs its own `aside`, or the rotations would add up.
      for (let spine = 0; spine <= 14; spine++) {
        aside(pen, () => {
          pen.rotate(-1.95 + spine * 0.28);
          svg(pen, 'M-8 -32L0 -50L8 -32Z');
          body(pen, spiny.base, 1.6);
        });
      }
    });
    disc(pen, 0, 8, 37, 34);
    body(pen, coat(pen, spiny, -10, -8, 60));
    disc(pen, 0, 17, 25, 23);
    body(pen, coat(pen, { deep: '#e2b98d', base: '#ffe6c4', light: '#fff7e8' }, -4, 8, 40));
    face(pen, 10, 10, 4.4);
    disc(pen, 0, 17, 4.4, 3.6);
    fill(pen, '#2d1c1a');
    svg(pen, 'M-8 30C-10 22 0 16 0 20C0 16 10 22 8 30C6 38 -6 38 -8 30Z');
    body(pen, '#a4552d', 1.6);
    for (const x of [-12, 12]) {
      disc(pen, x, 32, 6, 4.6);
      body(pen, '#ffe6c4', 1.5);
    }
  },
  // A parrot on a perch.
  (pen) => {
    svg(pen, 'M-40 30L40 30');
    stroke(pen, LINE, 8);
    stroke(pen, '#a8703f', 5);
    svg(pen, 'M6 22L18 48L2 44L-4 22Z');
    body(pen, '#3f7fc0');
    svg(pen, 'M-24 28C-34 -10 -20 -42 4 -42C28 -42 32 -4 18 28Z');
    body(pen, down(pen, -42, 28, ['#8fe08a', '#3fae63', '#1f7d4c']));
    svg(pen, 'M6 -8C26 -4 24 20 8 28C-2 16 -2 0 6 -8Z');
    body(pen, '#f0c33f');
    svg(pen, 'M12 2C24 6 20 20 10 26');
    stroke(pen, '#d9602f', 4);
    disc(pen, -10, -20, 14, 13);
    body(pen, '#fdf7ea', 1.6);
    disc(pen, -11, -22, 4.6, 5.4);
    fill(pen, '#2d1c1a');
    disc(pen, -9.4, -24.5, 1.6);
    fill(pen, '#ffffff');
    svg(pen, 'M-22 -22C-38 -20 -36 -4 -27 -4C-26 -10 -22 -12 -20 -14Z');
    body(pen, '#e8873a', 1.8);
    svg(pen, 'M2 -41C4 -54 14 -52 10 -44C18 -50 22 -42 12 -38Z');
    body(pen, '#d9402f', 1.6);
    // The claws come last, because they must lie over both the body and the perch.
    for (const x of [-10, 4]) {
      disc(pen, x, 29, 5, 4);
      body(pen, '#f2b25c', 1.4);
    }
  },
  // A panda with bamboo.
  (pen) => {
    const black = '#2f2a2d';
    bothSides(pen, 0, () => {
      disc(pen, 25, -33, 10.5);
      body(pen, black);
    });
    disc(pen, 0, 24, 28, 21);
    body(pen, coat(pen, white));
    bothSides(pen, 0, () => {
      svg(pen, 'M14 8C34 8 38 26 24 30C16 28 12 18 14 8Z');
      body(pen, black);
      disc(pen, 17, 39, 11, 7);
      body(pen, black);
    });
    disc(pen, 0, -13, 34, 27);
    body(pen, coat(pen, white, -8, -24, 56));
    bothSides(pen, 0, () => {
      // The last argument tilts the patch. It is drawn within `bothSides`, so the two patches lean
      // in opposite directions.
      disc(pen, 14, -10, 9, 10.5, 0.5);
      fill(pen, black);
      disc(pen, 13, -11, 3.8);
      fill(pen, '#ffffff');
      disc(pen, 13, -11, 2.2);
      fill(pen, black);
    });
    smile(pen, 1);
    svg(pen, 'M-30 40L22 6');
    stroke(pen, LINE, 6);
    stroke(pen, '#7cae55', 4);
    leaf(pen, 14, 10, 14, -1.2, '#5f9a48');
    leaf(pen, 20, 8, 13, 0.1, '#7cae55');
  },
  // A crane.
  (pen) => {
    svg(pen, 'M-4 22L-8 46M8 22L10 46M-14 47L-2 46M4 47L16 46');
    stroke(pen, '#4f4348', 3.2);
    svg(pen, 'M-30 6C-24 -14 26 -18 34 8C28 26 -14 30 -30 6Z');
    body(pen, coat(pen, white, -6, -8, 52));
    svg(pen, 'M10 0C28 -4 42 8 46 22C32 24 16 20 10 0Z');
    body(pen, '#2f3440');
    // The neck is a double stroke that starts inside the body. The head is painted after it and
    // covers its upper end.
    svg(pen, 'M-22 4C-34 -10 -10 -18 -18 -34');
    stroke(pen, LINE, 13);
    stroke(pen, white.base, 9.6);
    disc(pen, -18, -37, 9, 8);
    body(pen, white.base);
    disc(pen, -16, -43, 6.4, 4);
    fill(pen, lacquer.bright);
    svg(pen, 'M-26 -38L-47 -33L-26 -33Z');
    body(pen, '#d8b24f', 1.5);
    disc(pen, -20, -38, 1.9);
    fill(pen, '#2d1c1a');
    cloud(pen, 14, 49, 38, '#ffffff', '#a9c6d8');
  },
  // A leaping carp.
  (pen) => {
    svg(pen, 'M22 12C40 -2 48 8 44 -10C50 14 50 34 34 42C38 28 30 26 20 24Z');
    body(pen, '#f2744d');
    svg(pen, 'M-8 -18C4 -38 24 -30 20 -14Z');
    body(pen, '#f2744d');
    svg(pen, 'M-46 -4C-40 -30 14 -32 28 18C10 36 -30 32 -46 -4Z');
    body(pen, coat(pen, { deep: '#b92d1c', base: '#ee5a38', light: '#ffc39a' }, -16, -14, 60));
    for (const [x, y] of [
      [-12, -8],
      [0, -2],
      [12, 6],
      [-6, 8],
      [6, 14],
    ]) {
      // Each scale is an open arc, 10 high, that bulges 6.75 to the right, towards the tail, since
      // the carp faces left.
      svg(pen, `M${x} ${y}C${x + 9} ${y + 1} ${x + 9} ${y + 10} ${x} ${y + 10}`);
      stroke(pen, gold.light, 2.2);
    }
    svg(pen, 'M-20 16C-16 34 0 36 4 26Z');
    body(pen, '#f9a07c');
    disc(pen, -30, -7, 5.6, 6.6);
    body(pen, '#ffffff', 1.4);
    disc(pen, -31, -6, 3);
    fill(pen, '#2d1c1a');
    svg(pen, 'M-45 -2C-50 6 -44 10 -40 6M-42 5C-48 12 -44 18 -38 18');
    stroke(pen, gold.base, 2.6);
    for (const [x, y, size] of [
      [-40, 34, 4],
      [-28, 42, 6],
      [42, -28, 4],
      [34, -38, 3],
    ]) {
      disc(pen, x, y, size);
      fill(pen, '#9fd0e6');
    }
  },
  // A white fox with nine tails.
  (pen) => {
    for (let tail = 0; tail < 9; tail++) {
      aside(pen, () => {
        pen.translate(2, 28);
        // The tails turn from -1.44 to 1.44 radians in steps of 0.36, so the fifth stands upright.
        // The body, painted later, hides their common root.
        pen.rotate(-1.44 + tail * 0.36);
        // Keeps the outer tails in the picture, which reaches 56 units from the centre. The
        // rightmost tip lies at 2 + 66 * 0.82 * sin(1.44), about 55.7; at full size it would be at
        // about 67.
        pen.scale(0.82, 0.82);
        svg(pen, 'M-4 0C-16 -36 -10 -62 0 -66C10 -62 16 -36 4 0Z');
        body(pen, white.base, 1.6);
        svg(pen, 'M-9 -50C-6 -60 -2 -66 0 -66C2 -66 6 -60 9 -50C4 -46 -4 -46 -9 -50Z');
        fill(pen, '#e58fa8');
      });
    }
    disc(pen, 0, 28, 19, 16);
    body(pen, coat(pen, white));
    bothSides(pen, 0, () => {
      svg(pen, 'M4 -12L24 -34L26 -2Z');
      body(pen, white.base);
      svg(pen, 'M12 -13L21 -24L22 -8Z');
      fill(pen, '#e58fa8');
    });
    svg(pen, 'M-27 0C-26 -22 26 -22 27 0C24 10 10 20 0 22C-10 20 -24 10 -27 0Z');
    body(pen, coat(pen, white, -6, -8, 42));
    face(pen, 2, 11, 4.4);
    disc(pen, 0, 14, 3.4, 2.6);
    fill(pen, '#2d1c1a');
    blossom(pen, 0, -11, 6, '#d9402f', gold.light);
    for (const x of [-8, 8]) {
      disc(pen, x, 42, 7, 4.6);
      body(pen, white.light, 1.5);
    }
  },
  // A young kirin, a mythical animal with scales.
  (pen) => {
    const scales: Dye = { deep: '#1f6d70', base: '#4fb5a8', light: '#c6f0e0' };
    // Draws a flame with its root at (x, y) and its tip upwards; a positive `turn` leans it to the
    // right. The gradient and the outline scale with `size`. Tail and mane both use it.
    const flame = (x: number, y: number, size: number, turn: number) =>
      aside(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        pen.scale(size, size);
        svg(pen, 'M-8 0C-12 -14 -2 -16 0 -28C4 -16 14 -12 8 0Z');
        body(pen, down(pen, -28, 0, ['#fff0a8', '#f59a33', '#d8402a']), 1.6);
      });
    flame(36, 8, 1.1, 0.7);
    flame(30, -2, 0.8, 0.2);
    for (const x of [-16, -4, 10, 22]) {
      svg(pen, `M${x} 24L${x} 42`);
      stroke(pen, LINE, 10);
      stroke(pen, scales.base, 6.8);
      disc(pen, x, 43, 5.6, 3.4);
      body(pen, gold.light, 1.3);
    }
    disc(pen, 4, 17, 29, 17);
    body(pen, coat(pen, scales));
    for (const [x, y] of [
      [4, 10],
      [14, 12],
      [23, 16],
      [8, 20],
      [18, 22],
    ]) {
      svg(pen, `M${x - 5} ${y}C${x - 4} ${y + 6} ${x + 4} ${y + 6} ${x + 5} ${y}`);
      stroke(pen, scales.light, 1.8);
    }
    // The mane turns further from flame to flame, until the last one is about horizontal. It is
    // painted between the body and the head, so it appears behind the head.
    for (const [x, y, turn] of [
      [4, -22, 0.9],
      [7, -10, 1.2],
      [6, 2, 1.6],
    ])
      flame(x, y, 0.7, turn);
    disc(pen, -14, -13, 24, 21);
    body(pen, coat(pen, scales, -20, -22, 44));
    bothSides(pen, -14, () => {
      svg(pen, 'M-6 -32C-4 -44 4 -42 2 -50C12 -44 8 -34 2 -29Z');
      body(pen, gold.light, 1.6);
    });
    aside(pen, () => {
      // `face` draws around x = 0, but this head is centred at -14, so the origin moves there
      // first. The horns use the same axis.
      pen.translate(-14, 0);
      face(pen, -15, 9, 4.4);
      svg(pen, 'M-11 -4C-8 6 8 6 11 -4C6 -8 -6 -8 -11 -4Z');
      body(pen, scales.light, 1.6);
      disc(pen, -4, -4, 1.4);
      disc(pen, 4, -4, 1.4);
      fill(pen, LINE);
    });
  },
];

/** Draws a pet. `look` ends with its number, such as "pet_03"; for unknown numbers, an animal is chosen by chance. */
function pet(pen: Pen, { width, height, look, chance }: Job) {
  // "pet_03" gives 3 and so index 2, the cat. Without digits at the end the index is NaN, and with
  // 0 or a number above 12 it is outside the list; all these cases lead to the choice by chance.
  const draw = shapes[Number(/\d+$/.exec(look)?.[0]) - 1] ?? chance.pick(shapes);
  // The animals are drawn in a square of 112 units with the origin in its centre and y pointing
  // down. A picture of 224 by 300 pixels gives a scale of 2. The transformation is not undone
  // here, so a caller that draws more afterwards must save and restore the pen.
  const size = Math.min(width, height) / 112;
  pen.translate(width / 2, height / 2);
  pen.scale(size, size);
  // Needed before the animal is drawn, because some begin with plain strokes, such as the chick's
  // legs, before `body` sets these values.
  pen.lineCap = pen.lineJoin = 'round';
  disc(pen, 0, 46, 36, 4);
  fill(pen, '#2a120a33');
  draw(pen);
}

// ---- pet eggs

const CRACK = 'M-40 4L-30 2L-20 -7L-10 4L0 -8L10 4L20 -6L30 3L40 5';

/**
 * Draws one frame of a hatching egg, which shakes, cracks and opens.
 * `look` is the pet's quality and the number of the frame, such as "3 11".
 */
function petEgg(pen: Pen, { width, height, look }: Job) {
  // "3 11" becomes quality 3 and frame 11. A quality without an entry falls back to entry 1.
  const [order, frame] = look.split(' ').map(Number);
  const { deep, base, light } = qualities[order] ?? qualities[1];
  const size = Math.min(width, height) / 112;
  pen.translate(width / 2, height / 2);
  pen.scale(size, size);
  // Stays 0 up to frame 7, then grows by a quarter with each frame: 0.25 at frame 8 and 1 at frame
  // 11.
  const opened = Math.max(0, frame - 7) / 4;
  if (opened) {
    // Only the disc grows; the gradient keeps its radius of 54. At frame 8 the disc has a radius
    // of 13.5 and shows just the bright centre, and the transparent rim is reached at frame 11.
    disc(pen, 0, 0, 54 * opened);
    fill(pen, round(pen, 0, 0, 54, ['#ffffff', `${light}cc`, `${light}00`]));
  }
  disc(pen, 0, 45, 28, 4);
  fill(pen, '#2a120a33');
  // The shell is opaque up to frame 9, then fades to 0.6 at frame 10 and 0.2 at frame 11. Glow and
  // shadow are already painted, so they don't fade with it.
  pen.globalAlpha = 1 - Math.max(0, opened - 0.5) * 1.6;
  // Moves the pivot to the bottom of the egg, so that it rocks on the ground instead of spinning
  // around its centre.
  pen.translate(0, 42);
  // The list has one angle for each of the frames 0 to 6. Frame 0 is still, and from frame 7 on
  // the egg stands upright.
  pen.rotate(frame < 7 ? [0, -0.12, 0.12, -0.16, 0.16, -0.1, 0.06][frame] : 0);
  pen.translate(0, -42);
  const shell = () => svg(pen, 'M0 -44C22 -44 34 -8 34 12C34 32 20 43 0 43C-20 43 -34 32 -34 12C-34 -8 -22 -44 0 -44Z');
  const half = (top: boolean) =>
    aside(pen, () => {
      // Both halves share the same zigzag, so they fit together while the egg is closed. The
      // corners at 50 and 60 lie well outside the shell, so this edge cuts nothing else off.
      svg(pen, top ? `${CRACK}L50 -60L-50 -60Z` : `${CRACK}L50 60L-50 60Z`);
      // The clip lasts until `aside` ends. Without that limit the second half would be clipped to
      // the first as well, and almost nothing of it would remain.
      pen.clip();
      shell();
      fill(pen, round(pen, -12, -18, 74, [light, base, deep]));
      for (const [x, y, radius] of [
        [-14, 18, 7],
        [12, 26, 5],
        [16, 6, 6],
        [-6, -20, 6],
        [10, -28, 4],
      ]) {
        disc(pen, x, y, radius);
        fill(pen, `${light}bb`);
      }
      // The spots have replaced the path, so the shell is built again. Its outline comes last and
      // covers spots that touch the edge.
      shell();
      stroke(pen, LINE, 3.4);
    });
  // The lower half is painted first, so the upper half passes in front of it as it falls.
  half(false);
  aside(pen, () => {
    // The upper half of the shell falls over beside the egg. If it rose instead, it would leave the picture.
    pen.translate(12 * opened, -14 * opened);
    pen.rotate(0.85 * opened);
    half(true);
  });
  // Frames 0 to 3 show a whole egg, and from frame 8 on the separated halves need no line. Only
  // frames 4 to 7 draw the crack, thicker from frame 6.
  if (frame < 4 || opened) return;
  shell();
  // The zigzag ends at -40 and 40, beyond the shell's 34, so it is trimmed to the shell. This clip
  // stays on the pen after the function returns, which is why `petNest` wraps its calls in
  // `aside`.
  pen.clip();
  svg(pen, CRACK);
  stroke(pen, LINE, frame < 6 ? 1.6 : 2.8);
}

/** Draws a straw nest with eggs. */
function petNest(pen: Pen, { width, height }: Job) {
  // `x` and `y` are the centre of the egg, while `petEgg` measures from the corner of its picture.
  // The cast holds as long as `petEgg` reads nothing but width, height and look. Frame 0 gives a
  // closed egg at rest.
  const egg = (x: number, y: number, size: number, order: number) =>
    aside(pen, () => {
      pen.translate(x - size / 2, y - size / 2);
      petEgg(pen, { width: size, height: size, look: `${order} 0` } as Job);
    });
  const [x, y] = [width / 2, height * 0.66];
  disc(pen, x, y + 78, width * 0.46, 34);
  fill(pen, '#2a120a44');
  disc(pen, x, y, width * 0.42, 74);
  body(pen, down(pen, y - 74, y + 74, ['#8a5f2e', '#5d3b1c']), 5);
  // Painted from back to front: the small outer eggs first, the largest in the middle last.
  // Offsets and sizes are in pixels and don't follow the width of the picture. The outer shells
  // reach about 236 from the centre, so the picture should be at least 472 wide.
  egg(x - 170, y - 46, 210, 1);
  egg(x + 172, y - 46, 210, 2);
  egg(x - 90, y - 66, 236, 3);
  egg(x + 92, y - 66, 236, 4);
  egg(x, y - 44, 270, 5);
  pen.lineCap = 'round';
  for (let straw = 0; straw < 90; straw++) {
    // Multiples of 0.618 without their whole part spread the straws evenly yet irregularly: 0,
    // 0.618, 0.236 and so on. No chance is involved, so the nest looks the same each time.
    const part = (straw * 0.618) % 1;
    const at = (part * 2 - 1) * width * 0.42;
    // Follows the lower curve of the bowl: `y + 74` in the middle, less towards the sides, with
    // five rows 9 apart. Dividing by 0.44 while `at` reaches at most 0.42 of the width keeps the
    // root's argument positive.
    const low = y + 24 + Math.sqrt(1 - (at / (width * 0.44)) ** 2) * 50 - (straw % 5) * 9;
    // The two remainders shift the ends of a straw up or down separately, by 12 at most, so that
    // the straws cross. They are painted after the eggs, which therefore seem to sit in the nest.
    svg(pen, `M${x + at - 44} ${low + ((straw * 7) % 20) - 10}L${x + at + 44} ${low + ((straw * 13) % 24) - 12}`);
    stroke(pen, ['#f0cf83', '#d9aa55', '#b98338', '#f7e2ac'][straw % 4], 7);
  }
}

export const pets = { pet, petEgg, petNest };
