/** Draws characters: a body with layers of clothes over it. The feet are at (0, 0), the chin is at y = -820. */
import { blossom, cloud, curl, leaf, tassel } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  curve,
  disc,
  down,
  faded,
  fill,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { chanceOf } from '../brush/random';
import { hairBefore, hairBehind, jewels } from './hair';
import { face, type Person, playerFace } from './head';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as house } from './things/house';

/** Height of the middle of the face above the feet. */
export const faceHeight = 886;

/** Colours, pattern and cut of a garment. */
export interface Cloth {
  /**
   * `piece` shades with it from `light` at the top to `deep` at the bottom. Blossoms, clouds and
   * leaves of the pattern also take their colour from its `light` shade.
   */
  dye: Dye;
  /**
   * Second colour, for collars, belts, sleeve edges and hems. Among the patterns, only the dots
   * use it.
   */
  trim: Dye;
  /**
   * 1 is blossoms, 2 clouds, 3 dots and 4 leaves. Any other number leaves the cloth plain.
   */
  pattern: number;
  /**
   * The meaning depends on the garment: 0 gives a skirt a high waist and a man's robe a round
   * collar, while `held` uses 0, 1 or 2 to choose the thing in the hand.
   */
  cut: number;
  /** True if the sleeves are drawn separately, because they follow the pose of the arms. */
  sleeveless?: boolean;
}

/** Colour of outlines. */
export const line = '#4a2a24';

/**
 * Draws a piece of cloth with light from above, its pattern and its outline. `from` and `to` are heights above the
 * feet.
 */
export function piece(pen: Pen, path: string, { dye, trim, pattern }: Cloth, from: number, to: number, woven = 1) {
  // Heights count upwards, but y on the canvas counts downwards, so the signs change: 808 to 452
  // becomes -808 to -452.
  const [top, bottom] = [-from, -to];
  svg(pen, path);
  fill(pen, down(pen, top, bottom, [dye.light, dye.base, dye.base, dye.deep]));
  // The path is set again here and once more below, because drawing the pattern replaces the
  // current path. The clip keeps the pattern inside the cloth and has to end before the outline,
  // or the outer half of that line would be cut off.
  aside(pen, () => {
    svg(pen, path);
    pen.clip();
    weave(pen, pattern, dye, trim, top, bottom, woven);
  });
  svg(pen, path);
  pen.lineJoin = 'round';
  stroke(pen, faded(line, 0.8), 2);
}

/** Draws the pattern of a cloth: blossoms, clouds, dots or leaves. */
function weave(pen: Pen, pattern: number, dye: Dye, trim: Dye, top: number, bottom: number, strength: number) {
  const light = faded(dye.light, 0.5 * strength);
  let row = 0;
  // The rows run a little past the lower edge, so that the pattern does not stop short of it; the
  // clip set by `piece` cuts off the rest.
  for (let y = top + 24; y < bottom + 20; y += 46, row++) {
    // Odd rows move by 26, half of the step of 52, so the pattern is staggered: one row starts at
    // -230, the next at -204. The fixed range is wider than the garments in this file, whose
    // outlines stay within 176 of the middle.
    for (let x = -230 + (row % 2) * 26; x < 240; x += 52) {
      if (pattern === 1) blossom(pen, x, y, 8, light, faded(gold.light, 0.8 * strength));
      else if (pattern === 2) cloud(pen, x, y, 26, light);
      else if (pattern === 3) {
        disc(pen, x, y, 3.4);
        fill(pen, faded(trim.light, 0.7 * strength));
      } else if (pattern === 4) {
        // Two leaves grow from the same point at different angles and form a small pair.
        leaf(pen, x, y, 15, 0.7, light);
        leaf(pen, x, y, 15, 2.4, light);
      }
    }
  }
}

// ---- body and underwear

const shaded = (pen: Pen, { skin }: Person) =>
  across(pen, -110, 110, [skin.deep, skin.base, skin.light, skin.base, skin.deep]);

/**
 * Draws the body without clothes. If `bare` is false, the arms are left out, because they are drawn with their sleeves.
 */
export function body(pen: Pen, person: Person, bare = true) {
  // One gradient serves the torso and both legs. Its colours are the same from either end, so the
  // light falls in the middle of the body and both sides match.
  const paint = shaded(pen, person);
  // Legs and arms come first, because the torso drawn after them covers their upper ends and hides
  // the joints.
  bothSides(pen, 0, () => {
    svg(
      pen,
      'M2 -560C40 -560 66 -556 64 -520C62 -440 46 -350 40 -290C42 -220 34 -120 28 -40L12 -40C10 -130 8 -220 10 -290C8 -370 4 -440 2 -500Z',
    );
    fill(pen, paint);
    stroke(pen, faded(line, 0.55), 1.6);
    svg(pen, 'M10 -44C10 -30 8 -10 12 -4C22 2 38 2 42 -6C42 -18 32 -28 30 -44Z');
    fill(pen, paint);
    stroke(pen, faded(line, 0.55), 1.6);
    if (bare) arm(pen, person);
  });
  svg(
    pen,
    'M-13 -834L-14 -806C-24 -792 -50 -790 -68 -780C-66 -750 -58 -730 -56 -704C-54 -670 -42 -660 -40 -634C-44 -600 -62 -580 -65 -530L65 -530C62 -580 44 -600 40 -634C42 -660 54 -670 56 -704C58 -730 66 -750 68 -780C50 -790 24 -792 14 -806L13 -834Z',
  );
  fill(pen, paint);
  stroke(pen, faded(line, 0.5), 1.6);
  // A darker patch below the chin, as the shadow that the head throws on the neck.
  svg(pen, 'M-13 -822C-6 -806 8 -806 13 -822L13 -834L-13 -834Z');
  fill(pen, faded(person.skin.deep, 0.8));
  svg(pen, 'M-40 -782C-24 -778 -12 -778 -6 -772M40 -782C24 -778 12 -778 6 -772');
  stroke(pen, faded(person.skin.deep, 0.9), 1.8);
}

/**
 * Draws one arm, at the right of the picture; `body` calls it inside `bothSides` to get the other.
 * The lower end, from (92, -556) to (110, -560), is where the shape of `hand` begins, so the two
 * paths must be changed together.
 */
function arm(pen: Pen, person: Person) {
  svg(pen, 'M54 -786C74 -786 82 -768 86 -742C92 -700 104 -650 110 -560L92 -556C84 -620 70 -680 58 -728Z');
  const { deep, base, light } = person.skin;
  fill(pen, across(pen, 52, 112, [deep, base, light, base]));
  stroke(pen, faded(line, 0.5), 1.6);
  hand(pen, person);
}

/**
 * Separate from the arm because it is needed twice: `body` draws it as part of a bare arm, and
 * `lady` draws it again after the clothes, whose sleeves have covered it by then.
 */
export function hand(pen: Pen, { skin }: Person) {
  svg(
    pen,
    'M91 -562C88 -546 88 -534 94 -518C98 -508 102 -504 106 -506C112 -510 116 -524 114 -540C113 -550 111 -556 110 -562Z',
  );
  fill(pen, down(pen, -562, -506, [skin.base, skin.light]));
  stroke(pen, faded(line, 0.6), 1.4);
  svg(pen, 'M100 -514C99 -522 99 -528 100 -534M106 -512C106 -520 106 -526 106 -532');
  stroke(pen, faded(line, 0.35), 1);
}

export function bodice(pen: Pen) {
  svg(
    pen,
    'M-55 -742C-40 -752 -16 -742 0 -736C16 -742 40 -752 55 -742C58 -700 46 -660 44 -628L-44 -628C-46 -660 -58 -700 -55 -742Z',
  );
  fill(pen, down(pen, -748, -628, ['#fffaf6', '#f7dcd4', '#eebfb8']));
  stroke(pen, faded(line, 0.6), 1.6);
  blossom(pen, 0, -696, 12, '#e9969a', gold.light);
  svg(pen, 'M-40 -746L-22 -800M40 -746L22 -800');
  stroke(pen, '#eebfb8', 3.4);
}

export function petticoat(pen: Pen) {
  svg(
    pen,
    'M-44 -632L44 -632C60 -590 74 -520 80 -440C60 -430 40 -436 20 -430C8 -428 -8 -428 -20 -430C-40 -436 -60 -430 -80 -440C-74 -520 -60 -590 -44 -632Z',
  );
  fill(pen, down(pen, -632, -430, ['#fffaf6', '#f9e8e1', '#eccfc8']));
  stroke(pen, faded(line, 0.6), 1.6);
  // The folds spread towards the hem, since their upper ends are at 0.7 of the lower x: the
  // outermost one runs from 30.8 at the waist to 44 at the bottom.
  for (const x of [-44, -22, 0, 22, 44]) {
    svg(pen, `M${x * 0.7} -610L${x} -444`);
    stroke(pen, '#dcb5ad88', 1.6);
  }
}

// ---- clothes and accessories

const sleeve =
  'M44 -794C66 -794 80 -782 90 -758C112 -700 142 -640 172 -584C176 -540 168 -490 150 -452C130 -470 112 -490 96 -520C88 -580 76 -650 56 -716Z';

/**
 * `to` is the height where the shading ends, not the length of the sleeve, which is fixed by the
 * path. `manRobe` passes 20, the same as for its robe, so that both pieces have the same colour at
 * the same height.
 */
function sleeves(pen: Pen, cloth: Cloth, to = 452) {
  if (cloth.sleeveless) return;
  bothSides(pen, 0, () => {
    // Lining that is visible at the open end of the sleeve.
    svg(pen, 'M96 -524C112 -494 132 -470 150 -452C140 -448 116 -462 104 -478C96 -492 94 -508 96 -524Z');
    // The lining comes before the sleeve, so the sleeve covers its inner part and just the opening
    // shows it.
    fill(pen, cloth.trim.deep);
    piece(pen, sleeve, cloth, 808, to);
    svg(pen, 'M172 -584C176 -540 168 -490 150 -452L138 -462C154 -496 160 -540 158 -576Z');
    fill(pen, down(pen, -584, -452, [cloth.trim.light, cloth.trim.base]));
    stroke(pen, faded(line, 0.6), 1.4);
    svg(pen, 'M82 -750C98 -690 104 -640 104 -560M96 -720C116 -670 128 -620 132 -560');
    stroke(pen, faded(cloth.dye.deep, 0.5), 2);
  });
}

/** Draws a crossed collar. The band that begins at the left of the picture lies on top. */
export function collar(pen: Pen, { trim }: Cloth, bottom: number) {
  // Drawn from the lowest to the topmost band: first the white under-collar, then the coloured
  // one. `bottom` is a y on the canvas, so it is negative, and only the last band reaches down to
  // it.
  const bands: readonly [path: string, light: string, dark: string][] = [
    ['M18 -812L8 -800C4 -784 0 -772 -8 -756L4 -744C16 -762 24 -784 28 -804Z', '#ffffff', '#efe2d6'],
    ['M-18 -812L-8 -800C-4 -784 0 -772 8 -756L-4 -744C-16 -762 -24 -784 -28 -804Z', '#ffffff', '#efe2d6'],
    ['M25 -812L18 -808C14 -782 6 -758 -6 -736L6 -718C20 -748 30 -780 35 -802Z', trim.base, trim.deep],
    [`M-25 -812L-18 -808C-14 -776 6 -738 36 ${bottom}L16 ${bottom}C-8 -730 -26 -776 -35 -802Z`, trim.light, trim.base],
  ];
  for (const [path, light, dark] of bands) {
    svg(pen, path);
    fill(pen, down(pen, -812, bottom, [light, dark]));
    stroke(pen, faded(line, 0.7), 1.5);
  }
  svg(pen, `M-26 -800C-18 -772 0 -736 25 ${bottom}`);
  stroke(pen, faded(gold.light, 0.85), 1.6);
}

/**
 * `waist` is a negative y on the canvas, while `piece` wants heights, hence the minus sign below:
 * a waist of -596 is passed on as 596.
 */
export function jacketBody(pen: Pen, cloth: Cloth, waist: number) {
  piece(
    pen,
    `M-16 -808C-34 -796 -58 -794 -72 -784C-70 -740 -62 -700 -60 -680C-56 -660 -50 -650 -50 ${waist}L50 ${waist}C50 -650 56 -660 60 -680C62 -700 70 -740 72 -784C58 -794 34 -796 16 -808C10 -790 4 -780 0 -770C-4 -780 -10 -790 -16 -808Z`,
    cloth,
    808,
    -waist,
  );
}

/**
 * The body covers the inner edges of the sleeves, and the collar lies over both. The jacket ends
 * at -596, below either waist of `skirt`, so a skirt drawn afterwards covers its lower edge and
 * leaves no gap.
 */
export function top(pen: Pen, cloth: Cloth) {
  sleeves(pen, cloth);
  jacketBody(pen, cloth, -596);
  collar(pen, cloth, -640);
}

/**
 * Without `high`, the cut decides. `dress` and `lady` pass it themselves, so there the cut has no
 * effect on the waist. The high waist lies at -722 and is wider than the normal one at -648,
 * because it sits on the chest.
 */
export function skirt(pen: Pen, cloth: Cloth, high = cloth.cut === 0) {
  const waist = high ? -722 : -648;
  const half = high ? 54 : 47;
  piece(
    pen,
    `M${-half} ${waist}L${half} ${waist}C${half + 22} -520 134 -250 158 -30C140 -16 122 -28 104 -18C86 -8 68 -22 50 -14C32 -6 16 -18 0 -12C-16 -18 -32 -6 -50 -14C-68 -22 -86 -8 -104 -18C-122 -28 -140 -16 -158 -30C-134 -250 ${-half - 22} -520 ${-half} ${waist}Z`,
    cloth,
    -waist,
    12,
  );
  pen.lineCap = 'round';
  // The numbers are shares of the skirt's half width, so the folds fan out: -0.78 starts at about
  // -37 on a normal waist and ends at about -115 near the hem.
  for (const x of [-0.78, -0.5, -0.2, 0.14, 0.44, 0.74]) {
    curve(pen, [
      [x * half, waist + 20],
      [x * 84, -420],
      [x * 148, -34],
    ]);
    // A broad dark line with a thin light one on top of it makes the fold look raised.
    stroke(pen, faded(cloth.dye.deep, 0.42), 3.4);
    stroke(pen, faded(cloth.dye.light, 0.35), 1.1);
  }
  hem(pen, cloth);
  belt(pen, cloth, waist, half);
}

/** Draws a ribbon and flowers along the lower edge of a skirt. */
function hem(pen: Pen, { trim, dye }: Cloth) {
  svg(
    pen,
    'M-153 -62C-134 -48 -116 -60 -100 -50C-84 -40 -66 -54 -50 -46C-32 -38 -16 -50 0 -44C16 -50 32 -38 50 -46C66 -54 84 -40 100 -50C116 -60 134 -48 153 -62',
  );
  stroke(pen, faded(trim.base, 0.9), 5);
  stroke(pen, faded(gold.light, 0.85), 1.6);
  // Every second flower is smaller and sits 16 higher, so that the row does not look stiff. The
  // leaves stay at the same height and come first, so that the blossom covers their stems.
  for (const [index, x] of [-118, -66, -10, 48, 104].entries()) {
    leaf(pen, x + 8, -88, 24, -0.5, faded(jade.base, 0.9));
    leaf(pen, x - 8, -84, 22, 3.6, faded(jade.base, 0.9));
    blossom(
      pen,
      x,
      -90 - (index % 2) * 16,
      index % 2 ? 15 : 19,
      trim.base === dye.base ? dye.light : trim.light,
      gold.base,
    );
  }
}

/**
 * `waist` is a negative y on the canvas and `half` is half the width of the garment there. The
 * band is 2 wider on each side, so that it hides the garment's edge, and runs from 6 above to 18
 * below the waist.
 */
export function belt(pen: Pen, { trim }: Cloth, waist: number, half: number) {
  box(pen, -half - 2, waist - 6, half * 2 + 4, 24, 4);
  fill(pen, down(pen, waist - 6, waist + 18, [trim.light, trim.base, trim.deep]));
  stroke(pen, faded(line, 0.8), 1.8);
  for (const y of [waist - 1, waist + 13]) {
    pen.beginPath();
    pen.moveTo(-half, y);
    pen.lineTo(half, y);
    stroke(pen, faded(gold.light, 0.9), 1.4);
  }
  // Ends of the belt's bow.
  for (const [x, sway, length] of [
    [-3, -16, 190],
    [5, 12, 230],
  ]) {
    // `sway` moves the lower end sideways and `length` is measured down from the waist. At a waist
    // of -648, the first ribbon ends at -458 and leans left, the second at -418 and leans right.
    svg(
      pen,
      `M${x - 5} ${waist + 16}C${x + sway - 6} ${waist + length * 0.4} ${x - 9} ${waist + length * 0.7} ${x + sway - 6} ${waist + length}L${x + sway + 10} ${waist + length - 8}C${x + 6} ${waist + length * 0.7} ${x + sway + 10} ${waist + length * 0.4} ${x + 5} ${waist + 16}Z`,
    );
    fill(pen, down(pen, waist, waist + length, [trim.base, trim.light, trim.base]));
    stroke(pen, faded(line, 0.6), 1.4);
  }
  // The jade comes last, because it hides the place where the ribbons begin.
  disc(pen, 0, waist + 6, 10);
  fill(pen, round(pen, -3, waist + 3, 13, ['#f1fff8', jade.light, jade.base]));
  stroke(pen, gold.deep, 1.8);
}

/** Draws a long dress in one piece. */
export function dress(pen: Pen, cloth: Cloth) {
  sleeves(pen, cloth);
  jacketBody(pen, cloth, -640);
  skirt(pen, cloth, false);
  collar(pen, cloth, -646);
  // `skirt` has already drawn a belt, but the collar was drawn over it. This second belt is
  // slightly higher and wider and covers -660 to -636, so it hides the collar's lower end at -646.
  belt(pen, cloth, -654, 49);
}

/** Draws an open coat, which is worn over other clothes. */
export function coat(pen: Pen, cloth: Cloth) {
  sleeves(pen, cloth);
  // The coat is drawn as one half and mirrored. The front edge moves away from the middle, from 22
  // at the neck to 108 at the hem, so the clothes below remain visible. The trim is drawn
  // afterwards over that edge.
  bothSides(pen, 0, () => {
    piece(
      pen,
      'M22 -812C40 -798 60 -794 76 -784C74 -720 72 -660 84 -560C104 -400 150 -200 172 -24C150 -10 128 -20 108 -10C96 -200 74 -420 58 -560C50 -640 44 -720 22 -812Z',
      cloth,
      812,
      10,
    );
    svg(
      pen,
      'M20 -814L34 -806C52 -720 58 -640 66 -560C82 -420 104 -200 116 -12L104 -10C92 -200 70 -420 55 -560C47 -640 38 -730 20 -814Z',
    );
    fill(pen, down(pen, -814, -10, [cloth.trim.light, cloth.trim.base]));
    stroke(pen, faded(line, 0.7), 1.5);
  });
}

/** Draws a long, thin shawl that hangs over both arms. */
export function shawl(pen: Pen, { dye }: Cloth) {
  // The colours are partly transparent and get fainter towards the ends, so the clothes shine
  // through. The shawl therefore has to be drawn after the clothes it hangs over.
  const paint = down(pen, -760, -100, [faded(dye.light, 0.9), faded(dye.base, 0.75), faded(dye.light, 0.55)]);
  bothSides(pen, 0, () => {
    svg(
      pen,
      'M52 -792C92 -770 124 -690 132 -600C138 -500 196 -420 190 -300C186 -210 158 -160 178 -90C150 -130 142 -210 158 -300C168 -400 112 -470 108 -590C104 -680 78 -740 48 -764Z',
    );
    fill(pen, paint);
    stroke(pen, faded(dye.deep, 0.7), 1.6);
  });
  svg(pen, 'M-52 -792C-30 -764 30 -764 52 -792L48 -764C26 -742 -26 -742 -48 -764Z');
  fill(pen, paint);
  stroke(pen, faded(dye.deep, 0.7), 1.6);
}

export function shoes(pen: Pen, { dye, trim }: Cloth) {
  bothSides(pen, 0, () => {
    svg(pen, 'M8 -26C6 -12 8 2 16 4C30 8 46 4 46 -8C46 -18 36 -24 32 -32C26 -20 16 -20 8 -26Z');
    fill(pen, down(pen, -30, 4, [dye.light, dye.base, dye.deep]));
    stroke(pen, faded(line, 0.8), 1.8);
    blossom(pen, 30, -7, 6, trim.light, gold.base);
  });
}

/**
 * The shape includes the foot down to the sole, so stockings have to be drawn before shoes, or
 * they would cover them.
 */
export function stockings(pen: Pen, { dye }: Cloth) {
  bothSides(pen, 0, () => {
    svg(
      pen,
      'M9 -150C10 -110 10 -70 11 -40C8 -24 8 -8 12 -3C22 2 38 2 42 -6C42 -18 32 -28 30 -44C33 -80 36 -120 37 -150Z',
    );
    fill(pen, across(pen, 8, 42, [dye.light, '#ffffff', dye.light]));
    stroke(pen, faded(line, 0.6), 1.6);
  });
}

export function necklace(pen: Pen, { dye }: Cloth) {
  pen.beginPath();
  // Angles on the canvas run clockwise from the right, so this is the lower part of the ellipse;
  // the chain stays open at the neck. Its lowest point is at -762, where the short piece with the
  // pendant begins.
  pen.ellipse(0, -800, 33, 38, 0, 0.25, Math.PI - 0.25);
  stroke(pen, gold.deep, 5);
  stroke(pen, gold.light, 3);
  svg(pen, 'M0 -764L0 -750');
  stroke(pen, gold.base, 2.4);
  disc(pen, 0, -744, 9);
  fill(pen, round(pen, -2, -747, 12, [dye.light, dye.base, dye.deep]));
  stroke(pen, gold.deep, 1.6);
}

export function earrings(pen: Pen, { dye }: Cloth) {
  bothSides(pen, 0, () => {
    // The y is measured from the feet: -886 + 22 = -864. `lady` therefore calls this without its
    // `head` helper, which would move the earrings up a second time.
    const y = -faceHeight + 22;
    pen.beginPath();
    pen.moveTo(50, y);
    pen.lineTo(50, y + 16);
    stroke(pen, gold.base, 1.8);
    disc(pen, 50, y + 20, 4.6);
    fill(pen, round(pen, 49, y + 18, 6, [dye.light, dye.base]));
    stroke(pen, gold.deep, 1);
    disc(pen, 50, y + 28, 2.6);
    fill(pen, '#fffaf0');
  });
}

/** Draws the thing in the right hand: a fan, a lantern or a flower, depending on `cut`. */
export function held(pen: Pen, { dye, cut }: Cloth) {
  aside(pen, () => {
    // A lantern hangs from the hand, so its origin is lower: -586 + 92 = -494. The fan and the
    // flower are at -586 - 36 = -622 and lean a little to the side.
    pen.translate(-102, -586 - (cut === 1 ? -92 : 36));
    pen.rotate(cut === 1 ? 0 : -0.25);
    pen.scale(1.7, 1.7);
    // `cut` is used as the index, so it must be 0, 1 or 2; any other value finds no function to
    // call.
    [finery.fan, house.lantern, flowers.blossom][cut](pen, dye);
  });
}

// ---- men's clothes, and the login picture

/** Draws a man's robe. Cut 0 has a round collar, any other cut a crossed one. */
export function manRobe(pen: Pen, cloth: Cloth) {
  sleeves(pen, cloth, 20);
  piece(
    pen,
    'M-16 -808C-36 -796 -66 -796 -84 -786C-80 -730 -72 -690 -70 -640C-80 -440 -110 -200 -118 -34C-80 -18 -40 -26 0 -20C40 -26 80 -18 118 -34C110 -200 80 -440 70 -640C72 -690 80 -730 84 -786C66 -796 36 -796 16 -808Z',
    cloth,
    808,
    20,
  );
  for (const x of [-60, -22, 30, 66]) {
    curve(pen, [
      [x * 0.7, -600],
      [x, -300],
      [x * 1.3, -40],
    ]);
    stroke(pen, faded(cloth.dye.deep, 0.45), 3);
  }
  // From 0 to Math.PI the ellipse is just its lower half, which becomes the round collar. The dark
  // stroke of 12 below the coloured one of 9 leaves an outline of 1.5 on each side.
  if (cloth.cut === 0) {
    pen.beginPath();
    pen.ellipse(0, -812, 25, 18, 0, 0, Math.PI);
    stroke(pen, faded(line, 0.7), 12);
    stroke(pen, cloth.trim.base, 9);
    disc(pen, 0, -716, 44);
    fill(pen, faded(cloth.trim.base, 0.85));
    stroke(pen, gold.base, 3);
    cloud(pen, -4, -700, 54, gold.light, gold.deep);
    curl(pen, 8, -734, 11);
    stroke(pen, gold.light, 3);
  } else collar(pen, cloth, -650);
  box(pen, -73, -656, 146, 26, 5);
  fill(pen, down(pen, -656, -630, ['#5a4540', '#2f2322']));
  stroke(pen, faded(line, 0.9), 1.8);
  for (const x of [-48, -18, 18, 48]) {
    box(pen, x - 9, -651, 18, 16, 3);
    // True for plates more than 30 from the middle: 48 * 48 = 2304 gives gold, 18 * 18 = 324 gives
    // jade.
    fill(pen, x * x > 900 ? gold.base : jade.light);
    stroke(pen, gold.deep, 1.4);
  }
  // The tassel is red unless the trim has the same bright red; then it is jade, so that it stands
  // out.
  tassel(pen, 40, -626, 120, cloth.trim.base === lacquer.bright ? jade.base : lacquer.bright);
}

/**
 * The fixed cut of 0 matters for `lady`: it makes `held` choose the fan.
 */
const silk = (dye: Dye, trim: Dye, pattern = 1): Cloth => ({ dye, trim, pattern, cut: 0 });

/** Draws the merchant on the login screen, in red and gold clothes and with a fan in the hand. */
export function lady(pen: Pen) {
  // The values after the spread replace those from `playerFace`. The spread also makes a new
  // object, so setting the hair and ornament below does not change the one that `playerFace`
  // returned.
  const person: Person = { ...playerFace(chanceOf('lady')), style: 4, mark: 0, smile: 0.9, brow: 0.2 };
  person.hair = { deep: '#17131a', base: '#2e2730', light: '#5d5060' };
  person.ornament = { deep: lacquer.dark, base: '#e0553d', light: '#ffb199' };
  const gilt: Dye = { deep: '#a8661c', base: '#eebf5c', light: '#fff3c4' };
  const cream: Dye = { deep: '#d9b98e', base: '#fbeed6', light: '#fffdf6' };
  const red: Dye = { deep: '#8f1f17', base: '#d0402c', light: '#f2785a' };
  // The face and hair are drawn around the middle of the face, while everything else is measured
  // from the feet. This moves the origin up by 886 for one drawing.
  const head = (draw: (pen: Pen, person: Person) => void) =>
    aside(pen, () => {
      pen.translate(0, -faceHeight);
      draw(pen, person);
    });
  // The order is the depth of the picture: back hair, body, clothes from the inside out, then
  // face, earrings and front hair. Moving a call changes what covers what.
  head(hairBehind);
  body(pen, person);
  shoes(pen, silk(red, gilt));
  top(pen, silk(cream, gilt, 2));
  skirt(pen, silk(red, gilt), true);
  coat(pen, silk(red, gilt, 2));
  shawl(pen, silk(gilt, cream));
  // The sleeves now cover the hands that `body` drew, so they are drawn again, but before the fan,
  // which has to lie over the fingers.
  bothSides(pen, 0, () => hand(pen, person));
  necklace(pen, silk(red, gilt));
  held(pen, silk(red, gilt));
  head(face);
  earrings(pen, silk(red, gilt));
  head(hairBefore);
  head(jewels);
}
