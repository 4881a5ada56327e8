/**
 * Points where people stand in the story's town, and the roads between them. The code that draws the placeholder
 * picture of the town uses them, too.
 */
export interface Point {
  x: number;
  y: number;
  /** 1 if a person at this point looks in the same direction as in their picture, -1 if the picture is mirrored. */
  facing: 1 | -1;
}

const at = (x: number, y: number, facing: 1 | -1 = 1): Point => ({ x, y, facing });

/** Points on the town's map, by their number. */
export const townPoints: Record<number, Point> = {
  1: at(272, 391),
  2: at(101, 843),
  3: at(502, 690, -1),
  4: at(415, 1153),
  5: at(781, 929, -1),
  6: at(1423, 698),
  7: at(1604, 597, -1),
  8: at(1838, 913, -1),
  9: at(2185, 446),
  10: at(2475, 641, -1),
  11: at(2783, 891, -1),
  12: at(2340, 1169, -1),
  13: at(1213, 1110),
  14: at(701, 1467),
  15: at(603, 1742),
  16: at(938, 1680, -1),
  17: at(1508, 1516, -1),
  18: at(2348, 1634, -1),
  19: at(2734, 1386, -1),
  20: at(2635, 1664, -1),
  21: at(1898, 1309),
  22: at(1386, 1260, -1),
};

/** For each point on the town's map, the points to which a road leads. */
export const roads: Record<number, readonly number[]> = {
  1: [3],
  2: [3, 4],
  3: [1, 2, 5],
  4: [2, 5, 14],
  5: [3, 4, 6],
  6: [5, 7, 8],
  7: [6],
  8: [6, 10, 12, 22],
  9: [10],
  10: [8, 9, 11],
  11: [10, 12],
  12: [8, 11, 19],
  13: [14, 22],
  14: [4, 13, 15, 16],
  15: [14, 16],
  16: [14, 15, 17],
  17: [16, 21],
  18: [19, 20, 21],
  19: [12, 18, 20],
  20: [18, 19],
  21: [17, 18],
  22: [8, 13],
};
