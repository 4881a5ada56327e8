/** Goods as costs and rewards have them: 50 diamonds are "1_100002_50". */
export type Stack = readonly [refId: number, count: number];

export const stack = (refId: number, count: number) => `1_${refId}_${count}`;

export const stacks = (...all: readonly Stack[]) => all.map(([refId, count]) => stack(refId, count)).join(',');
