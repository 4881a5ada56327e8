/** Goods as costs and rewards have them: 50 diamonds are "1_100002_50". */
export type Stack = readonly [refId: number, count: number];

export const stack = (refId: number, count: number) => `1_${refId}_${count}`;

/** Reads an item string such as "1_100002_50", which is 50 diamonds. */
export function stackOf(text: string): Stack {
  const [, refId, count] = text.split('_').map(Number);
  return [refId, count];
}

export const stacks = (...all: readonly Stack[]) => all.map(([refId, count]) => stack(refId, count)).join(',');
