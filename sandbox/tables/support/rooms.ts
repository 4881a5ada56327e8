/**
 * Furniture in each of the player's shops (店铺): what can be placed where. The data tables, placeholder pictures and
 * walkable maps use these lists.
 */
export type Form = 'counter' | 'shelf' | 'table' | 'bench' | 'tea' | 'round' | 'plant' | 'screen';

export interface Place {
  /** Number of the furniture slot in its shop. */
  number: number;
  form: Form;
  /** Wall behind the furniture: left or right. */
  wall: 'l' | 'r';
  /** Point on the floor below the middle of the furniture, in pixels of the room's picture. */
  x: number;
  y: number;
}

type Row = readonly [number: number, form: Form, wall: 'l' | 'r', x: number, y: number];

/**
 * Furniture slots of each shop. The first five in each list already have furniture when the player buys the shop. Slot
 * 3 is always the sales counter.
 */
const rows: readonly (readonly Row[])[] = [
  [
    [6, 'table', 'l', 1500, 750],
    [4, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [11, 'bench', 'l', 817, 851],
    [8, 'plant', 'l', 1500, 262],
    [5, 'shelf', 'r', 2055, 532],
    [10, 'bench', 'l', 598, 950],
    [7, 'shelf', 'l', 525, 742],
    [9, 'tea', 'l', 1130, 1125],
    [12, 'shelf', 'r', 2455, 732],
    [13, 'round', 'l', 2160, 1000],
    [15, 'bench', 'l', 1760, 1323],
    [14, 'bench', 'l', 1539, 1433],
  ],
  [
    [6, 'table', 'l', 1762, 699],
    [2, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [9, 'table', 'l', 905, 712],
    [8, 'plant', 'l', 1500, 262],
    [5, 'table', 'l', 1953, 607],
    [11, 'table', 'l', 515, 922],
    [10, 'screen', 'l', 1130, 1125],
    [7, 'bench', 'l', 1720, 1050],
    [4, 'bench', 'l', 1950, 1190],
    [12, 'shelf', 'r', 2495, 752],
    [15, 'round', 'l', 2440, 965],
    [13, 'round', 'l', 1490, 1400],
  ],
  [
    [4, 'tea', 'l', 1868, 577],
    [2, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [10, 'tea', 'l', 550, 870],
    [7, 'plant', 'l', 1500, 262],
    [11, 'screen', 'r', 883, 822],
    [13, 'tea', 'l', 1284, 1015],
    [12, 'tea', 'l', 1005, 1156],
    [5, 'tea', 'l', 2182, 722],
    [8, 'tea', 'l', 2503, 990],
    [15, 'tea', 'l', 1757, 1273],
    [14, 'tea', 'l', 1455, 1412],
  ],
  [
    [6, 'table', 'r', 1160, 595],
    [2, 'shelf', 'l', 755, 627],
    [3, 'counter', 'l', 1430, 385],
    [7, 'bench', 'l', 1560, 745],
    [9, 'plant', 'l', 1500, 262],
    [8, 'table', 'r', 637, 930],
    [5, 'shelf', 'r', 2135, 572],
    [10, 'table', 'l', 1126, 1127],
    [14, 'table', 'l', 2160, 1110],
    [15, 'table', 'l', 2490, 945],
    [12, 'table', 'l', 1610, 1370],
  ],
  [
    [6, 'round', 'l', 1500, 750],
    [2, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [7, 'table', 'l', 760, 850],
    [8, 'plant', 'l', 1500, 262],
    [4, 'shelf', 'l', 755, 627],
    [5, 'shelf', 'r', 2055, 532],
    [13, 'table', 'r', 1157, 1116],
    [10, 'shelf', 'r', 2495, 752],
    [11, 'round', 'l', 2180, 1010],
    [14, 'screen', 'l', 2110, 1265],
    [12, 'table', 'l', 1600, 1370],
  ],
  [
    [4, 'table', 'l', 1915, 632],
    [2, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [7, 'round', 'l', 1500, 820],
    [9, 'plant', 'l', 1500, 262],
    [5, 'shelf', 'l', 755, 627],
    [10, 'table', 'l', 450, 845],
    [13, 'table', 'r', 1130, 1125],
    [8, 'table', 'l', 2185, 832],
    [11, 'shelf', 'r', 2495, 752],
    [12, 'round', 'l', 2150, 1100],
    [14, 'table', 'l', 1640, 1360],
  ],
  [
    [6, 'table', 'l', 1500, 750],
    [2, 'shelf', 'l', 1065, 472],
    [3, 'counter', 'l', 1430, 385],
    [10, 'bench', 'l', 743, 845],
    [7, 'plant', 'l', 1500, 262],
    [4, 'shelf', 'r', 2055, 532],
    [5, 'shelf', 'l', 525, 742],
    [12, 'bench', 'l', 1219, 1094],
    [8, 'shelf', 'r', 2495, 752],
    [9, 'table', 'l', 2180, 1010],
    [13, 'screen', 'l', 2110, 1265],
    [11, 'round', 'l', 1600, 1370],
  ],
  [
    [5, 'round', 'l', 1480, 800],
    [6, 'table', 'r', 1823, 627],
    [3, 'counter', 'l', 1430, 385],
    [4, 'bench', 'l', 1005, 595],
    [2, 'plant', 'l', 1500, 262],
    [11, 'bench', 'l', 611, 796],
    [12, 'tea', 'l', 1174, 1080],
    [13, 'tea', 'l', 1006, 1195],
    [7, 'table', 'r', 2012, 731],
    [9, 'table', 'r', 2525, 922],
    [14, 'tea', 'l', 1690, 1340],
    [15, 'tea', 'l', 1526, 1440],
  ],
];

export const rooms: readonly (readonly Place[])[] = rows.map((room) =>
  room.map(([number, form, wall, x, y]) => ({ number, form, wall, x, y })),
);

/** Converts a location in the picture to distances along the right wall and along the left wall. */
export const acrossRoom = ({ x, y }: { x: number; y: number }) => [y + x / 2, y - x / 2] as const;

/**
 * Edges of the floor. `acrossRoom` returns two distances: `left` and `right` are the limits of the first one, `top` and
 * `bottom` the limits of the second one.
 */
export const ROOM = { left: 960, right: 2440, top: -540, bottom: 900 };
/** Where the door in the right wall begins and ends, measured along that wall. */
export const DOOR = { from: 1215, to: 1385 };
/**
 * Borders between the three areas of a room: `across` separates area 1 from the others, `along` separates area 2 from
 * area 3. `areaOf` compares locations with them.
 */
export const AREAS = { across: 1720, along: 180 };

/**
 * Returns the number of the area that contains a location. Area 1 is the back of the room, and is unlocked from the
 * start. Areas 2 and 3 are the front corners, which players unlock later.
 */
export function areaOf(place: { x: number; y: number }) {
  const [across, along] = acrossRoom(place);
  if (across < AREAS.across) return 1;
  return along < AREAS.along ? 2 : 3;
}

/** Locations where customers appear: on the street, behind the right wall of the shop. */
export const STREET = [
  [2136, 244],
  [2300, 330],
  [2440, 396],
  [1900, 130],
] as const;
