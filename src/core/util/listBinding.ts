/** Fills list controls: one cell of a class for each row, and none of the list where there are no rows. */
import { type Callback, type List, type Node, NodeEvent, type PointerEvent, runCallback } from '../../engine';

export interface ListCell<Row = any> extends Node {
  setData(row: Row, extra?: readonly unknown[]): unknown;
  /** Of selectable lists. */
  select?(selected: boolean): unknown;
}

export type CellClass<Row = any> = new () => ListCell<Row>;
type Rows<Row> = readonly Row[] | null | undefined;

/** Without a cell class the list must know how to draw its rows. */
export function setList<Row>(list: List, rows: Rows<Row>, cellClass?: CellClass<Row>) {
  fill('setList', list, rows, cellClass, () => {
    list.selectedIndex = -1;
    list.renderHandler = (cell: ListCell<Row>, index: number) => cell.setData(list.array[index]);
  });
}

/**
 * Has taps choose rows where the choice is kept elsewhere: that may change without a tap, so the list itself keeps none,
 * and every row can always be chosen.
 */
export function hearChoices(list: List, choose: (index: number) => unknown) {
  list.selectEnable = true;
  list.selectHandler = (index: number) => {
    list.selectedIndex = -1;
    if (index >= 0) choose(index);
  };
}

/** Runs something with the index of each row that is tapped. */
export function hearTaps(list: List, tapped: (index: number, event: PointerEvent) => unknown) {
  list.mouseHandler = (event: PointerEvent, index: number) => {
    if (event.type === NodeEvent.Tap && index >= 0) tapped(index, event);
  };
}

/** Choosing a row runs the click handler with its index; the test says which rows show as selected, if not the last one chosen. */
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

/** A tap on a row runs the click handler with its index; cells get the extra values beside their row. */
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

/** Makes a list as wide as its cells, and centres it unless it has a place of its own. */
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
