/** The places that items' cards name: each can be reached, by who has come far enough. */
import { expect, it, vi } from 'vitest';
import { table } from '../../../sandbox/tables';
import type { ItemRef } from '../../core/config/ItemRefMgr';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { game } from '../../testing/game';
import { GetWayMgr } from './GetWayMgr';

/** The level that the story's gates name last. */
const STAGE = 210;

it('open from an item’s card', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 16 } });
  server.figure(server.world.byId(player.id)!, 'stage', STAGE);
  await player.wait(1000);
  const sources = new Set(table<ItemRef>('ItemRef').flatMap(({ obtainMethod }) => obtainMethod));
  const ways = new Set([...sources].map((source) => Number.parseInt(String(source), 10)));
  const tabs = vi.fn();
  EventCenter.ED.on(NotifyName.MAIN_CITY_CHANGE_TAB, tabs, tabs);
  const lost: Record<number, string | undefined> = {};
  for (const id of ways) {
    const isThere = GetWayMgr.it.pushMediatorOfId(id, 'ItemInfoDialog');
    await player.wait(400);
    const isElsewhere = player.screen !== 'MainCityView' || tabs.mock.calls.length > 0;
    if (!isThere || !isElsewhere) lost[id] = player.tip();
    tabs.mockClear();
    for (const name of ViewMgr.it.getNameList().split(',')) if (name !== 'MainCityView') ViewMgr.it.popByName(name);
    await player.wait(400);
  }
  expect([ways.size > 0, lost]).toEqual([true, {}]);
});
