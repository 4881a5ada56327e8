/** Writes and reads item strings, the form of costs and rewards in data tables. */
export type Stack = readonly [refId: number, count: number];

/** Returns an item string: `stack(100002, 50)` is "1_100002_50", which means 50 diamonds. */
export const stack = (refId: number, count: number) => `1_${refId}_${count}`;

/** Reads an item string that has one item. */
export function stackOf(text: string): Stack {
  const [, refId, count] = text.split('_').map(Number);
  return [refId, count];
}

/** Returns an item string with several items, separated by commas. */
export const stacks = (...all: readonly Stack[]) => all.map(([refId, count]) => stack(refId, count)).join(',');
