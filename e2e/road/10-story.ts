/** Story: the player watches the first story scene, and plays the first stage, including its boss. */
import { expect } from 'vitest';
import { eItem } from '../../src/core/defs/eItem';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

declare const client: Client;

const FIRST = 101;
/** Buttons that continue the stage. While none of them is visible, the stage goes on by itself. */
const onward = ['btnSkip', 'btnGO', 'btnForward', 'btnOK'];

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId);
  if (!her) throw new Error('the server has no such player');
  const level = () => game.stateOf(her, 'story', () => ({ stage: FIRST })).stage;
  const coins = () => game.sum(her, 'spend', eItem.DOLLAR);
  await player.goesBy(['btnZhuxian'], 'MainlineChapterView');
  await player.finds('list');
  await player.page.evaluate(() => client.tap('boxCard', { list: 'list', row: 0 }));
  await player.sees('NewPlotDialog');
  await player.taps('btnSkip');
  await player.sees('MainlineMapView');
  const before = coins();
  await player.goesOn(onward, () => level() > FIRST);
  expect(coins()).toBeGreaterThan(before);
  await player.comesHome();
};
