/*
 * Compares the helpers for numbers, texts, sorting, searching, random picks and polygons with
 * fixed expected values. Many tests run several inputs through one helper and compare the results
 * as one array, so a failure shows them side by side. The random tests replace `Math.random`, and
 * the hook after each test puts it back.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { binarySearchRange } from './binarySearchRange';
import { CommonSortUtil } from './CommonSortUtil';
import { CommonUtils } from './CommonUtils';
import { Compare } from './Compare';
import { GameUtil } from './GameUtil';
import { MathUtil } from './MathUtil';
import { StringUtil } from './StringUtil';
import { TextFormatUtil } from './TextFormatUtil';

afterEach(() => {
  vi.restoreAllMocks();
});

describe('short texts for numbers', () => {
  // The columns are the input and the results of `brief`, `activityBrief`, `briefByShop` and
  // `overLength`. Digits are cut, not rounded: 199,999 gives 19.9万, not 20万. Only `activityBrief`
  // keeps the minus sign of -150,000.
  it.each([
    [99_999, '99999', '99999', '9.9万', '99999'],
    [100_000, '10万', '10万', '10万', '10万'],
    [199_999, '19.9万', '19.9万', '19.9万', '19.9万'],
    [12_345_678, '1234万', '1234.5万', '1234.5万', '1234.5万'],
    [99_999_999, '9999万', '9999.9万', '9999.9万', '9999.9万'],
    [100_000_000, '1亿', '1亿', '1亿', '10000万'],
    [150_000_000n, '1.5亿', '1.5亿', '1.5亿', undefined],
    [1e12, '1兆', '1兆', '1兆', '10000亿'],
    [-150_000, '15万', '-15万', '15万', undefined],
  ])('shortens %s', (value, brief, signed, shop, long) => {
    expect([MathUtil.brief(value), MathUtil.activityBrief(value), MathUtil.briefByShop(value)]).toEqual([
      brief,
      signed,
      shop,
    ]);
    if (long) expect(CommonUtils.overLength(Number(value))).toBe(long);
  });

  it('leaves out decimals only if all of them are zero', () => {
    // With two decimals, 1.001亿 is cut to 1.00 and loses its decimals. The zero in 1.05 has to
    // stay, because a 5 follows it.
    expect([1.05e8, 1.001e8, 1.5e8].map((value) => MathUtil.brief(value, 2))).toEqual(['1.05亿', '1亿', '1.5亿']);
    expect(MathUtil.brief(123_456, 0, true)).toBe('12_万');
  });

  // Unlike the helpers above, this one rounds: 12.3456万 becomes 12.35万. Negative numbers keep all
  // their digits.
  it.each([
    [123_456, '12.35万'],
    [25_000_000, '2.5千万'],
    [3e10, '3百亿'],
    [-5e9, '-5000000000'],
  ])('shortens %s with units such as 千万', (value, text) => {
    expect(TextFormatUtil.brief(value)).toBe(text);
  });

  it('formats fractions as percentages', () => {
    // 1.5 still counts as a fraction, but 5 is already a percentage, and a text with a percent
    // sign stays as it is. Decimals come in pairs or not at all: 12.50%, but 5%.
    expect([0.05, 0.1234, 0.125, 1.5, 5, '7%'].map(MathUtil.toShortPercent)).toEqual([
      '5%',
      '12.34%',
      '12.50%',
      '150%',
      '5%',
      '7%',
    ]);
  });
});

describe('Chinese numerals', () => {
  // A leading 一 is dropped in 十五 but kept in 一十万 and 一千零一十. Several zeros in a row give a single
  // 零, as in 一万零五 for 10,005.
  it.each([
    [0, '零', '零'],
    [10, '十', '十'],
    [15, '十五', '十五'],
    [20, '二十', '二十'],
    [101, '一百零一', '一百零一'],
    [1010, '一千零一十', '一千零一十'],
    [10_005, '一万零五', '一万零五'],
    [100_000, '一十万', '一十万'],
    [100_000_005, '一亿零五', '一亿零五'],
  ])('writes %s', (value, spoken, written) => {
    expect([GameUtil.numberToChinese(value), TextFormatUtil.toCnNum(value)]).toEqual([spoken, written]);
  });
});

describe('text helpers', () => {
  it('fill each placeholder that has an argument, and keep the others', () => {
    // `{10}` must not be read as `{1}` followed by a zero. It has no argument here, so it stays.
    expect(StringUtil.format('{0}赠{1}{0}{2}{10}', '甲', '乙')).toBe('甲赠乙甲{2}{10}');
    expect(StringUtil.format('{0}级')).toBe('{0}级');
    // The first argument is itself `%s`. The second one must go to the next placeholder of the
    // template, not into the text just inserted.
    expect(GameUtil.javaFormat('%s赠%s%s', '%s', '乙')).toBe('%s赠乙%s');
  });

  it('cut texts by characters, and measure them in bytes', () => {
    // The emoji takes two UTF-16 units but counts as one character, so the limit of 4 doesn't
    // split it. The dots come on top of the limit.
    expect(TextFormatUtil.restrict('一二三😀五六', 4)).toBe('一二三😀...');
    expect(['abc', 'é', '掌柜', '😀'].map(StringUtil.getUtf8len)).toEqual([3, 2, 6, 4]);
  });

  it("recognise characters that aren't allowed in names", () => {
    expect(['沈清欢', 'Anna7', '阿依·古丽'].filter(StringUtil.isSpecialChar)).toEqual([]);
    expect(['a b', '<b>', '名_字', '😀'].filter((name) => !StringUtil.isSpecialChar(name))).toEqual([]);
  });

  it('break a text into lines of limited width', () => {
    // Two Latin letters are as wide as one Chinese character, so 开张ab has width 3 and fits.
    expect(GameUtil.getStringByMaxLength('今日宜开张ab', 3)).toEqual({ str: '今日宜\n开张ab', len: 3 });
    // A single character too many doesn't get its own line, so `len` can exceed the limit.
    expect(GameUtil.getStringByMaxLength('今日宜开', 3)).toEqual({ str: '今日宜开', len: 4 });
  });
});

describe('sorting and searching', () => {
  const rows = [
    { id: 1, grade: 2 },
    { id: 2, grade: 3 },
    { id: 3, grade: 2 },
  ];
  const ids = (list: typeof rows) => list.map(({ id }) => id);

  it('sorts by several keys, each in its own direction', () => {
    type Row = (typeof rows)[number];
    // Each `reverse` affects only the key before it. Grade 3 puts row 2 first; rows 1 and 3 tie on
    // grade 2, so the higher id leads.
    const byGrade = Compare.start((row: Row) => row.grade)
      .reverse()
      .then((row) => row.id)
      .reverse()
      .end();
    expect(ids([...rows].sort(byGrade))).toEqual([2, 3, 1]);
    expect(
      [3, 1, 2].sort(
        Compare.start(() => 0)
          .then()
          .end(),
      ),
    ).toEqual([1, 2, 3]);
  });

  it('finds the range that contains a value', () => {
    const find = (value: number) =>
      binarySearchRange([0, 10, 20], value, (range, from) => {
        // The callback writes the bounds into the array it receives. Both ends are inclusive: 29
        // still belongs to 20–29, while 35 is in no range and gives -1.
        range[0] = from;
        range[1] = from + 9;
      });
    expect([15, 0, 29, 35].map(find)).toEqual([1, 0, 2, -1]);
  });
});

describe('random numbers', () => {
  it('picks a random index according to the weights', () => {
    // Half of the total weight 4 is 2, which lies in the second entry's share, from 1 to 3. If all
    // weights are zero, the index is 0.
    vi.spyOn(Math, 'random').mockReturnValue(0.5);
    expect([
      GameUtil.getRandomIndex([1, 2, 1]),
      GameUtil.getRandomIndex([0, 0, 5]),
      GameUtil.getRandomIndex([0, 0]),
    ]).toEqual([1, 2, 0]);
  });

  it('picks both ends of a range half as often as the numbers between them', () => {
    const draws = [0.1, 0.3, 0.7, 0.9].map((value) => {
      vi.spyOn(Math, 'random').mockReturnValue(value);
      return MathUtil.randomInt(0, 2);
    });
    expect(draws).toEqual([0, 1, 1, 2]);
  });
});

// In a row of adjoining squares, a point on a shared edge thus belongs to only one of them.
it('counts the right and lower edges of a polygon as inside', () => {
  const square = [
    [0, 0],
    [10, 0],
    [10, 10],
    [0, 10],
  ] as const;
  const inside = ([x, y]: readonly number[]) => CommonUtils.inPolygon(square, { x, y });
  expect(
    [
      [5, 5],
      [10, 5],
      [5, 10],
      [0, 5],
      [5, 0],
      [15, 5],
    ].map(inside),
  ).toEqual([true, true, true, false, false, false]);
});

it('sorts by the three keys of the elements, each in its own direction', () => {
  const element = (...keys: number[]) => ({
    getSortKey: () => keys[0],
    getSortKey1: () => keys[1],
    getSortKey2: () => keys[2],
    name: keys.join(''),
  });
  const list = [element(1, 2, 2), element(2, 1, 1), element(1, 2, 1), element(1, 3, 9)];
  const names = () => list.map(({ name }) => name);
  CommonSortUtil.sortThreeKey(list);
  expect(names()).toEqual(['121', '122', '139', '211']);
  // `true` means descending. The list is sorted in place, so this call starts from the order
  // checked above.
  CommonSortUtil.sortTwoKey(list, [true, true, false]);
  expect(names()).toEqual(['211', '139', '121', '122']);
});
