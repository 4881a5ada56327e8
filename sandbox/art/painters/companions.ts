/**
 * Placeholder pictures for soulmates (men whose affection the player wins), drawn by code. Each soulmate has the same
 * face and hair in all clothes.
 * A robe's id is 461, one digit for the soulmate, and two for the robe: 461203 is robe 3 of soulmate 2.
 */
import { blossom } from '../brush/ornaments';
import { type Dye, dyes, gold, indigo, jade, lacquer, plum } from '../brush/palette';
import { aside, box, disc, down, fill, type Painter, type Pen, stroke, svg } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { figure, type Look } from './bearing';
import { type Cloth, manRobe } from './figure';
import { type Person, personOf } from './head';
import { things as treasure } from './things/treasure';

interface Companion {
  person: Partial<Person>;
  /** Colours, pattern and cut of each of the soulmate's robes. */
  robes: readonly (readonly [dye: Dye, trim: Dye, pattern: number, cut: number])[];
  arms: Look['arms'];
  holds?: Look['holds'];
}

const [CAP, CROWN, OPEN] = [3, 0, 1];
const white: Dye = { deep: '#8f98ab', base: '#e4e9f0', light: '#ffffff' };
const sky: Dye = { deep: '#4d7a92', base: '#9cc5d6', light: '#e2f3f8' };
const black: Dye = { deep: '#17151c', base: '#34303d', light: '#6a6478' };
const red: Dye = { deep: lacquer.dark, base: lacquer.bright, light: '#eb9a7e' };
const gilt: Dye = { deep: gold.deep, base: gold.base, light: gold.pale };
const moss = dyes[7];
const cream = dyes[6];

/** Soulmates by id. */
const known: Record<number, Companion> = {
  1: {
    person: {
      style: CAP,
      ornament: indigo,
      hair: { deep: '#20140f', base: '#4a3325', light: '#8a6a50' },
      smile: 1,
      brow: -0.6,
      jaw: 'firm',
      gaze: 'gentle',
      mouth: 'line',
    },
    arms: ['behind', 'chest'],
    holds: 'foldingFan',
    robes: [
      [white, indigo, 0, 1],
      [sky, white, 1, 1],
      [indigo, gilt, 2, 1],
      [red, cream, 3, 1],
    ],
  },
  2: {
    person: {
      style: CROWN,
      ornament: jade,
      hair: { deep: '#0f1620', base: '#22303f', light: '#52687e' },
      smile: 0,
      brow: 0.2,
      jaw: 'long',
      gaze: 'calm',
      mouth: 'line',
    },
    arms: ['folded', 'folded'],
    robes: [
      [jade, cream, 0, 1],
      [moss, jade, 4, 1],
      [black, jade, 1, 1],
      [cream, jade, 2, 1],
    ],
  },
  3: {
    person: {
      style: CROWN,
      ornament: red,
      hair: { deep: '#140d10', base: '#2b1d20', light: '#5f454a' },
      smile: 0.8,
      brow: 1,
      jaw: 'firm',
      gaze: 'keen',
      mouth: 'grin',
      tail: red,
    },
    arms: ['hip', 'out'],
    holds: 'sword',
    robes: [
      [red, black, 2, 0],
      [black, red, 3, 0],
      [white, red, 4, 0],
      [indigo, red, 1, 1],
    ],
  },
  4: {
    person: {
      style: OPEN,
      ornament: plum,
      hair: { deep: '#23152c', base: '#46305a', light: '#8b70a6' },
      smile: 0.9,
      brow: -1,
      jaw: 'firm',
      gaze: 'keen',
      mouth: 'smirk',
    },
    arms: ['down', 'chest'],
    holds: 'flute',
    robes: [
      [plum, gilt, 3, 1],
      [white, black, 1, 1],
      [gilt, red, 2, 0],
      [cream, plum, 0, 1],
    ],
  },
};

const clothes = /^461(\d)(\d\d)$/;

/** Returns the look of a soulmate. `name` is his own name, such as "soulmate2", or the id of a robe that he wears. */
export function companionCalled(name: string): Look | undefined {
  const [, worn, index] = clothes.exec(name) ?? [];
  const id = Number(worn ?? /^soulmate(\d)$/.exec(name)?.[1]);
  const him = known[id];
  if (!him) return undefined;
  const [dye, trim, pattern, cut] = him.robes[Number(index ?? 1) - 1] ?? him.robes[0];
  const cloth: Cloth = { dye, trim, pattern, cut };
  return {
    person: { ...personOf(chanceOf(`companion ${id}`), true, 0.1), ...him.person },
    wears: 'robe',
    cloths: [cloth, { ...cloth, dye: trim }, { ...cloth, dye: trim }],
    arms: him.arms,
    holds: him.holds,
  };
}

/** Returns a function that draws a soulmate with his feet at (0, 0). `name` can also be the id of his robe. */
export const companionFigure = (name: string) => (pen: Pen) => {
  const him = companionCalled(name);
  if (!him) throw new Error(`No soulmate has the name or the clothes "${name}"`);
  figure(pen, him);
};

/** Draws a soulmate's robe down to the belt. `look` is the robe's id. */
const robe: Painter = (pen, { width, look }) => {
  const him = companionCalled(look ?? '');
  if (!him) return;
  const scale = width / 330;
  pen.translate(width / 2, 4 + 816 * scale);
  pen.scale(scale, scale);
  manRobe(pen, him.cloths[0]);
};

/**
 * Draws a full or an empty heart. The screen lays them on top of each other: the higher the intimacy with a soulmate,
 * the more of the full heart is visible.
 */
const affection: Painter = (pen, { width, height, look }) => {
  pen.translate(width / 2, height / 2 - 2);
  pen.scale(width / 82, height / 76);
  if (look === 'full') return treasure.heart(pen);
  svg(pen, 'M0 38C-50 6 -42 -34 -18 -34C-8 -34 -2 -28 0 -20C2 -28 8 -34 18 -34C42 -34 50 6 0 38Z');
  fill(pen, '#4a1c2acc');
  stroke(pen, '#f3c6a8', 2.4);
};

/** Draws a card that shows a soulmate under an evening sky, or under a night sky if `look` ends with "_1". */
const memory: Painter = (pen, { width, height, look = '', chance }) => {
  const [, number, other] = /^800(\d{3})(_1)?$/.exec(look) ?? [];
  const index = Number(number) - 1;
  const name = `461${Math.floor(index / 2) + 1}0${other ? 4 : 2 + (index % 2)}`;
  const him = companionCalled(name);
  if (!him) return;
  const { dye } = him.cloths[0];
  const unit = height / 605;
  box(pen, 0, 0, width, height, 18 * unit);
  pen.save();
  pen.clip();
  box(pen, 0, 0, width, height, 0);
  fill(pen, down(pen, 0, height, other ? ['#1b2144', '#4a3c6e', dye.base] : ['#fff3dc', '#f6cfa4', dye.light]));
  disc(pen, width * 0.76, height * 0.2, width * 0.17);
  fill(pen, other ? '#fff7d8' : '#f08a5acc');
  for (let petal = 0; petal < 16; petal++)
    blossom(
      pen,
      chance() * width,
      chance() * height,
      (6 + chance() * 9) * unit,
      other ? '#c9b7f0' : '#f29aa8',
      gold.light,
    );
  aside(pen, () => {
    const scale = height / 560;
    pen.translate(width * 0.46, height * 1.0 + 470 * scale);
    pen.scale(scale, scale);
    companionFigure(name)(pen);
  });
  pen.restore();
  box(pen, 4 * unit, 4 * unit, width - 8 * unit, height - 8 * unit, 16 * unit);
  stroke(pen, gold.base, Math.max(3, 8 * unit));
  stroke(pen, gold.pale, Math.max(1, 2 * unit));
};

export const companions: Record<string, Painter> = { robe, affection, memory };
