/** Talents (staff members): the player raises the level of the first one. */
import { expect } from 'vitest';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

/**
 * Exists only as a type here: the callbacks for `page.evaluate` run in the browser, where the page
 * supplies the global `client`.
 */
declare const client: Client;

export const walk: Stretch['walk'] = async (player) => {
  await player.goesBy(['btnRencai'], 'TalentInfoView');
  await player.finds('listBattle');
  await player.page.evaluate(() => client.tap('viewBase', { list: 'listBattle', row: 0 }));
  await player.sees('TalentBattleInfoDialog');
  const before = await player.text('lbLevel');
  await player.taps('btnLevelUp');
  // The label may change some time after the tap, so it's polled until it differs from the earlier
  // text.
  await expect.poll(() => player.text('lbLevel')).not.toBe(before);
  await player.taps('btnBack');
  await player.sees('TalentInfoView');
  await player.taps('btnBack');
};
