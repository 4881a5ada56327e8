/** Searches a sorted list of number ranges for the one that contains a value. */

export type Range = [lowest: number, highest: number];

/**
 * Returns the index of the element whose range contains the value, or -1. `readRange` has to write the element's range
 * into its first argument.
 */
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
