/** Manor: the player places furniture in the hall, logs in again, and finds it in its place. */
import { expect } from 'vitest';
import { manorOf, placedIn } from '../../sandbox/game/manors';
import { outfit } from '../../sandbox/game/outfit';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

declare const client: Client;

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId);
  if (!her) throw new Error('the server has no such player');
  outfit(game, her.openId, { level: 9 });
  const placed = () => placedIn(manorOf(game, her));
  // The new level opens several features. The game presents each of them on a screen of its own, which the test closes.
  await player.rests(2000);
  await player.comesHome();

  const entersManor = async () => {
    await player.taps('btnHome');
    await player.finds('boxManor');
    // The button is at the far end of the home screen, so the test scrolls there.
    const { mouse } = player.page;
    for (let drag = 0; drag < 2; drag++) {
      await mouse.move(370, 600);
      await mouse.down();
      await mouse.move(10, 600, { steps: 8 });
      await mouse.up();
      await player.rests(600);
    }
    await player.opens('boxManor', 'ManorMain');
    await player.finds('btnManage');
  };
  /** Chooses a piece from the list of furniture and places it. */
  const takes = async (row: number) => {
    await player.finds('listFurniture');
    await player.page.evaluate((index) => client.tap('boxIcon', { list: 'listFurniture', row: index }), row);
    await player.taps('btnConfirm');
  };

  await entersManor();
  await player.taps('btnManage');
  await takes(0);
  await takes(1);
  await player.taps('btnOK');
  await expect.poll(placed).toBe(2);

  game.kick(playerId);
  await player.sees('CommonAlertDialog');
  await player.taps('btnConfirm');
  await player.logsIn(her.openId);
  await player.arrives();
  await player.comesHome();
  await entersManor();
  await player.taps('btnManage');
  // Opens the list of all furniture in the hall: the pieces that were there from the beginning, and the two new ones.
  await player.page.evaluate(() => client.tap('txtName', { list: 'listParentType', row: 0 }));
  const standing = () =>
    player.page.evaluate(() => [0, 1, 2, 3, 4].filter((row) => client.find('txtName', { list: 'listFurniture', row })));
  await expect.poll(async () => (await standing()).length).toBe(5);
  await player.taps('btnLeave');
  await player.taps('btnClose');
  await player.comesHome();
  await player.taps('btnMainShop');
};
