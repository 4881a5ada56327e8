/** Tests with the real client how the server takes costs from players and gives them rewards. */
import { expect, it, vi } from 'vitest';
import { eFnId } from '../../src/core/defs/eFnId';
import { eItem } from '../../src/core/defs/eItem';
import { OpenMgr } from '../../src/model/funcOpen/OpenMgr';
import { GlobalData } from '../../src/model/player/GlobalData';
import type { ShopItemRef } from '../../src/model/shop/ShopItemRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { game } from '../../src/testing/game';
import { table } from '../tables';
import { joined } from './allFeatures';

it('takes all items of a price, or none of them if the player has too few of one', async () => {
  const { player, server } = await game();
  const [diamonds, tickets] = [eItem.DIAMONDS, 200118].map(player.owns);
  server.answer(CmdCode.ItemSale, ({ itemRefId = 0, saleCount }, call) => {
    // The use and the gift come before the cost, so a refused cost also has to cancel what the
    // same request did earlier. That is why the test expects 0 of item 200012 afterwards.
    call.use('sale', 1);
    call.give('1_200012_1');
    // For item 200118 and a `saleCount` of 2, this asks for 200 diamonds and 4 tickets. `take`
    // compares every total with the bag before it removes anything, so the diamonds stay too.
    call.take(`1_100002_100,1_${itemRefId}_2`, saleCount);
    return {};
  });
  // The price is two tickets, and `saleCount` doubles it. The player has only three tickets.
  await expect(SocketClient.it.send(CmdCode.ItemSale, { itemRefId: 200118, saleCount: 2 })).rejects.toBe(102);
  await player.wait(20);
  expect([player.tip(), ...[eItem.DIAMONDS, 200118, 200012].map(player.owns)]).toEqual([
    '招募令不足',
    diamonds,
    tickets,
    0,
  ]);
  // The same price in item 200011 is 4 pieces, which the player can pay: 5 - 4 leaves 1.
  await SocketClient.it.send(CmdCode.ItemSale, { itemRefId: 200011, saleCount: 2 });
  expect([eItem.DIAMONDS, 200011].map(player.owns)).toEqual([diamonds - 200, 1]);
});

it('draws items from reward groups by weight', async () => {
  const { player, server } = await game();
  const ning = player.record;
  // One value for each of the three draws. Queued after `game()`, so that starting the game can't
  // use them up.
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.59).mockReturnValueOnce(0.61).mockReturnValueOnce(0.96);
  const given = server.give(ning, '2_1_3').map(({ itemRefId, count }) => [itemRefId, count]);
  expect(given).toEqual([
    [200011, 2n],
    [200118, 1n],
    [eItem.DIAMONDS, 100n],
  ]);
  await player.wait(20);
  // The player starts with 5 and 3 of these, and the draws add 2 and 1.
  expect([200011, 200118].map(player.owns)).toEqual([7, 4]);
});

it('raises the level of players who get renown, sends the new level before the level-up message, and unlocks features', async () => {
  const { player, server } = await game();
  const heard: unknown[] = [];
  // Also records the level that the client holds when the message arrives, which shows the order
  // of the two updates.
  SocketClient.it.on(CmdCode.LevelUpBc, heard, ({ oldLevel, newLevel }) =>
    heard.push(oldLevel, newLevel, GlobalData.player.level),
  );
  const ning = player.record;
  server.give(ning, [[eItem.RENOWN, 99]]);
  await player.wait(20);
  expect(heard).toEqual([]);
  // Together with the first 99 this makes 550 renown, enough to go from level 1 to 3 with a single
  // message.
  server.give(ning, [[eItem.RENOWN, 451]]);
  await player.wait(20);
  expect(heard).toEqual([1, 3, 3]);
  expect(OpenMgr.checkOpenId(eFnId.offLine)).toBe(true);
});

it('can check every condition that unlocks items in the item shop', () => {
  const locks = new Set(table<ShopItemRef>('ShopItemRef').map(({ purchaseAuthority }) => purchaseAuthority));
  // Comparing lists instead of a count makes a failure name the conditions that no feature
  // handles.
  expect([...locks].filter((kind) => !joined.unlocks[kind])).toEqual([]);
});
