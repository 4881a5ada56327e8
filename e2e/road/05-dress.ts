/** Wardrobe: the player puts on another top and saves the outfit. */
import { expect } from 'vitest';
import { lookOf } from '../../sandbox/game/features/dress';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

declare const client: Client;

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const worn = () => {
    const her = game.world.byId(playerId);
    return her ? lookOf(game, her) : [];
  };
  const before = worn();
  await player.goesBy(['btnHome', 'boxDress'], 'DressMainView');
  await player.finds('listType');
  // Opens the list of the third garment type (clothes). Chooses the second garment, because the player already wears
  // the first.
  await player.page.evaluate(() => client.tap('imgIcon', { list: 'listType', row: 2 }));
  await player.finds('viewClothes');
  await player.page.evaluate(() => client.tap('boxIcon', { list: 'list', row: 1 }));
  await player.taps('btnSave');
  await expect.poll(worn).not.toEqual(before);
  expect(worn()).toHaveLength(before.length);
  await player.taps('btnClose');
  await player.comesHome();
  await player.taps('btnMainShop');
};
