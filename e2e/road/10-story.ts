/** She opens the story, sees its first scene to the end, and plays the first level: its steps with what waits there, and the boss. */
import { expect } from 'vitest';
import { eItem } from '../../src/core/defs/eItem';
import type { Client } from '../../src/start/door';
import type { Player } from '../Player';
import type { Stretch } from '../Stretch';

declare const client: Client;

const FIRST = 101;
/** What leads on from the screens of a level; where none of them shows, she watches. */
const onward = ['btnSkip', 'btnGO', 'btnForward', 'btnOK'];
const homeward = ['btnOK', 'btnClose', 'btnBack'];
const LONGEST = 120_000;

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId);
  if (!her) throw new Error('she has left the town');
  const level = () => game.stateOf(her, 'story', () => ({ stage: FIRST })).stage;
  const coins = () => game.sum(her, 'spend', eItem.DOLLAR);
  await player.opens('btnZhuxian', 'MainlineChapterView');
  await player.finds('list');
  await player.page.evaluate(() => client.tap('boxCard', { list: 'list', row: 0 }));
  await player.sees('NewPlotDialog');
  await player.taps('btnSkip');
  await player.sees('MainlineMapView');
  const before = coins();
  await goes(player, onward, () => level() > FIRST);
  expect(coins()).toBeGreaterThan(before);
  await goes(player, homeward, async () => (await player.screen()) === 'MainCityView');
};

/** Taps what leads on, screen after screen. */
async function goes(player: Player, ways: readonly string[], isThere: () => boolean | Promise<boolean>) {
  const end = Date.now() + LONGEST;
  while (!(await isThere())) {
    if (Date.now() > end) throw new Error(`she comes no further than ${await player.screen()}`);
    // What she would tap may just be leaving.
    const hasTapped = await player.page.evaluate(tapFirst, [...ways]).catch(() => true);
    // Some dialogs go on at a tap beside them; who watches loses nothing by it.
    if (!hasTapped) await player.page.mouse.click(3, 3);
    await player.page.waitForTimeout(500);
  }
}

async function tapFirst(ways: string[]) {
  const isAsked = client.screen() === 'MainlineDecisionView';
  const way = isAsked ? 'lbSelect' : ways.find((name) => client.find(name)?.visible);
  if (way) await client.tap(way, isAsked ? { list: 'listEvent', row: 0 } : undefined);
  return !!way;
}
