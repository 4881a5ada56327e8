/** Tests the circular selector: it reports each selection once, and turns until the selected cell is visible. */
import { beforeEach, expect, it } from 'vitest';
import { clock, Node, stage } from '../../../../engine';
import { pass } from '../../../../engine/testing/pass';
import { press, release, tap } from '../../../../engine/testing/pointer';
import { CircularComponentBuilder } from './CircularComponentBuilder';
import type { CircularCell, CircularSelector } from './CircularSelector';

/**
 * Drives a wheel of eight cells with simulated taps and swipes on a held clock, and records in
 * `heard` the indexes that the select handler gets. `beforeEach` selects cell 0, so `heard` starts
 * with 0 in each test.
 */
class Cell extends Node implements CircularCell {
  readonly radius = 84;
  selected = false;
  row = '';

  constructor() {
    super();
    this.size(120, 120).mouseEnabled = true;
  }

  copy() {
    return new Cell();
  }
}

let wheel: CircularSelector;
let heard: number[];
const cells = () => (wheel.children as Cell[]).filter(({ visible }) => visible);
const selected = () => cells().find((cell) => cell.selected)?.row;

beforeEach(() => {
  clock.hold();
  heard = [];
  const page = stage.addChild(new Node().size(750, 1300));
  wheel = CircularComponentBuilder.build(page, 494, new Cell());
  wheel.renderHander = (cell: Cell, index: number) => {
    cell.row = wheel.array[index];
  };
  wheel.selectHander = (index: number) => {
    heard.push(index);
    // Screens set `selectedIndex` in this handler, too. That must not call the handler again.
    wheel.selectedIndex = index;
  };
  // The handlers are set first, because assigning the array already fills the cells through
  // `renderHander`.
  wheel.array = [...'abcdefgh'];
  wheel.selectedIndex = 0;
  // Longer than the 250 ms of a turn, so the wheel is at rest.
  pass(300);
  return () => {
    stage.destroyChildren();
    clock.release();
  };
});

it('selects cells by taps and swipes', () => {
  tap(cells()[2]);
  expect([selected(), heard]).toEqual(['c', [0, 2]]);
  const { x, y } = press(cells()[1]);
  // The swipe to the left moves on from the selected cell c to d; that it began on cell b does not
  // matter.
  release(x - 80, y + 10);
  expect([selected(), heard]).toEqual(['d', [0, 2, 3]]);
});

it('the wheel turns until the selected cell is visible, but never past the first or the last cell', () => {
  const middle = (cell: Cell) => Math.round(cell.toGlobal({ x: 60, y: 0 }).x);
  const places = [0, 4, 7].map((index) => {
    wheel.selectedIndex = index;
    pass(300);
    return middle(cells().find((cell) => cell.selected)!);
  });
  // Cell centres on the page, whose middle is 375. For cells 0 and 7 the wheel stops at 2 and 5,
  // so they stay two steps from the lowest point, which is 494 * sin(0.683) = 312 to either side.
  expect(places).toEqual([63, 375, 687]);
});

it('can select a cell after the selection was cleared and the entries were replaced', () => {
  // Clearing does not call the handler, so the second 0 in `heard` comes from the selection after
  // the replacement. The six cells left over stay as hidden children.
  wheel.selectedIndex = -1;
  wheel.array = ['x', 'y'];
  const before = selected();
  wheel.selectedIndex = 0;
  expect([before, selected(), heard, cells().map(({ row }) => row)]).toEqual([undefined, 'x', [0, 0], ['x', 'y']]);
});
