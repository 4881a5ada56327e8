/** What a store's reviewers find where nothing may be sold. */
import { afterEach, expect, it, vi } from 'vitest';
import { table } from '../../../../sandbox/tables';
import type { GetAwayRef } from '../../../core/config/GetAwayRefMgr';
import { stage } from '../../../engine';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { isShown, textOf, within } from '../../../testing/controls';
import { game } from '../../../testing/game';

afterEach(() => vi.restoreAllMocks());

it('leads to no price in money, whatever is on', async () => {
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  const { player } = await game({ open: 'MainCityView', player: { level: 25 } });
  const priced = new Set<string>();
  const seen = new Set<string>();
  for (const { id } of table<GetAwayRef>('GetAwayRef')) {
    if (GetWayMgr.it.checkWxGameHide(id)) continue;
    GetWayMgr.it.pushMediatorOfId(id);
    await player.wait(200);
    seen.add(player.screen);
    for (const node of within(stage))
      if (textOf(node).includes('￥') && isShown(node)) priced.add(`${id} ${player.screen}`);
    await player.closeUntil('MainCityView');
  }
  expect([...priced]).toEqual([]);
  expect(seen.size).toBeGreaterThan(80);
});

it.each(['FlopGiftView', 'GlazedPagodaGiftView'])('asks nobody to recharge for a pack in %s', async (screen) => {
  const { player } = await game({ open: 'MainCityView', player: { level: 25 } });
  await player.open(screen);
  const before = player.sees('btnGo');
  await player.close();
  vi.spyOn(SdkUtils, 'hideRecharge', 'get').mockReturnValue(true);
  await player.open(screen);
  expect([before, player.sees('btnGo'), player.sees('btnTake')]).toEqual([true, false, true]);
});
