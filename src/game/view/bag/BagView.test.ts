/** Tests the bag (行囊): its tabs, its items, and combining items. */
import { expect, it } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import type { List } from '../../../engine';
import type { ItemVO } from '../../../model/item/ItemVO';
import { game } from '../../../testing/game';

/**
 * Plays through the bag with a simulated player and server, and checks what the screens show and
 * what the player owns. The waits give changes from the server time to reach the lists and badges
 * before the next check. The two constants are the item IDs that the tests look for or hand out.
 */
const [CHEST, MAP] = [200901, 200906];

it('opens the bag from the city, and removes an item when the player has used it up', async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  await player.tap('btnBag');
  // Reads the list's data rather than its drawn cells, so items that are scrolled out of sight
  // count too.
  const ids = () => player.find<List>('listItem').array.map(({ itemRefId }: ItemVO) => itemRefId);
  expect([player.screen, ids().includes(eItem.DOLLAR), ids().includes(MAP)]).toEqual(['BagView', false, true]);
  server.take(player.record, [[MAP, 5]]);
  await player.wait(100);
  expect(ids().includes(MAP)).toBe(false);
  expect(MainCityTab.Bag).toBe(3);
});

it("removes the badge of the tab with recipes when the player can't combine any more items", async () => {
  // Argument 2 opens the tab with recipes, whose button is named BagViewItem2.
  const { player } = await game({ open: 'BagView', args: 2 });
  const rows = () => player.find<List>('listCompose').array.map(({ refId }) => refId);
  const before = [rows(), player.hasBadge('BagViewItem2')];
  await player.tap('btnCompose', { row: 0 });
  await player.tap('btnCompose');
  await player.close();
  await player.close();
  await player.wait(1000);
  // Recipe 2 comes first while it is the one with enough items. Once those are used up, no recipe
  // has an advantage and the order is 1, 2, 101.
  expect([before, rows(), player.hasBadge('BagViewItem2'), player.owns(CHEST)]).toEqual([
    [[2, 1, 101], true],
    [1, 2, 101],
    false,
    2,
  ]);
});

it('keeps the chosen number of items to combine when the player gets other items', async () => {
  const { player, server } = await game({ open: 'BagView', args: 2 });
  server.give(player.record, [[MAP, 5]]);
  await player.wait(100);
  const before = player.owns(CHEST);
  await player.tap('btnCompose', { row: 0 });
  await player.tap('btnMax');
  // This item isn't part of the recipe, so the number chosen with btnMax has to survive the
  // update. A reset to 1 would yield fewer chests than expected below.
  server.give(player.record, [[eItem.DOLLAR, 1]]);
  await player.wait(100);
  await player.tap('btnCompose');
  expect(player.owns(CHEST) - before).toBe(2);
});
