/** Draws faces. The middle of the face is at (0, 0), the chin is at y = 66. */
import { blossom } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../brush/palette';
import { aside, bothSides, disc, down, faded, fill, type Pen, round, stroke, svg } from '../brush/pen';
import type { Chance } from '../brush/random';
import type { Hat } from './hair';

/** How a character's head looks. */
export interface Person {
  man: boolean;
  /** From 0 (young) to 1 (old, with grey hair). */
  age: number;
  /**
   * The face is shaded from light through base to deep, the ears are plain base, and the line
   * mouth draws the shadow under the lip in deep.
   */
  skin: Dye;
  /**
   * Also colours the eyebrows and the beard. At ages above 0.9 the eyebrows have a fixed grey
   * instead, and beard 3 is grey whatever is set here.
   */
  hair: Dye;
  /**
   * A single CSS colour instead of a Dye, because the eye puts it in the middle of a gradient
   * between a fixed dark and a fixed light colour.
   */
  iris: string;
  /** Number of a woman's hairstyle, or of a man's hat. */
  style: number;
  ornament: Dye;
  /** How far the eyebrows are raised, from -1 to 1. */
  brow: number;
  /** How much the character smiles, from 0 to 1. */
  smile: number;
  /** None (0), moustache (1), short beard (2), long grey beard (3) or full beard (4). */
  beard: number;
  /** Flower or sign between a woman's eyebrows: 0, 1 or 2, or 3 if she has none. */
  mark: number;
  jaw: Jaw;
  /**
   * Chooses the size and tilt of the eyes and also shifts the eyebrows. 'merry' replaces the eyes
   * with closed arcs, unless the character is asleep.
   */
  gaze: Gaze;
  mouth: Mouth;
  /** Hat that a woman wears instead of hair ornaments. */
  hat?: Hat;
  /** Colour of the ribbon around a man's ponytail. Undefined if he has no ponytail. */
  tail?: Dye;
  /** Something that makes the character easy to recognise, such as glasses. */
  feature?: Feature;
}

const skins: readonly Dye[] = [
  { deep: '#e3a489', base: '#fbdcc6', light: '#fff1e4' },
  { deep: '#d99a7c', base: '#f6cfb4', light: '#ffe8d6' },
  { deep: '#e6a999', base: '#fde3d6', light: '#fff6ef' },
];

/** Skin of people who work outdoors. */
export const tanned: Dye = { deep: '#b9714e', base: '#e0a67e', light: '#f6cda8' };

const hairs: readonly Dye[] = [
  { deep: '#17131a', base: '#2e2730', light: '#5d5060' },
  { deep: '#20140f', base: '#3d2a20', light: '#76563f' },
  { deep: '#141822', base: '#283040', light: '#56647c' },
  { deep: '#261317', base: '#46262b', light: '#7f4c50' },
];

/**
 * Hair that personOf gives to ages above 0.9. Beard 3 uses it too, so a change here alters both.
 */
export const grey: Dye = { deep: '#77727a', base: '#aaa5ab', light: '#e3dfe2' };

const ornaments: readonly Dye[] = [
  { deep: lacquer.dark, base: '#e0553d', light: '#ffb199' },
  jade,
  { deep: '#a34a6c', base: '#f08fae', light: '#ffe0ea' },
  { deep: '#3d5c93', base: '#86a9de', light: '#e3eeff' },
  { deep: '#8a5a1e', base: '#f2b64c', light: '#fff0bd' },
  { deep: '#6b4a8c', base: '#b496d8', light: '#eee3fb' },
];

/** Returns a random face. `man` and `age` are random, too, if they are missing. */
export function personOf(chance: Chance, man = chance() < 0.4, age?: number): Person {
  // Without a given age, a first draw below 0.16 gives 1, otherwise a second draw gives 0 to 0.6.
  // A second draw of 0.5 gives 0.3, for example. Random ages therefore skip the range from 0.6 to
  // 1, which keeps them clear of the 0.9 limit for grey hair. `??` lets an age of 0 through, which
  // playerFace passes.
  const years = age ?? (chance() < 0.16 ? 1 : chance() * 0.6);
  // The properties take their random values from top to bottom, so reordering them changes the
  // face that the same sequence of draws produces. Beard 4, the merry gaze, hats, ponytails and
  // features are not set here and have to be added by the caller. A name that stands twice in a
  // list takes up two of its places.
  return {
    man,
    age: years,
    skin: chance.pick(skins),
    hair: years > 0.9 ? grey : chance.pick(hairs),
    iris: chance.pick(['#5b3424', '#3c2c2a', '#6a4526', '#3f4a5a', '#4d3a5c']),
    style: chance.below(man ? 9 : 8),
    ornament: chance.pick(ornaments),
    brow: chance.between(-1, 1),
    smile: chance.between(0, 1),
    beard: man ? (years > 0.9 ? 3 : years > 0.42 ? 1 + chance.below(2) : 0) : 0,
    mark: chance.below(4),
    jaw: chance.pick(
      man ? (['firm', 'square', 'long', 'round'] as const) : (['oval', 'round', 'heart', 'long'] as const),
    ),
    gaze: chance.pick(['calm', 'round', 'keen', 'gentle']),
    mouth: chance.pick(
      man ? (['line', 'line', 'grin', 'smirk'] as const) : (['rosebud', 'rosebud', 'smirk', 'grin'] as const),
    ),
  };
}

/** Returns the player's face. Its jaw, eyes and mouth are fixed, because make-up is drawn to fit them. */
export function playerFace(chance: Chance): Person {
  // The fixed values must follow the spread, or the random ones would replace them. personOf still
  // makes its draws for jaw, gaze and mouth, so fixing them here does not shift the other draws.
  // With man false and age 0, the beard is 0 and the hair is not grey.
  return { ...personOf(chance, false, 0), jaw: 'oval', gaze: 'calm', mouth: 'rosebud' };
}

const line = '#6b3a2c';

/** Outlines of the face below the eyes, from temple to temple. */
const jaws = {
  oval: 'M-47 -14C-49 24 -34 46 -14 62C-6 68 6 68 14 62C34 46 49 24 47 -14',
  round: 'M-47 -14C-55 34 -41 55 -19 62C-7 66 7 66 19 62C41 55 55 34 47 -14',
  heart: 'M-48 -14C-49 14 -29 42 -8 64C-4 68 4 68 8 64C29 42 49 14 48 -14',
  long: 'M-46 -14C-47 26 -36 50 -17 67C-7 73 7 73 17 67C36 50 47 26 46 -14',
  firm: 'M-47 -14C-48 26 -38 48 -20 62C-10 69 10 69 20 62C38 48 48 26 47 -14',
  square: 'M-48 -14C-51 28 -46 48 -28 62C-14 69 14 69 28 62C46 48 51 28 48 -14',
};
/**
 * The names come from the keys of `jaws`, so a new path there is a new jaw. It has to run from the
 * left temple to the right one and end at y = -14, because face() continues from there over the
 * top of the head.
 */
export type Jaw = keyof typeof jaws;

/** Width and height of the eyes, and their rotation in radians. */
const gazes = {
  calm: [1, 1, 0],
  round: [0.98, 1.2, 0.03],
  keen: [1.08, 0.76, -0.17],
  gentle: [1.02, 0.88, 0.15],
  /** Laughing, with closed eyes. */
  merry: [1, 1, 0],
} as const;
/**
 * A new gaze needs three numbers even if it is drawn in its own way, as 'merry' is, because face()
 * applies them before it decides what to draw.
 */
export type Gaze = keyof typeof gazes;

/**
 * Paints from back to front: ears, head, cheeks, eyebrows, eyes, nose, mouth, then beard or mark,
 * wrinkles and the feature. Later parts cover earlier ones, so the order matters. Hair and hat are
 * not drawn here.
 */
export function face(pen: Pen, person: Person, asleep = false) {
  const { skin, man, jaw, gaze } = person;
  // The ears come first, so that the head covers their inner halves. Their middle is at x = 47,
  // right on the edge of the face.
  bothSides(pen, 0, () => {
    disc(pen, 47, 10, 7, 12, 0.15);
    fill(pen, skin.base);
    stroke(pen, faded(line, 0.5), 1.2);
  });
  // The jaw ends at the right temple, and this curve leads back over the skull to the left one.
  // Its control points are at y = -62, but the curve itself only reaches y = -50.
  svg(pen, `${jaws[jaw]}C45 -62 -45 -62 -47 -14Z`);
  fill(pen, round(pen, -6, -4, 84, [skin.light, skin.base, skin.base, skin.deep]));
  stroke(pen, faded(line, 0.65), 1.5);
  const blush = man ? 0.22 : 0.5;
  bothSides(pen, 0, () => {
    disc(pen, 29, 29, 15, 10);
    fill(pen, round(pen, 29, 29, 15, [faded('#f2817a', blush), faded('#f2817a', 0)]));
  });
  bothSides(pen, 0, () => eyebrow(pen, person));
  const [wide, open, lift] = gazes[gaze];
  bothSides(pen, 0, () =>
    aside(pen, () => {
      // Moves the origin to the middle of the eye, so that turning and stretching leave the eye in
      // its place. With the keen gaze, a point 10 above the middle ends up 7.6 above it, and the
      // turn of -0.17 lifts the outer corner by about 2.5.
      pen.translate(20, 12);
      pen.rotate(lift);
      pen.scale(wide, open);
      pen.translate(-20, -12);
      // Sleep is checked first, so a merry character who is asleep gets the sleeping lids.
      if (asleep) lid(pen);
      else if (gaze === 'merry') laughing(pen);
      else eye(pen, person);
    }),
  );
  // Reflected light, on the same side of both eyes.
  for (const x of asleep || gaze === 'merry' ? [] : [-20, 20]) {
    // Drawn outside bothSides, which would mirror the dots. This way the large one is left of the
    // middle in both eyes, at x = -23 and x = 17. The dots also keep their size whatever the gaze
    // is. For closed eyes the list is empty and nothing is drawn.
    disc(pen, x - 3, 8, 2.8, 3.4);
    fill(pen, '#ffffff');
    disc(pen, x + 3, 17, 1.4);
    fill(pen, '#ffffffcc');
  }
  // Nothing here resets the round line ends, so the strokes of the mouth and the wrinkles that
  // follow get them as well.
  pen.lineCap = 'round';
  svg(pen, man ? 'M3 20C5 27 6 31 4 34C1 36 -2 35 -3 33' : 'M-2 33C-1 35 1 35 3 33');
  stroke(pen, faded('#c4684f', man ? 0.6 : 0.8), 1.6);
  mouths[person.mouth](pen, person);
  if (man) beard(pen, person);
  else mark(pen, person);
  // The same limit of 0.9 decides about grey hair in personOf and grey eyebrows in eyebrow().
  // Change the three together, or old faces get mixed signs of age.
  if (person.age > 0.9) {
    bothSides(pen, 0, () => {
      svg(pen, 'M14 30C19 35 22 40 22 46M37 17C40 17 42 18 44 20M37 21C40 22 41 24 43 26M10 -30C16 -32 22 -32 27 -30');
      stroke(pen, faded(line, 0.4), 1.2);
    });
  }
  // Comes last, so that glasses and the eye patch lie over the finished eyes.
  if (person.feature) features[person.feature](pen);
}

function eye(pen: Pen, { man, iris }: Person) {
  // Narrows a man's eye in addition to the gaze: with the keen gaze, its height is 0.78 * 0.76, or
  // about 0.59. It affects the eyeball only, which is why the lids below have separate paths for
  // men and women.
  const open = man ? 0.78 : 1;
  aside(pen, () => {
    pen.translate(20, 12);
    pen.scale(1, open);
    svg(pen, 'M-12 2C-9 -9 7 -12 13 -3C12 7 -6 11 -12 2Z');
    fill(pen, '#fffdfb');
    pen.save();
    // Cuts the iris off at the edge of the white, whose path is still the current one. The iris
    // reaches from -9.6 to 9.6, but the white only from about -8 to 6.6. The clip has to be undone
    // before the lid is drawn, since the lid extends beyond the white.
    pen.clip();
    disc(pen, 0.5, 0, 7.8, 9.6);
    fill(pen, down(pen, -9, 9, ['#1d1416', iris, '#c99a78']));
    disc(pen, 0.5, 0, 3.4, 4.6);
    fill(pen, '#140d10');
    pen.restore();
  });
  pen.lineCap = 'round';
  // Upper eyelid with a pointed end.
  svg(pen, man ? 'M7 13C11 4 26 1 33 9L35 7C28 -2 11 0 7 13Z' : 'M7 14C10 2 27 -3 34 8L40 3C34 -7 10 -4 7 14Z');
  fill(pen, '#2a1a1c');
  if (!man) {
    svg(pen, 'M31 13C36 12 39 9 42 4');
    stroke(pen, faded('#d9574a', 0.55), 2);
  }
  svg(pen, 'M14 20C19 22 26 21 30 16');
  stroke(pen, faded(line, 0.45), 1);
}

function lid(pen: Pen) {
  pen.lineCap = 'round';
  svg(pen, 'M7 14C13 20 27 20 35 13M35 13L40 11');
  stroke(pen, '#2a1a1c', 3);
}

function laughing(pen: Pen) {
  pen.lineCap = 'round';
  svg(pen, 'M7 16C12 6 28 6 34 15');
  stroke(pen, '#2a1a1c', 3.4);
}

function eyebrow(pen: Pen, { man, hair, brow, age, gaze }: Person) {
  // Ranges from -3.2 (gentle, brow -1) to 3 (keen, brow 1). The middle of the eyebrow rises by
  // this amount while its outer end sinks by it, so a high value gives a steep arch. At 3, a man's
  // outer end moves from y = -9 to y = -6.
  const lift = brow * 1.6 + (gaze === 'keen' ? 1.4 : gaze === 'gentle' ? -1.6 : 0);
  // Raises only the upper edge of a man's eyebrow, so it makes the brow thicker: 0.3 for fully
  // raised brows, up to 2.7 for lowered ones. The woman's path does not use it.
  const thick = man ? 1.5 - brow * 1.2 : 0;
  svg(
    pen,
    man
      ? `M6 ${-8 - lift * 0.5}C14 ${-17 - lift - thick} 28 ${-18 - lift - thick} 39 ${-9 + lift}C28 ${-13 - lift} 16 ${-11 - lift} 6 ${-8 - lift * 0.5}Z`
      : `M8 ${-11 - lift * 0.4}C16 ${-17 - lift} 27 ${-17 - lift} 36 ${-9 + lift}C27 ${-14.4 - lift} 17 ${-14 - lift} 8 ${-11 - lift * 0.4}Z`,
  );
  fill(pen, age > 0.9 ? '#b9b3b7' : hair.base);
}

const mouths = {
  rosebud(pen, { smile }) {
    // A smile lifts the corners from y = 46 to y = 44, while the middle of the upper lip stays at
    // 44.4.
    const corner = 46 - smile * 2;
    svg(pen, `M-10 ${corner}C-6 43 -3 42.4 0 44.4C3 42.4 6 43 10 ${corner}C6 53 -6 53 -10 ${corner}Z`);
    fill(pen, down(pen, 42, 53, ['#d8423f', '#f0706a']));
    svg(pen, `M-10 ${corner}C-4 48 4 48 10 ${corner}`);
    stroke(pen, '#94242a', 1.2);
    disc(pen, 1, 50, 2.6, 0.9);
    fill(pen, '#ffffffaa');
  },
  line(pen, { smile, skin }) {
    // The right corner climbs faster than the left one. At full smile they are at y = 43 and y =
    // 45, which makes the smile slightly lopsided.
    svg(pen, `M-10 ${47 - smile * 2}C-4 ${50 + smile} 4 ${50 + smile} 10 ${46 - smile * 3}`);
    stroke(pen, '#a5503f', 2.4);
    svg(pen, 'M-4 55C-1 56.4 1 56.4 4 55');
    stroke(pen, faded(skin.deep, 0.9), 1.6);
  },
  grin(pen, { man }) {
    svg(pen, 'M-13 43C-6 46 6 46 13 43C11 55 4 58 0 58C-4 58 -11 55 -13 43Z');
    fill(pen, '#8e2a2a');
    aside(pen, () => {
      // Keeps teeth and tongue inside the mouth. The tongue reaches down to y = 63, but the mouth
      // ends at y = 58.
      pen.clip();
      svg(pen, 'M-13 43C-6 46 6 46 13 43L12 49C5 51 -5 51 -12 49Z');
      fill(pen, '#fffdf8');
      disc(pen, 0, 59, 7, 4);
      fill(pen, '#e8807a');
    });
    // The mouth's path is needed again, because teeth and tongue have replaced it. Drawing the
    // outline last keeps it on top of them.
    svg(pen, 'M-13 43C-6 46 6 46 13 43C11 55 4 58 0 58C-4 58 -11 55 -13 43Z');
    stroke(pen, man ? '#8f4334' : '#c23b3b', 1.8);
  },
  smirk(pen, { man }) {
    svg(pen, 'M-9 48C-3 50 5 49 12 42');
    stroke(pen, man ? '#a5503f' : '#cf3f40', man ? 2.4 : 3.4);
    svg(pen, 'M13 39C15 41 15 44 14 46');
    stroke(pen, faded(line, 0.5), 1.2);
  },
} satisfies Record<string, (pen: Pen, person: Person) => void>;
export type Mouth = keyof typeof mouths;

/** Draws the flower or sign between a woman's eyebrows. */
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
  // The gradient is as long as the beard it colours: the grey one ends at y = 122, the short one
  // at y = 86.
  const paint = beard === 3 ? down(pen, 38, 120, [grey.base, grey.light]) : down(pen, 38, 90, [hair.base, hair.deep]);
  if (beard === 4) return fullBeard(pen, hair);
  bothSides(pen, 0, () => {
    svg(pen, beard === 3 ? 'M1 40C10 38 17 44 21 60C13 50 6 46 1 44Z' : 'M1 40C9 37 16 41 21 50C13 45 7 44 1 43Z');
    fill(pen, paint);
  });
  // Beards 2 and 3 include the moustache above and continue with the part below the chin.
  if (beard === 1) return;
  const length = beard === 3 ? 122 : 86;
  svg(
    pen,
    `M-11 57C-14 ${length * 0.72} -6 ${length - 8} 0 ${length}C6 ${length - 8} 14 ${length * 0.72} 11 57C4 60 -4 60 -11 57Z`,
  );
  fill(pen, paint);
}

/** Draws a beard from ear to ear. */
function fullBeard(pen: Pen, hair: Dye) {
  svg(
    pen,
    'M-50 6C-52 44 -44 70 -22 82C-8 90 8 90 22 82C44 70 52 44 50 6C46 22 38 34 24 38C14 34 6 36 0 40C-6 36 -14 34 -24 38C-38 34 -46 22 -50 6ZM-12 46C-4 43 4 43 12 46C9 54 -9 54 -12 46Z',
  );
  pen.fillStyle = down(pen, 10, 88, [hair.base, hair.deep]) as string;
  // The path has a second loop around the mouth. The even-odd rule leaves that loop empty, so the
  // mouth, which face() has already drawn, stays visible.
  pen.fill('evenodd');
  svg(pen, 'M-34 50C-30 62 -24 70 -16 76M-14 62C-12 72 -8 78 -4 82M34 50C30 62 24 70 16 76M14 62C12 72 8 78 4 82');
  stroke(pen, faded(hair.light, 0.6), 1.4);
}

const features = {
  freckles(pen) {
    for (const [x, y] of [
      [-30, 26],
      [-22, 30],
      [-14, 26],
      [-26, 34],
      [14, 26],
      [22, 30],
      [30, 26],
      [26, 34],
      [0, 26],
    ]) {
      disc(pen, x, y, 1.5);
      fill(pen, '#c07a4ccc');
    }
  },
  mole(pen) {
    disc(pen, 25, 42, 2);
    fill(pen, '#4a2a24');
  },
  scar(pen) {
    // The two strokes leave a gap from y = 2 to y = 20, where the eye is.
    svg(pen, 'M-36 -18L-25 2M-31 20L-24 34');
    stroke(pen, '#c0675a', 2.6);
    svg(pen, 'M-36 -13L-29 -16M-33 -6L-26 -9M-31 27L-25 24');
    stroke(pen, '#c0675a', 1.4);
  },
  glasses(pen) {
    bothSides(pen, 0, () => {
      disc(pen, 21, 13, 18);
      fill(pen, '#eaf6ff44');
      // The lens is mostly transparent, because the eyes are already drawn beneath it.
      stroke(pen, '#6b4a1e', 3);
      svg(pen, 'M39 10L48 8');
      stroke(pen, '#6b4a1e', 2.6);
    });
    svg(pen, 'M-4 10C-2 7 2 7 4 10');
    stroke(pen, '#6b4a1e', 2.6);
  },
  /** Red nose and cheeks. */
  rosy(pen) {
    disc(pen, 1, 31, 8, 6);
    fill(pen, round(pen, 1, 31, 8, ['#e8604ecc', '#e8604e00']));
    bothSides(pen, 0, () => {
      disc(pen, 30, 28, 17, 11);
      fill(pen, round(pen, 30, 28, 17, ['#ee6a58aa', '#ee6a5800']));
    });
  },
  patch(pen) {
    svg(pen, 'M-52 -22L46 -6L48 -2L-52 -17Z');
    fill(pen, '#2b2529');
    svg(pen, 'M-38 0C-34 -10 -10 -10 -5 2C-6 22 -14 28 -22 28C-32 26 -38 16 -38 0Z');
    fill(pen, '#2b2529');
    stroke(pen, gold.dark, 1.2);
  },
} satisfies Record<string, (pen: Pen) => void>;
export type Feature = keyof typeof features;
