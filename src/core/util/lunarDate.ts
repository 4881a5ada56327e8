/** Converts dates from 1970 to 2099 to the Chinese lunar calendar. */

export interface LunarDate {
  /** Name of the month, such as "八月", or "闰二月" for a leap month. */
  monthCn: string;
  /** Name of the day, such as "初一". */
  dayCn: string;
}

/**
 * Each lunar year as five hexadecimal digits. The first digit is 1 if the year's leap month has 30 days.
 * The next three digits have a bit for each month: 1 for 30 days, 0 for 29.
 * The last digit is the number of the month before the leap month, or 0 in a year without one.
 */
// biome-ignore format: ten a line read like a calendar.
const years = [
  0x096d0, 0x04dd5, 0x04ad0, 0x0a4d0, 0x0d4d4, 0x0d250, 0x0d558, 0x0b540, 0x0b6a0, 0x195a6,
  0x095b0, 0x049b0, 0x0a974, 0x0a4b0, 0x0b27a, 0x06a50, 0x06d40, 0x0af46, 0x0ab60, 0x09570,
  0x04af5, 0x04970, 0x064b0, 0x074a3, 0x0ea50, 0x06b58, 0x05ac0, 0x0ab60, 0x096d5, 0x092e0,
  0x0c960, 0x0d954, 0x0d4a0, 0x0da50, 0x07552, 0x056a0, 0x0abb7, 0x025d0, 0x092d0, 0x0cab5,
  0x0a950, 0x0b4a0, 0x0baa4, 0x0ad50, 0x055d9, 0x04ba0, 0x0a5b0, 0x15176, 0x052b0, 0x0a930,
  0x07954, 0x06aa0, 0x0ad50, 0x05b52, 0x04b60, 0x0a6e6, 0x0a4e0, 0x0d260, 0x0ea65, 0x0d530,
  0x05aa0, 0x076a3, 0x096d0, 0x04afb, 0x04ad0, 0x0a4d0, 0x1d0b6, 0x0d250, 0x0d520, 0x0dd45,
  0x0b5a0, 0x056d0, 0x055b2, 0x049b0, 0x0a577, 0x0a4b0, 0x0aa50, 0x1b255, 0x06d20, 0x0ada0,
  0x14b63, 0x09370, 0x049f8, 0x04970, 0x064b0, 0x168a6, 0x0ea50, 0x06b20, 0x1a6c4, 0x0aae0,
  0x092e0, 0x0d2e3, 0x0c960, 0x0d557, 0x0d4a0, 0x0da50, 0x05d55, 0x056a0, 0x0a6d0, 0x055d4,
  0x052d0, 0x0a9b8, 0x0a950, 0x0b4a0, 0x0b6a6, 0x0ad50, 0x055a0, 0x0aba4, 0x0a5b0, 0x052b0,
  0x0b273, 0x06930, 0x07337, 0x06aa0, 0x0ad50, 0x14b55, 0x04b60, 0x0a570, 0x054e4, 0x0d160,
  0x0e968, 0x0d520, 0x0daa0, 0x16aa6, 0x056d0, 0x04ae0, 0x0a9d4, 0x0a2d0, 0x0d150, 0x0f252,
];
/** First day of the first lunar year in `years`, as days since 1970. */
const FIRST_DAY = Date.UTC(1970, 1, 6) / 86_400_000;
const months = '正二三四五六七八九十冬腊';
const digits = '十一二三四五六七八九';

export function lunarDate(year: number, month: number, day: number): LunarDate | undefined {
  let rest = Date.UTC(year, month - 1, day) / 86_400_000 - FIRST_DAY;
  if (rest < 0) return undefined;
  for (const code of years) {
    for (const { name, days } of monthsOf(code)) {
      if (rest < days) return { monthCn: name, dayCn: dayName(rest + 1) };
      rest -= days;
    }
  }
  return undefined;
}

function monthsOf(code: number) {
  const leap = code & 0xf;
  return [...months].flatMap((month, index) => {
    const own = { name: `${month}月`, days: code & (0x8000 >> index) ? 30 : 29 };
    return index + 1 === leap ? [own, { name: `闰${month}月`, days: code >> 16 ? 30 : 29 }] : [own];
  });
}

function dayName(day: number) {
  const tens = day === 20 ? '二' : day === 30 ? '三' : '初十廿'[Math.floor((day - 1) / 10)];
  return tens + digits[day % 10];
}
