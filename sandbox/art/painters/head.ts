/** Heads of women and men in period dress; the middle of the face is at 0, 0, the chin 66 points below. */
import { blossom, leaf } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../brush/palette';
import {
  aside,
  bothSides,
  box,
  curve,
  disc,
  down,
  faded,
  fill,
  type Paint,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import type { Chance } from '../brush/random';

export interface Person {
  man: boolean;
  /** From 0, young, to 1, grey. */
  age: number;
  skin: Dye;
  hair: Dye;
  iris: string;
  style: number;
  ornament: Dye;
  brow: number;
  smile: number;
  beard: number;
  mark: number;
}

const skins: readonly Dye[] = [
  { deep: '#e3a489', base: '#fbdcc6', light: '#fff1e4' },
  { deep: '#d99a7c', base: '#f6cfb4', light: '#ffe8d6' },
  { deep: '#e6a999', base: '#fde3d6', light: '#fff6ef' },
];

const hairs: readonly Dye[] = [
  { deep: '#17131a', base: '#2e2730', light: '#5d5060' },
  { deep: '#20140f', base: '#3d2a20', light: '#76563f' },
  { deep: '#141822', base: '#283040', light: '#56647c' },
  { deep: '#261317', base: '#46262b', light: '#7f4c50' },
];

const grey: Dye = { deep: '#77727a', base: '#aaa5ab', light: '#e3dfe2' };

const ornaments: readonly Dye[] = [
  { deep: lacquer.dark, base: '#e0553d', light: '#ffb199' },
  jade,
  { deep: '#a34a6c', base: '#f08fae', light: '#ffe0ea' },
  { deep: '#3d5c93', base: '#86a9de', light: '#e3eeff' },
  { deep: '#8a5a1e', base: '#f2b64c', light: '#fff0bd' },
  { deep: '#6b4a8c', base: '#b496d8', light: '#eee3fb' },
];

export function personOf(chance: Chance, man = chance() < 0.4, age?: number): Person {
  const years = age ?? (chance() < 0.16 ? 1 : chance() * 0.6);
  return {
    man,
    age: years,
    skin: chance.pick(skins),
    hair: years > 0.9 ? grey : chance.pick(hairs),
    iris: chance.pick(['#5b3424', '#3c2c2a', '#6a4526', '#3f4a5a', '#4d3a5c']),
    style: chance.below(man ? 4 : 5),
    ornament: chance.pick(ornaments),
    brow: chance.between(-1, 1),
    smile: chance.between(0, 1),
    beard: man ? (years > 0.9 ? 3 : years > 0.42 ? 1 + chance.below(2) : 0) : 0,
    mark: chance.below(4),
  };
}

const line = '#6b3a2c';

function strand(pen: Pen, { deep, base, light }: Dye, from: number, to: number): Paint {
  return down(pen, from, to, [light, base, deep]);
}

// ---- behind the face

export function hairBehind(pen: Pen, person: Person) {
  const { hair, man, style } = person;
  pen.lineJoin = 'round';
  if (man) {
    svg(pen, 'M-50 -20C-60 -74 60 -74 50 -20C52 10 48 34 40 46L-40 46C-48 34 -52 10 -50 -20Z');
    fill(pen, strand(pen, hair, -90, 40));
    if (style === 1) {
      svg(pen, 'M-44 10C-58 60 -60 110 -46 150C-20 160 20 160 46 150C60 110 58 60 44 10Z');
      fill(pen, strand(pen, hair, -40, 150));
    }
    return;
  }
  const long = [170, 120, 190, 60, 210, 90, 60, 80][style];
  svg(
    pen,
    `M-50 -10C-66 40 -66 ${long * 0.6} -52 ${long}C-36 ${long + 14} -24 ${long - 4} -18 ${long * 0.5}L18 ${long * 0.5}C24 ${long - 4} 36 ${long + 14} 52 ${long}C66 ${long * 0.6} 66 40 50 -10Z`,
  );
  fill(pen, strand(pen, hair, -60, long));
  pen.lineCap = 'round';
  bothSides(pen, 0, () => {
    for (const x of [34, 44]) {
      curve(pen, [
        [x, 20],
        [x + 8, long * 0.5],
        [x + 1, long - 8],
      ]);
      stroke(pen, faded(hair.light, 0.35), 1.6);
    }
  });
  buns[style](pen, hair);
}

/** A ball or loop of hair with a few bright strands. */
function bun(pen: Pen, hair: Dye, x: number, y: number, rx: number, ry: number, turn = 0) {
  disc(pen, x, y, rx, ry, turn);
  fill(pen, round(pen, x - rx * 0.3, y - ry * 0.5, Math.max(rx, ry) * 1.4, [hair.light, hair.base, hair.deep]));
  stroke(pen, hair.deep, 1.4);
  for (const part of [0.35, 0.65]) {
    pen.beginPath();
    pen.ellipse(x, y, rx * part, ry * 0.86, turn, Math.PI * 1.05, Math.PI * 1.8);
    stroke(pen, faded(hair.light, 0.55), 1.4);
  }
}

function loop(pen: Pen, hair: Dye, x: number, y: number, rx: number, ry: number, turn: number) {
  disc(pen, x, y, rx, ry, turn);
  stroke(pen, hair.deep, 17);
  stroke(pen, hair.base, 14);
  stroke(pen, faded(hair.light, 0.5), 2);
}

const buns: readonly ((pen: Pen, hair: Dye) => void)[] = [
  // One high knot.
  (pen, hair) => {
    bun(pen, hair, 0, -82, 32, 27);
    bun(pen, hair, 0, -103, 20, 16);
  },
  // A knot over each ear.
  (pen, hair) =>
    bothSides(pen, 0, () => {
      bun(pen, hair, 46, -60, 22, 24, 0.4);
    }),
  // Two loops that stand up like wings.
  (pen, hair) => {
    bothSides(pen, 0, () => loop(pen, hair, 24, -92, 15, 31, 0.35));
    bun(pen, hair, 0, -70, 27, 18);
  },
  // A heavy knot to one side.
  (pen, hair) => {
    bun(pen, hair, 16, -84, 40, 26, -0.28);
    bun(pen, hair, -20, -76, 24, 18, 0.3);
  },
  // A cloud of three.
  (pen, hair) => {
    bun(pen, hair, -26, -74, 23, 21, -0.3);
    bun(pen, hair, 26, -74, 23, 21, 0.3);
    bun(pen, hair, 0, -90, 26, 27);
  },
  // Low loops beside the cheeks.
  (pen, hair) =>
    bothSides(pen, 0, () => {
      loop(pen, hair, 62, 26, 13, 34, -0.2);
      bun(pen, hair, 50, -44, 15, 13);
    }),
  // A braid over one shoulder.
  (pen, hair) => {
    bun(pen, hair, -40, 30, 20, 18);
    for (let index = 0; index < 9; index++)
      bun(pen, hair, -56 - Math.sin(index * 0.5) * 8, 54 + index * 25, 17 - index * 0.7, 15, index % 2 ? 0.5 : -0.5);
  },
  // High on the head, swept to one side.
  (pen, hair) => {
    svg(pen, 'M-6 -92C40 -124 96 -90 100 -20C104 60 84 120 104 190C70 150 60 90 68 20C70 -40 40 -66 -4 -70Z');
    fill(pen, strand(pen, hair, -110, 190));
    stroke(pen, hair.deep, 1.6);
    svg(pen, 'M10 -84C60 -96 86 -50 84 0C82 60 76 110 90 160');
    stroke(pen, faded(hair.light, 0.6), 2);
    bun(pen, hair, 0, -76, 20, 16);
  },
];

// ---- the face

export function face(pen: Pen, person: Person, asleep = false) {
  const { skin, man } = person;
  bothSides(pen, 0, () => {
    disc(pen, 47, 10, 7, 12, 0.15);
    fill(pen, skin.base);
    stroke(pen, faded(line, 0.5), 1.2);
  });
  const jaw = man
    ? 'M-47 -14C-48 26 -38 48 -20 62C-10 69 10 69 20 62C38 48 48 26 47 -14C45 -62 -45 -62 -47 -14Z'
    : 'M-47 -14C-49 24 -34 46 -14 62C-6 68 6 68 14 62C34 46 49 24 47 -14C45 -62 -45 -62 -47 -14Z';
  svg(pen, jaw);
  fill(pen, round(pen, -6, -4, 84, [skin.light, skin.base, skin.base, skin.deep]));
  stroke(pen, faded(line, 0.65), 1.5);
  const blush = man ? 0.22 : 0.5;
  bothSides(pen, 0, () => {
    disc(pen, 29, 29, 15, 10);
    fill(pen, round(pen, 29, 29, 15, [faded('#f2817a', blush), faded('#f2817a', 0)]));
  });
  bothSides(pen, 0, () => (asleep ? lid(pen, person) : eye(pen, person)));
  // The same light in both eyes.
  for (const x of asleep ? [] : [-20, 20]) {
    disc(pen, x - 3, 8, 2.8, 3.4);
    fill(pen, '#ffffff');
    disc(pen, x + 3, 17, 1.4);
    fill(pen, '#ffffffcc');
  }
  svg(pen, 'M-2 33C-1 35 1 35 3 33');
  pen.lineCap = 'round';
  stroke(pen, faded('#c4684f', 0.8), 1.6);
  mouth(pen, person);
  if (man) beard(pen, person);
  else mark(pen, person);
  if (person.age > 0.9) {
    bothSides(pen, 0, () => {
      svg(pen, 'M14 30C19 35 22 40 22 46M36 21C39 21 41 23 43 25');
      stroke(pen, faded(line, 0.4), 1.2);
    });
  }
}

function eye(pen: Pen, { man, iris, hair, brow, age }: Person) {
  const open = man ? 0.78 : 1;
  aside(pen, () => {
    pen.translate(20, 12);
    pen.scale(1, open);
    svg(pen, 'M-12 2C-9 -9 7 -12 13 -3C12 7 -6 11 -12 2Z');
    fill(pen, '#fffdfb');
    pen.save();
    pen.clip();
    disc(pen, 0.5, 0, 7.8, 9.6);
    fill(pen, down(pen, -9, 9, ['#1d1416', iris, '#c99a78']));
    disc(pen, 0.5, 0, 3.4, 4.6);
    fill(pen, '#140d10');
    pen.restore();
  });
  pen.lineCap = 'round';
  // The upper lid, drawn out to a wing.
  svg(pen, man ? 'M7 13C11 4 26 1 33 9L35 7C28 -2 11 0 7 13Z' : 'M7 14C10 2 27 -3 34 8L40 3C34 -7 10 -4 7 14Z');
  fill(pen, '#2a1a1c');
  if (!man) {
    svg(pen, 'M31 13C36 12 39 9 42 4');
    stroke(pen, faded('#d9574a', 0.55), 2);
  }
  svg(pen, 'M14 20C19 22 26 21 30 16');
  stroke(pen, faded(line, 0.45), 1);
  eyebrow(pen, { man, hair, brow, age });
}

/** A closed eye. */
function lid(pen: Pen, person: Person) {
  pen.lineCap = 'round';
  svg(pen, 'M7 14C13 20 27 20 35 13M35 13L40 11');
  stroke(pen, '#2a1a1c', 3);
  eyebrow(pen, person);
}

function eyebrow(pen: Pen, { man, hair, brow, age }: Pick<Person, 'man' | 'hair' | 'brow' | 'age'>) {
  const lift = brow * 1.6;
  svg(
    pen,
    man
      ? `M6 ${-8 - lift * 0.5}C14 ${-17 - lift} 28 ${-18 - lift} 39 ${-9 + lift}C28 ${-13 - lift} 16 ${-11 - lift} 6 ${-8 - lift * 0.5}Z`
      : `M8 ${-11 - lift * 0.4}C16 ${-17 - lift} 27 ${-17 - lift} 36 ${-9 + lift}C27 ${-14.4 - lift} 17 ${-14 - lift} 8 ${-11 - lift * 0.4}Z`,
  );
  fill(pen, age > 0.9 ? '#b9b3b7' : hair.base);
}

function mouth(pen: Pen, { man, smile, skin }: Person) {
  if (man) {
    svg(pen, `M-10 ${47 - smile * 2}C-4 ${50 + smile} 4 ${50 + smile} 10 ${46 - smile * 3}`);
    stroke(pen, '#a5503f', 2.4);
    svg(pen, 'M-4 55C-1 56.4 1 56.4 4 55');
    stroke(pen, faded(skin.deep, 0.9), 1.6);
    return;
  }
  svg(
    pen,
    `M-10 ${46 - smile * 2}C-6 43 -3 42.4 0 44.4C3 42.4 6 43 10 ${46 - smile * 2}C6 53 -6 53 -10 ${46 - smile * 2}Z`,
  );
  fill(pen, down(pen, 42, 53, ['#d8423f', '#f0706a']));
  svg(pen, `M-10 ${46 - smile * 2}C-4 48 4 48 10 ${46 - smile * 2}`);
  stroke(pen, '#94242a', 1.2);
  disc(pen, 1, 50, 2.6, 0.9);
  fill(pen, '#ffffffaa');
}

/** A flower painted between the brows. */
function mark(pen: Pen, { mark, ornament }: Person) {
  const red = '#d8392f';
  if (mark === 0) {
    blossom(pen, 0, -25, 7, red, '#ffd98a');
  } else if (mark === 1) {
    svg(pen, 'M0 -34C4 -27 3 -20 0 -16C-3 -20 -4 -27 0 -34Z');
    fill(pen, red);
    disc(pen, -5, -21, 1.3);
    fill(pen, red);
    disc(pen, 5, -21, 1.3);
    fill(pen, red);
  } else if (mark === 2) {
    disc(pen, 0, -23, 2.4);
    fill(pen, ornament.base);
  }
}

function beard(pen: Pen, { beard, hair }: Person) {
  if (!beard) return;
  const paint = beard === 3 ? down(pen, 38, 120, [grey.base, grey.light]) : down(pen, 38, 90, [hair.base, hair.deep]);
  bothSides(pen, 0, () => {
    svg(pen, beard === 3 ? 'M1 40C10 38 17 44 21 60C13 50 6 46 1 44Z' : 'M1 40C9 37 16 41 21 50C13 45 7 44 1 43Z');
    fill(pen, paint);
  });
  if (beard === 1) return;
  const length = beard === 3 ? 122 : 86;
  svg(
    pen,
    `M-11 57C-14 ${length * 0.72} -6 ${length - 8} 0 ${length}C6 ${length - 8} 14 ${length * 0.72} 11 57C4 60 -4 60 -11 57Z`,
  );
  fill(pen, paint);
}

// ---- before the face

export function hairBefore(pen: Pen, person: Person) {
  const { hair, man, style } = person;
  const paint = strand(pen, hair, -66, 10);
  pen.lineJoin = pen.lineCap = 'round';
  if (man) {
    svg(pen, 'M-51 -2C-62 -72 62 -72 51 -2C48 -22 40 -38 2 -44C-38 -38 -47 -22 -51 -2Z');
    fill(pen, paint);
    bothSides(pen, 0, () => {
      svg(pen, 'M44 -24C52 -6 52 14 48 34C46 16 45 0 40 -18Z');
      fill(pen, hair.base);
    });
    hats[style](pen, person);
    return;
  }
  // Parted in the middle, swept to both sides.
  bothSides(pen, 0, () => {
    svg(pen, 'M0 -60C34 -70 62 -40 52 16C50 34 47 44 45 52C45 30 46 6 38 -12C30 -28 12 -36 0 -42Z');
    fill(pen, paint);
    curve(pen, [
      [6, -52],
      [30, -44],
      [46, -14],
    ]);
    stroke(pen, faded(hair.light, 0.6), 1.6);
    curve(pen, [
      [8, -57],
      [40, -48],
      [51, -10],
    ]);
    stroke(pen, faded(hair.light, 0.35), 1.4);
  });
  if (style === 1 || style === 4) {
    // A fringe in light strands.
    svg(
      pen,
      'M-30 -36C-24 -22 -18 -15 -10 -12C-12 -20 -10 -28 -6 -36C-2 -26 4 -18 12 -15C10 -24 12 -30 16 -37C20 -28 26 -20 33 -16C32 -28 20 -46 0 -48C-16 -47 -26 -42 -30 -36Z',
    );
    fill(pen, strand(pen, hair, -48, -8));
  }
}

/** What is pinned into the hair. */
export function jewels(pen: Pen, { style, ornament }: Person) {
  const pin = (x: number, y: number, turn: number, length = 40) =>
    aside(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      box(pen, 0, -1.6, length, 3.2, 1.6);
      fill(pen, gold.base);
      stroke(pen, gold.deep, 0.8);
      blossom(pen, length, 0, 9, ornament.base, gold.light);
    });
  const strings = (x: number, y: number, count: number) => {
    for (let index = 0; index < count; index++) {
      const left = x + index * 5;
      const length = 26 - Math.abs(index - (count - 1) / 2) * 6;
      pen.beginPath();
      pen.moveTo(left, y);
      pen.lineTo(left, y + length);
      stroke(pen, gold.base, 1);
      disc(pen, left, y + length, 2.4);
      fill(pen, index % 2 ? ornament.base : '#fffaf0');
      stroke(pen, gold.deep, 0.6);
    }
  };
  if (style === 0) {
    blossom(pen, -24, -66, 15, ornament.base);
    blossom(pen, -8, -70, 9, ornament.light);
    leaf(pen, -34, -60, 20, 2.6, jade.base);
    pin(14, -84, -0.25, 34);
    strings(40, -88, 3);
  } else if (style === 1) {
    bothSides(pen, 0, () => {
      blossom(pen, 42, -40, 11, ornament.base);
      pen.beginPath();
      pen.moveTo(44, -32);
      pen.quadraticCurveTo(56, -8, 52, 18);
      stroke(pen, ornament.base, 4);
      stroke(pen, ornament.light, 1.4);
    });
  } else if (style === 2) {
    crown(pen, ornament);
  } else if (style === 3) {
    blossom(pen, -30, -58, 17, ornament.base);
    blossom(pen, -44, -42, 10, ornament.light);
    pin(26, -76, 0.15, 34);
    strings(54, -70, 2);
  } else {
    crown(pen, ornament);
    bothSides(pen, 0, () => strings(46, -58, 2));
  }
}

function crown(pen: Pen, ornament: Dye) {
  svg(pen, 'M-30 -56C-26 -70 -16 -66 -12 -72C-8 -82 8 -82 12 -72C16 -66 26 -70 30 -56C16 -62 -16 -62 -30 -56Z');
  fill(pen, down(pen, -80, -56, [gold.pale, gold.base, gold.dark]));
  stroke(pen, gold.deep, 1.2);
  disc(pen, 0, -69, 4.6);
  fill(pen, round(pen, -1, -71, 6, [ornament.light, ornament.base, ornament.deep]));
  stroke(pen, gold.deep, 0.8);
  for (const x of [-18, 18]) {
    disc(pen, x, -62, 2.6);
    fill(pen, ornament.base);
  }
  disc(pen, 0, -45, 3);
  fill(pen, ornament.base);
  stroke(pen, gold.base, 1.2);
}

const hats: readonly ((pen: Pen, person: Person) => void)[] = [
  // A knot held by a small crown.
  (pen, { hair, ornament }) => {
    bun(pen, hair, 0, -74, 17, 18);
    svg(pen, 'M-17 -62L-14 -82L-6 -74L0 -88L6 -74L14 -82L17 -62Z');
    fill(pen, down(pen, -88, -62, [gold.pale, gold.base, gold.dark]));
    stroke(pen, gold.deep, 1.2);
    disc(pen, 0, -70, 3.4);
    fill(pen, ornament.base);
    box(pen, -30, -72, 60, 3, 1.5);
    fill(pen, gold.base);
  },
  // Half open, tied with a ribbon.
  (pen, { hair, ornament }) => {
    bun(pen, hair, 0, -70, 15, 15);
    box(pen, -12, -62, 24, 7, 3);
    fill(pen, ornament.base);
    svg(pen, 'M10 -58C30 -56 40 -34 60 -26C50 -38 44 -58 10 -62Z');
    fill(pen, ornament.base);
  },
  // An official's black cap with wings.
  (pen) => {
    bothSides(pen, 0, () => {
      svg(pen, 'M34 -54C56 -64 84 -60 92 -50C80 -44 54 -44 36 -46Z');
      fill(pen, '#2b2529');
      stroke(pen, gold.base, 1);
    });
    svg(pen, 'M-48 -30C-48 -56 -36 -62 -30 -62C-30 -92 30 -92 30 -62C36 -62 48 -56 48 -30C20 -46 -20 -46 -48 -30Z');
    fill(pen, down(pen, -90, -30, ['#5a4f56', '#2b2529', '#1b1619']));
    svg(pen, 'M-46 -34C-20 -50 20 -50 46 -34');
    stroke(pen, gold.base, 2);
    disc(pen, 0, -50, 4.6);
    fill(pen, jade.light);
    stroke(pen, gold.base, 1.4);
  },
  // A merchant's soft cap.
  (pen, { ornament }) => {
    svg(pen, 'M-50 -26C-54 -80 54 -80 50 -26C26 -44 -26 -44 -50 -26Z');
    fill(pen, down(pen, -76, -26, [ornament.light, ornament.base, ornament.deep]));
    stroke(pen, ornament.deep, 1.4);
    svg(pen, 'M-50 -27C-24 -46 24 -46 50 -27L50 -36C26 -54 -26 -54 -50 -36Z');
    fill(pen, '#2b2529');
    box(pen, -7, -52, 14, 14, 3);
    fill(pen, jade.light);
    stroke(pen, gold.base, 1.6);
  },
];
