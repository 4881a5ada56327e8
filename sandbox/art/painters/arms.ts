/** Draws arms, sleeves and hands. Paths show the arm at the right of the picture; the other arm is mirrored. */
import { gold } from '../brush/palette';
import { aside, down, faded, fill, type Pen, stroke, svg } from '../brush/pen';
import type { Cloth } from './figure';
import type { Person } from './head';

type Point = readonly [x: number, y: number];

/** Pose of an arm. */
interface Way {
  /** SVG path around a wide sleeve. */
  wide: string;
  /** SVG path of the line where the sleeve ends. */
  cuff: string;
  folds: string;
  elbow: Point;
  wrist: Point;
  /** Rotation of the hand in radians; it points down at 0. Undefined if the sleeves hide the hand. */
  hand?: number;
  /** True if the clothes on the body cover this arm. */
  isBehind?: boolean;
}

const ways = {
  down: {
    wide: 'M44 -794C66 -794 80 -782 90 -758C112 -700 142 -640 172 -584C176 -540 168 -490 150 -452C130 -470 112 -490 96 -520C88 -580 76 -650 56 -716Z',
    cuff: 'M166 -580C170 -540 162 -492 146 -456',
    folds: 'M82 -750C98 -690 104 -640 104 -560M96 -720C116 -670 128 -620 132 -560',
    elbow: [98, -655],
    wrist: [103, -560],
    hand: 0,
    isBehind: true,
  },
  /** Hand on the hip. */
  hip: {
    wide: 'M46 -794C74 -794 92 -782 106 -754C126 -720 154 -694 162 -662C170 -610 160 -540 138 -492C114 -494 94 -520 84 -560C80 -580 72 -596 60 -602L64 -634C82 -640 98 -650 106 -666C100 -692 82 -712 58 -724Z',
    cuff: 'M66 -632L62 -603C73 -596 81 -580 85 -560C94 -522 114 -496 137 -493',
    folds:
      'M104 -664C120 -660 134 -652 142 -640M92 -590C104 -580 118 -560 124 -530M104 -610C122 -600 136 -580 142 -552',
    elbow: [146, -668],
    wrist: [76, -618],
    hand: 1.2,
  },
  /** Hand in front of the chest. */
  chest: {
    wide: 'M46 -794C72 -796 88 -782 96 -754C110 -716 126 -680 130 -644C134 -580 120 -520 94 -486C68 -500 50 -546 44 -600C40 -640 32 -664 24 -682L42 -714C60 -702 74 -694 88 -690C82 -716 70 -734 52 -750Z',
    cuff: 'M42 -713L25 -682C33 -664 41 -640 45 -600C51 -546 69 -501 93 -487',
    folds: 'M86 -690C102 -676 110 -660 112 -640M58 -660C66 -620 74 -580 90 -548M76 -664C92 -630 104 -596 108 -566',
    elbow: [116, -650],
    wrist: [44, -694],
    hand: 2.1,
  },
  /** Hand inside the other sleeve, in front of the belt. */
  folded: {
    wide: 'M46 -794C70 -796 85 -782 93 -754C106 -716 120 -682 118 -648C114 -620 86 -602 58 -592C54 -556 46 -516 28 -482C12 -488 0 -502 -7 -520L-7 -666C28 -662 60 -666 82 -686C78 -712 68 -732 52 -750Z',
    cuff: 'M-6 -664L-6 -522C2 -506 13 -491 28 -485',
    folds: 'M84 -684C98 -670 104 -654 100 -636M56 -594C44 -604 34 -618 30 -636M24 -520C30 -550 32 -580 26 -612',
    elbow: [118, -644],
    wrist: [10, -620],
  },
  /** Hand held out to the side, for example around a staff. */
  out: {
    wide: 'M46 -794C70 -794 84 -780 92 -752C97 -726 102 -706 108 -692C118 -704 127 -714 136 -722L160 -700C170 -660 174 -600 160 -546C130 -538 104 -560 92 -600C84 -640 72 -690 56 -724Z',
    cuff: 'M136 -721L159 -700C168 -660 172 -600 159 -548',
    folds: 'M106 -690C104 -670 98 -654 92 -644M124 -690C128 -650 130 -610 124 -580M144 -690C152 -650 154 -620 148 -586',
    elbow: [108, -655],
    wrist: [146, -706],
    hand: 2.9,
  },
  /** Hand at the cheek. */
  up: {
    wide: 'M46 -794C64 -796 78 -788 90 -772L90 -818L122 -822C154 -780 180 -700 172 -612C142 -602 112 -626 98 -660C88 -690 74 -712 56 -724Z',
    cuff: 'M90 -817L121 -821C152 -780 178 -700 171 -614',
    folds:
      'M94 -772C104 -750 112 -728 112 -706M104 -790C124 -750 138 -700 138 -650M112 -806C140 -760 156 -700 158 -648',
    elbow: [130, -694],
    wrist: [106, -812],
    hand: 3.1,
  },
  /** Hand behind the back. */
  behind: {
    wide: 'M44 -794C72 -794 88 -780 98 -752C114 -712 130 -664 128 -622C126 -572 106 -542 76 -536L50 -600L54 -720Z',
    cuff: 'M127 -620C124 -574 106 -545 80 -538',
    folds: 'M96 -720C108 -680 110 -640 104 -600M82 -700C90 -660 90 -620 84 -580',
    elbow: [120, -640],
    wrist: [60, -600],
    isBehind: true,
  },
} satisfies Record<string, Way>;

export type Arm = keyof typeof ways;

const wayOf = (arm: Arm): Way => ways[arm];

/** Returns true if the clothes on the body cover an arm in this pose. */
export const isBehind = (arm: Arm) => wayOf(arm).isBehind === true;

const edge = '#4a2a24';

/** Draws the sleeve of one arm, wide or narrow. `piece` fills the outline of a wide sleeve with cloth. */
export function sleeve(pen: Pen, arm: Arm, cloth: Cloth, isNarrow: boolean, piece: (path: string) => void) {
  const { wide, cuff, folds } = wayOf(arm);
  if (isNarrow) return narrowSleeve(pen, wayOf(arm), cloth);
  piece(wide);
  pen.lineCap = pen.lineJoin = 'round';
  svg(pen, folds);
  stroke(pen, faded(cloth.dye.deep, 0.5), 2.4);
  svg(pen, cuff);
  stroke(pen, faded(edge, 0.7), 14);
  stroke(pen, cloth.trim.base, 11.5);
  stroke(pen, faded(gold.light, 0.8), 2);
}

function narrowSleeve(pen: Pen, { elbow, wrist }: Way, { dye, trim }: Cloth) {
  const limb = `M62 -764L${elbow.join(' ')}L${wrist.join(' ')}`;
  pen.lineJoin = pen.lineCap = 'round';
  svg(pen, limb);
  stroke(pen, edge, 43);
  stroke(pen, down(pen, -790, -560, [dye.light, dye.base, dye.base, dye.deep]), 39);
  pen.lineCap = 'butt';
  const guard = ([x, y]: Point, part: number): Point => [
    wrist[0] + (x - wrist[0]) * part,
    wrist[1] + (y - wrist[1]) * part,
  ];
  svg(pen, `M${guard(elbow, 0.5).join(' ')}L${wrist.join(' ')}`);
  stroke(pen, edge, 38);
  stroke(pen, trim.base, 34);
  for (const part of [0.08, 0.42]) {
    svg(pen, `M${guard(elbow, part).join(' ')}L${guard(elbow, part + 0.07).join(' ')}`);
    stroke(pen, gold.base, 34);
  }
}

/** Draws the hand, unless the sleeves hide it. */
export function handOf(pen: Pen, arm: Arm, { skin }: Person) {
  const { wrist, hand } = wayOf(arm);
  if (hand === undefined) return;
  aside(pen, () => {
    pen.translate(wrist[0], wrist[1]);
    pen.rotate(hand);
    svg(pen, 'M-12 -4C-15 8 -15 24 -8 32C-2 37 10 36 14 28C18 18 16 6 11 -4Z');
    fill(pen, down(pen, -4, 34, [skin.base, skin.light]));
    stroke(pen, faded(edge, 0.7), 1.6);
    svg(pen, 'M-10 20C-4 17 2 17 6 19M-9 27C-3 24 2 24 6 26M6 6C12 8 15 14 12 20');
    stroke(pen, faded(edge, 0.45), 1.3);
  });
}

/** Returns the point at which the hand holds a thing. */
export function gripOf(arm: Arm): Point {
  const { wrist, hand = 0 } = wayOf(arm);
  return [wrist[0] - Math.sin(hand) * 18, wrist[1] + Math.cos(hand) * 18];
}
