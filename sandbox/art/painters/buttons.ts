/** Placeholder pictures for buttons, check boxes, switches, arrows, ribbons and seals, drawn by code. */
import { curl } from '../brush/ornaments';
import { gold, jade, lacquer, paper } from '../brush/palette';
import {
  around,
  aside,
  bothSides,
  box,
  cast,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  lines,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
  svg,
} from '../brush/pen';

/** Colours of a button. */
interface Skin {
  /**
   * Both lists run from the top of the button to the bottom. `ground` fills the body and `rim`
   * strokes its edge, while `line` colours the thin inner outline and the two diamonds.
   */
  ground: string[];
  rim: string[];
  line: string;
}

const goldRim = [gold.pale, gold.light, gold.base, gold.dark, gold.light];

export const skins: Record<string, Skin> = {
  red: { ground: ['#e2714c', lacquer.bright, '#a52d1e', lacquer.base], rim: goldRim, line: faded(gold.light, 0.7) },
  gold: { ground: ['#fff2c0', '#f7d173', '#eab14a', '#d8913a'], rim: ['#b9732b', '#8d4f1a'], line: '#a8632888' },
  plain: { ground: ['#fffcf3', '#f8ecd2', '#ecd9b4', '#e0c797'], rim: ['#c79a5c', '#9a6b3a'], line: '#a8763f66' },
  green: { ground: ['#8cc3a8', jade.base, '#34705f', jade.deep], rim: goldRim, line: faded(gold.light, 0.6) },
  grey: { ground: ['#d9d4cb', '#bab3a8', '#9f978b', '#8b8377'], rim: ['#e6e1d6', '#8b8377'], line: '#ffffff55' },
  purple: { ground: ['#c79ad0', '#9a62a8', '#774287', '#5d2f6c'], rim: goldRim, line: faded(gold.light, 0.6) },
  blue: { ground: ['#9cc0de', '#5d8cb6', '#3f6a94', '#2f5277'], rim: goldRim, line: faded(gold.light, 0.6) },
};

function button(pen: Pen, { width, height, look }: Job) {
  const { ground, rim, line } = skins[look] ?? skins.plain;
  const small = height < 60;
  const bite = small ? 7 : 10;
  // The 6 units below the button leave room for its shadow. The plaque starts at 2.5 and is
  // `bottom - 2.5` high, so its lower edge is exactly at `bottom`: 44 for a `height` of 50.
  const bottom = height - 6;
  plaque(pen, 3, 2.5, width - 6, bottom - 2.5, bite);
  cast(pen, down(pen, 0, bottom, ground), 4, 3, '#3a160c80');
  aside(pen, () => {
    plaque(pen, 3, 2.5, width - 6, bottom - 2.5, bite);
    pen.clip();
    // Reflected light on the upper half.
    pen.beginPath();
    pen.rect(0, 0, width, bottom * 0.46);
    fill(pen, down(pen, 0, bottom * 0.46, ['#ffffff4d', '#ffffff14']));
  });
  plaque(pen, 3, 2.5, width - 6, bottom - 2.5, bite);
  stroke(pen, '#5b2a1266', 3.4);
  stroke(pen, down(pen, 0, bottom, rim), 2.2);
  const inset = small ? 6.5 : 8;
  // The inner outline keeps about 5 units from the edge of a large button: 5 at the sides, 5 at
  // the top and 5.5 at the bottom. A small one, with `inset` 6.5, gets 3.5, 3.5 and 4.
  plaque(pen, inset, inset - 0.5, width - inset * 2, bottom - inset * 2 + 3, bite - 2);
  stroke(pen, line, 0.9);
  bothSides(pen, width / 2, () => {
    const middle = bottom / 2 + 1;
    const size = small ? 3.4 : 4.6;
    lines(
      pen,
      [
        [inset + 4, middle],
        [inset + 4 + size, middle - size],
        [inset + 4 + size * 2, middle],
        [inset + 4 + size, middle + size],
      ],
      true,
    );
    fill(pen, line);
  });
}

// ---- round buttons

/** Signs on round buttons, by name. Each fits into a square of 100 x 100 with its middle at (0, 0). */
const signs: Record<string, (pen: Pen) => void> = {
  close: (pen) => cross(pen, 19),
  rename(pen) {
    svg(pen, 'M-20 20L-15 4L10 -21L21 -10L-4 15Z');
    fill(pen, paper.light);
  },
  look(pen) {
    svg(pen, 'M-26 0Q0 -26 26 0Q0 26 -26 0Z');
    line(pen, 6);
    disc(pen, 0, 0, 8);
    fill(pen, paper.light);
  },
  tick(pen) {
    svg(pen, 'M-20 0L-6 15L21 -16');
    line(pen, 9);
  },
  back(pen) {
    svg(pen, 'M-4 -20L-24 0L-4 20M-22 0L24 0');
    line(pen);
  },
  help(pen) {
    svg(pen, 'M-13 -11C-13 -30 14 -30 14 -11C14 1 0 0 0 11');
    line(pen);
    disc(pen, 0, 23, 4.6);
    fill(pen, paper.light);
  },
  plus(pen) {
    svg(pen, 'M-20 0L20 0M0 -20L0 20');
    line(pen, 9);
  },
  minus(pen) {
    svg(pen, 'M-20 0L20 0');
    line(pen, 9);
  },
  settings(pen) {
    around(pen, 0, 0, 8, () => {
      box(pen, -5, -28, 10, 14, 3);
      fill(pen, paper.light);
    });
    disc(pen, 0, 0, 17);
    stroke(pen, paper.light, 8);
  },
  search(pen) {
    disc(pen, -5, -5, 15);
    stroke(pen, paper.light, 7);
    svg(pen, 'M7 7L23 23');
    line(pen, 9);
  },
  refresh(pen) {
    pen.beginPath();
    // The arc runs clockwise from about -29° to 243°, which leaves a gap of about 88° at the top.
    // The triangle sits at the right end of that gap, as the head of the arrow.
    pen.arc(0, 0, 18, -0.5, Math.PI * 1.35);
    line(pen);
    svg(pen, 'M7 -26L20 -10L2 -6Z');
    fill(pen, paper.light);
  },
  mail(pen) {
    box(pen, -24, -17, 48, 34, 4);
    stroke(pen, paper.light, 6);
    svg(pen, 'M-22 -14L0 5L22 -14');
    line(pen, 5);
  },
  chat(pen) {
    svg(pen, 'M-24 -4C-24 -26 24 -26 24 -4C24 14 0 15 -6 14L-18 24L-15 10C-20 8 -24 3 -24 -4Z');
    line(pen, 6);
    for (const x of [-10, 0, 10]) {
      disc(pen, x, -4, 3);
      fill(pen, paper.light);
    }
  },
  home(pen) {
    svg(pen, 'M-28 0C-14 -4 -6 -14 0 -26C6 -14 14 -4 28 0');
    line(pen, 7);
    svg(pen, 'M-17 2L-17 23L17 23L17 2M0 23L0 10');
    line(pen, 6);
  },
  share(pen) {
    svg(pen, 'M-14 2L14 -14M-14 2L14 18');
    line(pen, 5);
    for (const [x, y] of [
      [-16, 2],
      [15, -15],
      [15, 19],
    ]) {
      disc(pen, x, y, 8);
      fill(pen, paper.light);
    }
  },
  list(pen) {
    svg(pen, 'M-20 -16L20 -16M-20 0L20 0M-20 16L20 16');
    line(pen, 7);
  },
  play(pen) {
    svg(pen, 'M-12 -22L24 0L-12 22Z');
    fill(pen, paper.light);
  },
  speed(pen) {
    svg(pen, 'M-24 -18L0 0L-24 18ZM2 -18L26 0L2 18Z');
    fill(pen, paper.light);
  },
  gift(pen) {
    box(pen, -20, -4, 40, 26, 3);
    fill(pen, paper.light);
    box(pen, -24, -13, 48, 12, 3);
    fill(pen, paper.light);
    svg(pen, 'M0 -14C-20 -34 -24 -14 0 -14C24 -14 20 -34 0 -14');
    line(pen, 5);
    svg(pen, 'M0 -12L0 22');
    // The gift's ribbon has a red from the button's ground, so it looks like a cut through the
    // pale box. This matches only while `gift` is among the red looks in `roundButton`.
    stroke(pen, lacquer.base, 6);
  },
};

function cross(pen: Pen, reach: number) {
  svg(pen, `M${-reach} ${-reach}L${reach} ${reach}M${reach} ${-reach}L${-reach} ${reach}`);
  line(pen, 8);
}

/**
 * Strokes the current path, so callers build it first. The round caps and joins stay set on the
 * pen until the `aside` in `roundButton` ends.
 */
function line(pen: Pen, width = 7) {
  pen.lineCap = pen.lineJoin = 'round';
  stroke(pen, paper.light, width);
}

function roundButton(pen: Pen, { width, height, look }: Job) {
  const [x, y] = [width / 2, height / 2 - 1];
  // Taking the smaller side keeps the disc round and inside the picture, with some room left for
  // the shadow. A button of 100 x 100 gives 46, the radius at which the signs are drawn at their
  // own scale.
  const radius = Math.min(width, height) / 2 - 4;
  const quiet = !['close', 'plus', 'minus', 'gift', 'play'].includes(look);
  const ground = quiet ? ['#8a6a52', '#5f4334', '#43291f'] : [lacquer.light, lacquer.bright, lacquer.base];
  disc(pen, x, y, radius);
  cast(pen, goldDown(pen, y - radius, y + radius), 4, 2, '#2a0d0899');
  stroke(pen, gold.deep, 0.9);
  disc(pen, x, y, radius * 0.86);
  fill(pen, round(pen, x - radius * 0.2, y - radius * 0.35, radius * 1.2, ground));
  stroke(pen, faded(gold.deep, 0.9), 0.9);
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(radius / 46, radius / 46);
    // The shadow is set on the pen, so it falls from every part of the sign. Canvas shadows ignore
    // the scale, so their size stays the same on large and small buttons.
    pen.shadowColor = '#2a0d0888';
    pen.shadowBlur = 2;
    pen.shadowOffsetY = 2;
    (signs[look] ?? signs.list)(pen);
  });
}

// ---- other controls

/**
 * Draws a check box or a radio button in two states: not selected at the top, selected below. `height` is the height of
 * one state.
 */
function check(pen: Pen, { width, height, look }: Job) {
  const isRound = look === 'round';
  for (const on of [false, true]) {
    const top = on ? height : 0;
    // The radio button takes its vertical middle from `width` too, so a state has to be square for
    // the circle to lie in its centre. The whole picture is twice `height` high.
    const middle = width / 2;
    if (isRound) disc(pen, middle, top + middle, middle - 5);
    else box(pen, 5, top + 5, width - 10, height - 10, 6);
    fill(pen, down(pen, top, top + height, ['#eadabb', '#fffaf0']));
    stroke(pen, gold.deep, 3);
    stroke(pen, gold.base, 1.8);
    if (!on) continue;
    // Moving the origin by `top` lets the marks use the coordinates of the upper state. The
    // `return` leaves only this callback. Unlike the dot, the tick has fixed points from x 11 to
    // 41, so its size does not follow `width`.
    aside(pen, () => {
      pen.translate(0, top);
      if (isRound) {
        disc(pen, middle, middle, middle * 0.44);
        fill(pen, round(pen, middle - 2, middle - 3, middle * 0.5, [lacquer.light, lacquer.base]));
        return;
      }
      svg(pen, 'M11 21C15 25 18 29 20 34C25 22 32 13 41 7C32 11 24 18 19.5 25C17.5 22.5 14.5 21 11 21Z');
      cast(pen, lacquer.bright, 1, 1, '#5b120a66');
    });
  }
}

/** Draws a switch in two states: off at the top, on below. `height` is the height of one state. */
function toggle(pen: Pen, { width, height }: Job) {
  for (const on of [false, true]) {
    const top = on ? height : 0;
    // The corners of the track have half its height as their radius, so its ends are half circles
    // and the knob shares their centres. For 80 x 44, `radius` is 17 and the knob moves from x 21
    // to 59.
    const radius = height / 2 - 5;
    box(pen, 4, top + 5, width - 8, radius * 2, radius);
    fill(pen, down(pen, top, top + height, on ? [jade.deep, jade.base] : ['#9d8f80', '#c3b6a4']));
    stroke(pen, gold.deep, 2.6);
    stroke(pen, gold.base, 1.4);
    const x = on ? width - 4 - radius : 4 + radius;
    disc(pen, x, top + height / 2, radius - 1);
    cast(pen, round(pen, x - 4, top + height / 2 - 5, radius, ['#ffffff', '#f5e6c4', '#dfbf83']), 2, 1.5, '#2a0d0888');
    stroke(pen, gold.deep, 0.9);
  }
}

/** Draws a box that opens a list of options. */
function select(pen: Pen, { width, height }: Job) {
  box(pen, 1.5, 1.5, width - 3, height - 3, 8);
  fill(pen, down(pen, 0, height, ['#fffaf0', '#f3e5c9']));
  stroke(pen, '#b9945f', 1.5);
  box(pen, width - 46, 4, 42, height - 8, [0, 6, 6, 0]);
  fill(pen, down(pen, 0, height, [lacquer.bright, lacquer.base]));
  svg(pen, `M${width - 34} ${height / 2 - 5}L${width - 25} ${height / 2 + 5}L${width - 16} ${height / 2 - 5}`);
  pen.lineCap = pen.lineJoin = 'round';
  stroke(pen, gold.pale, 3.4);
}

function arrow(pen: Pen, { width, height, look }: Job) {
  // The shape is drawn pointing right, and positive angles turn it clockwise, since y grows
  // downwards. An unknown look also gives an arrow to the right.
  const turns: Record<string, number> = { right: 0, down: Math.PI / 2, left: Math.PI, up: -Math.PI / 2 };
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    const size = Math.min(width, height) / 40;
    pen.rotate(turns[look] ?? 0);
    pen.scale(size, size);
    svg(pen, 'M-12 -19C-4 -12 6 -5 15 0C6 5 -4 12 -12 19C-8 10 -7 5 -7 0C-7 -5 -8 -10 -12 -19Z');
    cast(pen, down(pen, -18, 18, [gold.pale, gold.light, gold.base, gold.dark]), 3, 1, '#2a0d0899');
    pen.lineJoin = 'round';
    stroke(pen, gold.deep, 1.4);
  });
}

/** Draws the loading sign: a ring of eight petals, each brighter than the one before it. */
function spinner(pen: Pen, { width, height }: Job) {
  const reach = Math.min(width, height) / 2;
  around(pen, width / 2, height / 2, 8, (index) => {
    disc(pen, 0, -reach * 0.62, reach * 0.13, reach * 0.26);
    // The factors are set for eight petals: the last one, with index 7, gets an opacity of 0.97
    // and its outline 0.8. A ninth would go past 1.
    fill(pen, faded(gold.light, 0.2 + index * 0.11));
    stroke(pen, faded(gold.deep, 0.1 + index * 0.1), 1);
  });
  curl(pen, width / 2, height / 2, reach * 0.2, 1.2);
  stroke(pen, faded(gold.light, 0.8), 2);
}

/** Draws a red banner with a folded end on each side. Headings are written on it. */
function ribbon(pen: Pen, { width, height }: Job) {
  // The ends are drawn first and reach in to x 80, while the banner starts at 54 and covers the
  // overlap above its lower edge. The dark triangle begins at that edge, `height - 22`, as the
  // shaded back of the fold. `width` has to be over 108 to leave any banner.
  bothSides(pen, width / 2, () => {
    svg(pen, `M6 ${height * 0.42}L80 ${height * 0.3}L80 ${height - 10}L6 ${height - 4}L26 ${height * 0.7}Z`);
    fill(pen, down(pen, height * 0.3, height, [lacquer.base, lacquer.deep]));
    svg(pen, `M54 ${height - 22}L80 ${height - 22}L80 ${height - 9}Z`);
    fill(pen, '#2f0806');
  });
  box(pen, 54, 8, width - 108, height - 30, 4);
  cast(pen, down(pen, 8, height - 22, [lacquer.light, lacquer.bright, lacquer.base]), 4, 3, '#2a0d0888');
  for (const y of [14, height - 28]) {
    lines(pen, [
      [56, y],
      [width - 56, y],
    ]);
    stroke(pen, gold.light, 1.8);
  }
}

/** Draws a red stamp, slightly rotated. `look` is its text, such as 已领取 (claimed). */
function seal(pen: Pen, { width, height, look, chance }: Job) {
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.rotate(-0.22);
    const size = Math.min(width, height) * 0.42;
    const red = '#c2331f';
    disc(pen, 0, 0, size);
    stroke(pen, red, size * 0.08);
    disc(pen, 0, 0, size * 0.86);
    stroke(pen, red, size * 0.03);
    box(pen, -size * 1.02, -size * 0.3, size * 2.04, size * 0.6, size * 0.08);
    fill(pen, '#fdf3e3');
    stroke(pen, red, size * 0.06);
    pen.fillStyle = red;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.font = `${size * 0.52}px fz`;
    // The last argument is a maximum width: longer text is squeezed to fit the strip. For 100 x
    // 100, `size` is 42, so the limit is 79.8 with a font of about 21.8px.
    pen.fillText(look, 0, 0, size * 1.9);
    // In this mode drawing erases: each spot takes away about two thirds (aa of ff) of what is
    // there, and its black does not matter. It has to come after the text for the whole stamp to
    // look worn, and it also erases anything already on the canvas below.
    pen.globalCompositeOperation = 'destination-out';
    for (let spot = 0; spot < 70; spot++) {
      disc(pen, chance.between(-size, size), chance.between(-size, size), chance.between(0.3, 1.1));
      fill(pen, '#000000aa');
    }
  });
}

export const buttons: Record<string, Painter> = {
  button,
  round: roundButton,
  check,
  switch: toggle,
  select,
  arrow,
  spinner,
  ribbon,
  seal,
};
