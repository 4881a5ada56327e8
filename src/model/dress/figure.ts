/** The dressed figure: which slot shows each type of clothing, and where to look for it. Who draws the garments reads this, too. */

/** The part of the figure's frame to bring to the middle, in fractions, and how much larger. */
export class DressFocusConfig {
  constructor(
    public typeRefId: number,
    public centerX: number,
    public centerY: number,
    public scale: number,
  ) {}
}

/** In points; the figure's feet stand at the middle of its lower edge. */
export const FRAME_WIDTH = 640;
export const FRAME_HEIGHT = 1060;

/** How high above the feet the middle of a type stands, how far to the right, and how much larger it is shown. */
type Place = readonly [slot: string, height: number, scale: number, right?: number];

/** Slots whose names mean more: "sz" covers the bodice, "xz" the petticoat, "cq" both. */
const places: Readonly<Record<number, Place>> = {
  1: ['fx', 875, 2.8],
  2: ['zr', 880, 3.2],
  3: ['hd', 900, 3.2],
  4: ['sz', 640, 1.6],
  5: ['xz', 370, 1.3],
  6: ['cq', 430, 1.1],
  7: ['wt', 450, 1.1],
  8: ['pb', 500, 1.2],
  9: ['ts', 900, 2.8],
  10: ['es', 870, 3],
  11: ['xl', 760, 2.8],
  12: ['sc', 590, 1.8, -90],
  13: ['xie', 60, 2.6],
  14: ['wz', 120, 2.4],
  15: ['bj', 530, 1],
  16: ['ys', 520, 2],
  21: ['qj', 300, 1.1],
};

const types = Object.keys(places).map(Number);

/** By type; empty for none. */
export const slotNames: readonly string[] = Array.from(
  { length: Math.max(...types) + 1 },
  (_, type) => places[type]?.[0] ?? '',
);

/** By type. */
export const slotFocusConfig: readonly (DressFocusConfig | undefined)[] = slotNames.map((slot, type) => {
  if (!slot) return undefined;
  const [, height, scale, right = 0] = places[type];
  return new DressFocusConfig(type, 0.5 + right / FRAME_WIDTH, 1 - height / FRAME_HEIGHT, scale);
});

/** What stands around the figure rather than on it: left out where she is only passing by. */
export const LEFT_OUT_TYPES: readonly number[] = [15, 21];

/** The wardrobe's tab of suits, after those of the table. */
export const SUIT_TAB = 999;
