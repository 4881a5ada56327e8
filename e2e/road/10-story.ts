/** She opens the story, sees its first scene to the end, and walks the first step through the town. */
import { expect } from 'vitest';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

declare const client: Client;

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const coins = () => {
    const her = game.world.byId(playerId);
    return her ? game.sum(her, 'spend', 100001) : 0;
  };
  await player.opens('btnZhuxian', 'MainlineChapterView');
  await player.finds('list');
  await player.page.evaluate(() => client.tap('boxCard', { list: 'list', row: 0 }));
  await player.sees('NewPlotDialog');
  await player.taps('btnSkip');
  await player.sees('MainlineMapView');
  const before = coins();
  await player.taps('btnForward');
  await expect.poll(coins, { timeout: 30_000 }).toBeGreaterThan(before);
  await player.taps('btnClose');
  await player.sees('MainlineChapterView');
  await player.taps('btnBack');
  await player.sees('MainCityView');
};
