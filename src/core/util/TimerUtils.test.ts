/*
 * Exercises the date, duration and countdown helpers of `TimerUtils` against a server clock that
 * each test sets by hand. The time under test reaches the helpers through `TimerManager`, while
 * the server's zone and opening time reach them through `gameContext.player`, so both are set up
 * before any helper runs. The first group repeats its tests with the device in four time zones,
 * because results for the server's days must not depend on the device. Clock, player and `TZ` are
 * shared state of the process, which the last hook puts back.
 */
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { clock } from '../../engine';
import { forgetSingles } from '../../framework/single';
import { TimerManager } from '../../framework/TimerManager';
import { loadTables } from '../testing/loadTables';
import { gameContext } from './gameContext';
import { TimerUtils } from './TimerUtils';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/**
 * Read before any hook changes `TZ`, so that the original value can be put back at the end.
 */
const deviceZone = process.env.TZ;
/** Converts a local time of the test's server to milliseconds. The server's time zone is eight hours ahead of UTC. */
const at = (text: string) => Date.parse(`${text}+08:00`);

/**
 * Expectations compare exact milliseconds over several reads of the server time, so time has to
 * stand still from here to the last assertion of a test.
 */
function serverTells(text: string) {
  clock.hold(1000);
  TimerManager.instance.syncTime(at(text));
}

beforeEach(() => {
  forgetSingles();
  // The server opens at 14:30 rather than at midnight, which shows that day numbers follow
  // calendar days and not spans of 24 hours since the opening.
  const vo = { serverTimezone: 8, openServerTime: BigInt(at('2024-03-08T14:30:00')) };
  gameContext.player = () =>
    ({ playerId: 1, nickname: '', level: 1, vipLevel: 0, cumulativeChargeDaily: 0, vo }) as const;
});

afterAll(() => {
  clock.release();
  // Without a player, `zoneShift` falls back to the device's time zone.
  gameContext.player = () => null;
  // Assigning undefined to an entry of `process.env` would store the text "undefined", so a
  // variable that wasn't set has to be deleted.
  if (deviceZone === undefined) delete process.env.TZ;
  else process.env.TZ = deviceZone;
});

// Around the tested dates, daylight saving time begins in London and New York. Apia is thirteen hours ahead of UTC.
describe.each([
  ['Asia/Shanghai', -480],
  ['Europe/London', 0],
  ['America/New_York', 300],
  ['Pacific/Apia', -780],
])('on a device in %s', (zone, winterOffset) => {
  // Nothing resets the zone after each test, so the groups further down run in the last zone of
  // this table when the file runs in order.
  beforeEach(() => {
    process.env.TZ = zone;
  });

  // Guards the other tests of this group: if setting `TZ` had no effect, they would all run in one
  // zone and prove little. Offsets are in minutes and are negative east of UTC.
  it("uses the device's time zone for `Date`", () => {
    expect(new Date(Date.UTC(2024, 0, 15)).getTimezoneOffset()).toBe(winterOffset);
  });

  // Columns: server time, its midnight, weekday, Monday of that week, next Monday, and day number
  // since the opening. For Sunday 10 March, the weekday is 7, so Monday is (1 - 7) days from
  // midnight, which is 4 March, and weekday 8 gives 11 March.
  it.each([
    // The clock of a device in New York skips an hour on this Sunday.
    ['2024-03-10T02:30:00', '2024-03-10T00:00:00', 7, '2024-03-04T00:00:00', '2024-03-11T00:00:00', 3],
    // One second after midnight, on a Monday.
    ['2024-03-11T00:00:01', '2024-03-11T00:00:00', 1, '2024-03-11T00:00:00', '2024-03-18T00:00:00', 4],
    // When it is 09:00 on the server, a device in London sets its clock forward from 01:00 to 02:00.
    ['2024-03-31T09:00:00', '2024-03-31T00:00:00', 7, '2024-03-25T00:00:00', '2024-04-01T00:00:00', 24],
    // Last second of a year.
    ['2024-12-31T23:59:59', '2024-12-31T00:00:00', 2, '2024-12-30T00:00:00', '2025-01-06T00:00:00', 299],
    // Some hours before the server opens, on the same day.
    ['2024-03-08T00:00:00', '2024-03-08T00:00:00', 5, '2024-03-04T00:00:00', '2024-03-11T00:00:00', 1],
  ])("finds days and weeks in the server's time zone at %s", (now, midnight, weekday, monday, nextMonday, openDay) => {
    serverTells(now);
    const { serverTime } = TimerUtils;
    expect({
      midnight: TimerUtils.getNowZeroPoint(),
      weekday: TimerUtils.getNowTimeWeek(serverTime),
      monday: TimerUtils.formatTimeWeekly(serverTime),
      nextMonday: TimerUtils.getNextMondayZeroTime(),
      openDay: TimerUtils.distanceOpenServiceDay(),
      text: TimerUtils.serverTimeYmd,
      read: TimerUtils.getTimeByStr(TimerUtils.serverTimeYmd),
    }).toEqual({
      midnight: at(midnight),
      weekday,
      monday: at(monday),
      nextMonday: at(nextMonday),
      openDay,
      text: now.replace('T', ' '),
      read: at(now),
    });
  });

  // The date is in July so that London is on summer time: the server is then seven hours ahead of
  // it, not eight as in winter.
  it("shifts a time so that the device's `Date` shows the server's local time", () => {
    serverTells('2024-07-01T08:15:00');
    const shifted = new Date(TimerUtils.serverTimeWithTimezone);
    expect([shifted.getDate(), shifted.getHours(), shifted.getMinutes()]).toEqual([1, 8, 15]);
    expect(TimerUtils.getTimezoneOffsetMS()).toBe(TimerUtils.serverTimeWithTimezone - TimerUtils.serverTime);
  });

  it("checks periods and holidays in the server's time zone", async () => {
    // One date is a number and the other a text, since `dayNumber` has to read both.
    await loadTables({
      HolidayRef: [
        { refId: 1, type: 1, date: 20240310 },
        { refId: 2, type: 2, date: '20240401' },
      ],
    });
    serverTells('2024-03-10T00:30:00');
    const open = '2024-03-10 00:00:00';
    const close = '2024-03-10 00:30:00';
    // The end of a period is exclusive: at 00:30:00, a period that closes at 00:30:00 is over. Two
    // empty texts both parse to -1, and no time is at or after -1 and also before it. The second
    // holiday is 22 days ahead, a distance of -22, so 22 days of advance include it and 21 don't.
    expect([
      TimerUtils.checkOverTime(open, close),
      TimerUtils.checkOverTime(open, '2024-03-10 00:30:01'),
      TimerUtils.checkOverTime('', open),
      TimerUtils.checkOverTime(open, ''),
      TimerUtils.checkOverTime('', ''),
      TimerUtils.getTimeByStr2('2024.03.10 00:30:00') === TimerUtils.serverTime,
      TimerUtils.isHoliday(1),
      TimerUtils.isHoliday(2),
      TimerUtils.isHoliday(2, [22, 0]),
      TimerUtils.isHoliday(2, [21, 0]),
    ]).toEqual([false, true, true, false, false, true, true, false, true, false]);
  });
});

describe('days', () => {
  it('are counted from the day on which the server opened', () => {
    serverTells('2024-03-15T04:59:00');
    const { serverTime } = TimerUtils;
    expect(TimerUtils.distanceOpenServiceDay()).toBe(8);
    // Day 8 falls in the second round of seven days, which ends 14 days after the midnight of 8
    // March.
    expect(TimerUtils.pollingDayEndTime()).toBe(at('2024-03-22T00:00:00'));
    // Activity days begin at 05:00, so day 8 starts on 15 March at 05:00, one minute after the
    // time set above.
    expect(TimerUtils.checkActivityOpen(8)).toBe(false);
    expect(TimerUtils.checkActivityOpen(7)).toBe(true);
    expect([TimerUtils.isToday(serverTime + 3 * DAY), TimerUtils.isSameDay(serverTime + 3 * DAY)]).toEqual([
      true,
      false,
    ]);
    expect([TimerUtils.isToday(0), TimerUtils.isToday(at('2024-03-14T23:59:59'))]).toEqual([false, false]);
    expect(TimerUtils.curLunar).toEqual({ monthCn: '二月', dayCn: '初六' });
  });
});

describe('durations', () => {
  // Columns: method, duration, pattern and expected text. An undefined pattern selects the
  // method's default. `leftTime2` and `getLeftTime` take seconds, the others milliseconds. With
  // "mm:ss", 26 hours and 3 minutes become 26 * 60 + 3 = 1563 minutes.
  it.each([
    ['leftTime', 3_725_000, undefined, '01:02:05'],
    ['leftTime', 25 * HOUR, undefined, '1天01:00:00'],
    ['leftTime', 25 * HOUR, 'hh:mm:ss', '25:00:00'],
    // Five days are 120 hours, which need three digits.
    ['leftTime', 5 * DAY, 'hh:mm:ss', '120:00:00'],
    ['leftTime', -300, 'hh:mm:ss', '00:00:00'],
    ['leftTimer', 25 * HOUR + 61_000, undefined, '01 1:01:01'],
    ['leftTime1', 26 * HOUR + 184_000, undefined, '01天02:03:04'],
    ['leftTime1', 26 * HOUR + 184_000, 'hh:mm:ss', '26:03:04'],
    ['leftTime1', 26 * HOUR + 184_000, 'mm:ss', '1563:04'],
    ['leftTime4', DAY, undefined, '01天 0:0:0'],
    ['leftTime2', 0, undefined, '0s'],
    ['leftTime2', 86400 + 5 * 3600, undefined, '1d 05h'],
    ['leftTime2', 3 * 86400, undefined, '3d '],
    ['leftTime2', 309, undefined, '5m 09s'],
    ['leftTime2', 9, undefined, '09s'],
    ['leftTime3', 30_000, undefined, '30秒'],
    ['leftTime3', 1.5 * HOUR, undefined, '1小时'],
    ['leftTime3', 45 * DAY, undefined, '1月'],
    ['getLeftTime', 90061, undefined, '25:01:01'],
  ] as const)('%s formats %s with pattern %s as "%s"', (method, duration, pattern, text) => {
    expect((TimerUtils[method] as (duration: number, pattern?: string) => string)(duration, pattern)).toBe(text);
  });

  it('says how long ago something was', () => {
    serverTells('2024-03-10T12:00:00');
    const ago = (ms: number) => TimerUtils.serverTime - ms;
    // Ten seconds are raised to one minute, 90 minutes are rounded down to one hour, and 40 days
    // are capped at 30.
    expect([10_000, 90 * 60_000, 40 * DAY].map((ms) => TimerUtils.offLineTime(ago(ms)))).toEqual([
      '1分钟前',
      '1小时前',
      '30天前',
    ]);
    const seen = [0, ago(61_000), ago(5 * HOUR), ago(3 * DAY), ago(31 * DAY)];
    // Minutes are rounded up here, so 61 seconds give 2, but hours and days are rounded down. The
    // method can be passed without its class because it doesn't use `this`.
    expect(seen.map(TimerUtils.timerToStringData3)).toEqual(['在线', '2分钟前', '5小时前', '3天前', '一个月前']);
  });

  it('counts down to the next end of a repeating activity if the given end has passed', () => {
    serverTells('2024-03-10T12:00:00');
    expect(TimerUtils.onTickLoopTime(TimerUtils.serverTime + HOUR)).toBe('0天1小时0分');
    // One hour past the end, -1 hour plus one round of seven days leaves 6 days and 23 hours.
    expect(TimerUtils.onTickLoopTime(TimerUtils.serverTime - HOUR)).toBe('6天23小时0分');
    expect(TimerUtils.onTickLoopTime(0)).toBeUndefined();
  });
});

it('replaces a letter in a date pattern only where it first appears', () => {
  // The extra 7 milliseconds make the "S" field visible in the result.
  const time = at('2024-07-05T03:04:09') + 7;
  expect(TimerUtils.format(time, 'yy/M/d h:mm:s.S q MM')).toBe('24/7/5 3:04:9.7 3 MM');
});
