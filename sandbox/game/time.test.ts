/**
 * Tests what happens at certain times: every hour, at midnight, and at deadlines. The tests can set the clock ahead.
 */
import { existsSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { beforeEach, expect, it } from 'vitest';
import { Hour, Minute, Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { game } from '../../src/testing/game';
import { addFeature } from './allFeatures';
import { error } from './GameError';
import { GameServer } from './GameServer';
import { BAD_REQUEST } from './refusals';

/**
 * Milliseconds that a test waits after setting the server's clock ahead, before it compares the
 * client's clock with it.
 */
const HEARTBEAT = 30_000;
/** Noon in the server's time zone, when each test begins. */
const NOON = Date.UTC(2026, 2, 5, 4);

/** Events that have happened, each with the hours since the test began. */
let log: string[] = [];
/**
 * Reads the server's clock while the event runs, so the log shows the time at which the event
 * believes it happens. With two decimals, a minute becomes 0.02.
 */
const write = (server: GameServer, text: string) => log.push(`${((server.now() - NOON) / Hour).toFixed(2)} ${text}`);

addFeature('almanac', {
  refills: { [eItem.BiTong]: { minutes: 10, most: () => 5 } },
  // Logs just the hours 0, 6, 12 and 18, so the expected lists leave out those between.
  hourly: (server, hour) => hour % 6 === 0 && write(server, `${hour} o'clock`),
  daily: (server, { openId, nickname }) => openId && write(server, `a new day for ${nickname}`),
  due: {
    ends(server, player, name) {
      write(server, `${name} ends for ${player?.nickname ?? 'all'}`);
      // Plans an event from inside another one. The clock reads 0.50 here, which puts the crumb at
      // 0.75, even if the clock is being set far past both.
      if (name === 'bread') server.later(server.now() + Hour / 4, 'almanac.ends', player, 'crumb');
    },
  },
});

beforeEach(() => {
  log = [];
});

it('runs the events of midnight before a payment that arrives at midnight', () => {
  let now = NOON;
  const server = new GameServer({ now: () => now });
  // Nothing calls the server during these 12 hours, so `atOnce` has to make up for 18 and 0
  // o'clock before it runs its own action.
  now += 12 * Hour;
  server.atOnce(() => write(server, 'a payment'));
  expect(log).toEqual(["6.00 18 o'clock", "12.00 0 o'clock", '12.00 a payment']);
});

it('runs all events in order and at their time, however far the clock is set ahead', async () => {
  const { player, server } = await game();
  const ning = player.record;
  const hours: number[] = [];
  SocketClient.it.on(CmdCode.HourRefreshBc, hours, ({ hour }) => hours.push(hour));
  ning.nickname = '宁宁';
  // Planned in the reverse of the order in which they are due. The fair falls due exactly at
  // midnight and comes before the hourly and daily events of that moment.
  server.later(NOON + 13 * Hour, 'almanac.ends', ning, 'late wine');
  server.later(NOON + 12 * Hour, 'almanac.ends', null, 'the fair');
  server.later(NOON + Hour / 2, 'almanac.ends', ning, 'bread');
  server.ahead(13.5 * Hour);
  expect(log).toEqual([
    '0.50 bread ends for 宁宁',
    '0.75 crumb ends for 宁宁',
    "6.00 18 o'clock",
    '12.00 the fair ends for all',
    "12.00 0 o'clock",
    '12.00 a new day for 宁宁',
    '13.00 late wine ends for 宁宁',
  ]);
  await player.wait(HEARTBEAT);
  // One message for each hour from 13 o'clock to 1 o'clock.
  expect([hours.length, hours.at(-1)]).toEqual([13, 1]);
  expect(Math.abs(TimerUtils.serverTime - server.now())).toBeLessThan(1000);
});

it('runs a planned event as soon as its time has come', async () => {
  const { player, server } = await game();
  server.later(server.now() + Minute, 'almanac.ends', null, 'tea');
  await player.wait(Minute - 100);
  expect(log).toEqual([]);
  await player.wait(200);
  expect(log).toEqual(['0.02 tea ends for all']);
});

it('runs events that fell due while the server was off', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');
  const before = new GameServer({ file, now: () => NOON });
  before.later(NOON + Hour, 'almanac.ends', before.newPlayer('ning'), 'soup');
  // Waits until the world is on disk, because the second server learns of the player and the soup
  // from this file.
  await expect.poll(() => existsSync(file)).toBe(true);
  new GameServer({ file, now: () => NOON + 7 * Hour }).catchUp();
  expect(log).toEqual(['1.00 soup ends for 掌柜10001', "6.00 18 o'clock"]);
});

it('lets everybody log in although an older server has saved times with a fraction of a millisecond', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');
  const before = new GameServer({ file, now: () => NOON });
  // Leaves the clock at a fraction. The next server has to round it up to 299,999, as rounding
  // down would go back in time. `BigInt`, with which records such as `outputRecord` send times,
  // throws on a fraction.
  before.ahead(299_998.8);
  const time = before.now();
  before.world.add('ning', time, { lastSeenTime: time, features: { funcOpen: { 101: time } } });
  before.world.keep();
  const after = new GameServer({ file, now: () => NOON });
  const ning = await after.join('ning');
  await ning.ask(CmdCode.FuncOpenList);
  await after.join('a new player');
  expect(after.now()).toBe(NOON + 299_999);
});

it('never goes back in time, and follows the clock of the machine again once that is right', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'world-')), 'world.json');
  let now = NOON;
  const server = new GameServer({ file, now: () => now });
  const after = (server: GameServer, ms: number) => {
    now += ms;
    return (server.now() - NOON) / Minute;
  };
  // The machine's clock goes to -300, -299.5 and 0.5 minutes. The server stays at 0, counts on by
  // itself to 0.5, and then agrees with the machine, so the last step adds nothing.
  expect([after(server, -5 * Hour), after(server, Minute / 2), after(server, 5 * Hour)]).toEqual([0, 0.5, 0.5]);
  await server.join('ning');
  now -= 7 * Hour;
  const restarted = new GameServer({ file, now: () => now });
  // The machine's clock reads -419 and then 61 minutes. The restarted server goes on from 0.5 to 1
  // and then joins the machine; adding the 8 hours to its own time would give 481.
  expect([after(restarted, Minute / 2), after(restarted, 8 * Hour)]).toEqual([1, 61]);
});

it("doesn't get ahead of the machine's clock if that goes back and forth by seconds", () => {
  let now = NOON;
  const server = new GameServer({ now: () => now });
  const shown: number[] = [];
  for (let count = 0; count < 3; count++) {
    // The machine's clock reads -50, -10, 10, -40, 0, 20, -30, 10 and 30 seconds. The server shows
    // the highest reading since the start at 0, so it stands still during small setbacks, unlike
    // after a setback of hours, when it counts on.
    for (const step of [-50, 40, 20]) {
      now += step * Second;
      shown.push((server.now() - NOON) / Second);
    }
  }
  expect(shown).toEqual([0, 0, 10, 10, 10, 20, 20, 20, 30]);
});

it('skips most hours if the clock leaps by years, but runs planned events at their time', () => {
  let now = NOON;
  const server = new GameServer({ now: () => now });
  const years = 365 * 24 * Hour;
  server.later(NOON + 2 * years, 'almanac.ends', null, 'a war');
  now += 10 * years;
  server.catchUp();
  // Ten years contain 3,650 midnights, of which 84 are run. The planned war still gets its exact
  // time.
  expect(log.filter((line) => line.endsWith(" 0 o'clock"))).toHaveLength(84);
  expect(log).toContain(`${((2 * years) / Hour).toFixed(2)} a war ends for all`);
  expect(log.at(-1)).toBe(`${((10 * years) / Hour).toFixed(2)} 12 o'clock`);
});

it('refills items such as stamina one by one, up to their limit', async () => {
  const { player, server } = await game();
  const ning = player.record;
  const pencils = () => player.owns(eItem.BiTong);
  const start = server.now();
  server.take(ning, [[eItem.BiTong, 1]]);
  await player.wait(4 * Minute);
  server.take(ning, [[eItem.BiTong, 1]]);
  const { countInfos } = await SocketClient.it.send(CmdCode.VipModuleChallengeCountList);
  const info = countInfos.find(({ itemRefId }) => itemRefId === eItem.BiTong);
  // Spending the second item after 4 minutes doesn't restart the timer, or this would be 14
  // minutes. After 11 minutes, one of the two spent items is back: 5 - 2 + 1 = 4.
  expect(Number(info?.nextRestoreTime)).toBe(start + 10 * Minute);
  await player.wait(7 * Minute);
  expect(pencils()).toBe(4);
  await player.wait(Hour);
  expect(pencils()).toBe(5);
});

it('does not start the refill timer of an item if the request that spent the item was refused', async () => {
  const { player, server } = await game();
  server.answer(CmdCode.HeartBeat, (_, call) => {
    call.take([[eItem.BiTong, 1]]);
    throw error(BAD_REQUEST);
  });
  await expect(SocketClient.it.send(CmdCode.HeartBeat)).rejects.toBeTruthy();
  server.answer(CmdCode.HeartBeat, null);
  await player.wait(6 * Minute);
  server.take(player.record, [[eItem.BiTong, 1]]);
  await player.wait(5 * Minute);
  // It is 11 minutes since the refused request but 5 since the item was really spent. A timer left
  // over from the refusal would have refilled it by now.
  expect(player.owns(eItem.BiTong)).toBe(4);
  await player.wait(6 * Minute);
  expect(player.owns(eItem.BiTong)).toBe(5);
});

it("restarts the refill timer of an item when a new player level raises the item's limit", async () => {
  const { player, server } = await game();
  const energy = () => player.owns(eItem.EDGE);
  const before = energy();
  await player.wait(Hour);
  expect(energy()).toBe(before);
  server.give(player.record, [[eItem.RENOWN, 10_000]]);
  await player.wait(21 * Minute);
  // Just one refill, because the hour spent at the old limit doesn't count.
  expect(energy()).toBe(before + 1);
});

// Noon is on a Thursday: 12 hours are left of that day, three more days of the week, which ends on
// Sunday, and 26 more of the month.
it.each([
  ['day', 12],
  ['week', 12 + 3 * 24],
  ['month', 12 + 26 * 24],
] as const)('counts limited actions from 0 again after each %s', async (period, hoursLeft) => {
  const { player, server } = await game();
  const ning = player.record;
  const { used, use } = { used: () => server.used(ning, 'tea', period), use: () => server.use(ning, 'tea', 2, period) };
  expect([use(), use(), used()]).toEqual([1, 2, 2]);
  expect(use).toThrow('104');
  server.ahead(hoursLeft * Hour - Minute);
  expect(used()).toBe(2);
  server.ahead(Minute);
  expect(used()).toBe(0);
});

it('shows the notices at the first login of each day, except on the first day', async () => {
  let now = NOON;
  const server = new GameServer({ now: () => now });
  const other = await server.join('reader');
  const brings = async (hours: number) => {
    now += hours * Hour;
    const { player } = await other.ask(CmdCode.PlayerReg, { clientVO: { openId: 'reader' } });
    return player?.activityNoticeSwitch;
  };
  // These logins are at 13:00 on the first day, and at 13:00 and 14:00 on the second.
  expect([await brings(1), await brings(24), await brings(1)]).toEqual([false, true, false]);
});

it('pays offline income at login, for as many hours as the merchant rank allows', async () => {
  let now = NOON;
  const server = new GameServer({ now: () => now });
  const other = await server.join('merchant');
  const her = server.world.byId(other.id)!;
  const earns = async (hours: number) => {
    const before = her.items[eItem.DOLLAR];
    now += hours * Hour;
    await other.ask(CmdCode.PlayerReg, { clientVO: { openId: 'merchant' } });
    // Converts the coins back to hours, as `income` is an amount per minute. Five hours away pay
    // for two.
    return (her.items[eItem.DOLLAR] - before) / server.income(her) / 60;
  };
  expect([await earns(1), await earns(5)]).toEqual([1, 2]);
});
