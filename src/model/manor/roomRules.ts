/**
 * Rules for furniture in the manor's rooms: which cells it covers, where it fits, and in which order it is drawn.
 *
 * The sandbox's game server uses these rules, too, so this file must not import screens.
 */
import { EMoveStateType, ManorFurnitureDirection, ManorFurniturePosition } from './ManorEnum';
import { isOpening } from './manorPlan';

export interface Cell {
  x: number;
  y: number;
  z: number;
}

export interface Size {
  width: number;
  height: number;
}

/** Size of a room in cells. `wall` is the height up to which furniture can hang. */
export interface RoomSize extends Size {
  wall: number;
}

/** Piece of furniture with its place on the floor, or on one of the two walls. */
export interface Standing extends Cell, Size {
  position: ManorFurniturePosition;
  /** True for rugs and other flat pieces. Characters can walk over them. */
  isFlat?: boolean;
}

const { Floor, RightWall, LeftWall } = ManorFurniturePosition;

/**
 * Returns the position and size of a piece in its room. Turning a piece swaps its width and depth, or moves it to the
 * other wall.
 */
export function standingOf(cell: Cell, size: Size, isOnWall: boolean, direction: ManorFurnitureDirection): Standing {
  const isTurned = direction === ManorFurnitureDirection.Negative;
  const { x, y, z } = cell;
  if (isOnWall) return { x, y, z, ...size, position: isTurned ? LeftWall : RightWall };
  const { width, height } = isTurned ? { width: size.height, height: size.width } : size;
  return { x, y, z, width, height, position: Floor };
}

/** Returns all cells that the piece covers. */
export function cellsOf({ x, y, z, width, height, position }: Standing): Cell[] {
  return Array.from({ length: width * height }, (_, index) => {
    const [across, on] = [index % width, Math.floor(index / width)];
    if (position === Floor) return { x: x + across, y: y + on, z };
    return position === RightWall ? { x: x + across, y: 0, z: z + on } : { x: 0, y: y + across, z: z + on };
  });
}

/**
 * Returns where a piece of furniture is on its floor or wall. `from` is its first cell, and `ends` is the size of the
 * floor or wall. `off` is the distance to the floor or wall: it is 0 unless the piece hovers in the air.
 */
function fieldOf({ x, y, z, position }: Standing, room: RoomSize) {
  if (position === Floor) return { from: [x, y], ends: [room.width, room.height], off: z };
  if (position === RightWall) return { from: [x, z], ends: [room.width, room.wall], off: y };
  return { from: [y, z], ends: [room.height, room.wall], off: x };
}

export function isInRoom(piece: Standing, room: RoomSize) {
  const { from, ends, off } = fieldOf(piece, room);
  const sizes = [piece.width, piece.height];
  return (
    off === 0 && from.every((start, way) => Number.isInteger(start) && start >= 0 && start + sizes[way] <= ends[way])
  );
}

/** Returns true if two pieces of furniture overlap. */
export function collide(a: Standing, b: Standing) {
  if (a.position !== b.position) return false;
  const [ax, ay, bx, by] = [a, b].flatMap(({ x, y, z, position }) =>
    position === Floor ? [x, y] : [position === RightWall ? x : y, z],
  );
  return ax < bx + b.width && bx < ax + a.width && ay < by + b.height && by < ay + a.height;
}

/** Returns true if the piece hangs on a wall, and would cover the doorway. */
function isInDoorway({ x, y, width, position }: Standing) {
  const start = position === RightWall ? x : y;
  return position !== Floor && Array.from({ length: width }, (_, cell) => start + cell).some(isOpening);
}

export const canStand = (piece: Standing, others: readonly Standing[], room: RoomSize) =>
  isInRoom(piece, room) && !isInDoorway(piece) && !others.some((other) => collide(piece, other));

/** Returns a free place for a piece, as near to the middle of the floor or wall as possible, or null. */
export function freeCell(piece: Standing, others: readonly Standing[], room: RoomSize): Cell | null {
  const { ends } = fieldOf(piece, room);
  const [width, height] = [ends[0] - piece.width + 1, ends[1] - piece.height + 1];
  if (width <= 0 || height <= 0) return null;
  const middle = [(width - 1) / 2, (height - 1) / 2];
  const cells = Array.from({ length: width * height }, (_, index) => [index % width, Math.floor(index / width)]);
  cells.sort((a, b) => Math.hypot(a[0] - middle[0], a[1] - middle[1]) - Math.hypot(b[0] - middle[0], b[1] - middle[1]));
  for (const [first, second] of cells) {
    const cell = cellOn(piece.position, first, second);
    if (canStand({ ...piece, ...cell }, others, room)) return cell;
  }
  return null;
}

export function cellOn(position: ManorFurniturePosition, first: number, second: number): Cell {
  if (position === Floor) return { x: first, y: second, z: 0 };
  return position === RightWall ? { x: first, y: 0, z: second } : { x: 0, y: first, z: second };
}

/**
 * Tells if a position on the floor is free, blocked by furniture, or outside the room. `x` and `y` count cells, and
 * needn't be whole numbers.
 */
export function moveState(x: number, y: number, pieces: readonly Standing[], room: Size): EMoveStateType {
  if (x < 0 || y < 0 || x >= room.width || y >= room.height) return EMoveStateType.Transboundary;
  const isTaken = pieces.some(
    (piece) =>
      piece.position === Floor &&
      !piece.isFlat &&
      x >= piece.x &&
      y >= piece.y &&
      x < piece.x + piece.width &&
      y < piece.y + piece.height,
  );
  return isTaken ? EMoveStateType.FurnitureStop : EMoveStateType.Move;
}

// ---- drawing order of furniture and characters

/**
 * Rectangle of cells that furniture or a character covers on the floor. It begins at `x` and `y`. Characters have a
 * width and height of 0.
 */
export interface Footprint {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Returns true if `a` is behind `b`. Then `a` has to be drawn first. */
const isBehind = (a: Footprint, b: Footprint) =>
  (a.x + a.width <= b.x && a.y < b.y + b.height) || (a.y + a.height <= b.y && a.x < b.x + b.width);

/**
 * Sorts furniture and characters from back to front. It isn't enough to sort by one number: a long folding screen can
 * be behind one piece, but in front of the piece beside it.
 */
export function drawingOrder<T extends Footprint>(things: readonly T[]): T[] {
  const waiting = [...things].sort((a, b) => a.x + a.y - b.x - b.y);
  const order: T[] = [];
  const seen = new Set<T>();
  const take = (thing: T) => {
    if (seen.has(thing)) return;
    seen.add(thing);
    for (const other of waiting) if (!seen.has(other) && isBehind(other, thing)) take(other);
    order.push(thing);
  };
  for (const thing of waiting) take(thing);
  return order;
}
