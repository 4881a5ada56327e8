/** Tests the simulated players (`Neighbours`), and `OtherPlayer`, the second player that tests can log in. */
import { beforeEach, expect, it } from 'vitest';
import type { RoleNameRef } from '../../src/core/config/RoleNameRefMgr';
import { Day } from '../../src/core/defs/Constants';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { table } from '../tables';
import { addFeature } from './allFeatures';
import { describePlayer } from './describePlayer';
import { GameServer } from './GameServer';

let server: GameServer;
// The list `said` below isn't reset with the server, so the exact comparison with it holds only
// while a single test acts in the feature 'square'.
beforeEach(() => {
  server = new GameServer();
});

const said: unknown[] = [];
addFeature('square', {
  neighbours(server, player, { places }) {
    const [guest] = server.neighbours.guests();
    // Returning false means that there was nothing to do, and `act` passes this result on to the
    // test.
    if (!guest || !places.includes('chat')) return false;
    said.push([player.nickname, guest.openId]);
    return true;
  },
});

it('finds simulated players by id and by name, and gives real players ids from another range', async () => {
  const { world } = server;
  const guest = world.byId(112)!;
  expect(describePlayer(server, guest)).toMatchObject({ nickname: '阮青秤', level: 13, identityRefId: 4, serverId: 2 });
  expect(world.byName('盛一篮')?.playerId).toBe(101);
  expect((await server.join('ning')).id).toBe(10_001);
});

it('lets simulated players contact only players who are online and above the first level', async () => {
  await server.join('newcomer');
  // The newcomer is online, but `guests()` requires level 2, so the feature finds no guest and
  // returns false.
  expect(server.neighbours.act(101, 'square')).toBe(false);
  await server.join('ning', { level: 2 });
  // Now ning is a guest. Player 106 still gets false because 'chat' isn't among their places,
  // while 101 has it and speaks.
  expect([server.neighbours.act(106, 'square'), server.neighbours.act(101, 'square')]).toEqual([false, true]);
  expect(said).toEqual([['盛一篮', 'ning']]);
});

it('sends each mail of a simulated player only once, and at most one a day', async () => {
  const ning = await server.join('ning', { level: 2 });
  const write = () => server.neighbours.act(108, 'letters');
  // The second call on the same day fails. One day later the other mail goes out, and on the third
  // day none is left, which gives true, false, true, false.
  const written = [write(), write()];
  server.ahead(Day);
  written.push(write());
  server.ahead(Day);
  written.push(write());
  expect(written).toEqual([true, false, true, false]);
  // Any reply would do here. The client files pushes, including those attached to a reply, before
  // it resolves the request, so `heard` can then see both mails.
  await ning.ask(CmdCode.HeartBeat);
  expect(ning.heard(CmdCode.EmailAddBc).map(({ email }) => email?.title)).toEqual(['冒昧写信给您', '檐下听来的曲子']);
});

it('fills leaderboards with the same simulated players each time, all with different names', () => {
  const names = () => server.neighbours.strangers(100).map(({ nickname }) => nickname);
  const first = names();
  // The second call finds the players that the first one stored in the world, by their ids. The
  // set would be smaller than 100 if two of them shared a name.
  expect([names(), new Set(first).size, server.world.byName(first[99])?.nickname]).toEqual([first, 100, first[99]]);
});

it('gives simulated players only a few of the names that the game suggests to real players', () => {
  const town = new Set(server.neighbours.strangers(100).map(({ nickname }) => nickname));
  const rows = table<RoleNameRef>('RoleNameRef');
  // Combines each family name with the given names of all rows, not only its own; rows without a
  // family name add nothing.
  const all = rows.flatMap(({ xing }) => (xing ? rows.map(({ ming }) => xing + ming) : []));
  expect(all.filter((name) => town.has(name)).length / all.length).toBeLessThan(0.05);
});

it('lets a second player send requests, and get pushes and error replies', async () => {
  const friend = await server.join('friend');
  const player = server.world.byId(friend.id)!;
  server.give(player, '1_100002_7');
  await friend.ask(CmdCode.ItemList);
  const [told] = friend.heard(CmdCode.ItemBc);
  // The push carries the number that the player now owns, not the number just given.
  expect(told.itemList.map(({ count }) => count)).toEqual([507n]);
  // A reply whose `result` is false makes `ask` throw, so the refusal arrives as a rejected
  // promise with the server's error code.
  await expect(friend.ask(CmdCode.ItemUse, { itemRefId: 200001, useCount: 1 })).rejects.toMatchObject({ code: 103 });
});
