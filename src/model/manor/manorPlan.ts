/**
 * How the manor lies on its ground: the rooms, the ways between them, the wall around. All that draws it, walks on it or
 * checks a layout goes by this plan. The ground is counted in cells, as large as those of the rooms: `u` runs down to the
 * right, `v` down to the left.
 */

/** Inside a room, in its own points: one step along x goes right and down, one up a wall goes up. */
export const CELL = { width: 40, height: 20, lift: 40 };
/** Rooms are drawn larger than the scene around them shows them. */
export const ROOM_SCALE = 0.4;

/** The scene, in its own points, with meadows around the wall; the ground's far corner lies at `origin`. */
export const SCENE = { width: 2600, height: 1440, origin: { x: 1300, y: 130 } };
/** Cells of the ground along each side. */
export const GROUND = 75;
/** One cell of the ground, in points of the scene. */
export const STEP = { x: CELL.width * ROOM_SCALE, y: CELL.height * ROOM_SCALE };

export const sceneOf = (u: number, v: number) => ({
  x: SCENE.origin.x + (u - v) * STEP.x,
  y: SCENE.origin.y + (u + v) * STEP.y,
});

/** All rooms have this many cells each way. */
export const ROOM = 12;
/** Where rooms begin, along both sides. */
export const starts = [9, 31, 53] as const;
/** The paved ways run through the gardens between them, this wide. */
export const ways = [2, 22, 44, 66] as const;
export const WAY = 3;
/** Above the floor, in cells: as far as pieces can hang. */
export const WALL = 4;

export interface RoomPlace {
  area: number;
  u: number;
  v: number;
  /** A terrace has a balustrade in place of its walls, and nothing hangs there. */
  isTerrace: boolean;
}

const place = (area: number, column: 0 | 1 | 2, row: 0 | 1 | 2, isTerrace = false): RoomPlace => ({
  area,
  u: starts[column],
  v: starts[row],
  isTerrace,
});

/** The hall faces the gate. The middle belongs to the pond, the far corner to the bamboo grove. */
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

/** Of each edge of a room the two cells in its middle are open: stairs in front, doors in the walls behind. */
export const OPENING = { from: 5, length: 2 };
export const isOpening = (cell: number) => cell >= OPENING.from && cell < OPENING.from + OPENING.length;

/** The pond lies in the middle of the ground. */
export const pond = { u: 37, v: 37, radius: 5.6 };
/** The gate stands in the wall before the hall. */
export const gate = { u: starts[1] + OPENING.from + 1, half: 3 };
/** Where the way from the hall to the gate has room, the board tells news. */
export const board = { u: 43, v: 71 };
/** Pieces of the wall around the ground, in cells. */
export const WALL_PIECE = 5;

export interface Field {
  u: number;
  v: number;
  du: number;
  dv: number;
}

const field = (u: number, v: number, du: number, dv: number): Field => ({ u, v, du, dv });
const [FIRST, LAST] = [ways[0], ways[3] + WAY];

/** All that is paved: the ways through the gardens, and from them to every door. */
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

/** The garden around the pond, where one walks on the grass. */
export const garden: Field = field(ways[1] + WAY, ways[1] + WAY, ways[2] - ways[1] - WAY, ways[2] - ways[1] - WAY);

export const isIn = ({ u, v, du, dv }: Field, x: number, y: number) => x >= u && y >= v && x < u + du && y < v + dv;
