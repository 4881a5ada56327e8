/**
 * Pets and vehicles: the player gives one of each to a talent (staff member), replaces the vehicle, and takes it back.
 */
import { expect } from 'vitest';
import { outfit } from '../../sandbox/game/outfit';
import type { Client } from '../../src/start/door';
import type { Stretch } from '../Stretch';

declare const client: Client;

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId);
  if (!her) throw new Error('the server has no such player');
  outfit(game, her.openId, { level: 8 });
  // The new level opens several features. The game presents each of them on a screen of its own, which the test closes.
  await player.rests(2000);
  await player.comesHome();

  await player.goesBy(['btnRencai'], 'TalentInfoView');
  await player.finds('listBattle');
  await player.page.evaluate(() => client.tap('viewBase', { list: 'listBattle', row: 0 }));
  await player.sees('TalentBattleInfoDialog');
  const power = async () => Number((await player.text('lbPower')).replace(/\D/g, ''));

  const gives = async (slot: string, list: string) => {
    const before = await power();
    await player.taps(slot);
    await player.sees(list);
    await player.taps('btnEquip');
    await player.sees('TalentBattleInfoDialog');
    await expect.poll(power).toBeGreaterThan(before);
    return power();
  };
  const withPet = await gives('boxPet', 'PetListView');
  await gives('boxVehicle', 'VehicleListView');

  // Replaces the talent's vehicle with a weaker one, and then takes the weaker one away, too.
  await player.taps('boxVehicle');
  await player.sees('VehicleDetailView');
  const best = await player.text('txtName');
  await player.taps('btnChange');
  await player.sees('VehicleListView');
  await player.taps('btnEquip');
  await player.sees('VehicleDetailView');
  await expect.poll(() => player.text('txtName')).not.toBe(best);
  await player.taps('btnTakeOff');
  await player.sees('TalentBattleInfoDialog');
  await expect.poll(power).toBe(withPet);
  await player.taps('btnBack');
  await player.sees('TalentInfoView');
  await player.taps('btnBack');
};
