/** Server time on the calendar of the server's zone: day and week boundaries, dates, countdowns and elapsed times as texts. */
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

  // ---- now

  /** The server's clock in milliseconds. */
  static get serverTime() {
    return TimerManager.getServerNowTime();
  }

  static nowTime() {
    return TimerUtils.serverTime;
  }

  static getNowTime() {
    return TimerUtils.serverTime;
  }

  /** What to add to a real time so that the device's calendar reads like a clock in the server's zone. */
  static getTimezoneOffsetMS() {
    const now = TimerUtils.serverTime;
    return TimerUtils.setMs(now) - now;
  }

  /** Not a moment: the device's calendar reads it as the server zone's wall clock. */
  static get serverTimeWithTimezone() {
    return TimerUtils.setMs(TimerUtils.serverTime);
  }

  /** A time shifted for the device's calendar, by the device's offset at that time. */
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

  /** Time left until then. */
  static getLackTimeFromServerTime(time: number) {
    return time - TimerUtils.serverTime;
  }

  /** Time passed since then. */
  static getLackTimeToServerTime(time: number) {
    return TimerUtils.serverTime - time;
  }

  // ---- days and weeks

  /** The moment at which the server zone's day that holds the time began. */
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

  /** Today or any later day. */
  static isToday(time: number) {
    return TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(time) < Day;
  }

  static isSameDay(time: number) {
    const today = TimerUtils.getNowZeroPoint();
    return today <= time && time < today + Day;
  }

  /** The weekday, from 1 Monday to 7 Sunday. */
  static getNowTimeWeek(time: number) {
    return wallClock(time).getUTCDay() || 7;
  }

  /** The midnight that begins a weekday (1 Monday to 7 Sunday) of the week that holds the time. */
  static formatTimeWeekly(time: number, weekday = 1) {
    return TimerUtils.zeroPoint(time) + (weekday - TimerUtils.getNowTimeWeek(time)) * Day;
  }

  static getNextMondayZeroTime() {
    return TimerUtils.formatTimeWeekly(TimerUtils.serverTime, 8);
  }

  /** Whether an even number of weeks lies between two times' weeks. */
  static isSingleWeek(a: number, b: number) {
    const weeks = Math.abs(TimerUtils.formatTimeWeekly(a) - TimerUtils.formatTimeWeekly(b)) / WEEK;
    return Math.floor(weeks) % 2 === 0;
  }

  /** Today's number counted from the day the server opened, which is 1. */
  static distanceOpenServiceDay() {
    return TimerUtils.distanceStartTime(openServerTime());
  }

  /** Today's number counted from the day of a start time, which is 1, as is every day before it. */
  static distanceStartTime(start: number) {
    const days = Math.round((TimerUtils.getNowZeroPoint() - TimerUtils.zeroPoint(start)) / Day);
    return Math.max(days, 0) + 1;
  }

  /** The end of the running round of so many days, counted from the server's opening day. */
  static pollingDayEndTime(cycle: number = eActivityDays.seven) {
    const lastDay = Math.ceil(TimerUtils.distanceOpenServiceDay() / cycle) * cycle;
    return TimerUtils.zeroPoint(openServerTime()) + lastDay * Day;
  }

  /** Whether day n has begun since a start, for game days that begin at an hour; the server's opening unless given. */
  static checkActivityOpen(day: number, hour = 5, start = openServerTime()) {
    const firstDay = TimerUtils.zeroPoint(start - hour * Hour);
    return TimerUtils.serverTime > firstDay + (day - 1) * Day + hour * Hour;
  }

  /** Days begun since the midnight of that time's day. */
  static getStartDay(time: number) {
    return Math.ceil((TimerUtils.serverTime - TimerUtils.zeroPoint(time)) / Day);
  }

  static getLeftDay2(time: number) {
    return Math.ceil((time - TimerUtils.serverTime) / Day);
  }

  static getDayFromStart(time: number) {
    return Math.ceil((TimerUtils.serverTime - time) / Day);
  }

  /** The number of calendar days from a to b, both counted. */
  static calcDaysBetween(a: number, b: number) {
    return Math.ceil((TimerUtils.zeroPoint(b) - TimerUtils.zeroPoint(a)) / Day) + 1;
  }

  /** The distance from now in weeks, as a fraction. */
  static getStartWeek(time: number) {
    return Math.abs(TimerUtils.serverTime - time) / WEEK;
  }

  // ---- dates as texts

  /** On the server zone's calendar; unshifted, on the device's. */
  static timeFormat(time: number, pattern = DATE_AND_TIME, shifted = true) {
    return fillPattern(pattern, dateFields(shifted ? wallClock(time) : deviceClock(time)));
  }

  static format(time: number, pattern = DATE_AND_TIME) {
    return TimerUtils.timeFormat(time, pattern);
  }

  static get serverTimeYmd() {
    return TimerUtils.timeFormat(TimerUtils.serverTime);
  }

  /** Takes seconds. */
  static timeFormat1(seconds: number, pattern: string) {
    return TimerUtils.timeFormat(seconds * Second, pattern);
  }

  static formatDate(pattern: string) {
    return withMilliseconds(wallClock(TimerUtils.serverTime), pattern);
  }

  /** The device's own time, as log records show it. */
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

  /** A countdown; days join the hours where the pattern has no day. */
  static leftTime(duration: number, pattern?: string) {
    const shown = pattern ?? (duration >= Day ? Lang.m1 : 'hh:mm:ss');
    const fields = durationFields(duration);
    if (!shown.includes('d')) fields.h += fields.d * 24;
    return fillPattern(shown, fields);
  }

  /** Minutes and seconds always have two digits, and days never join the hours. */
  static leftTimer(duration: number, pattern = 'dd h:m:s') {
    const fields = durationFields(duration);
    return fillPattern(pattern, { ...fields, m: TimerUtils.addZero(fields.m), s: TimerUtils.addZero(fields.s) });
  }

  /** Days join the hours and hours the minutes where the pattern lacks them. */
  static leftTime1(duration: number, pattern = `dd${Lang.p156}hh:mm:ss`) {
    const { d, h, m, s } = durationFields(duration);
    const hours = pattern.includes('d') ? h : h + d * 24;
    return fillPattern(pattern, { d, h: hours, m: pattern.includes('h') ? m : m + hours * 60, s });
  }

  static leftTime4(duration: number, pattern = `dd${Lang.p71} h:m:s`) {
    const { day, hour, minute, second } = TimerUtils.timeParse(duration);
    return fillPattern(pattern, { d: day, h: hour, m: minute, s: second });
  }

  /** Split after rounding up to whole seconds. */
  static timeParse(duration: number): TimeParts {
    const total = Math.max(0, Math.ceil(duration / Second));
    return {
      day: Math.floor(total / 86400),
      hour: Math.floor(total / 3600) % 24,
      minute: Math.floor(total / 60) % 60,
      second: total % 60,
    };
  }

  /** Takes seconds; the two largest units: "1d 05h", "2h 07m", "5m 09s", "09s". */
  static leftTime2(duration: number) {
    if (duration <= 0) return '0s';
    const { d, h, m, s } = durationFields(duration * Second);
    const two = TimerUtils.addZero;
    if (d) return `${d}d ${h ? `${two(h)}h` : ''}`;
    if (h) return `${h}h ${m ? `${two(m)}m` : ''}`;
    if (m) return `${m}m ${s ? `${two(s)}s` : ''}`;
    return `${two(s)}s`;
  }

  /** The largest unit alone, in words. */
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

  /** Takes seconds; hours go past 24. */
  static getLeftTime(duration: number) {
    const parts = [duration / 3600, (duration / 60) % 60, duration % 60];
    return parts.map((part) => TimerUtils.addZero(Math.floor(part))).join(':');
  }

  /** A countdown to an end that comes again after every round. */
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

  /** How long ago somebody was here; 0 means that they still are. */
  static timerToStringData3(time: number) {
    if (time === 0) return Lang.p115;
    const passed = TimerUtils.serverTime - time;
    if (passed < Hour) return Math.ceil(passed / Minute) + Lang.p151;
    if (passed < Day) return Math.floor(passed / Hour) + Lang.p152;
    if (passed < MONTH) return Math.floor(passed / Day) + Lang.p153;
    return Lang.p154;
  }

  /** How long ago, from one minute to a greatest number of days. */
  static offLineTime(since: number, capDays = 30) {
    const passed = Math.max(TimerUtils.serverTime - since, Minute);
    const days = Math.floor(passed / Day);
    if (days) return TextFormatUtil.format(Lang.w57, Math.min(days, capDays) + Lang.p156);
    const [size, unit] = passed < Hour ? [Minute, Lang.p150] : [Hour, Lang.p149];
    return TextFormatUtil.format(Lang.w57, Math.floor(passed / size) + unit);
  }

  // ---- dates of configuration

  /** "yyyy-MM-dd hh:mm:ss" in the server's zone as a moment; -1 for an empty text. */
  static getTimeByStr(text: string | null | undefined) {
    if (!text) return -1;
    const [year, month, day, hour = 0, minute = 0, second = 0] = text.split(/\D+/).filter(Boolean).map(Number);
    const wall = Date.UTC(year, month - 1, day, hour, minute, second);
    return wall - zoneShift(wall);
  }

  /** The same with points in the date. */
  static getTimeByStr2(text: string | null | undefined) {
    return TimerUtils.getTimeByStr(text);
  }

  static getLeftDay(text: string) {
    return TimerUtils.getLeftDay2(TimerUtils.getTimeByStr(text));
  }

  /** With an end only: it has passed. With a start only: it is still to come. With both: now lies between them. */
  static checkOverTime(start: string | null | undefined, end: string | null | undefined) {
    const now = TimerUtils.serverTime;
    const from = TimerUtils.getTimeByStr(start);
    const to = TimerUtils.getTimeByStr(end);
    if (!start && end) return to < now;
    if (start && !end) return from > now;
    return from <= now && now < to;
  }

  // ---- calendar

  /** Whether today lies from so many days before to so many days after a holiday of a type. */
  static isHoliday(type: number, [before, after]: readonly number[] = [0, 0]) {
    const today = dayNumber(TimerUtils.timeFormat(TimerUtils.serverTime, 'yyyyMMdd'));
    return HolidayRefMgr.it.getHolidayRefsByType(type).some(({ date }) => {
      const distance = today - dayNumber(date);
      return -before <= distance && distance <= after;
    });
  }

  /** The Chinese lunar date of a Gregorian one, in words: "八月", "初一". */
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

/** From UTC to the server's wall clock; before the player is known, to the device's. */
function zoneShift(time: number) {
  const zone = gameContext.player()?.vo.serverTimezone;
  return zone === undefined ? -new Date(time).getTimezoneOffset() * Minute : zone * Hour;
}

/** A date whose UTC fields are those of the server's wall clock: the device's calendar, with its summer times, stays out. */
function wallClock(time: number) {
  return new Date(time + zoneShift(time));
}

function deviceClock(time: number) {
  return new Date(time - new Date(time).getTimezoneOffset() * Minute);
}

function withMilliseconds(wall: Date, pattern: string) {
  const fields = dateFields(wall);
  return fillPattern(pattern, { ...fields, S: String(fields.S).padStart(3, '0') });
}

/** The fields of a countdown; one that has ended stands at zero. */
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

/** Days since the epoch of a date written yyyymmdd. */
function dayNumber(date: number | string) {
  const [, year, month, day] = /^(\d{4})(\d\d)(\d\d)/.exec(String(date)) ?? [];
  return Date.UTC(Number(year), Number(month) - 1, Number(day)) / Day;
}
