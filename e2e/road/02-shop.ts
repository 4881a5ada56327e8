/** Player's shops: the player hires workers, extends a shop, looks at the next shop and buys furniture. */
import { expect } from 'vitest';
import type { Player as Merchant } from '../../sandbox/game/Player';
import { eItem } from '../../src/core/defs/eItem';
import type { Stretch } from '../Stretch';

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId) as Merchant;
  game.give(her, [
    [eItem.DOLLAR, 500],
    [eItem.OLD_CITY_ITEM2, 5],
  ]);
  // The city screen still shows the second shop, which the player has just bought.
  await player.goesBy(['building2'], 'IndustryMain');
  await player.taps('btnAdd');
  const workers = await player.text('labNumber');
  await player.taps('btnExtension');
  await expect.poll(() => player.text('labNumber')).not.toBe(workers);
  await player.opens('btnExtend', 'BuildingExtensionDialog');
  await player.opens('btnExtension', 'BuildingExtensionSucDialog');
  await player.taps('btnClose');
  await player.sees('IndustryMain');
  await expect.poll(() => player.text('lbLevel')).toBe('Lv.2');

  const name = await player.text('lblName');
  await player.taps('imgRightArrow');
  await expect.poll(() => player.text('lblName')).not.toBe(name);
  // The game ignores a second tap that follows too quickly.
  await player.rests(600);
  await player.taps('imgLeftArrow');
  await expect.poll(() => player.text('lblName')).toBe(name);

  const income = game.income(her);
  await player.taps('btnDecorate');
  await player.taps('btnBuy');
  await expect.poll(() => game.income(her)).toBeGreaterThan(income);
  await player.comesHome();
};
