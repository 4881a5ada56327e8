/** Functions that fit the size of a list to its cells. */
import type { List } from '../../../engine';

/** Fits the size of the list to its cells, and returns this size. */
export function setListSize(list: List): [width: number, height: number] {
  const { length, repeatX, spaceX, spaceY } = list;
  const cell = list.cells[0];
  const columns = Math.min(length, repeatX);
  const rows = Math.ceil(length / repeatX) || 0;
  const width = (cell?.width ?? 0) * columns + spaceX * Math.max(columns - 1, 0);
  const height = (cell?.height ?? 0) * rows + spaceY * Math.max(rows - 1, 0);
  list.size(width, height);
  return [width, height];
}

/** If a list has less than a full row of cells, makes it only as wide as these cells, so that it can be centred. */
export function listItemToCenter(list: List | null | undefined, perRow = 4, fullWidth?: number) {
  const cell = list?.length ? list.cells[0] : undefined;
  if (!list || !cell) return;
  const { length, spaceX, spaceY } = list;
  const { width, height, scaleX, scaleY } = cell;
  const rows = Math.ceil(length / perRow);
  const ofFew = width * scaleX * length + (spaceX + width * (1 - scaleX)) * (length - 1);
  list.width = length < perRow ? ofFew : (fullWidth ?? width * perRow + spaceX * (perRow - 1));
  list.height = height * scaleY * rows + spaceY * (rows - 1);
}
