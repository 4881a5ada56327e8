/** Table of the points where customers and workers stand at a shop's furniture, by shop id. */

/**
 * Point where a character stands at the piece of furniture in `slot`. `direction` is true if they look to the right.
 * `index` is their drawing order: how many of the furniture's pictures are behind them.
 */
export type Point = readonly [
  slot: number,
  direction: boolean,
  index: number,
  x: number,
  y: number,
  ...more: readonly [action?: number, title?: string, pose?: string, sits?: boolean],
];

/**
 * Either list can be empty: shops 1 and 7 have no points for customers, and shops 3, 5 and 6 have
 * none for staff.
 */
export interface StandingPoints {
  /**
   * A slot may occur several times, once for each character at the same piece of furniture. Slot
   * 31213, for example, has five customers, told apart by their positions and by the actions 202
   * to 206.
   */
  customers: readonly Point[];
  /**
   * Here a slot occurs at most once in a shop, and the points stop after `y`. The same slot may
   * also serve customers, as 31213 does in shop 2.
   */
  staff: readonly Point[];
}

/**
 * Tail for a point whose character sits. The values of a point are told apart only by their place,
 * so action, title and pose must be filled before `sits`: `[31304, true, 1, 1868, 577,
 * ...sitting]` has nine values and ends with true. `as const` keeps the length and the order in
 * the type; a plain array would not fit `Point` when spread.
 */
const sitting = [0, '', '', true] as const;
/**
 * Tail that sets only the pose, again with fillers before it. `sits` is left out and therefore
 * undefined.
 */
const facing = [0, '', '03'] as const;

/**
 * The keys are shop ids from 1 to 8, and any other id gives undefined. Slots repeat the shop's
 * number in their third digit, so 31406 belongs to shop 4; a new point must keep to the slots of
 * its own shop.
 */
export const standingPoints: Record<number, StandingPoints> = {
  1: {
    customers: [],
    staff: [
      [31110, false, 2, 598, 950],
      [31111, false, 2, 817, 851],
      [31114, false, 2, 1539, 1433],
      [31115, false, 2, 1760, 1323],
    ],
  },
  2: {
    customers: [
      [31205, true, -1, 1897, 585, 0],
      [31205, false, 1, 2008, 630, ...facing],
      [31206, true, -1, 1703, 673, 0],
      [31206, false, 1, 1822, 725, ...facing],
      [31209, true, -1, 924, 630],
      [31209, true, -1, 806, 680],
      [31209, false, 0, 1028, 670],
      [31211, true, -1, 524, 850],
      [31211, true, -1, 410, 896],
      [31211, false, 0, 640, 890],
      [31213, true, 5, 1620, 1447, 202, '', '01'],
      [31213, false, 5, 1460, 1480, 203, '', '01'],
      [31213, true, 6, 1545, 1455, 204, '', '01'],
      [31213, true, -1, 1466, 1300, 205, '', '01'],
      [31213, true, 2, 1365, 1440, 206, '', '01'],
      [31215, true, 5, 2570, 1028, 202, '', '01'],
      [31215, false, 5, 2424, 1038, 203, '', '01'],
      [31215, true, 6, 2500, 1030, 204, '', '01'],
      [31215, true, -1, 2418, 880, 205, '', '01'],
      [31215, true, 2, 2310, 1000, 206, '', '01'],
    ],
    staff: [
      [31204, true, 1, 1950, 1190],
      [31213, true, 1, 1088, 1314],
      [31207, true, 1, 1720, 1050],
    ],
  },
  3: {
    customers: [
      [31308, true, 1, 2503, 990],
      [31310, true, 1, 624, 831],
      [31310, true, 1, 479, 909],
      [31311, false, 1, 764, 808],
      [31311, false, 1, 909, 882],
      [31304, true, 1, 1868, 577, ...sitting],
      [31305, true, 1, 2182, 722, ...sitting],
      [31312, true, 1, 1005, 1156, ...sitting],
      [31313, true, 1, 1284, 1015, ...sitting],
      [31314, true, 1, 1455, 1412, ...sitting],
      [31315, true, 1, 1757, 1273, ...sitting],
    ],
    staff: [],
  },
  4: {
    customers: [
      [31406, false, -1, 1210, 570],
      [31406, true, 1, 1110, 620, ...facing],
      [31408, false, -1, 689, 910],
      [31408, true, 1, 585, 950, ...facing],
      [31410, true, -1, 1047, 1088],
      [31412, true, -1, 1530, 1330],
      [31414, true, -1, 2151, 1026],
      [31414, true, -1, 2045, 1090],
      [31414, false, 0, 2270, 1080],
      [31415, true, -1, 2485, 857],
      [31415, true, -1, 2365, 925],
      [31415, false, 0, 2593, 920],
    ],
    staff: [[31407, false, 2, 1560, 745]],
  },
  5: {
    customers: [
      [31513, true, -2, 1226, 1080],
      [31513, true, 1, 1090, 1153],
    ],
    staff: [],
  },
  6: {
    customers: [
      [31608, false, 2, 2224, 896],
      [31608, false, 2, 2316, 857],
      [31610, false, 2, 491, 907],
      [31610, false, 2, 576, 870],
      [31604, true, 0, 1790, 615],
      [31604, true, 0, 1882, 570],
    ],
    staff: [],
  },
  7: {
    customers: [],
    staff: [
      [31710, true, 1, 743, 845],
      [31712, true, 1, 1219, 1094],
    ],
  },
  8: {
    customers: [
      [31812, true, 1, 1174, 1080],
      [31814, true, 1, 1690, 1340],
      [31813, true, 1, 1006, 1195],
      [31815, true, 1, 1526, 1440],
    ],
    staff: [
      [31806, true, -1, 1902, 587],
      [31807, true, -1, 2092, 691],
      [31809, true, -1, 2604, 883],
      [31811, true, 1, 611, 796],
      [31804, true, 1, 1005, 595],
    ],
  },
};
