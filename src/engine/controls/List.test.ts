/** Tests lists: cells of visible rows, selection, the time limit for drawing, and rows of different heights. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../assets/Loader';
import { clock } from '../Clock';
import { Image } from '../Image';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { tapNode } from '../Pointer';
import { stage } from '../Stage';
import { serveFiles } from '../testing/files';
import { tap } from '../testing/pointer';
import { ExtList } from './ExtList';
import { List } from './List';

/**
 * The size is set in the constructor, so the list can measure a cell before any row is drawn. The
 * list shows the child named `selectBox` on the selected row and hides it on the others.
 */
class Cell extends Node {
  constructor() {
    super();
    this.size(100, 50);
    const box = new Node();
    box.name = 'selectBox';
    this.addChild(box);
  }
}

// Time stands still unless a test calls `clock.move`, so tweens and the time limit for drawing
// give the same result on each run.
beforeEach(() => clock.hold());
afterEach(() => {
  stage.destroyChildren();
  clock.release();
});

/**
 * The data of each row equals its index: `rows(3)` is [0, 1, 2].
 */
const rows = (count: number) => Array.from({ length: count }, (_, row) => row);

/**
 * `props` are assigned after the defaults, so a test can replace them. The array comes last, when
 * the list already has its size, its handlers and its place on the stage. `drawn` logs the index
 * of each rendered row.
 */
function listOf(count: number, props: Partial<List> = {}, list = new List()) {
  const drawn: number[] = [];
  list.itemRender = Cell;
  list.renderHandler = (cell: Cell, index: number) => {
    cell.tag = index;
    drawn.push(index);
  };
  Object.assign(list, { width: 100, height: 100, ...props });
  stage.addChild(list);
  list.array = rows(count);
  // Cells lie inside `content`, which moves when the list scrolls. Adding both positions gives the
  // place of a cell as seen in the list.
  const places = () => list.cells.map(({ tag, x, y }) => [tag, x + list.content.x, y + list.content.y]);
  return { list, drawn, places };
}

describe('layout', () => {
  // Each case has a title, a number of rows, properties, the expected [row, x, y] of each cell,
  // and the expected size. In the first case 100 + 5 + 100 fills the width of 205, so row 2 starts
  // a new line. In the second, cells are 100 - 20 = 80 apart, so row 2 would start at 160, outside
  // the width of 100.
  it.each<[string, number, Partial<List>, number[][], [number, number]]>([
    [
      'has as many columns as fit',
      3,
      { width: 205, spaceX: 5 },
      [
        [0, 0, 0],
        [1, 105, 0],
        [2, 0, 50],
      ],
      [205, 100],
    ],
    [
      'scrolls sideways if it has a single line',
      3,
      { repeatY: 1, spaceX: -20 },
      [
        [0, 0, 0],
        [1, 80, 0],
      ],
      [100, 100],
    ],
    [
      'has cells only for visible rows',
      9,
      { spaceY: 10, height: 70 },
      [
        [0, 0, 0],
        [1, 0, 60],
      ],
      [100, 70],
    ],
    [
      'takes its size from the cells if none is set',
      3,
      { width: Number.NaN, height: Number.NaN, repeatX: 2, spaceX: 4 },
      [
        [0, 0, 0],
        [1, 104, 0],
        [2, 0, 50],
      ],
      [204, 100],
    ],
  ])('%s', (_, count, props, expected, size) => {
    const { list, places } = listOf(count, props);
    stage.step();
    expect([places(), [list.width, list.height]]).toEqual([expected, size]);
  });

  it('measures cells that get their size only when they are drawn, and never draws the old rows in new cells', () => {
    const { list, places } = listOf(5);
    stage.step();
    list.itemRender = () => new Node();
    list.array = ['a', 'b'];
    list.renderHandler = (cell: Node, index: number) => {
      // The old rows are numbers, so this line would throw if one of them were drawn with the new
      // handler.
      cell.tag = list.array[index].toUpperCase();
      cell.size(100, 40);
    };
    stage.step();
    expect(places()).toEqual([
      ['A', 0, 0],
      ['B', 0, 40],
    ]);
  });
});

describe('scrolling', () => {
  it('reuses the cells of hidden rows, and draws only the rows that become visible', () => {
    const { list, drawn, places } = listOf(100);
    stage.step();
    const cells = new Set(list.cells);
    drawn.length = 0;
    // Row 1 brings row 2 into view; row 3 then brings in rows 3 and 4. Both scrolls draw at once,
    // without a `stage.step`, which is why row 2 is logged although it is hidden again at the end.
    list.scrollTo(1);
    list.scrollTo(3);
    expect([places(), drawn, list.startIndex]).toEqual([
      [
        [3, 0, 0],
        [4, 0, 50],
      ],
      [2, 3, 4],
      3,
    ]);
    expect(list.cells.every((cell) => cells.has(cell))).toBe(true);
  });

  it('returns the drawn cell of a row right after scrolling there, and null for hidden rows', () => {
    const { list } = listOf(100);
    list.scrollTo(40);
    expect([list.getCell(40)?.tag, list.getCell(0), list.getCell(-1), list.getCell(400)]).toEqual([
      40,
      null,
      null,
      null,
    ]);
  });

  it('keeps the scroll position when the array changes, unless too few rows are left', () => {
    const { list, places } = listOf(100);
    list.scrollTo(50);
    list.array = rows(60);
    expect(list.startIndex).toBe(50);
    // Three rows are 150 high in a list of 100, so the scroll position can be at most 50, where
    // row 1 starts.
    list.array = rows(3);
    stage.step();
    expect(places()).toEqual([
      [1, 0, 0],
      [2, 0, 50],
    ]);
  });

  it('scrolls smoothly to a row and then runs the callback, and sends an event when the end is reached', () => {
    const { list } = listOf(10);
    const [done, ended] = [vi.fn(), vi.fn()];
    list.on(NodeEvent.ReachEnd, list, ended);
    list.tweenTo(4, 100, done);
    clock.move(50);
    stage.step();
    expect([list.scrollBar.value > 0, done.mock.calls.length]).toEqual([true, 0]);
    clock.move(50);
    stage.step();
    expect([list.startIndex, done.mock.calls.length, ended.mock.calls.length]).toEqual([4, 1, 0]);
    // Row 9 starts at 450, but ten rows of 50 in a list of 100 scroll no further than 400.
    list.scrollTo(9);
    expect([list.scrollBar.value, ended.mock.calls.length]).toEqual([400, 1]);
  });
});

it('draws at least one row per frame, and leaves rows that exceed the time limit for the next frames', () => {
  // The list starts empty, so no row is drawn before the handler below is in place. Its height of
  // 300 has room for all six rows.
  const { list, drawn } = listOf(0, { height: 300 });
  const render = list.renderHandler as (cell: Node, index: number) => void;
  list.renderHandler = (cell: Node, index: number) => {
    render(cell, index);
    // Makes each row cost 0.5 on the held clock. Two rows use up the time of a frame.
    clock.move(0.5);
  };
  list.array = rows(6);
  const frames = [0, 0, 0].map(() => {
    stage.step();
    return [drawn.length, list.scrollBar.busy];
  });
  expect(frames).toEqual([
    [2, true],
    [4, true],
    [6, false],
  ]);
  // `refresh` makes all six rows due again. With this ratio one frame draws four of them, so the
  // count goes from 6 to 10.
  list.latterFrameRatio = 0.1;
  list.refresh();
  stage.step();
  expect(drawn.length).toBe(10);
});

describe('selection', () => {
  it('changes to the row of a tapped cell after the cell’s own listener has run', () => {
    const heard: string[] = [];
    const { list } = listOf(5, {
      selectEnable: true,
      selectHandler: (index: number) => heard.push(`select ${index}`),
      mouseHandler: (event: { type: string }, index: number) =>
        event.type === NodeEvent.Tap && heard.push(`mouse ${index}`),
    });
    const cell = list.getCell(1)!;
    cell.on(NodeEvent.Tap, cell, () => heard.push('cell'));
    tap(cell);
    // The second tap doesn't change the selection, so `selectHandler` stays silent while the other
    // two listeners run again.
    tap(cell);
    tapNode(list.getCell(0)!);
    expect(heard).toEqual(['cell', 'select 1', 'mouse 1', 'cell', 'mouse 1', 'select 0', 'mouse 0']);
    expect(list.cells.map((row) => row.getChildByName('selectBox')!.visible)).toEqual([true, false]);
  });

  it('stays at the old row if `selectHandler` selects that row again', () => {
    const { list } = listOf(5);
    list.selectedIndex = 1;
    // Sets the index back while the change to row 2 is still being reported. The handler must not
    // run again for this, or it would be called more than once.
    const heard = vi.fn(() => {
      list.selectedIndex = 1;
    });
    list.selectHandler = heard;
    list.selectedIndex = 2;
    expect([list.selectedIndex, heard.mock.calls]).toEqual([1, [[2]]]);
  });
});

it('changes, adds and deletes rows', () => {
  const { list, drawn } = listOf(3, { height: 300 });
  stage.step();
  drawn.length = 0;
  list.changeItem(1, 'new');
  stage.step();
  expect([drawn, list.getCell(1)!.dataSource]).toEqual([[1], 'new']);
  list.addItem('last');
  // The rows go from [0, 'new', 2] to [0, 'new', 2, 'last'], and lose the first one here.
  list.deleteItem(0);
  stage.step();
  expect(list.cells.map((cell) => cell.dataSource)).toEqual(['new', 2, 'last']);
});

it('never shows the picture of another row, but keeps the old picture of the same row until its new one loads', async () => {
  loader.fetchFile = serveFiles();
  const row = { picture: 'dog.png' };
  const { list } = listOf(0);
  list.itemRender = () => new Image().size(100, 50);
  list.renderHandler = (cell: Image, index: number) => {
    cell.skin = list.array[index].picture;
  };
  const shown = () => {
    stage.step();
    return !!list.getCell<Image>(0)!.texture;
  };
  list.array = [row];
  stage.step();
  await loader.loadAsync('dog.png');
  expect(shown()).toBe(true);
  // Changes the same row object, so the list still sees the same row. The array below has a new
  // object at index 0, which counts as another row, and its cell must drop the old picture.
  row.picture = 'old dog.png';
  list.refresh();
  expect(shown()).toBe(true);
  list.array = [{ picture: 'cat.png' }];
  expect(shown()).toBe(false);
  await loader.loadAsync('cat.png');
  expect(shown()).toBe(true);
});

it('keeps the cells of rows that move up because earlier rows were removed', () => {
  const list = new ExtList();
  list.enableAutoCellSize(() => 20);
  // Rows are objects because the list finds the new first row in the old array by identity.
  const rows = Array.from({ length: 9 }, (_, index) => ({ index }));
  listOf(1, {}, list);
  list.array = rows;
  stage.step();
  const [, second, third] = list.cells;
  // The new first row was at index 1 before, so one row counts as removed and the second cell
  // becomes the first.
  list.array = [...rows.slice(1), { index: 9 }];
  stage.step();
  expect(list.cells.slice(0, 2)).toEqual([second, third]);
  expect(list.cells.map(({ dataSource }) => dataSource)).toEqual(rows.slice(1, 1 + list.cells.length));
});

it('keeps visible rows in place when earlier rows are removed, and stays at the end if it was scrolled there', () => {
  const list = new ExtList();
  // Heights repeat as 20, 30, 40. They depend on the row's data and not on its index, so a row
  // keeps its height when it moves up.
  list.enableAutoCellSize((row: number) => 20 + (row % 3) * 10);
  listOf(30, {}, list);
  const { scrollBar } = list;
  const first = () => {
    stage.step();
    const [{ dataSource, y }] = list.cells;
    return [dataSource, y + list.content.y];
  };
  // Six rows take 180 and row 6 takes 20, so row 7 starts at 200 and is cut off by 5 at the top.
  // Removing rows 0 and 1 takes away 20 + 30 = 50, and the scroll position must drop by the same
  // amount.
  scrollBar.value = 205;
  const read = first();
  list.array = [...list.array.slice(2), 30];
  expect([first(), scrollBar.value]).toEqual([read, 205 - 50]);
  scrollBar.value = scrollBar.max;
  // Removes heights of 40 and 20 and adds one of 30, so the end itself moves up by 30.
  list.array = [...list.array.slice(2), 31];
  expect(scrollBar.value).toBe(scrollBar.max);
});

it('places rows of different heights before they are drawn', () => {
  const list = new ExtList();
  list.enableAutoCellSize((row: number) => 20 + row * 10);
  const { places } = listOf(50, { spaceY: 5 }, list);
  stage.step();
  expect(places()).toEqual([
    [0, 0, 0],
    [1, 0, 25],
    [2, 0, 60],
  ]);
  // Row 3 starts at 20 + 30 + 40 plus three spaces of 5, which is 105. It is 50 high, so row 4 is
  // partly visible below it.
  list.scrollTo(3);
  expect([places()[0], places().length]).toEqual([[3, 0, 0], 2]);
  // Scrolling past the end stops at the end. Row 49 is 20 + 490 = 510 high, so it fills the view
  // alone and its bottom edge meets that of the list.
  list.scrollBar.value = 1e9;
  expect(places()).toEqual([[49, 0, 100 - 510]]);
});
