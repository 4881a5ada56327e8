/** Finds the element whose range holds a value, in a list sorted by its ranges. */
export type Range = [lowest: number, highest: number];

/** The reader fills the range of an element; -1 when no range holds the value. */
export function binarySearchRange<T>(
  sorted: readonly T[],
  value: number,
  readRange: (range: Range, element: T, index: number) => void,
): number {
  const range: Range = [0, 0];
  let low = 0;
  let high = sorted.length - 1;
  while (low <= high) {
    const middle = (low + high) >> 1;
    readRange(range, sorted[middle], middle);
    if (range[1] < value) low = middle + 1;
    else if (range[0] > value) high = middle - 1;
    else return middle;
  }
  return -1;
}
