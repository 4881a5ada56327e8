/** Tests the commands with which testers change a running game. */
import { expect, it } from 'vitest';
import { eFnId } from '../src/core/defs/eFnId';
import { OpenMgr } from '../src/model/funcOpen/OpenMgr';
import { GlobalData } from '../src/model/player/GlobalData';
import { game } from '../src/testing/game';
import { orders } from './backend/backend';
import { takeOrders } from './orders';

it('gives an online player a level and items, and unlocks the features of that level', async () => {
  const { player, server } = await game();
  // `orders.player` and `orders.clock` are bound to this server here, so this has to precede any
  // command.
  takeOrders(server);
  // Without an account, the command picks the first player who is online.
  const isTaken = orders.player({ level: 8, items: { 100002: 7000 } });
  await player.wait(20);
  expect([isTaken, GlobalData.player.level, player.owns(100002), OpenMgr.checkOpenId(eFnId.offLine)]).toEqual([
    true,
    8,
    7000,
    true,
  ]);
  // An unknown account is reported as false, whereas a level of 800 raises an exception.
  expect(orders.player({ account: 'nobody', level: 8 })).toBe(false);
  expect(() => orders.player({ level: 800 })).toThrow();
});

it('sets the clock ahead by whole milliseconds, because nobody could log in otherwise', async () => {
  const { server } = await game();
  takeOrders(server);
  const before = server.now();
  // These hours are 299,998.8 milliseconds, which the command rounds to 299,999.
  expect(orders.clock({ hours: 0.083333 })).toBe(true);
  expect(server.now()).toBe(before + 299_999);
});
