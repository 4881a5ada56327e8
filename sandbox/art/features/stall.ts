/** What is painted for the streets of stalls, at home and across servers. */
import { type Column, is, type Pictures, type Rule, row } from '../looks';

const plate = (grade: string) => is('namePlate', 190, 52, grade, { grid: '20,44,20,44' });
const seats = (grade: string) => is('namePlate', 110, 36, `${grade} seats`, { grid: '14,20,14,20' });
/** With room for a number, and without. */
const flags = (kind: string) => ({
  [`kfbt_03_${kind}`]: is('flagBadge', 74, 44, kind),
  [`kfbt_04_${kind}`]: is('flagBadge', 48, 44, kind),
});

export const pictures: Pictures = {
  'ui/stall': {
    // Cards below a stall: of somebody in a guild, and one's own.
    bt_01: row(),
    bt_03: row('on'),
    bt_02_1: plate('1'),
    bt_02_2: plate('2'),
    bt_02_3: plate('3'),
    ...Object.fromEntries(
      ['1', '2', '3'].flatMap((grade) => [
        [`kfbt_05_${grade}`, plate(grade)],
        [`kfbt_05_${grade}_1`, seats(grade)],
      ]),
    ),
    ...flags('1'),
    ...flags('2'),
    ...flags('3'),
  },
};

export const rules: readonly Rule[] = [
  // Each number has a trade of its own.
  [/^(ui|single)\/stall\//, (name) => is('stall', 240, 206, /\d+/.exec(name)?.[0] ?? '0')],
];

export const columns: readonly Column[] = [['StallRef', 'stallIcon', 'ui/stall/*.png']];
