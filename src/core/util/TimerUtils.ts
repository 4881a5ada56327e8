/**
 * Helpers for times and dates in the server's time zone, and for durations. All times and durations are in
 * milliseconds, unless a method says otherwise.
 */
import { TimerManager } from '../../framework/TimerManager';
import { HolidayRefMgr } from '../config/HolidayRefMgr';
import { Day, Hour, Minute, Second } from '../defs/Constants';
import { eActivityDays } from '../defs/eActivityDays';
import { Lang } from '../text/Lang';
import { gameContext } from './gameContext';
import { longToNumber } from './longToNumber';
import { lunarDate } from './lunarDate';
import { TextFormatUtil } from './TextFormatUtil';
import { dateFields, fillPattern } from './timePattern';

const WEEK = 7 * Day;
const MONTH = 30 * Day;
const DATE_AND_TIME = 'yyyy-MM-dd hh:mm:ss';

export interface TimeParts {
  day: number;
  hour: number;
  minute: number;
  second: number;
}

export class TimerUtils {
  static readonly oneDaySeconds = 86400;
  static readonly oneDayMilliseconds = Day;
  static readonly oneFifteenSeconds = 15 * Second;
  static readonly seconds = Second;

  // ---- current time and time zones

  /** Current time of the server. */
  static get serverTime() {
    return TimerManager.getServerNowTime();
  }

  static nowTime() {
    return TimerUtils.serverTime;
  }

  static getNowTime() {
    return TimerUtils.serverTime;
  }

  /** Returns how many milliseconds the server's time zone is ahead of the device's time zone. */
  static getTimezoneOffsetMS() {
    const now = TimerUtils.serverTime;
    return TimerUtils.setMs(now) - now;
  }

  /**
   * Current server time, shifted so that methods of `Date` such as `getHours` return the server's local time. Don't
   * compare it with times that aren't shifted.
   */
  static get serverTimeWithTimezone() {
    return TimerUtils.setMs(TimerUtils.serverTime);
  }

  /** Shifts a time so that methods of `Date` such as `getHours` return the server's local time, not the device's. */
  static setMs(time: number) {
    const wall = wallClock(time);
    return new Date(
      wall.getUTCFullYear(),
      wall.getUTCMonth(),
      wall.getUTCDate(),
      wall.getUTCHours(),
      wall.getUTCMinutes(),
      wall.getUTCSeconds(),
      wall.getUTCMilliseconds(),
    ).getTime();
  }

  static timestampToSec(ms: number) {
    return Math.floor(ms / Second);
  }

  /** Returns the milliseconds from now until the given time. */
  static getLackTimeFromServerTime(time: number) {
    return time - TimerUtils.serverTime;
  }

  /** Returns the milliseconds that have passed since the given time. */
  static getLackTimeToServerTime(time: number) {
    return TimerUtils.serverTime - time;
  }

  // ---- days and weeks

  /** Returns the midnight at which the day of the given time began. */
  static zeroPoint(time: number) {
    const shift = zoneShift(time);
    return Math.floor((time + shift) / Day) * Day - shift;
  }

  static getNowZeroPoint() {
    return TimerUtils.zeroPoint(TimerUtils.serverTime);
  }

  static getDayAfter(days: number) {
    return TimerUtils.getNowZeroPoint() + days * Day;
  }

  /** Returns true if the time is today or on any later day. */
  static isToday(time: number) {
    return TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(time) < Day;
  }

  static isSameDay(time: number) {
    const today = TimerUtils.getNowZeroPoint();
    return today <= time && time < today + Day;
  }

  /** Returns the weekday, from 1 (Monday) to 7 (Sunday). */
  static getNowTimeWeek(time: number) {
    return wallClock(time).getUTCDay() || 7;
  }

  /** Returns the midnight at which a weekday begins, in the same week as the given time. 1 is Monday, 7 is Sunday. */
  static formatTimeWeekly(time: number, weekday = 1) {
    return TimerUtils.zeroPoint(time) + (weekday - TimerUtils.getNowTimeWeek(time)) * Day;
  }

  static getNextMondayZeroTime() {
    return TimerUtils.formatTimeWeekly(TimerUtils.serverTime, 8);
  }

  /** Returns true if both times are in the same week, or an even number of weeks apart. */
  static isSingleWeek(a: number, b: number) {
    const weeks = Math.abs(TimerUtils.formatTimeWeekly(a) - TimerUtils.formatTimeWeekly(b)) / WEEK;
    return Math.floor(weeks) % 2 === 0;
  }

  /** Returns today's day number. The day on which the server opened is day 1. */
  static distanceOpenServiceDay() {
    return TimerUtils.distanceStartTime(openServerTime());
  }

  /** Returns today's day number. The day that contains `start` is day 1, and so are all days before it. */
  static distanceStartTime(start: number) {
    const days = Math.round((TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(start)) / Day);
    return Math.max(days, 0) + 1;
  }

  /**
   * Returns the time at which the current round of a repeating activity ends. Rounds take `cycle` days, and the first
   * one began on the day on which the server opened.
   */
  static pollingDayEndTime(cycle: number = eActivityDays.seven) {
    const lastDay = Math.ceil(TimerUtils.distanceOpenServiceDay() / cycle) * cycle;
    return TimerUtils.zeroPoint(openServerTime()) + lastDay * Day;
  }

  /**
   * Returns true if day number `day` has begun. The day that contains `start` is day 1. Here, days begin at `hour`
   * o'clock, not at midnight.
   */
  static checkActivityOpen(day: number, hour = 5, start = openServerTime()) {
    const firstDay = TimerUtils.zeroPoint(start - hour * Hour);
    return TimerUtils.serverTime > firstDay + (day - 1) * Day + hour * Hour;
  }

  /** Returns today's day number. The day that contains the given time is day 1. */
  static getStartDay(time: number) {
    return Math.ceil((TimerUtils.serverTime - TimerUtils.zeroPoint(time)) / Day);
  }

  /** Returns the number of days from now until the given time, rounded up. */
  static getLeftDay2(time: number) {
    return Math.ceil((time - TimerUtils.serverTime) / Day);
  }

  /** Returns the number of days from the given time until now, rounded up. */
  static getDayFromStart(time: number) {
    return Math.ceil((TimerUtils.serverTime - time) / Day);
  }

  /** Returns the number of calendar days from a to b, including both. */
  static calcDaysBetween(a: number, b: number) {
    return Math.ceil((TimerUtils.zeroPoint(b) - TimerUtils.zeroPoint(a)) / Day) + 1;
  }

  /** Returns the number of weeks between now and the given time, with decimals. */
  static getStartWeek(time: number) {
    return Math.abs(TimerUtils.serverTime - time) / WEEK;
  }

  // ---- dates as texts

  /** Formats a time in the server's time zone, or in the device's if `shifted` is false. */
  static timeFormat(time: number, pattern = DATE_AND_TIME, shifted = true) {
    return fillPattern(pattern, dateFields(shifted ? wallClock(time) : deviceClock(time)));
  }

  static format(time: number, pattern = DATE_AND_TIME) {
    return TimerUtils.timeFormat(time, pattern);
  }

  static get serverTimeYmd() {
    return TimerUtils.timeFormat(TimerUtils.serverTime);
  }

  /** Formats a time that is given in seconds. */
  static timeFormat1(seconds: number, pattern: string) {
    return TimerUtils.timeFormat(seconds * Second, pattern);
  }

  /** Formats the current server time, with three digits for the milliseconds. */
  static formatDate(pattern: string) {
    return withMilliseconds(wallClock(TimerUtils.serverTime), pattern);
  }

  /** Formats the device's current time, for log messages. */
  static formatDateForLog(pattern: string) {
    return withMilliseconds(deviceClock(Date.now()), pattern);
  }

  static getTimeNow() {
    return TimerUtils.timeFormat(TimerUtils.serverTime, 'hh:mm:ss');
  }

  static addZero(value: number) {
    return String(value).padStart(2, '0');
  }

  // ---- durations as texts

  /** Formats a countdown. If the pattern has no days, they are added to the hours. */
  static leftTime(duration: number, pattern?: string) {
    const shown = pattern ?? (duration >= Day ? Lang.m1 : 'hh:mm:ss');
    const fields = durationFields(duration);
    if (!shown.includes('d')) fields.h += fields.d * 24;
    return fillPattern(shown, fields);
  }

  /** Formats a duration with two digits for minutes and for seconds. Omits whole days if the pattern has no "d". */
  static leftTimer(duration: number, pattern = 'dd h:m:s') {
    const fields = durationFields(duration);
    return fillPattern(pattern, { ...fields, m: TimerUtils.addZero(fields.m), s: TimerUtils.addZero(fields.s) });
  }

  /**
   * Formats a duration. If the pattern has no days, they are added to the hours; if it has no hours, they are added to
   * the minutes.
   */
  static leftTime1(duration: number, pattern = `dd${Lang.p156}hh:mm:ss`) {
    const { d, h, m, s } = durationFields(duration);
    const hours = pattern.includes('d') ? h : h + d * 24;
    return fillPattern(pattern, { d, h: hours, m: pattern.includes('h') ? m : m + hours * 60, s });
  }

  /** Rounds a duration up to whole seconds, and formats it. */
  static leftTime4(duration: number, pattern = `dd${Lang.p71} h:m:s`) {
    const { day, hour, minute, second } = TimerUtils.timeParse(duration);
    return fillPattern(pattern, { d: day, h: hour, m: minute, s: second });
  }

  /** Splits a duration into days, hours, minutes and seconds. Rounds it up to whole seconds first. */
  static timeParse(duration: number): TimeParts {
    const total = Math.max(0, Math.ceil(duration / Second));
    return {
      day: Math.floor(total / 86400),
      hour: Math.floor(total / 3600) % 24,
      minute: Math.floor(total / 60) % 60,
      second: total % 60,
    };
  }

  /** Formats a duration in seconds with its two largest units, such as "1d 05h", "5m 09s" or "09s". */
  static leftTime2(duration: number) {
    if (duration <= 0) return '0s';
    const { d, h, m, s } = durationFields(duration * Second);
    const two = TimerUtils.addZero;
    if (d) return `${d}d ${h ? `${two(h)}h` : ''}`;
    if (h) return `${h}h ${m ? `${two(m)}m` : ''}`;
    if (m) return `${m}m ${s ? `${two(s)}s` : ''}`;
    return `${two(s)}s`;
  }

  /** Formats a duration with its largest unit only, such as "1小时". */
  static leftTime3(duration: number) {
    if (duration <= 0) return '';
    const units: [number, string][] = [
      [MONTH, Lang.p904],
      [Day, Lang.p156],
      [Hour, Lang.p149],
      [Minute, Lang.p150],
      [Second, Lang.p155],
    ];
    const [size, unit] = units.find(([from]) => duration >= from) ?? units[units.length - 1];
    return Math.floor(duration / size) + unit;
  }

  /** Formats a duration in seconds as hours, minutes and seconds, such as "25:01:01". */
  static getLeftTime(duration: number) {
    const parts = [duration / 3600, (duration / 60) % 60, duration % 60];
    return parts.map((part) => TimerUtils.addZero(Math.floor(part))).join(':');
  }

  /**
   * Formats the time until a repeating activity ends. If `end` has passed, counts down to the next end: there is one
   * every `cycleDays` days.
   */
  static onTickLoopTime(
    end: number | null | undefined,
    cycleDays = 7,
    pattern = `d${Lang.p156}h${Lang.p149}m${Lang.p159}`,
  ) {
    if (!end) return undefined;
    const round = cycleDays * Day;
    let left = end - TimerUtils.serverTime;
    if (left <= 0) left += round * (Math.floor(-left / round) + 1);
    return TimerUtils.leftTime(left, pattern);
  }

  /** Returns a text that says how long ago a player was online. A time of 0 means that they are online now. */
  static timerToStringData3(time: number) {
    if (time === 0) return Lang.p115;
    const passed = TimerUtils.serverTime - time;
    if (passed < Hour) return Math.ceil(passed / Minute) + Lang.p151;
    if (passed < Day) return Math.floor(passed / Hour) + Lang.p152;
    if (passed < MONTH) return Math.floor(passed / Day) + Lang.p153;
    return Lang.p154;
  }

  /** Returns a text that says how long ago something was: at least one minute, and at most `capDays` days. */
  static offLineTime(since: number, capDays = 30) {
    const passed = Math.max(TimerUtils.serverTime - since, Minute);
    const days = Math.floor(passed / Day);
    if (days) return TextFormatUtil.format(Lang.w57, Math.min(days, capDays) + Lang.p156);
    const [size, unit] = passed < Hour ? [Minute, Lang.p150] : [Hour, Lang.p149];
    return TextFormatUtil.format(Lang.w57, Math.floor(passed / size) + unit);
  }

  // ---- dates in data tables and configuration

  /** Parses a date in the server's time zone, such as "2024-03-10 00:30:00". Returns -1 for an empty text. */
  static getTimeByStr(text: string | null | undefined) {
    if (!text) return -1;
    const [year, month, day, hour = 0, minute = 0, second = 0] = text.split(/\D+/).filter(Boolean).map(Number);
    const wall = Date.UTC(year, month - 1, day, hour, minute, second);
    return wall - zoneShift(wall);
  }

  /** Does the same as `getTimeByStr`, which also reads dates with dots, such as "2024.03.10 00:30:00". */
  static getTimeByStr2(text: string | null | undefined) {
    return TimerUtils.getTimeByStr(text);
  }

  static getLeftDay(text: string) {
    return TimerUtils.getLeftDay2(TimerUtils.getTimeByStr(text));
  }

  /**
   * Returns true if now is between `start` and `end`. If only `end` is given, returns true after it. If only `start` is
   * given, returns true before it.
   */
  static checkOverTime(start: string | null | undefined, end: string | null | undefined) {
    const now = TimerUtils.serverTime;
    const from = TimerUtils.getTimeByStr(start);
    const to = TimerUtils.getTimeByStr(end);
    if (!start && end) return to < now;
    if (start && !end) return from > now;
    return from <= now && now < to;
  }

  // ---- holidays and the lunar calendar

  /**
   * Returns true if a holiday of this type is today, was at most `after` days ago, or comes in at most `before` days.
   */
  static isHoliday(type: number, [before, after]: readonly number[] = [0, 0]) {
    const today = dayNumber(TimerUtils.timeFormat(TimerUtils.serverTime, 'yyyyMMdd'));
    return HolidayRefMgr.it.getHolidayRefsByType(type).some(({ date }) => {
      const distance = today - dayNumber(date);
      return -before <= distance && distance <= after;
    });
  }

  /** Converts a date to the Chinese lunar calendar, such as "八月" and "初一". */
  static solar2lunar(year: number, month: number, day: number) {
    return lunarDate(year, month, day) ?? { monthCn: '', dayCn: '' };
  }

  static get curLunar() {
    const wall = wallClock(TimerUtils.serverTime);
    return TimerUtils.solar2lunar(wall.getUTCFullYear(), wall.getUTCMonth() + 1, wall.getUTCDate());
  }
}

function openServerTime() {
  return longToNumber(gameContext.player()?.vo.openServerTime);
}

/**
 * Returns how many milliseconds the server's time zone is ahead of UTC. Before the player's data has loaded, uses the
 * device's time zone.
 */
function zoneShift(time: number) {
  const zone = gameContext.player()?.vo.serverTimezone;
  return zone === undefined ? -new Date(time).getTimezoneOffset() * Minute : zone * Hour;
}

/**
 * Returns a date whose UTC methods, such as `getUTCHours`, return the server's local time. Daylight saving time on the
 * device doesn't affect them.
 */
function wallClock(time: number) {
  return new Date(time + zoneShift(time));
}

/** Returns a date whose UTC methods, such as `getUTCHours`, return the device's local time. */
function deviceClock(time: number) {
  return new Date(time - new Date(time).getTimezoneOffset() * Minute);
}

function withMilliseconds(wall: Date, pattern: string) {
  const fields = dateFields(wall);
  return fillPattern(pattern, { ...fields, S: String(fields.S).padStart(3, '0') });
}

/**
 * Splits a duration into the parts that a pattern such as "dd hh:mm:ss" can contain. A negative duration counts as 0.
 */
function durationFields(left: number) {
  const duration = Math.max(0, left);
  const months = Math.floor(duration / MONTH);
  return {
    y: '0',
    M: months,
    d: Math.floor(duration / Day),
    h: Math.floor(duration / Hour) % 24,
    m: Math.floor(duration / Minute) % 60,
    s: Math.floor(duration / Second) % 60,
    q: Math.floor((months + 3) / 3),
    S: Math.floor(duration % Second),
  };
}

/** Converts a date such as 20240310 to the number of days since 1970. */
function dayNumber(date: number | string) {
  const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)/.exec(String(date)) ?? [];
  return Date.UTC(Number(year), Number(month) - 1, Number(day)) / Day;
}
