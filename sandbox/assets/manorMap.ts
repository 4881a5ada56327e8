/** Decides for each cell of the manor's ground whether characters can walk there, and whether a wall hides them. */
import { GROUND, garden, isIn, paved, pond, ROOM, rooms, STEP } from '../../src/model/manor/manorPlan';

const [CLOSED, COVERED, FREE] = [3, 1, 2];
/** Walls hide characters who are less than this many cells behind them. */
const HIDDEN = 4.5;

export const manorSize = { cells: GROUND, tile: { width: 2 * STEP.x, height: 2 * STEP.y } };

/** Returns true if a wall hides characters in this cell, seen from the manor's lower corner. */
function isHidden(u: number, v: number) {
  return rooms.some((room) => {
    if (room.isTerrace) return false;
    const [behindRight, behindLeft] = [room.v - v, room.u - u];
    const isAlong = (at: number, start: number) => at >= start && at <= start + ROOM;
    return (
      (behindRight > 0 && behindRight < HIDDEN && isAlong(u + behindRight, room.u)) ||
      (behindLeft > 0 && behindLeft < HIDDEN && isAlong(v + behindLeft, room.v))
    );
  });
}

export function manorCell(u: number, v: number) {
  if (rooms.some((room) => isIn({ ...room, du: ROOM, dv: ROOM }, u, v))) return FREE;
  const isDry = Math.hypot(u + 0.5 - pond.u, v + 0.5 - pond.v) > pond.radius + 0.5;
  const isFree = paved.some((field) => isIn(field, u, v)) || (isIn(garden, u, v) && isDry);
  if (!isFree) return CLOSED;
  return isHidden(u + 0.5, v + 0.5) ? COVERED : FREE;
}
