/** Tests `tally.ts`, which counts players' actions and saves values such as their power. */
import { expect, it } from 'vitest';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { addFeature } from './allFeatures';
import { GameServer } from './GameServer';

it('counts spent items and shop levels, in total and for each item or shop', () => {
  const heard: unknown[] = [];
  addFeature('chronicle', {
    // Spending is reported here too, so the filter keeps only the two kinds that the test
    // compares.
    onCount: (_server, { openId }, kind, amount, detail) =>
      openId && ['level', 'shopLevel'].includes(kind) && heard.push([kind, amount, detail]),
  });
  const server = new GameServer();
  const ning = server.newPlayer('ning');
  server.figure(ning, 'shopLevel', 3, 1);
  server.figure(ning, 'shopLevel', 2, 2);
  // Repeating a value adds nothing, so `heard` gets no entry for this call.
  server.figure(ning, 'shopLevel', 2, 2);
  // Shop 1 rises from 3 to 5, so only the difference of 2 counts, and the total becomes 3 + 2 + 2
  // = 7.
  server.figure(ning, 'shopLevel', 5, 1);
  server.take(ning, '1_100002_30');
  server.take(ning, '1_100002_20,1_200118_1');
  expect([server.sum(ning, 'shopLevel'), server.sum(ning, 'shopLevel', 1)]).toEqual([7, 5]);
  // Nobody spent item 7, so its missing key reads as 0.
  expect([server.sum(ning, 'spend', 100002), server.sum(ning, 'spend', 7)]).toEqual([50, 0]);
  expect(heard).toEqual([
    ['level', 1, undefined],
    ['shopLevel', 3, 1],
    ['shopLevel', 2, 2],
    ['shopLevel', 2, 1],
  ]);
});

it('counts the battle team of an old account that has no such count yet', async () => {
  const server = new GameServer();
  const ning = await server.join('ning');
  const her = server.world.byOpenId('ning')!;
  // Until something restores this key, `sum` returns 0 for it.
  delete her.features.tally.onBattle;
  await ning.ask(CmdCode.HeartBeat);
  // Only the first of the four starting talents is in the battle team.
  expect(server.sum(her, 'onBattle')).toBe(1);
});
