/**
 * Ground plan of the manor (家园): rooms, paths, and the outer wall. All screens and pictures of the manor use it.
 *
 * The ground consists of cells. `u` counts them to the lower right, `v` to the lower left.
 */

/**
 * Distances between neighbouring cells of a room, in layout pixels. The floor is drawn at a slant: the next cell is
 * `width` to the side and also `height` further down. The next cell up a wall is `lift` higher.
 */
export const CELL = { width: 40, height: 20, lift: 40 };
/** Scale at which the manor's map shows the pictures of the rooms. */
export const ROOM_SCALE = 0.4;

/**
 * Size of the manor's map in layout pixels, including the meadows outside the wall. `origin` is the ground's upper
 * corner.
 */
export const SCENE = { width: 2600, height: 1440, origin: { x: 1300, y: 130 } };
/** Length of each side of the manor's ground, in cells. */
export const GROUND = 75;
/** Distance between neighbouring cells of the ground on the manor's map, in layout pixels. */
export const STEP = { x: CELL.width * ROOM_SCALE, y: CELL.height * ROOM_SCALE };

/** Converts a cell of the ground to a position on the manor's map. */
export const sceneOf = (u: number, v: number) => ({
  x: SCENE.origin.x + (u - v) * STEP.x,
  y: SCENE.origin.y + (u + v) * STEP.y,
});

/** Length of each side of a room, in cells. */
export const ROOM = 12;
/** Where the rooms begin on each axis of the ground, in cells. */
export const starts = [9, 31, 53] as const;
/** Where the paved paths begin on each axis of the ground, in cells. */
export const ways = [2, 22, 44, 66] as const;
/** Width of the paved paths, in cells. */
export const WAY = 3;
/** Height up to which furniture can hang on walls, in cells. */
export const WALL = 4;

export interface RoomPlace {
  area: number;
  u: number;
  v: number;
  /** True if the room has a balustrade instead of walls. Nothing can hang there. */
  isTerrace: boolean;
}

const place = (area: number, column: 0 | 1 | 2, row: 0 | 1 | 2, isTerrace = false): RoomPlace => ({
  area,
  u: starts[column],
  v: starts[row],
  isTerrace,
});

/**
 * Rooms of the manor, in a grid of three by three places. Room 1 is the hall, which faces the gate. Two places have no
 * room: there is a pond in the middle, and bamboo in the upper corner.
 */
export const rooms: readonly RoomPlace[] = [
  place(1, 1, 2),
  place(2, 0, 2),
  place(3, 2, 2),
  place(4, 0, 1),
  place(5, 2, 1, true),
  place(6, 1, 0),
  place(7, 2, 0, true),
];

export const roomOf = (area: number) => rooms.find((room) => room.area === area);

/**
 * Cells in the middle of each side of a room. They stay free for the stairs in front and for the doors in the walls.
 */
export const OPENING = { from: 5, length: 2 };
export const isOpening = (cell: number) => cell >= OPENING.from && cell < OPENING.from + OPENING.length;

/** Pond in the middle of the manor. */
export const pond = { u: 37, v: 37, radius: 5.6 };
/** Gate in the outer wall, in front of the hall. */
export const gate = { u: starts[1] + OPENING.from + 1, half: 3 };
/** Notice board beside the path from the hall to the gate. */
export const board = { u: 43, v: 71 };
/** Length of each piece of the outer wall, in cells. */
export const WALL_PIECE = 5;

/** Rectangle on the ground, in cells. */
export interface Field {
  u: number;
  v: number;
  du: number;
  dv: number;
}

const field = (u: number, v: number, du: number, dv: number): Field => ({ u, v, du, dv });
const [FIRST, LAST] = [ways[0], ways[3] + WAY];

/** Paved ground: the paths between the gardens, and their branches to the doors of the rooms and to the gate. */
export const paved: readonly Field[] = [
  ...ways.flatMap((at) => [field(at, FIRST, WAY, LAST - FIRST), field(FIRST, at, LAST - FIRST, WAY)]),
  ...rooms.flatMap(({ u, v }) => {
    const { from, length } = OPENING;
    const behind = (start: number) => Math.max(...ways.filter((at) => at < start)) + WAY;
    return [
      field(u + from, v + ROOM, length, 1),
      field(u + ROOM, v + from, 1, length),
      field(u + from, behind(v), length, v - behind(v)),
      field(behind(u), v + from, u - behind(u), length),
    ];
  }),
  field(gate.u - 1, LAST, 2, GROUND - LAST),
];

/** Garden around the pond. Characters can walk on its grass. */
export const garden: Field = field(ways[1] + WAY, ways[1] + WAY, ways[2] - ways[1] - WAY, ways[2] - ways[1] - WAY);

export const isIn = ({ u, v, du, dv }: Field, x: number, y: number) => x >= u && y >= v && x < u + du && y < v + dv;
