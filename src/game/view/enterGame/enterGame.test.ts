/** Tests of the welcome gifts for new players. The dialog opens by itself in the city when there are gifts to claim. */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { EnterGameProxy } from '../../../model/enterGame/EnterGameProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.EenterGame));

it('welcomes new players with gifts, and gives a reward for each of the first levels', async () => {
  const { player, server } = await game();
  const merchant = player.record;
  expect(EnterGameProxy.re.isOpen()).toBe(false);
  server.give(merchant, [[eItem.RENOWN, 800]]);
  // Logs in again, because the dialog about the new level would open first otherwise.
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await player.wait(400);
  expect(player.screen).toBe('EnterGameDialog');
  const diamonds = player.owns(eItem.DIAMONDS);
  expect(isLit()).toBe(true);
  await player.tap('btnClaim');
  await player.close();
  expect([player.owns(eItem.DIAMONDS) - diamonds, EnterGameProxy.re.getRefIds(), isLit()]).toEqual([
    50,
    [1, 2, 3, 4],
    false,
  ]);
  await player.tap('btnClaim');
  expect([player.tip(), EnterGameProxy.re.isOpen()]).toEqual(['当前没有奖励可以领取', true]);
  await expect(EnterGameProxy.re.sendEnterGameRewardGetMsg()).rejects.toBe(2511);

  server.give(merchant, [[eItem.RENOWN, 100_000]]);
  await player.wait(400);
  expect(isLit()).toBe(true);
  await player.tap('btnClaim');
  for (let more = 0; more < 9 && player.screen !== 'EnterGameDialog'; more++) await player.close();
  expect([player.find<List>('listLevel').array.length, EnterGameProxy.re.isOpen()]).toEqual([9, false]);
});
