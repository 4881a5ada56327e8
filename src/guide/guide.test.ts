/** A new player is led into the game, and nobody else is. */
import { beforeEach, expect, it } from 'vitest';
import { Global } from '../core/defs/Global';
import { MainCityTab } from '../core/defs/MainCityTab';
import { loader } from '../engine';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { GameMgr } from '../model/session/GameMgr';
import { LoadManager } from '../runtime/assets/LoadManager';
import { game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';

const STORY = 'ani/OpenningAnimation2.ani';

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game());
  loader.put(STORY, { frames: ['ui/newOpening2/1.jpg', 'ui/newOpening2/3.jpg'], interval: 2000 });
});

/** What follows the loading bar. */
async function arrive() {
  Object.assign(LoadManager.ins(), { _isLoaded: true, _isRequestEnd: true });
  GameMgr.it.openGameView();
  await player.wait(600);
}

const isGuided = () => !!LayerMgr.it.guideLayer.children.some(({ visible }) => visible);

it('shows a new player the story, then the city, once', async () => {
  await arrive();
  const road: unknown[] = [player.screen];
  await player.tap('imgContinue');
  await player.wait(600);
  road.push(player.screen, isGuided());
  expect(road).toEqual(['OpeningView2', 'MainCityView', true]);
  await player.tap('viewHead');
  for (const name of ['btnMainCity', 'btnHome', 'btnMainShop']) {
    await player.tap(name);
    road.push(Global.curMainCityTab);
  }
  expect(road.slice(3)).toEqual([MainCityTab.Building, MainCityTab.Home, MainCityTab.mainShop]);
  expect(isGuided()).toBe(false);
});
