/*
 * Compares `lunarDate` with the library lunar-typescript across the supported years, then tries a
 * date just before them and one after them.
 */
import { Solar } from 'lunar-typescript';
import { expect, it } from 'vitest';
import { lunarDate } from './lunarDate';

it('returns the same dates as a calendar library, and nothing outside the supported years', () => {
  const differing: string[] = [];
  // Lunar months have at least 29 days, so steps of 29 days reach each month.
  for (let time = Date.UTC(1970, 1, 6); time < Date.UTC(2100, 0, 1); time += 29 * 86_400_000) {
    const date = new Date(time);
    const day = [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()] as const;
    const lunar = Solar.fromYmd(...day).getLunar();
    const { monthCn, dayCn } = lunarDate(...day) ?? {};
    if (monthCn !== `${lunar.getMonthInChinese()}月` || dayCn !== lunar.getDayInChinese())
      differing.push(day.join('-'));
  }
  expect(differing).toEqual([]);
  expect([lunarDate(1970, 2, 5), lunarDate(2100, 12, 1)]).toEqual([undefined, undefined]);
});
