/** Tests that the main city opens even if data tables, timed activities or replies contain bad data. */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../sandbox/game/GameServer';
import { tables } from '../../sandbox/tables';
import { RefLoader } from '../core/config/RefLoader';
import { Lang } from '../core/text/Lang';
import { collectReports } from '../engine/testing/reports';
import { AppFacade } from '../framework/AppFacade';
import { MainCityView } from '../game/view/mainCity/MainCityView';
import { GuideNewRefMgr } from '../guide/GuideNewRefMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../model/activity/DynamicActivityProxy';
import { GlobalData } from '../model/player/GlobalData';
import { GameMgr } from '../model/session/GameMgr';
import { LoadManager } from '../runtime/assets/LoadManager';
import { CmdCode } from '../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../runtime/net/protocol/enums';
import { game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';

const { OneYuanBuyActivity } = CmdEnumActivityType;
/**
 * The largest signed 32-bit integer, 2147483647.
 */
const MANY = 2 ** 31 - 1;
/** Level at which most features are open. */
const LEVEL = 30;
/**
 * Number of tables emptied per login. A failure therefore names a group of up to six tables, not a
 * single one.
 */
const TOGETHER = 6;

/**
 * Created once in `beforeAll` and passed to the later `game` calls. `player`, in contrast, is
 * replaced by each test, and `arrive` and `takeReplies` act on the current one.
 */
let server: GameServer;
let player: TestPlayer;
/** Names of the data tables that the client reads until the main city is open. The test empties only these. */
const read = new Set<string>();

beforeAll(async () => {
  const { get } = RefLoader.prototype;
  // A `function` rather than an arrow function, so that `this` is the loader on which `get` was
  // called.
  RefLoader.prototype.get = function (table: string) {
    read.add(table);
    return get.call(this, table) as any;
  };
  // The recording wrapper must be in place before this login and stay until `arrive` is done,
  // because tables are read in both phases. Restoring `get` afterwards keeps the tests from adding
  // names to `read`.
  ({ server, player } = await game({ player: { level: LEVEL } }));
  await arrive();
  RefLoader.prototype.get = get;
});

// `void` drops the result, because Vitest would treat a function returned by this hook as cleanup.
beforeEach(() => void collectReports());

/** Opens the main city as if all files had loaded. Returns true if the main city is visible. */
async function arrive() {
  Object.assign(LoadManager.ins(), { _isLoaded: true, _isRequestEnd: true });
  GameMgr.it.openGameView();
  await player.wait(300);
  // A missing mediator, view or parent ends the chain with `undefined`, so a view that exists but
  // isn't attached to anything counts as not visible.
  return !!ViewMgr.it.getMediator('MainCityView')?.getViewComponent()?.parent;
}

it('opens the main city if any data table is empty', async () => {
  const lost: string[] = [];
  const names = Object.keys(tables).filter((name) => read.has(name));
  // Empties several data tables at once, because each login takes time.
  for (let index = 0; index < names.length; index += TOGETHER) {
    // The last group may be smaller: 20 names give groups of 6, 6, 6 and 2.
    const some = names.slice(index, index + TOGETHER);
    ({ player } = await game({ server, tables: Object.fromEntries(some.map((name) => [name, []])) }));
    // Goes on after a failure, so that the final check lists all groups that break the main city.
    if (!(await arrive())) lost.push(some.join());
  }
  // The size check keeps the test from passing without testing anything: if no reads were
  // recorded, the loop wouldn't run and `lost` would stay empty.
  expect([lost, read.size > 50]).toEqual([[], true]);
});

it('opens the main city if every data table has an empty row', async () => {
  // The empty row comes first and the real rows follow it, so code that reads the first row or
  // indexes rows by a field meets it.
  const broken = Object.entries(tables).map(([table, rows]) => [table, [{}, ...rows]]);
  ({ player } = await game({ server, tables: Object.fromEntries(broken) }));
  expect(await arrive()).toBe(true);
});

it.each([
  ['unreadable data tables', () => '{'],
  ['empty data tables', (files: string) => changeTables(files, () => [])],
  ['data rows without fields', (files: string) => changeTables(files, (rows) => rows.map(() => ({})))],
])('opens the main city if all timed activities have %s', async (_, change) => {
  ({ player } = await game({ server }));
  // `change` runs for each startup reply, and replies without activities have no such list, hence
  // the `?? []`.
  await takeReplies(({ dynamicActivityInfo: activities }) => {
    for (const activity of activities ?? []) activity.extJsons = change(activity.extJsons);
  });
  // The second value makes the test fail too if the client copes with the bad data by dropping the
  // activity.
  expect([await arrive(), DynamicActivityProxy.re.activityIsOpen(OneYuanBuyActivity)]).toEqual([true, true]);
});

/**
 * The text is JSON within JSON: an object whose values are themselves JSON texts of row arrays.
 * Both levels are parsed and written again, so a table `a` with the text `[{"x":1}]` becomes `[]`
 * if `change` returns no rows. A missing or empty text counts as no tables.
 */
function changeTables(files: string, change: (rows: object[]) => object[]) {
  const tables = Object.entries<string>(JSON.parse(files || '{}'));
  return JSON.stringify(
    Object.fromEntries(tables.map(([name, rows]) => [name, JSON.stringify(change(JSON.parse(rows)))])),
  );
}

it.each([MANY, -1])('opens the main city if all numbers in the replies are %i', async (absurd) => {
  ({ player } = await game({ server }));
  await takeReplies((reply) => setNumbers(reply, absurd));
  const numbers = ['vipLevel', 'accCharge', 'identityRefId', 'level'];
  // A push from the server doesn't pass through the handlers that `takeReplies` wraps, so the
  // absurd values are written into it directly.
  server.push(player.id, CmdCode.PlayerBc, { attr: numbers.map((key) => ({ key, type: 'int', intValue: absurd })) });
  expect(await arrive()).toBe(true);
  // Time passes and another screen opens, to show that the client still works after the main city
  // has appeared.
  await player.wait(2000);
  await player.open('BagView');
  expect(player.screen).toBe('BagView');
});

/**
 * Sets all numbers in a reply to `absurd`, except ids and types: the client would ignore a record with an unknown id.
 */
function setNumbers(record: any, absurd: number) {
  // Changes the record in place. With -1, a record with `talentRefId` 5 and `level` 3 keeps the 5
  // and gets the level -1. A bigint stays a bigint, because mixing the two types in arithmetic
  // would throw an error.
  for (const [name, value] of Object.entries(record)) {
    // Also true for arrays, whose entries are visited by index. `null` isn't an `Object` and stays
    // as it is.
    if (value instanceof Object) setNumbers(value, absurd);
    else if (/id$|type$/i.test(name)) continue;
    else if (typeof value === 'number') record[name] = absurd;
    else if (typeof value === 'bigint') record[name] = BigInt(absurd);
  }
}

it('opens the screens for talents (staff members) if one is missing in the data tables', async () => {
  ({ player } = await game({ server }));
  // The copy differs from the first talent only in its `talentRefId`, so the other fields stay
  // plausible and only the lookup in the tables can fail.
  await takeReplies(({ talentInfo: talents }) => {
    if (talents) talents.push({ ...talents[0], talentRefId: 999_999 });
  });
  expect(await arrive()).toBe(true);
  for (const screen of ['MainlineChapterView', 'ClimbingMainView', 'BargainMainView', 'TalentInfoView']) {
    await player.open(screen);
    expect(player.screen).toBe(screen);
  }
});

it('opens the main city if the new-player guide fails', async () => {
  ({ player } = await game({ server, account: 'newcomer' }));
  const failing = vi.spyOn(GuideNewRefMgr.it, 'init').mockImplementation(() => {
    throw new Error('no guide');
  });
  expect(await arrive()).toBe(true);
  // Without this, the next test would start with the failing guide as well.
  failing.mockRestore();
});

it('returns to the login if the main city itself fails', async () => {
  ({ player } = await game({ server }));
  const broken = vi.spyOn(MainCityView.prototype, 'init').mockImplementation(() => {
    throw new Error('no city');
  });
  // The order matters: `arrive` runs first, and only then is the text of the resulting message
  // read.
  expect([await arrive(), player.text('htmlContent')]).toEqual([false, Lang.a116]);
  broken.mockRestore();
  await player.tap('btnConfirm');
  expect([player.screen, GlobalData.isPlayer]).toEqual(['', false]);
});

/** Logs in again, and changes all startup replies before the client handles them. */
async function takeReplies(change: (reply: any) => void) {
  // The player leaves first, because the handlers must be wrapped before `enter` sends the startup
  // requests.
  await player.leave();
  for (const proxy of AppFacade.it.model.proxyMap.values()) {
    // A proxy may return nothing, one request or a list. `flat` turns all three into a list.
    const requests = [proxy.getInitReqFns() ?? []].flat();
    proxy.getInitReqFns = () =>
      requests.map(({ fn, ...request }) => ({
        ...request,
        // `change` edits the reply in place, then the original handler gets the same object and
        // its result is passed on.
        fn: (reply) => {
          change(reply);
          return fn(reply);
        },
      }));
  }
  await player.enter('tester');
}
