/** Tests the links in the dialog about an item, which lead to places where the player can get the item. */
import { expect, it, vi } from 'vitest';
import { table } from '../../../sandbox/tables';
import { IN_TURN, skies } from '../../../sandbox/tables/support/skies';
import type { ItemRef } from '../../core/config/ItemRefMgr';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { game } from '../../testing/game';
import { GuildProxy } from '../guild/GuildProxy';
import { GetWayMgr } from './GetWayMgr';

/** Story stage that the test player has reached. It unlocks all features that depend on the story. */
const STAGE = 210;

it('opens a screen for each source of an item', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 16 } });
  server.figure(player.record, 'stage', STAGE);
  await player.wait(1000);
  await GuildProxy.re.sendGuildApplyReqMsg();
  // In this test, only the first theme of the observatory (a timed activity) has started. So the links to its later
  // themes don't work yet.
  const later = skies.slice(1, IN_TURN).map(({ way }) => way);
  // Keeps one item for each link and item type, because some links open a different screen for each type of item.
  const ways = new Map(
    table<ItemRef>('ItemRef').flatMap(({ refId, type, obtainMethod }) =>
      obtainMethod
        .map((source) => Number.parseInt(String(source), 10))
        .filter((way) => !later.includes(way))
        .map((way) => [`${way} for type ${type}`, refId] as const),
    ),
  );
  const tabs = vi.fn();
  EventCenter.ED.on(NotifyName.MAIN_CITY_CHANGE_TAB, tabs, tabs);
  const lost: Record<string, string | undefined> = {};
  for (const [way, itemRefId] of ways) {
    const isThere = GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(way, 10), null, itemRefId);
    await player.wait(400);
    const isElsewhere = player.screen !== 'MainCityView' || tabs.mock.calls.length > 0;
    if (!isThere || !isElsewhere) lost[way] = player.tip();
    tabs.mockClear();
    for (const name of ViewMgr.it.getNameList().split(',')) if (name !== 'MainCityView') ViewMgr.it.popByName(name);
    await player.wait(400);
  }
  expect([ways.size > 0, lost]).toEqual([true, {}]);
});
