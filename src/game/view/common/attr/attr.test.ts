/** Tests how the values of an attribute are added up: base values, percentages and extra values. */
import { expect, it } from 'vitest';
import { AttrContentView } from './AttrContentView';
import type { AttrItem1 } from './AttrItem1';
import type { AttrGroup } from './attrValues';
import '../../../../testing/layouts';

/**
 * Feeds groups to `AttrContentView` and reads the figures back from the titles, both the total and
 * the sum of each group.
 */
const base: AttrGroup = { level: [100, 200], star: [50, 60] };

// The sums of `base` are 150 and 260. With 10% and 5 extra they become 150 * 1.1 + 5 = 170 and 260
// * 1.1 + 5 = 291. Without maximum values in the other groups, the upper sum stays 260.
it.each([
  ['ranges', [base, { book: [0.1, 0.1] }, { pet: [5, 5] }], '170-291', ['150-260', '10%-10%', '5-5']],
  ['minimum values only', [base, { book: [0.1] }, { pet: [5] }], '170-260', ['150-260', '10%', '5']],
  ['a base value alone', [{ level: [120] }], '120', ['120']],
] as [string, AttrGroup[], string, string[]][])('adds up %s', (_, groups, total, parts) => {
  const view = new AttrContentView();
  view.setData(1, groups);
  const items = view.attrItemList.children as AttrItem1[];
  const figure = (text: string) => text.split(':  ')[1];
  expect([figure(view.lbTitle.text), items.map(({ lbTitle }) => figure(lbTitle.text))]).toEqual([total, parts]);
  expect(view.height).toBe(view.attrItemList.y + items.at(-1)!.y + items.at(-1)!.height + 10);
});
