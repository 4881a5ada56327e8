/** Tests where furniture fits in a room of the manor, and in which order it is drawn. */
import { expect, it } from 'vitest';
import { EMoveStateType, ManorFurnitureDirection } from './ManorEnum';
import { canStand, drawingOrder, freeCell, moveState, type Standing, standingOf } from './roomRules';

const { Positive, Negative } = ManorFurnitureDirection;
const room = { width: 12, height: 12, wall: 4 };
/**
 * With `Negative`, `standingOf` swaps the two sizes. So `on(9, 10, 2, 4, Negative)` is 4 wide and
 * 2 deep, and would end at 9 + 4 = 13 in a room of 12 cells.
 */
const on = (x: number, y: number, width: number, height: number, direction = Positive) =>
  standingOf({ x, y, z: 0 }, { width, height }, false, direction);
/**
 * `Positive` means the right wall, where `y` must be 0 and `x` runs along the wall. `Negative`
 * means the left wall, where `x` must be 0 and `y` runs along it.
 */
const hung = (x: number, y: number, z: number, direction = Positive) =>
  standingOf({ x, y, z }, { width: 2, height: 2 }, true, direction);

// Doorways take cells 5 and 6 of a wall at any height, so a piece that covers cells 4 and 5 fails
// even at `z` 2. At `z` 3, a piece of height 2 would end at 5, above the wall's 4.
it.each<[what: string, piece: Standing, stands: boolean]>([
  ['beside another', on(4, 2, 2, 3), true],
  ['in the place of another', on(3, 2, 2, 3), false],
  ['past the edge of the room after turning', on(9, 10, 2, 4, Negative), false],
  ['exactly at the edge after turning', on(8, 10, 2, 4, Negative), true],
  ['between two cells', on(4.5, 6, 1, 1), false],
  ['above another on the same wall', hung(8, 0, 2), true],
  ['in the place of another on the same wall', hung(8, 0, 1), false],
  ['in the same place on the other wall', hung(0, 8, 0, Negative), true],
  ['in a doorway', hung(0, 4, 2, Negative), false],
  ['above the top of the wall', hung(1, 0, 3), false],
  ['away from the wall', hung(1, 1, 0), false],
])('checks whether a piece fits %s', (_, piece, stands) => {
  expect(canStand(piece, [on(2, 2, 2, 3), hung(8, 0, 0)], room)).toBe(stands);
});

it('puts new furniture in the free place nearest to the middle of a room, or nowhere if the room is full', () => {
  const piece = on(0, 0, 2, 2);
  const taken = [on(4, 4, 4, 4)];
  const cell = freeCell(piece, taken, room);
  expect(cell && canStand({ ...piece, ...cell }, taken, room)).toBe(true);
  // First cells range from 0 to 10, so the middle is 5. The block covers 4 to 7, which leaves 2
  // and 8 as the nearest free starts on either axis, both 3 away. Either one is accepted.
  expect([cell?.x, cell?.y].some((at) => at === 2 || at === 8)).toBe(true);
  // Only one row stays free, but the piece is two cells deep.
  expect(freeCell(piece, [on(0, 0, 12, 11)], room)).toBeNull();
});

it('lets characters walk over rugs but not through furniture, and detects the end of the room', () => {
  const pieces = [{ ...on(2, 2, 4, 4), isFlat: true }, on(8, 8, 1, 1), hung(5, 0, 0)];
  const at = (x: number, y: number) => EMoveStateType[moveState(x, y, pieces, room)];
  expect([at(3.5, 3.5), at(8.5, 8.5), at(5.5, 0.5), at(12, 5)]).toEqual([
    'Move',
    'FurnitureStop',
    'Move',
    'Transboundary',
  ]);
});

it('draws a long folding screen after the pieces behind it, and before those in front of it', () => {
  // The chair is behind one end of the folding screen. The table is in front of the other end.
  const screen = { name: 'screen', x: 4, y: 0, width: 1, height: 12 };
  // `x` + `y` is 13 here but 4 for the screen, so sorting by that sum alone would draw the chair
  // too late.
  const chair = { name: 'chair', x: 3, y: 10, width: 1, height: 1 };
  const table = { name: 'table', x: 5, y: 0, width: 2, height: 2 };
  const she = { name: 'she', x: 4.5, y: 12.5, width: 0, height: 0 };
  const names = (things: (typeof screen)[]) => drawingOrder(things).map(({ name }) => name);
  for (const things of [
    [screen, chair, table, she],
    [she, table, chair, screen],
  ]) {
    const order = names(things);
    const isBefore = (a: string, b: string) => order.indexOf(a) < order.indexOf(b);
    expect([isBefore('chair', 'screen'), isBefore('screen', 'table'), isBefore('screen', 'she')]).toEqual(
      Array(3).fill(true),
    );
  }
});
