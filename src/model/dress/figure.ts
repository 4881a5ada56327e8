/**
 * Slots in which a character wears clothes, one for each garment type, and how to zoom in on each slot. The sandbox
 * (local test server) uses this file, too.
 */

/** Zoom on a garment: its centre as a fraction of the character's frame, and the scale. */
export class DressFocusConfig {
  constructor(
    public typeRefId: number,
    public centerX: number,
    public centerY: number,
    public scale: number,
  ) {}
}

/** Size of the frame that surrounds a character, in layout pixels. The feet are at the middle of its lower edge. */
export const FRAME_WIDTH = 640;
export const FRAME_HEIGHT = 1060;

/**
 * Slot in which a character wears a garment type, and how to zoom in on it.
 * `height` is measured from the feet, `right` from the middle of the character, both in layout pixels.
 */
type Place = readonly [slot: string, height: number, scale: number, right?: number];

/**
 * Garment types by ID: the name of the slot on the character, the height to zoom in on (in layout pixels above the
 * feet), and the scale.
 */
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

/** Name of the slot in which a character wears each garment type, such as "sz" for tops. The index is the type ID. */
export const slotNames: readonly string[] = Array.from(
  { length: Math.max(...types) + 1 },
  (_, type) => places[type]?.[0] ?? '',
);

/** Zoom on each garment type, by type ID. Undefined if no garment type has this ID. */
export const slotFocusConfig: readonly (DressFocusConfig | undefined)[] = slotNames.map((slot, type) => {
  if (!slot) return undefined;
  const [, height, scale, right = 0] = places[type];
  return new DressFocusConfig(type, 0.5 + right / FRAME_WIDTH, 1 - height / FRAME_HEIGHT, scale);
});

/**
 * IDs of the garment types that aren't clothes, but pictures behind or in front of the character. Some screens leave
 * them out.
 */
export const LEFT_OUT_TYPES: readonly number[] = [15, 21];

/** ID of the wardrobe's tab for suits. It isn't in the data table, which contains the other tabs. */
export const SUIT_TAB = 999;
