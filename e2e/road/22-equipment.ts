/** She gives a talent a vehicle and a pet, which makes her stronger, and takes the vehicle off again. */
import { expect } from 'vitest';
import { outfit } from '../../sandbox/game/outfit';
import type { Client } from '../../src/start/door';
import type { Player } from '../Player';
import type { Stretch } from '../Stretch';

declare const client: Client;

const PETS_OPEN = 8;
const PAGE = 'TalentBattleInfoDialog';

export const walk: Stretch['walk'] = async (player, playerId, { game }) => {
  const her = game.world.byId(playerId);
  if (!her) throw new Error('she has left the town');
  outfit(game, her.openId, { level: PETS_OPEN });
  await player.sees('FuncOpenDialog');
  await seesWhatOpened(player);

  await player.taps('btnRencai');
  await player.sees('TalentInfoView');
  await player.finds('listBattle');
  await player.page.evaluate(() => client.tap('viewBase', { list: 'listBattle', row: 0 }));
  await player.sees(PAGE);
  const bare = await power(player);
  await player.opens('boxVehicle', 'VehicleListView');
  await player.taps('btnEquip');
  await player.sees(PAGE);
  await expect.poll(() => power(player)).toBeGreaterThan(bare);
  const driving = await power(player);
  await player.opens('boxPet', 'PetListView');
  await player.taps('btnEquip');
  await player.sees(PAGE);
  await expect.poll(() => power(player)).toBeGreaterThan(driving);
  const both = await power(player);

  await player.opens('boxVehicle', 'VehicleDetailView');
  await player.taps('btnTakeOff');
  await player.sees(PAGE);
  await expect.poll(() => power(player)).toBeLessThan(both);
  await player.taps('btnBack');
  await player.sees('TalentInfoView');
  await player.taps('btnBack');
  await player.sees('MainCityView');
};

const power = async (player: Player) => Number((await player.text('lbPower')).split(':')[1]);

/** Each function that has opened is presented, one after another, until she taps. */
async function seesWhatOpened(player: Player) {
  for (let quiet = 0; quiet < 2; quiet++) {
    await player.page.waitForTimeout(500);
    if ((await player.screen()) === 'MainCityView') continue;
    await player.page.mouse.click(3, 3);
    quiet = -1;
  }
}
