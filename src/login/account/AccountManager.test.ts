/** Tests the server list of the login: which servers a player sees, how they are grouped, and which one is selected. */
import { beforeEach, describe, expect, it } from 'vitest';
import { Global } from '../../core/defs/Global';
import { Lang } from '../../core/text/Lang';
import { forgetSingles } from '../../framework/single';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { AccountManager } from './AccountManager';
import { EServerState } from './EServerState';
import type { ServerEntry } from './ServerVO';

const { Repair, Good, Full, Test } = EServerState;

let accounts: AccountManager;

beforeEach(() => {
  forgetSingles();
  Global.isAudit = false;
  // `setServerList` reads both id lists at each call. Ids 9001 and 9002 are visible only while
  // `Global.isAudit` is true, and id 50 needs a character above level 0 there.
  GameConfig.gameAuditServerIds = '9001,9002';
  GameConfig.qiangXianServerIds = '50';
  accounts = AccountManager.ins();
});

/**
 * Lower ids get a higher priority, so server 1 (99) sorts before server 2 (98) unless `more`
 * overrides that.
 */
const server = (id: number, more: Partial<ServerEntry> = {}): ServerEntry => ({
  id,
  name: `server ${id}`,
  address: 'localhost',
  port: 1,
  state: Good,
  priority: 100 - id,
  ...more,
});

const ids = () => accounts.getServerList().map(({ id }) => id);

it.each([
  ['a player', false, [], [1, 2]],
  ['a player with an unused role on an early-access server', false, [{ serverId: 50, level: 0 }], [1, 2]],
  ['a player with a used role on an early-access server', false, [{ serverId: 50, level: 1 }], [1, 2, 50]],
  ['a reviewer', true, [], [9001]],
])('shows %s the right servers', (_, isAudit, players, expected) => {
  Global.isAudit = isAudit;
  // The filter runs once, inside `setServerList`, so characters set afterwards wouldn't reveal
  // server 50.
  accounts.setPlayerNameUrlResult({ content: { players } });
  accounts.setServerList([server(50), server(2), server(9001), server(1)]);
  expect(ids()).toEqual(expected);
});

it("shows the player's own servers first, then the recommended ones, then the areas in the order of their servers", () => {
  accounts.setServerList([
    server(3, { area: 'west' }),
    server(1, { area: 'east' }),
    server(2),
    server(4, { commend: 1 }),
  ]);
  // The list is sorted by priority, so index 1 is server 2. The flag has to be set before the
  // grouping, which reads it.
  accounts.getServerList()[1].mainServer = true;
  accounts.transformationServerVO();
  const groups = accounts.getServerName().map((name) => [name, accounts.getVerServerList(name).map(({ id }) => id)]);
  // Servers 2 and 4 appear twice, because a server in one of the first two groups also stays in
  // its area. Server 1 opens "east", 2 opens `Lang.p67`, 3 opens "west", and 4 joins the group of
  // 2.
  expect(groups).toEqual([
    [Lang.p2, [2]],
    [Lang.p3, [4]],
    ['east', [1]],
    [Lang.p67, [2, 4]],
    ['west', [3]],
  ]);
});

describe('the selected server', () => {
  // Among recommended servers the last in priority order wins, hence 3 and not 2. A `serverId` of
  // 0 never matches a server, so those rows go straight to the fallbacks.
  it.each([
    ['is the server of the last login', [server(1), server(2)], 2, 2],
    [
      'is a recommended one if that server is gone',
      [server(1), server(2, { commend: 1 }), server(3, { commend: 1 })],
      7,
      3,
    ],
    ['is an open one if none is recommended', [server(1, { state: Repair }), server(2, { state: Full })], 0, 2],
    [
      'is a test server if the player is a tester',
      [server(1, { state: Test }), server(2, { state: Test, isWhiteList: true })],
      0,
      2,
    ],
    ['is the first one if all are closed', [server(1, { state: Repair }), server(2, { state: Repair })], 0, 1],
    ['is missing if the list is empty', [], 1, undefined],
  ])('%s', (_, servers, serverId, expected) => {
    accounts.setPlayerNameUrlResult({ content: { players: [{ serverId, level: 1 }] } });
    accounts.setServerList(servers);
    expect(accounts.getLastLoginServer()?.id).toBe(expected);
  });
});

it('returns server names in different styles, also for unknown servers', () => {
  accounts.setServerList([server(7, { name: '' }), server(8)]);
  const names = [1, 2, 3, 4].map((style) => accounts.getServerNameById('8', style));
  expect(names).toEqual(['[S8]', '[server 8]', '[S8]server 8', 'server 8']);
  // An unknown id ignores the style and gets the placeholder built from the id and `Lang.x32`.
  expect([accounts.getServerNameById(7, 2), accounts.getServerNameById(12, 2)]).toEqual(['[S7]', '[S12服]']);
});

it('finds the server into which another one was merged, even if the data leads in a circle', () => {
  // Server 1 leads through 2 to 3, which isn't listed, so the search stops with id 3. Server 4
  // names itself as its parent, and only the step limit ends that loop.
  accounts.setServerList([server(1, { pid: 2 }), server(2, { pid: 3 }), server(4, { pid: 4 })]);
  const parentOf = (id: number) => {
    // Id 9 isn't listed, so no server is chosen and the result is 0.
    accounts.setLoginServer(accounts.getServerById(id) ?? null);
    return accounts.getParentServerId();
  };
  expect([1, 4, 9].map(parentOf)).toEqual([3, 4, 0]);
});
