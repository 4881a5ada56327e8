/** Draws tops, skirts, dresses, coats and shawls, each in several cuts. The character's feet are at (0, 0). */
import { blossom, cloud, leaf, ruyi, tassel } from '../../brush/ornaments';
import { gold } from '../../brush/palette';
import { bothSides, box, curve, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { belt, type Cloth, coat, collar, dress, jacketBody, line, piece, shawl, skirt, top } from '../figure';

/** Function that draws a garment in the colours and the pattern of `cloth`. */
export type Draw = (pen: Pen, cloth: Cloth) => void;

/** Draws a coloured border with a gold line along an SVG path. */
const edge = (pen: Pen, path: string, { trim }: Cloth, width = 9) => {
  // These settings stay on the pen after the function returns, so later strokes also get round
  // ends until something resets them.
  pen.lineJoin = pen.lineCap = 'round';
  svg(pen, path);
  // Three strokes on one path, from wide to narrow, build the border. A width of 9 gives a dark
  // line of 11.5, a coloured one of 9 and a gold one of 1.8, so the order must not change.
  stroke(pen, faded(line, 0.7), width + 2.5);
  stroke(pen, trim.base, width);
  stroke(pen, faded(gold.light, 0.8), width / 5);
};

// ---- tops

/** Draws a sleeve and its cuff on both sides, unless the sleeves are drawn separately. */
function arms(pen: Pen, cloth: Cloth, path: string, cuff: string, to: number) {
  if (cloth.sleeveless) return;
  bothSides(pen, 0, () => {
    // Paths use negative y, but `piece` takes the upper and lower ends as positive heights above
    // the feet. That is why 800 goes with a path that starts near -794, and `to` is 560 for a
    // sleeve ending at -560.
    piece(pen, path, cloth, 800, to);
    edge(pen, cuff, cloth, 8);
  });
}

/**
 * The cuff path lies about 6 units above the sleeve's lower edge, so that the border rests on the
 * cloth. Change both paths together, along with the height in the last argument. The other sleeves
 * are built the same way.
 */
const narrow = (pen: Pen, cloth: Cloth) =>
  arms(
    pen,
    cloth,
    'M48 -794C76 -794 88 -770 94 -742C102 -690 112 -640 120 -568L88 -560C82 -620 70 -676 54 -716Z',
    'M119 -574L88 -566',
    560,
  );
const half = (pen: Pen, cloth: Cloth) =>
  arms(
    pen,
    cloth,
    'M48 -794C78 -794 94 -768 100 -742C108 -712 116 -690 120 -664L72 -650C70 -684 62 -704 54 -718Z',
    'M119 -668L73 -655',
    650,
  );
/** Draws sleeves that are wide at the elbow and narrow at the wrist. */
const lute = (pen: Pen, cloth: Cloth) =>
  arms(
    pen,
    cloth,
    'M48 -794C76 -792 90 -770 98 -744C122 -690 158 -640 154 -594C150 -562 122 -552 90 -556C92 -600 80 -660 54 -716Z',
    'M112 -556L90 -558',
    556,
  );
const flared = (pen: Pen, cloth: Cloth) =>
  arms(
    pen,
    cloth,
    'M48 -794C80 -792 96 -766 104 -740C122 -700 150 -676 166 -640C140 -618 106 -624 82 -640C78 -680 66 -704 54 -718Z',
    'M164 -642C140 -622 108 -628 84 -642',
    620,
  );

/** Draws a stand-up collar and a row of buttons below it. */
function standCollar(pen: Pen, cloth: Cloth, waist: number) {
  box(pen, -20, -822, 40, 26, 7);
  fill(pen, down(pen, -822, -796, [cloth.trim.light, cloth.trim.base]));
  stroke(pen, faded(line, 0.8), 1.8);
  // `waist` is a negative y at which the front border ends. The buttons below have fixed heights
  // down to -665, so the jacket has to reach lower than that.
  edge(pen, `M4 -796C26 -770 30 -720 30 ${waist}`, cloth, 6);
  for (const y of [-770, -735, -700, -665]) {
    disc(pen, 22, y, 5);
    fill(pen, gold.base);
    stroke(pen, gold.deep, 1.2);
  }
}

/** Draws a strapless top. */
function bandeau(pen: Pen, cloth: Cloth, waist = -590) {
  // `waist` goes into the path as a negative y and into `piece` with its sign turned, so -590
  // becomes 590. The waist stays 96 units wide whatever its height, while the neckline is fixed
  // near -742.
  piece(
    pen,
    `M-58 -742C-42 -756 -16 -744 0 -736C16 -744 42 -756 58 -742C60 -700 50 -660 48 ${waist}L-48 ${waist}C-50 -660 -60 -700 -58 -742Z`,
    cloth,
    750,
    -waist,
  );
  edge(pen, 'M-57 -742C-42 -754 -16 -743 0 -735C16 -743 42 -754 57 -742', cloth);
  blossom(pen, 0, -728, 14, cloth.trim.light, gold.base);
}

export const tops: readonly Draw[] = [
  top,
  // Jacket with narrow sleeves.
  (pen, cloth) => {
    // Sleeves go first, so that the body covers their inner edges at the shoulders, and the collar
    // lies over both. The other jackets keep this order.
    narrow(pen, cloth);
    jacketBody(pen, cloth, -596);
    collar(pen, cloth, -640);
  },
  // Jacket with half-length sleeves.
  (pen, cloth) => {
    half(pen, cloth);
    jacketBody(pen, cloth, -620);
    edge(pen, 'M-34 -800C-34 -744 34 -744 34 -800', cloth, 11);
    edge(pen, 'M-48 -628L48 -628', cloth, 10);
  },
  // Jacket with a stand-up collar.
  (pen, cloth) => {
    lute(pen, cloth);
    jacketBody(pen, cloth, -560);
    standCollar(pen, cloth, -562);
  },
  // Open jacket over a strapless top.
  (pen, cloth) => {
    flared(pen, cloth);
    // Swapping the dye and the trim makes the inner top stand out against the jacket. The spread
    // makes a new object, so the caller's `cloth` keeps its colours for the jacket fronts that
    // follow.
    bandeau(pen, { ...cloth, dye: cloth.trim, trim: cloth.dye });
    bothSides(pen, 0, () => {
      piece(
        pen,
        'M22 -806C40 -796 58 -794 74 -784C72 -740 64 -700 62 -640L28 -628C34 -700 26 -760 22 -806Z',
        cloth,
        806,
        628,
      );
      edge(pen, 'M22 -806C28 -760 34 -700 29 -630', cloth, 7);
    });
    tassel(pen, 0, -690, 60, cloth.trim.deep);
  },
  // Strapless top.
  (pen, cloth) => {
    bandeau(pen, cloth, -640);
    bothSides(pen, 0, () => {
      edge(pen, 'M80 -716L104 -724', cloth, 10);
      svg(pen, 'M94 -716C120 -690 116 -640 132 -590C112 -620 100 -670 86 -712Z');
      fill(pen, faded(cloth.dye.light, 0.8));
      stroke(pen, faded(cloth.dye.deep, 0.7), 1.4);
    });
    // The fringe starts at -642, just above the lower edge at -640, so no gap shows between the
    // cloth and the tassels.
    for (const x of [-36, -18, 0, 18, 36]) tassel(pen, x, -642, 40, cloth.trim.base);
  },
];

// ---- skirts and trousers

function folds(pen: Pen, { dye }: Cloth, from: number, to: number, waist: number, width: number) {
  pen.lineCap = 'round';
  // The numbers are fractions of the half-width, spaced unevenly so that the folds don't look
  // mechanical. With a waist of 50 and a width of 150, the fold at 0.84 passes through x = 42,
  // 87.36 and 126. The factor 0.52 is slightly more than a half, which bends the line outwards.
  for (const x of [-0.8, -0.45, -0.12, 0.2, 0.52, 0.84]) {
    curve(pen, [
      [x * waist, from],
      [x * (waist + width) * 0.52, (from + to) / 2],
      [x * width, to],
    ]);
    stroke(pen, faded(dye.deep, 0.45), 3.2);
  }
}

/** Draws a straight skirt with folds at both sides and two woven bands. */
function panelSkirt(pen: Pen, cloth: Cloth) {
  piece(pen, 'M-48 -648L48 -648C78 -540 108 -260 116 -22L-116 -22C-108 -260 -78 -540 -48 -648Z', cloth, 648, 22);
  for (const x of [-98, -84, -70, 70, 84, 98]) {
    svg(pen, `M${x * 0.42} -630L${x} -26`);
    stroke(pen, faded(cloth.dye.deep, 0.5), 3);
  }
  // Each row holds the upper edge, the height and half the width of a band. The half-width follows
  // the flare of the skirt, so the higher band is narrower.
  for (const [y, height, width] of [
    [-74, 48, 113],
    [-236, 26, 105],
  ]) {
    box(pen, -width, y, width * 2, height);
    fill(pen, down(pen, y, y + height, [cloth.trim.light, cloth.trim.base, cloth.trim.deep]));
    stroke(pen, gold.base, 3);
    // Clouds start 24 units inside the left end and stop before the last 10 units on the right.
    // For a half-width of 113 they stand at -89, -47, -5, 37 and 79.
    for (let x = -width + 24; x < width - 10; x += 42) cloud(pen, x, y + height * 0.66, height * 0.8, gold.light);
  }
  // The belt comes last because it hides the upper edge of the skirt. Its last two arguments match
  // the y and the half-width of that edge.
  belt(pen, cloth, -648, 48);
}

/** Draws a skirt that is narrow down to the knees and wide below them, like a fish's tail. */
function fishtail(pen: Pen, cloth: Cloth) {
  piece(
    pen,
    'M-47 -648L47 -648C74 -560 76 -460 58 -330C52 -270 90 -150 178 -20C140 8 112 -16 78 0C46 14 22 -8 0 2C-22 -8 -46 14 -78 0C-112 -16 -140 8 -178 -20C-90 -150 -52 -270 -58 -330C-76 -460 -74 -560 -47 -648Z',
    cloth,
    648,
    10,
  );
  // Folds begin at -300, below the knees, so the narrow part stays smooth. The band drawn next
  // covers their upper ends.
  folds(pen, cloth, -300, -18, 50, 150);
  edge(pen, 'M-60 -330C-24 -300 24 -300 60 -330', cloth, 12);
  for (const x of [-38, 0, 38]) blossom(pen, x, -314 + Math.abs(x) * -0.2, 13, cloth.trim.light, gold.base);
  belt(pen, cloth, -648, 47);
}

/** Draws a skirt of three layers with hems like petals. The upper layers are shorter. */
function petalSkirt(pen: Pen, cloth: Cloth) {
  // The longest layer is painted first and each shorter one on top of it, so three hems stay
  // visible. In the opposite order the long layer would hide the others.
  for (const [index, length] of [-30, -210, -390].entries()) {
    const half = [158, 128, 94][index];
    const shade = index % 2 ? { ...cloth, dye: cloth.trim, trim: cloth.dye } : cloth;
    const step = half / 2;
    let path = `M-47 -648L47 -648L${half} ${length - 40}`;
    // The hem is built from right to left in steps of half the half-width, which makes four
    // petals. For 158 they start at x = 158, 79, 0 and -79. Each bulges to about 9.5 below
    // `length`, because a curve reaches three quarters of the way to its control points.
    for (let x = half; x > -half + 1; x -= step)
      path += `C${x} ${length + 26} ${x - step} ${length + 26} ${x - step} ${length - 40}`;
    piece(pen, `${path}Z`, shade, 648, -length);
    folds(pen, shade, -600, length - 30, 42, half * 0.9);
  }
  belt(pen, cloth, -648, 47);
}

function trousers(pen: Pen, cloth: Cloth) {
  bothSides(pen, 0, () => {
    // This is the right leg, and bothSides mirrors it. The path starts at x = -2, so the two
    // halves overlap in the middle and leave no gap between them.
    piece(
      pen,
      'M-2 -648L48 -648C72 -560 84 -440 92 -320C100 -220 88 -150 46 -108L14 -108C2 -180 6 -320 -2 -500Z',
      cloth,
      648,
      108,
    );
    curve(pen, [
      [36, -600],
      [60, -360],
      [36, -120],
    ]);
    stroke(pen, faded(cloth.dye.deep, 0.5), 3.4);
    edge(pen, 'M12 -106L48 -106', cloth, 12);
  });
  belt(pen, cloth, -648, 48);
}

/**
 * The first two cuts share one function and differ in its last flag. The wrappers are needed
 * because a Draw receives just the pen and the cloth.
 */
export const skirts: readonly Draw[] = [
  (pen, cloth) => skirt(pen, cloth, false),
  (pen, cloth) => skirt(pen, cloth, true),
  panelSkirt,
  fishtail,
  petalSkirt,
  trousers,
];

// ---- dresses

/** Draws a dress with transparent sleeves, and with transparent strips of cloth over the skirt. */
function fairyDress(pen: Pen, cloth: Cloth) {
  // The layers go from back to front: sleeves, skirt, loose strips, then the top. The strips are
  // see-through, so the skirt has to be there before them. The top ends near -700, where the
  // strips begin, and covers their start.
  bothSides(pen, 0, () => {
    svg(pen, 'M56 -790C90 -770 130 -690 196 -560C204 -500 170 -430 150 -380C120 -440 104 -520 88 -620Z');
    fill(pen, down(pen, -790, -380, [faded(cloth.dye.light, 0.9), faded(cloth.trim.light, 0.75)]));
    stroke(pen, faded(cloth.dye.deep, 0.7), 1.8);
  });
  skirt(pen, cloth, true);
  bothSides(pen, 0, () => {
    svg(pen, 'M10 -700C70 -520 130 -300 180 -40C140 -90 110 -60 84 -110C70 -320 40 -520 10 -700Z');
    fill(pen, down(pen, -700, -40, [faded(cloth.trim.light, 0.85), faded(cloth.trim.base, 0.5)]));
    stroke(pen, faded(cloth.trim.deep, 0.6), 1.6);
  });
  bandeau(pen, { ...cloth, dye: cloth.trim, trim: cloth.dye }, -700);
}

/** Draws an official's robe with a round collar. */
function roundRobe(pen: Pen, cloth: Cloth) {
  narrow(pen, cloth);
  piece(
    pen,
    'M-16 -808C-34 -796 -58 -794 -72 -784C-70 -740 -60 -690 -52 -640C-66 -500 -92 -280 -104 -110L104 -110C92 -280 66 -500 52 -640C60 -690 70 -740 72 -784C58 -794 34 -796 16 -808C8 -790 -8 -790 -16 -808Z',
    cloth,
    808,
    110,
  );
  folds(pen, cloth, -600, -116, 44, 96);
  edge(pen, 'M-26 -804C-22 -776 22 -776 26 -804', cloth, 12);
  edge(pen, 'M26 -800C44 -770 48 -700 50 -650', cloth, 5);
  disc(pen, 0, -716, 38);
  fill(pen, faded(cloth.trim.base, 0.9));
  stroke(pen, gold.base, 3);
  // `ruyi` only lays down the outline, and the stroke after it paints it. Blossoms and tassels
  // need no such second step.
  ruyi(pen, 0, -716, 40);
  stroke(pen, gold.light, 3);
  edge(pen, 'M-103 -116L103 -116', cloth, 14);
  box(pen, -56, -656, 112, 24, 5);
  fill(pen, '#3d2f30');
  for (const x of [-40, -14, 14, 40]) {
    // Plates are 16 units high and start 4 below the upper edge of the belt, which is 24 high, so
    // they sit in its middle. Subtracting 8 centres each plate on x.
    box(pen, x - 8, -652, 16, 16, 3);
    fill(pen, gold.base);
  }
}

/** Draws a dancer's dress with bare shoulders, gold coins and three frills. */
function whirlDress(pen: Pen, cloth: Cloth) {
  // Rows hold the hem's y and its half-width. As in petalSkirt, the longest frill comes first and
  // the middle one swaps its colours.
  for (const [index, [length, half]] of [
    [-90, 190],
    [-260, 150],
    [-420, 106],
  ].entries()) {
    const shade = index % 2 ? { ...cloth, dye: cloth.trim, trim: cloth.dye } : cloth;
    piece(
      pen,
      `M-47 -648L47 -648C70 -560 ${half * 0.7} ${length - 120} ${half} ${length}C${half * 0.6} ${length + 34} ${half * 0.3} ${length - 6} 0 ${length + 22}C${-half * 0.3} ${length - 6} ${-half * 0.6} ${length + 34} ${-half} ${length}C${-half * 0.7} ${length - 120} -70 -560 -47 -648Z`,
      shade,
      648,
      -length,
    );
    folds(pen, shade, -560, length, 40, half * 0.9);
  }
  bandeau(pen, cloth, -640);
  // Nine coins stand at steps of 11.5 from -46 to 46. The step has an exact binary value, so x
  // reaches 46 without a rounding error and the last coin is drawn. The outer coins hang 4.6 lower
  // than the middle one.
  for (let x = -46; x <= 46; x += 11.5) {
    disc(pen, x, -628 + Math.abs(x) * 0.1, 6);
    fill(pen, gold.light);
    stroke(pen, gold.deep, 1.4);
  }
  bothSides(pen, 0, () => edge(pen, 'M78 -716L106 -726', { ...cloth, trim: gold }, 12));
}

/** Draws a ceremonial dress with wide sleeves, a train and golden edges. */
function gala(pen: Pen, cloth: Cloth) {
  // The train lies behind the dress, so it must be painted before it. It is wider than the dress
  // panels drawn later and shows at the sides.
  svg(pen, 'M-60 -600C-130 -360 -190 -120 -204 0C-120 24 120 24 204 0C190 -120 130 -360 60 -600Z');
  fill(pen, down(pen, -600, 10, [cloth.trim.base, cloth.trim.deep]));
  stroke(pen, gold.base, 6);
  dress(pen, cloth);
  piece(pen, 'M-26 -640L26 -640L44 -40L0 -12L-44 -40Z', { ...cloth, dye: cloth.trim, trim: cloth.dye }, 640, 12);
  // This repeats the outline of the panel without closing it, so the gold line leaves out the
  // upper edge at the waist.
  svg(pen, 'M-26 -640L-44 -40L0 -12L44 -40L26 -640');
  stroke(pen, gold.base, 5);
  for (const y of [-540, -400, -260, -120]) {
    blossom(pen, 0, y, 22, cloth.dye.light, gold.base, 6);
    leaf(pen, 14, y + 26, 20, 0.6, gold.light);
    // An angle of 2.5 is close to π - 0.6, which makes this leaf nearly a mirror image of the one
    // before it.
    leaf(pen, -14, y + 26, 20, 2.5, gold.light);
  }
}

/** Draws a short riding dress over trousers, with a belt and a strap across the chest. */
function riding(pen: Pen, cloth: Cloth) {
  // The trousers have fixed dark colours, whatever the dye of the dress, but keep its trim. They
  // are painted first, so the dress covers their belt and the riding belt is drawn anew at the
  // end.
  trousers(pen, { ...cloth, dye: { deep: '#2b2529', base: '#4b4248', light: '#7a6e74' } });
  narrow(pen, cloth);
  piece(
    pen,
    'M-16 -808C-34 -796 -58 -794 -72 -784C-70 -740 -60 -690 -50 -640C-60 -560 -84 -440 -92 -350L-20 -372L0 -400L20 -372L92 -350C84 -440 60 -560 50 -640C60 -690 70 -740 72 -784C58 -794 34 -796 16 -808L0 -770Z',
    cloth,
    808,
    350,
  );
  edge(pen, 'M-91 -352L-20 -374L0 -402L20 -374L91 -352', cloth, 9);
  collar(pen, cloth, -650);
  // `edge` takes its main colour from the trim, so a brown trim in a copy turns the border into a
  // strap. The belt follows and covers its lower end.
  edge(pen, 'M-70 -780L50 -650', { ...cloth, trim: { deep: '#3a2a20', base: '#6d4c34', light: '#a5805c' } }, 12);
  belt(pen, cloth, -654, 50);
}

export const dresses: readonly Draw[] = [dress, fairyDress, roundRobe, whirlDress, gala, riding];

// ---- coats

/** Draws an open, transparent coat with wide sleeves. */
function gauzeCoat(pen: Pen, cloth: Cloth) {
  bothSides(pen, 0, () => {
    svg(
      pen,
      'M24 -810C56 -798 84 -786 100 -744C140 -680 198 -560 206 -470C190 -420 160 -390 132 -380C120 -430 108 -500 92 -560C120 -360 168 -160 186 -6C160 12 132 -4 112 4C100 -200 78 -420 60 -560C50 -650 44 -730 24 -810Z',
    );
    fill(
      pen,
      down(pen, -810, 0, [faded(cloth.dye.light, 0.95), faded(cloth.dye.base, 0.72), faded(cloth.dye.light, 0.7)]),
    );
    stroke(pen, faded(cloth.dye.deep, 0.8), 2.2);
    edge(pen, 'M24 -810C44 -730 50 -650 60 -560C78 -420 100 -200 112 2', cloth, 8);
    edge(pen, 'M204 -470C190 -420 160 -392 134 -382', cloth, 7);
    // The flowers shift with the flare of the coat: x is 134 at y = -120 and 140 at y = -60.
    for (const y of [-120, -60]) blossom(pen, 146 + y * 0.1, y, 14, cloth.trim.light, gold.base);
  });
}

/** Draws the front of a cloak with its fur collar. `cloakBehind` draws the part behind the character. */
function furCollar(pen: Pen, cloth: Cloth) {
  bothSides(pen, 0, () => {
    piece(
      pen,
      'M20 -800C60 -800 92 -780 104 -740C132 -600 150 -300 166 -40L120 -30C112 -300 96 -560 66 -700Z',
      cloth,
      800,
      30,
    );
  });
  // The fur goes on after both front panels to hide their upper edges, and the tassels go on last
  // so that they hang over the fur.
  furRing(pen);
  tassel(pen, -10, -756, 90, cloth.trim.base);
  tassel(pen, 10, -756, 70, cloth.trim.base);
}

export function furRing(pen: Pen) {
  for (let index = 0; index <= 12; index++) {
    // Going from 0 to π places 13 tufts from the right shoulder under the chin to the left. The
    // lowest is at y = -760. They overlap, so the ring looks closed.
    const angle = (index / 12) * Math.PI;
    disc(pen, Math.cos(angle) * 66, -800 + Math.sin(angle) * 40, 19, 17);
    fill(pen, round(pen, Math.cos(angle) * 66 - 4, -806 + Math.sin(angle) * 40, 20, ['#ffffff', '#f3e9e2', '#d9c8bd']));
  }
}

export function cloakBehind(pen: Pen, cloth: Cloth) {
  piece(
    pen,
    'M-90 -780C-130 -560 -176 -240 -196 -20C-120 16 120 16 196 -20C176 -240 130 -560 90 -780Z',
    { ...cloth, dye: { ...cloth.dye, light: cloth.dye.base, base: cloth.dye.deep } },
    780,
    10,
  );
}

function waistcoat(pen: Pen, cloth: Cloth) {
  bothSides(pen, 0, () => {
    piece(
      pen,
      'M24 -808C42 -798 58 -794 72 -784C66 -740 62 -680 70 -600C76 -560 84 -520 88 -470L34 -460C38 -560 40 -700 24 -808Z',
      cloth,
      808,
      460,
    );
    edge(pen, 'M24 -808C40 -700 38 -560 35 -462L87 -472', cloth, 9);
    edge(pen, 'M72 -782C66 -740 64 -720 64 -704', cloth, 6);
  });
  // The clasps cross the opening, so they are drawn once, after both halves, and not inside
  // bothSides.
  for (const y of [-690, -640]) {
    svg(pen, `M-32 ${y}L32 ${y}`);
    stroke(pen, gold.base, 4);
    disc(pen, 0, y, 6);
    fill(pen, gold.light);
    stroke(pen, gold.deep, 1.2);
  }
}

export const coats: readonly Draw[] = [coat, gauzeCoat, furCollar, waistcoat];

// ---- shawls

/** Draws a collar of cloud-shaped pieces of cloth, which lie on the shoulders and the chest. */
function cloudCollar(pen: Pen, cloth: Cloth) {
  // The chest piece comes last because it overlaps the inner edges of the two on the shoulders.
  for (const [x, y, size] of [
    [-66, -770, 46],
    [66, -770, 46],
    [0, -736, 54],
  ]) {
    disc(pen, x, y, size, size * 0.8);
    fill(pen, round(pen, x, y - 12, size * 1.2, [cloth.dye.light, cloth.dye.base, cloth.dye.deep]));
    stroke(pen, gold.base, 5);
    blossom(pen, x, y, size * 0.46, cloth.trim.light, gold.base, 6);
    // Tassels start at 0.74 of the size, just inside the lower edge at 0.8, so the cloth and its
    // fringe stay joined.
    for (const off of [-20, 0, 20]) tassel(pen, x + off, y + size * 0.74, 34, cloth.trim.base);
  }
  edge(pen, 'M-32 -802C-20 -770 20 -770 32 -802', cloth, 10);
}

function feathers(pen: Pen, { dye, trim }: Cloth) {
  bothSides(pen, 0, () => {
    for (let index = 0; index < 22; index++) {
      // `part` goes from 0 to 1 over the 22 feathers while y falls from -790 to -230. The sine
      // pushes x from 50 out to about 158 and back to about 106, which gives the shawl its rounded
      // outline.
      const part = index / 21;
      const x = 50 + Math.sin(part * 2.6) * 108;
      const y = -790 + part * 560;
      // The angle repeats after three feathers and the colour after two, so the pattern repeats
      // only after six. Feathers also shorten from 62 to 46 on the way down.
      leaf(pen, x, y, 62 - part * 16, 1.1 + (index % 3) * 0.4, index % 2 ? dye.light : trim.light);
      leaf(pen, x - 6, y, 46, 2.2, faded(dye.base, 0.8));
    }
  });
}

/** Draws two long bands of brocade with fringes at their ends. */
function stole(pen: Pen, cloth: Cloth) {
  bothSides(pen, 0, () => {
    piece(pen, 'M14 -806L46 -798C64 -760 62 -600 66 -300L34 -300C32 -560 30 -720 14 -806Z', cloth, 806, 300);
    edge(pen, 'M34 -312L66 -312', cloth, 12);
    // The fringe starts 4 units above the end of the band and keeps within its width, from 34 to
    // 66.
    for (const x of [38, 46, 54, 62]) tassel(pen, x, -304, 58, cloth.trim.base);
    for (const y of [-640, -520, -400]) blossom(pen, 48, y, 12, cloth.trim.light, gold.base);
  });
}

export const shawls: readonly Draw[] = [shawl, cloudCollar, feathers, stole];
