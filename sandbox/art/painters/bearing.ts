/** Draws whole characters with clothes and poses. Portraits and animated characters use this file, too. */
import { type Dye, paper } from '../brush/palette';
import { aside, curve, down, faded, fill, type Pen, stroke, svg } from '../brush/pen';
import { type Arm, gripOf, handOf, isBehind, sleeve } from './arms';
import { shoeCuts } from './clothes/around';
import { cloakBehind, coats, type Draw, dresses, furRing, skirts } from './clothes/robes';
import {
  belt,
  body,
  type Cloth,
  coat,
  collar,
  dress,
  earrings,
  faceHeight,
  hand,
  line,
  manRobe,
  necklace,
  piece,
  shawl,
  shoes,
  skirt,
  top,
} from './figure';
import { hairBefore, hairBehind, jewels } from './hair';
import { face, type Person } from './head';
import { type Holding, holdings } from './holdings';

// Positions of some clothes in the lists of coats, dresses, shoes and skirts.
const [, , FUR_COLLAR, WAISTCOAT] = [0, 1, 2, 3];
const [, , ROUND_ROBE, , , RIDING] = [0, 1, 2, 3, 4, 5];
const BOOTS = 2;
const boots = shoeCuts[BOOTS];
const [, , PANELS, , PETALS, TROUSERS] = [0, 1, 2, 3, 4, 5];

type Cloths = readonly [main: Cloth, second: Cloth, third: Cloth];

interface Outfit {
  wear: (pen: Pen, cloths: Cloths) => void;
  /** Draws what hangs behind the body, such as a cloak. */
  behind?: Draw;
  /** Draws what lies on top of the sleeves, such as a fur collar. */
  over?: (pen: Pen) => void;
  /** Position in `cloths` of the cloth that the sleeves are made of. The default is 0. */
  sleeves?: 0 | 1 | 2;
  /** True if the outfit has boots and narrow sleeves. */
  isNarrow?: boolean;
}

const leather: Dye = { deep: '#33241c', base: '#5d4434', light: '#92735c' };
const linen: Dye = { deep: paper.edge, base: paper.shade, light: paper.light };

export const outfits = {
  // ---- women's clothes
  gown: { wear: (pen, [main]) => dress(pen, main) },
  skirt: {
    wear(pen, [main, second]) {
      top(pen, main);
      skirt(pen, second);
    },
  },
  coat: {
    wear(pen, [main, second, third]) {
      top(pen, main);
      skirt(pen, second);
      coat(pen, third);
    },
    sleeves: 2,
  },
  veil: {
    wear(pen, [main, second, third]) {
      top(pen, main);
      skirt(pen, second, true);
      shawl(pen, third);
    },
  },
  petals: {
    wear(pen, [main, second, third]) {
      skirts[PETALS](pen, { ...second, trim: third.dye });
      top(pen, main);
    },
  },
  waistcoat: {
    wear(pen, [main, second, third]) {
      top(pen, main);
      skirts[PANELS](pen, second);
      coats[WAISTCOAT](pen, third);
    },
  },
  apron: {
    wear(pen, [main, second, third]) {
      top(pen, main);
      skirt(pen, second, false);
      apron(pen, { ...third, dye: linen });
    },
    isNarrow: true,
  },
  round: { wear: (pen, [main]) => dresses[ROUND_ROBE](pen, main), isNarrow: true },
  riding: { wear: (pen, [main]) => dresses[RIDING](pen, main), isNarrow: true },
  furs: {
    wear(pen, [main, , third]) {
      dress(pen, main);
      coats[FUR_COLLAR](pen, third);
    },
    behind: cloakBehind,
    over: furRing,
  },
  // ---- men's clothes
  robe: { wear: (pen, [main]) => manRobe(pen, main) },
  open: {
    wear(pen, [main, , third]) {
      manRobe(pen, main);
      coat(pen, third);
    },
    sleeves: 2,
  },
  vest: {
    wear(pen, [main, , third]) {
      manRobe(pen, main);
      coats[WAISTCOAT](pen, third);
    },
  },
  work: { wear: (pen, [main]) => workClothes(pen, main), isNarrow: true },
  cloak: {
    wear(pen, [main, , third]) {
      manRobe(pen, main);
      coats[FUR_COLLAR](pen, third);
    },
    behind: cloakBehind,
    over: furRing,
    isNarrow: true,
  },
} satisfies Record<string, Outfit>;
export type Wear = keyof typeof outfits;

function apron(pen: Pen, cloth: Cloth) {
  piece(
    pen,
    'M-46 -640L46 -640C64 -520 82 -380 90 -250C60 -230 -60 -230 -90 -250C-82 -380 -64 -520 -46 -640Z',
    cloth,
    640,
    240,
  );
  for (const x of [-40, 0, 40]) {
    curve(pen, [
      [x * 0.7, -600],
      [x, -420],
      [x * 1.3, -250],
    ]);
    stroke(pen, faded(cloth.dye.deep, 0.55), 2.4);
  }
  svg(pen, 'M-40 -470C-20 -452 20 -452 40 -470L36 -392C20 -380 -20 -380 -36 -392Z');
  stroke(pen, faded(cloth.dye.deep, 0.9), 3);
  belt(pen, cloth, -650, 48);
}

/** Draws a short jacket with a sash over trousers, for people who carry or build things. */
function workClothes(pen: Pen, cloth: Cloth) {
  skirts[TROUSERS](pen, { ...cloth, dye: leather });
  piece(
    pen,
    'M-16 -808C-36 -796 -66 -796 -84 -786C-80 -730 -74 -690 -66 -640C-76 -570 -96 -480 -102 -408L102 -408C96 -480 76 -570 66 -640C74 -690 80 -730 84 -786C66 -796 36 -796 16 -808Z',
    cloth,
    808,
    408,
  );
  for (const x of [-52, -20, 28, 58]) {
    curve(pen, [
      [x * 0.8, -620],
      [x, -540],
      [x * 1.4, -414],
    ]);
    stroke(pen, faded(cloth.dye.deep, 0.5), 3);
  }
  collar(pen, cloth, -650);
  svg(pen, 'M-69 -668C-30 -656 30 -656 69 -668L72 -632C30 -618 -30 -618 -72 -632Z');
  fill(pen, down(pen, -668, -620, [cloth.trim.light, cloth.trim.base, cloth.trim.deep]));
  stroke(pen, faded(line, 0.8), 2);
  svg(pen, 'M-46 -628C-60 -590 -44 -560 -58 -520L-38 -516C-30 -556 -38 -590 -28 -626Z');
  fill(pen, cloth.trim.base);
  stroke(pen, faded(line, 0.7), 1.8);
}

export interface Look {
  person: Person;
  wears: Wear;
  cloths: Cloths;
  /** Poses of the arm at the left and of the arm at the right of the picture. */
  arms: readonly [Arm, Arm];
  /** Thing in the hand at the right of the picture. */
  holds?: Holding;
}

const atHead = (draw: (pen: Pen, person: Person) => void, person: Person) => (pen: Pen) =>
  aside(pen, () => {
    pen.translate(0, -faceHeight);
    draw(pen, person);
  });

/**
 * Functions that draw the parts of a character, from back to front. The feet are at (0, 0).
 * `asleep` replaces `face` while the eyes are closed.
 */
export type Parts = Readonly<Record<'behind' | 'robe' | 'face' | 'asleep' | 'before', (pen: Pen) => void>>;

export function partsOf({ person, wears, cloths, arms, holds }: Look): Parts {
  const outfit: Outfit = outfits[wears];
  const cloth = cloths[outfit.sleeves ?? 0];
  const isWoman = !person.man;
  const eachArm = (pen: Pen, behind: boolean, draw: (arm: Arm) => void) =>
    arms.forEach((arm, right) => {
      if (isBehind(arm) !== behind) return;
      aside(pen, () => {
        if (!right) pen.scale(-1, 1);
        draw(arm);
      });
    });
  const sleeveOf = (pen: Pen) => (arm: Arm) =>
    sleeve(pen, arm, cloth, outfit.isNarrow === true, (path) => piece(pen, path, cloth, 808, 452));
  return {
    behind: atHead(hairBehind, person),
    robe(pen: Pen) {
      outfit.behind?.(pen, cloths[2]);
      body(pen, person, false);
      if (outfit.isNarrow) boots(pen, { ...cloths[0], dye: leather });
      else shoes(pen, cloths[2]);
      eachArm(pen, true, sleeveOf(pen));
      outfit.wear(pen, cloths.map((one) => ({ ...one, sleeveless: true })) as unknown as Cloths);
      eachArm(pen, false, sleeveOf(pen));
      outfit.over?.(pen);
      if (isWoman) necklace(pen, cloths[2]);
      if (holds) {
        aside(pen, () => {
          pen.translate(...(gripOf(arms[1]) as [number, number]));
          holdings[holds](pen, cloths[1].dye);
        });
      }
      for (const [right, arm] of arms.entries()) {
        aside(pen, () => {
          if (!right) pen.scale(-1, 1);
          if (arm === 'down') hand(pen, person);
          else handOf(pen, arm, person);
        });
      }
    },
    face: atHead(face, person),
    asleep: atHead((pen) => face(pen, person, true), person),
    before(pen: Pen) {
      if (isWoman) earrings(pen, cloths[1]);
      atHead(hairBefore, person)(pen);
      if (isWoman) atHead(jewels, person)(pen);
    },
  };
}

/** Draws a whole character. The feet are at (0, 0). */
export function figure(pen: Pen, look: Look) {
  const { behind, robe, face, before } = partsOf(look);
  for (const draw of [behind, robe, face, before]) draw(pen);
}
