/** Fills list controls with rows, and hides a list that has no rows. */
import { type Callback, type List, type Node, NodeEvent, type PointerEvent, runCallback } from '../../engine';

/** Node that shows one row of a list. */
export interface ListCell<Row = any> extends Node {
  setData(row: Row, extra?: readonly unknown[]): unknown;
  /** Marks the cell as selected or not. Only selectable lists call it. */
  select?(selected: boolean): unknown;
}

export type CellClass<Row = any> = new () => ListCell<Row>;
type Rows<Row> = readonly Row[] | null | undefined;

/** Shows a cell for each row. Without a cell class, the list must already have a `renderHandler`. */
export function setList<Row>(list: List, rows: Rows<Row>, cellClass?: CellClass<Row>) {
  fill('setList', list, rows, cellClass, () => {
    list.selectedIndex = -1;
    list.renderHandler = (cell: ListCell<Row>, index: number) => cell.setData(list.array[index]);
  });
}

/**
 * Calls `choose` with the index of a tapped row, even if the player taps the same row again. The caller stores which
 * row is selected, because the list itself doesn't.
 */
export function hearChoices(list: List, choose: (index: number) => unknown) {
  list.selectEnable = true;
  list.selectHandler = (index: number) => {
    list.selectedIndex = -1;
    if (index >= 0) choose(index);
  };
}

/** Calls `tapped` with the index of each row that is tapped. */
export function hearTaps(list: List, tapped: (index: number, event: PointerEvent) => unknown) {
  list.mouseHandler = (event: PointerEvent, index: number) => {
    if (event.type === NodeEvent.Tap && index >= 0) tapped(index, event);
  };
}

/**
 * Fills a list whose rows can be selected. Calls `click` with the index of the selected row. `isSelected` tells which
 * rows look selected; without this function, only the last tapped row does.
 */
export function setSelectableList<Row>(
  list: List,
  rows: Rows<Row>,
  cellClass: CellClass<Row> | undefined,
  click?: Callback | null,
  isSelected?: Callback | null,
  afterRender?: Callback | null,
) {
  fill('setSelectableList', list, rows, cellClass, () => {
    const choose = (index: number) => {
      runCallback(click, index);
      list.refresh();
    };
    list.selectHandler = null;
    list.selectedIndex = -1;
    if (isSelected) {
      hearChoices(list, choose);
    } else {
      list.selectEnable = true;
      list.selectHandler = (index: number) => index >= 0 && choose(index);
    }
    list.renderHandler = (cell: ListCell<Row>, index: number) => {
      cell.setData(list.array[index]);
      cell.select?.(isSelected ? !!runCallback(isSelected, index) : index === list.selectedIndex);
      runCallback(afterRender, cell, index);
    };
  });
}

/**
 * Fills a list whose rows can be tapped but not selected. Calls `click` with the index of the tapped row. Passes the
 * `extra` values to `setData` of each cell.
 */
export function setMouseHandlerList<Row>(
  list: List,
  rows: Rows<Row>,
  cellClass: CellClass<Row> | undefined,
  click?: Callback | null,
  ...extra: unknown[]
) {
  fill('setMouseHandlerList', list, rows, cellClass, () => {
    hearTaps(list, (index) => {
      runCallback(click, index);
      list.refresh();
    });
    list.renderHandler = (cell: ListCell<Row>, index: number) => {
      if (extra.length) cell.setData(list.array[index], extra);
      else cell.setData(list.array[index]);
    };
  });
}

/** Makes a list as wide as its cells, and centres it unless it already has a `centerX`. */
export function setListItemMiddle(list: List, count: number, perRow = 5, cellWidth = 128) {
  const cells = Math.min(count, perRow);
  list.width = Math.max(0, cells * cellWidth + (cells - 1) * list.spaceX);
  list.centerX ??= 0;
}

function fill<Row>(name: string, list: List, rows: Rows<Row>, cellClass: CellClass<Row> | undefined, bind: () => void) {
  list.visible = !!rows?.length;
  if (!rows?.length) return;
  if (cellClass) {
    bind();
    list.itemRender = cellClass;
  } else if (!list.renderHandler) {
    throw new Error(`GameUtil.${name}，please set renderHandler first`);
  }
  list.array = rows as Row[];
}
