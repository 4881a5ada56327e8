/** Tests two tabs of the main city: the main street and the player's home. */
import { expect, test } from 'vitest';

import { eFnId } from '../../../core/defs/eFnId';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type Node, type Panel, stage } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { TabArgs } from '../../../mg/view/common/TabArgs';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

/**
 * Each test starts its own game through `game`, and `at` builds the part of its options that opens
 * the main city at a given tab. The tests then act as the player, the server or another part of
 * the game would: by taps, pushed messages, events or requests. Afterwards they read the nodes on
 * the screen. Where a change takes time, they wait before they look.
 */
const at = (tabIndex: MainCityTab) => ({ open: 'MainCityView', args: TabArgs.create({ tabIndex }) }) as const;

test('a tap on a building opens its feature, or shows how to unlock it while the name plate is grey', async () => {
  const { player, server } = await game({ ...at(MainCityTab.Building), player: { level: 4 } });
  const plate = player.find('boxArenaBg') as Node;
  expect(plate.gray).toBe(true);
  // Level 4 is below the 7 that the tip names, so the tap may only explain the lock.
  await player.tap('boxArena');
  expect(player.tip()).toBe('角色等级7级开启');

  // The player is still at level 4 here. The server's message alone must colour the plate and open
  // the dialog.
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.arena, openTime: 1n }] });
  await player.wait(100);
  expect(plate.gray).toBe(false);
  expect(player.screen).toBe('FuncOpenDialog');
  await player.close();
  // The arena has just been unlocked. Wait until its icon has flown to its building.
  await player.wait(2_000);

  await player.tap('boxTalkHall');
  expect(player.screen).toBe('LeafEventView');
});

test('the talent exchange building opens the screen for ranking contests, where the exchange is a tab', async () => {
  const { player } = await game({ ...at(MainCityTab.Building), player: { level: 9 } });
  // The building has to be scrolled into view before the tap.
  EventCenter.eventAll(NotifyName.SceneBuildingScroll, 'boxFamous');
  await player.wait(100);
  await player.tap('boxFamous');
  expect(player.screen).toBe('DyRankActivityNewView');
});

test('the main street scrolls to its first and its last building', async () => {
  const { player } = await game(at(MainCityTab.Building));
  const panel = player.find('mainPanel') as Panel;
  const left = (name: string) => (player.find(name) as Node).toGlobal({ x: 0, y: 0 }).x;
  for (const name of ['boxTemple', 'boxBuy']) {
    EventCenter.eventAll(NotifyName.SceneBuildingScroll, name);
    await player.wait(100);
    // Only the left edge of the building is checked, so its right part may still lie outside the
    // panel.
    expect(left(name)).toBeGreaterThanOrEqual(0);
    expect(left(name)).toBeLessThan(panel.width);
  }
});

test('the street reaches the bottom of the screen after the screen has become higher', async () => {
  const { player } = await game(at(MainCityTab.Building));
  ScreenAdapter.init(390, 844);
  // `ScreenAdapter.init` is given the new size first, because the listeners of the resize event
  // fit the street to the sizes that they find there.
  stage.hooks.event('resize');
  const { y, displayHeight } = player.find<Node>('bg');
  const { contentH } = ScreenAdapter;
  // Runs after the measurements but before the expectation. A failed `expect` throws, and the
  // changed size would otherwise stay in force for the tests that follow.
  ScreenAdapter.init();
  expect(y + displayHeight).toBeGreaterThanOrEqual(contentH);
});

test("renaming the home changes its title, and the character is drawn only while the home's tab is open", async () => {
  const { player } = await game(at(MainCityTab.Home));
  const figures = player.find('boxFemale') as Node;
  expect(figures.children).toHaveLength(1);
  await PlayerProxy.re.requestPlayerMansionSave('听雨轩');
  expect(player.text('titleName')).toBe('听雨轩');
  await player.tap('btnMainShop');
  // `figures` is the same node as before the tap, so this shows that the box was emptied when the
  // tab changed.
  expect(figures.children).toHaveLength(0);
});
