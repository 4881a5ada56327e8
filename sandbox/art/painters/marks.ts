/** Draws small placeholder pictures: texts, tags, medals, tabs, icons of features, emoticons, weather and crops. */
import { blossom, cloud, leaf } from '../brush/ornaments';
import { type Dye, dyes, gold, ink, jade, lacquer, paper, qualities, silver } from '../brush/palette';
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
import { thingOf, thingsOf } from './thingOf';
import { letters, star } from './thingParts';

/** Colours for texts and signs. Their names are used in `look`, as in "gold:text". */
export const tints: Record<string, Dye> = {
  red: { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light },
  gold: { deep: gold.dark, base: '#eebf5c', light: gold.pale },
  green: jade,
  blue: qualities[2],
  purple: qualities[3],
  orange: qualities[4],
  pink: qualities[6],
  grey: silver,
  ink: { deep: ink.deep, base: ink.base, light: ink.soft },
};

function middle(pen: Pen, { width, height }: Job, size: number, draw: () => void) {
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.scale(size / 100, size / 100);
    draw();
  });
}

/**
 * Draws large text with an outline. `look` is "colour:text", or only the text, which is then red.
 * "plain:text" has no outline: it is for text on gold buttons.
 */
function word(pen: Pen, { width, height, look }: Job) {
  const [color, text] = look.includes(':') ? look.split(':') : ['red', look];
  if (color === 'plain') return letters(pen, text, width / 2, height / 2, height * 0.78, '#5a2a12', 'hky');
  const { deep, base, light } = tints[color] ?? tints.red;
  pen.font = '100px fz';
  const size = Math.min(height * 0.84, (width * 0.86 * 100) / Math.max(1, pen.measureText(text).width));
  pen.lineJoin = 'round';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.font = `${size}px fz`;
  const [x, y] = [width / 2, height / 2];
  pen.strokeStyle = faded(ink.deep, 0.85);
  pen.lineWidth = size * 0.17;
  pen.strokeText(text, x, y + size * 0.03);
  pen.strokeStyle = color === 'gold' ? '#7a2416' : '#fff3d0';
  pen.lineWidth = size * 0.1;
  pen.strokeText(text, x, y);
  pen.fillStyle = down(pen, y - size / 2, y + size / 2, [light, base, deep]) as string;
  pen.fillText(text, x, y);
}

/** Draws a small coloured label. `look` is its colour, or "colour:text" if the picture also contains the text. */
function tag(pen: Pen, { width, height, look }: Job) {
  const [color, text = ''] = look.split(':');
  const { deep, base, light } = tints[color] ?? tints.red;
  plaque(pen, 2, 2, width - 4, height - 6, Math.min(7, height * 0.18));
  cast(pen, down(pen, 0, height, [light, base, deep]), 2, 1.5, '#2a0d0866');
  stroke(pen, gold.deep, 2.4);
  stroke(pen, goldDown(pen, 0, height), 1.4);
  if (text) letters(pen, text, width / 2, height / 2 - 1, height * 0.6, color === 'gold' ? '#5a2a12' : '#fffaf0');
}

/** Draws a medal with a number for the ranks 1 to 3, and an empty disc for all other ranks. */
function medal(pen: Pen, job: Job) {
  const rank = Number(job.look);
  const dye = [
    tints.gold,
    { deep: '#75808c', base: '#c3ccd6', light: '#ffffff' },
    { deep: '#7c4220', base: '#d08a55', light: '#ffdcb8' },
  ][rank - 1];
  middle(pen, job, Math.min(job.width, job.height), () => {
    if (!dye) {
      disc(pen, 0, 0, 36);
      fill(pen, down(pen, -36, 36, ['#efe2c6', '#d9c29a']));
      stroke(pen, '#b39466', 3);
      return;
    }
    bothSides(pen, 0, () => {
      svg(pen, 'M8 20L34 12L40 46L27 38L16 48Z');
      fill(pen, rank === 1 ? lacquer.bright : rank === 2 ? '#4d76a5' : jade.base);
    });
    around(pen, 0, -6, 12, () => {
      disc(pen, 0, -33, 9);
      fill(pen, dye.base);
      stroke(pen, dye.deep, 1.4);
    });
    disc(pen, 0, -6, 33);
    fill(pen, round(pen, -10, -18, 46, [dye.light, dye.base, dye.deep]));
    stroke(pen, dye.deep, 2);
    disc(pen, 0, -6, 25);
    stroke(pen, dye.light, 2.4);
    letters(pen, '一二三'[rank - 1], 0, -5, 38, dye.deep);
  });
}

/** Draws one star of a rating. `look` is a number that sets the colour, or "off" for a star that isn't reached yet. */
function tierStar(pen: Pen, { width, height, look }: Job) {
  const dye = { '1': tints.gold, '2': tints.blue, '3': tints.purple, '4': tints.orange, '5': tints.red }[look];
  star(pen, width / 2, height / 2 + 1, width * 0.46, dye ?? (look === 'off' ? tints.grey : tints.pink));
}

/** Draws a star with a number on it, which says how many stars an item has. */
function worth(pen: Pen, { width, height, look }: Job) {
  star(pen, width / 2, height / 2 + 1, width * 0.52, { deep: '#a8480c', base: '#ffb52e', light: '#fff3b0' });
  pen.lineJoin = 'round';
  pen.font = `${height * 0.62}px fz`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.strokeStyle = '#5a1d08';
  pen.lineWidth = height * 0.16;
  pen.strokeText(look, width / 2, height * 0.56);
  letters(pen, look, width / 2, height * 0.56, height * 0.62, '#fffbe8');
}

/** Draws the background of a tab, or of an option in a list. It looks selected unless `look` is "off". */
function choice(pen: Pen, { width, height, look }: Job) {
  const on = look !== 'off';
  const radius = Math.min(14, height * 0.24);
  box(pen, 3, 3, width - 6, height - 8, radius);
  cast(
    pen,
    down(pen, 0, height, on ? ['#e2714c', lacquer.bright, lacquer.base] : ['#fffefa', '#fdf6e6', '#f0e0be']),
    3,
    2,
    '#3a160c66',
  );
  stroke(pen, on ? gold.deep : '#a47a48', 2.6);
  stroke(pen, on ? goldDown(pen, 0, height) : '#c9a66f', 1.6);
  box(pen, 7, 7, width - 14, height - 16, radius * 0.7);
  stroke(pen, on ? faded(gold.light, 0.6) : '#a4763f44', 0.9);
}

/** Draws both states of a tab in one picture: the unselected tab above, the selected tab below. */
function tab(pen: Pen, job: Job) {
  choice(pen, { ...job, look: 'off' });
  aside(pen, () => {
    pen.translate(0, job.height);
    choice(pen, { ...job, look: 'on' });
  });
}

/** Draws one of the dots that stand for pages or steps. `look` is "on", "off", or "none" for a barely visible dot. */
function dot(pen: Pen, job: Job) {
  const { width, height, look } = job;
  const radius = Math.min(width, height) / 2 - 2;
  disc(pen, width / 2, height / 2, look === 'on' ? radius : radius * 0.8);
  fill(pen, look === 'on' ? lacquer.bright : look === 'off' ? '#e3d2b0' : '#00000022');
  stroke(pen, look === 'on' ? gold.light : '#b39466', 1.6);
}

/** Draws a thing on a round coloured background with a golden rim, for example as the icon of a skill. */
function emblem(pen: Pen, job: Job) {
  const dye = job.chance.pick([tints.red, jade, tints.blue, tints.purple, tints.orange]);
  middle(pen, job, Math.min(job.width, job.height), () => {
    disc(pen, 0, -1, 45);
    cast(pen, goldDown(pen, -45, 45), 3, 2);
    stroke(pen, gold.deep, 1.4);
    disc(pen, 0, -1, 39);
    fill(pen, round(pen, -8, -14, 56, [dye.light, dye.base, dye.deep]));
    stroke(pen, gold.deep, 1.4);
    pen.scale(0.66, 0.66);
    thingOf(job).draw(pen, job.chance.pick(dyes));
  });
}

/** Draws the icon of a feature: a thing on a light disc, so that it is visible on any background. */
function feature(pen: Pen, job: Job) {
  middle(pen, job, Math.min(job.width, job.height), () => {
    disc(pen, 0, -2, 45);
    cast(pen, round(pen, 0, -14, 58, ['#fffdf4', '#fbeccb', '#eccb8c']), 4, 2, '#2a0d0888');
    stroke(pen, gold.deep, 4.4);
    stroke(pen, goldDown(pen, -47, 43), 3);
    cloud(pen, -8, 37, 62, faded(lacquer.bright, 0.2));
    const [thing, sign] = thingsOf(job);
    aside(pen, () => {
      pen.translate(sign ? -5 : 0, sign ? -6 : -3);
      pen.scale(sign ? 0.68 : 0.74, sign ? 0.68 : 0.74);
      thing.draw(pen, job.chance.pick(dyes.slice(0, 6)));
    });
    if (!sign) return;
    pen.translate(25, 21);
    disc(pen, 0, 0, 19);
    cast(pen, round(pen, 0, -6, 24, ['#fffdf4', '#fdf0d2']), 3, 1, '#2a0d0866');
    stroke(pen, gold.dark, 1.8);
    pen.scale(0.36, 0.36);
    sign.draw(pen, job.chance.pick(dyes.slice(0, 6)));
  });
}

// ---- emoticons

const eyes: readonly ((pen: Pen) => void)[] = [
  (pen) => svg(pen, 'M-23 -6C-19 -14 -11 -14 -7 -6M7 -6C11 -14 19 -14 23 -6'),
  (pen) => svg(pen, 'M-22 -12L-9 -6L-22 0M22 -12L9 -6L22 0'),
  (pen) => svg(pen, 'M-22 -9L-8 -9M8 -9L22 -9'),
  (pen) => {
    for (const x of [-15, 15]) {
      disc(pen, x, -8, 6, 8);
      fill(pen, '#3a211b');
      disc(pen, x + 2, -11, 2.2);
      fill(pen, '#ffffff');
    }
    pen.beginPath();
  },
];

const mouths: readonly string[] = [
  'M-12 10C-6 24 6 24 12 10Z',
  'M-10 14C-4 20 4 20 10 14',
  'M-9 20C-4 12 4 12 9 20',
  'M-5 14C-5 22 5 22 5 14C5 8 -5 8 -5 14Z',
  'M-12 12C-9 17 -3 17 0 12C3 17 9 17 12 12',
];

function chatFace(pen: Pen, job: Job) {
  const { chance } = job;
  middle(pen, job, Math.min(job.width, job.height), () => {
    bothSides(pen, 0, () => {
      disc(pen, 27, -34, 13);
      fill(pen, '#3b2a2c');
    });
    disc(pen, 0, 0, 41);
    cast(pen, round(pen, -10, -14, 62, ['#fff3dc', '#ffe0b8', '#f3b98a']), 2, 2);
    stroke(pen, '#6b3a2c', 2.6);
    svg(pen, 'M-40 -8C-38 -44 38 -44 40 -8C26 -14 16 -26 2 -30C-12 -24 -26 -16 -40 -8Z');
    fill(pen, '#3b2a2c');
    blossom(pen, 24, -33, 8, '#e0553d');
    bothSides(pen, 0, () => {
      disc(pen, 26, 8, 7, 5);
      fill(pen, '#f2817a88');
    });
    pen.lineCap = pen.lineJoin = 'round';
    chance.pick(eyes)(pen);
    stroke(pen, '#3a211b', 4);
    const mouth = chance.pick(mouths);
    svg(pen, mouth);
    if (mouth.endsWith('Z')) fill(pen, '#c23b34');
    stroke(pen, '#5b211b', 3);
    if (chance() < 0.22) {
      svg(pen, 'M28 -4C34 6 34 14 28 14C22 14 22 6 28 -4Z');
      fill(pen, '#7cc4ee');
    }
  });
}

// ---- maps, numbers, weather and crops

/** Draws the outline of one cell of a map that is seen at an angle. */
function cellLine(pen: Pen, { width, height }: Job) {
  const [x, y] = [width / 2, height / 2];
  lines(
    pen,
    [
      [1, y],
      [x, 1],
      [width - 1, y],
      [x, height - 1],
    ],
    true,
  );
  fill(pen, '#8fd19a55');
  stroke(pen, '#fffbe6cc', 1.6);
}

/**
 * Draws a row of digits or letters, all equally wide, so that `FontClip` can cut out single ones. `look` is
 * "colour|text".
 */
function digits(pen: Pen, { width, height, look }: Job) {
  const [color, text] = look.split('|');
  const cell = width / text.length;
  [...text].forEach((letter, index) => {
    aside(pen, () => {
      pen.translate(index * cell, 0);
      word(pen, { width: cell, height, look: `${color}:${letter}` } as Job);
    });
  });
}

const skies: Record<string, (pen: Pen) => void> = {
  sun(pen) {
    around(pen, 0, 0, 12, () => {
      svg(pen, 'M-5 -30L0 -46L5 -30Z');
      fill(pen, '#f9a93a');
    });
    disc(pen, 0, 0, 26);
    fill(pen, round(pen, -8, -8, 34, ['#fff6c4', '#ffc94b', '#f08a2a']));
  },
  cloud: (pen) => cloud(pen, -6, 22, 86, '#ffffff', '#8fa9bd'),
  wind(pen) {
    pen.lineCap = 'round';
    for (const [y, length] of [
      [-16, 30],
      [2, 20],
      [20, 30],
    ]) {
      svg(pen, `M-40 ${y}L${length - 12} ${y}C${length + 10} ${y} ${length + 8} ${y - 17} ${length - 6} ${y - 13}`);
      stroke(pen, '#6d93ad', 6);
    }
  },
  rain(pen) {
    cloud(pen, -6, 8, 80, '#dfe8ee', '#7f97a8');
    pen.lineCap = 'round';
    for (const x of [-26, -8, 10, 28]) {
      svg(pen, `M${x} 18L${x - 7} 38`);
      stroke(pen, '#5d9ccb', 5);
    }
  },
  snow(pen) {
    cloud(pen, -6, 8, 80, '#eef3f7', '#8fa9bd');
    for (const [x, y] of [
      [-26, 22],
      [-4, 34],
      [18, 22],
      [32, 38],
    ]) {
      around(pen, x, y, 6, () => {
        svg(pen, 'M0 0L0 -8');
        stroke(pen, '#7fb4dc', 2.4);
      });
    }
  },
};

/** Draws farm land with crops. `look` says how far the plants have grown, and 0 is bare soil. */
function crop(pen: Pen, job: Job) {
  middle(pen, job, Math.min(job.width, job.height), () => {
    disc(pen, 0, 30, 44, 15);
    fill(pen, down(pen, 16, 46, ['#a9703f', '#6b4126']));
    const grown = Number(job.look);
    for (let plant = -1; plant <= 1 && grown; plant++) {
      const x = plant * 24;
      const height = grown * 15;
      svg(pen, `M${x} 30L${x} ${30 - height}`);
      stroke(pen, '#4f8552', 4);
      leaf(pen, x, 30 - height * 0.5, 10 + grown * 5, -0.5, '#6fa262');
      leaf(pen, x, 30 - height * 0.5, 10 + grown * 5, 3.6, '#5b9455');
      if (grown > 2) blossom(pen, x, 28 - height, 13, lacquer.light, gold.light);
    }
  });
}

export const marks: Record<string, Painter> = {
  word,
  tag,
  medal,
  worth,
  tierStar,
  choice,
  tab,
  dot,
  emblem,
  feature,
  chatFace,
  cellLine,
  digits,
  crop,
  sky: (pen, job) => middle(pen, job, Math.min(job.width, job.height), () => skies[job.look](pen)),
  /** Line between two stars of a star map, or between two steps of a path. It is bright if `look` is "on". */
  thread(pen, { width, height, look }) {
    lines(pen, [
      [0, height / 2],
      [width, height / 2],
    ]);
    stroke(pen, look === 'on' ? '#ffe08a' : faded(paper.edge, 0.6), look === 'on' ? height * 0.5 : height * 0.3);
  },
};
