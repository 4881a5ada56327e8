/** Tests the clothing rerun, which gives players a second chance to play earlier activities. */
import { beforeEach, expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { RPMgr } from '../../../framework/RPMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { ClothingReturnProxy } from '../../../model/clothingReturn/ClothingReturnProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Runs the rerun in a test game, first through its effect on the functions that are open, then
 * through its screens as a player would tap them. Both tests share the player and the id of the
 * rerun, which are set up anew before each test. Results are collected along the way and compared
 * later, because the screens they come from have been left by then.
 */
let player: TestPlayer;
let encoreId: string;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView', player: { level: 14 } }));
  // Removing the rerun later needs this id. An empty string means that the rerun isn't running in
  // the test game.
  encoreId = DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.EncoreActivity)?.activityId ?? '';
});

/**
 * Takes one parameter on purpose: when it is passed to `map`, the index and the array don't reach
 * the proxy.
 */
const isOpen = (fnId: number) => ClothingReturnProxy.re.isOpen(fnId);

it('hides the city icons of earlier activities while these take place again in the clothing rerun', () => {
  const functions = [eFnId.Observatory6, eFnId.CurrentClothing1, eFnId.CurrentClothing9];
  // Has to be read before the rerun is deleted, as the same functions are checked again
  // afterwards.
  const during = functions.map(isOpen);
  // Raises the delete message on the client itself, as if it had arrived from the server.
  SocketClient.it.event(CmdCode.DynamicActivityDelete, { activityId: encoreId });
  expect([during, functions.map(isOpen)]).toEqual([
    [false, false, true],
    [true, true, true],
  ]);
});

it('opens earlier activities from the clothing rerun, and shows a badge for the rerun if one of them has a badge', async () => {
  await player.wait(1000);
  // Read before a screen of the rerun is opened, so that visiting it can't change the result.
  const isOn = RPMgr.isShow(RPPathMgr.prePath(eFnId.EncoreActivity));
  await player.open('ClothingReturnMainView');
  await player.tap('view3');
  const words = player.screen;
  await player.close();
  await player.tap('view2');
  // The first activity has no left arrow, since nothing comes before it; after one step to the
  // right, the arrow appears.
  const first = [player.text('labName'), player.sees('btnLeft'), player.hasBadge('btnGo')];
  await player.tap('btnRight');
  const second = [player.text('labName'), player.sees('btnLeft'), player.hasBadge('btnGo')];
  await player.tap('btnGo');
  expect([isOn, words, first, second]).toEqual([true, 'CollectWordMain', ['白露', false, true], ['冬至', true, true]]);
  expect([player.screen, player.text('titleName')]).toEqual(['NormalClothingMainView', '冬至重逢']);
  // Two screens lie on top of the rerun here, the activity and the list it was opened from, so it
  // takes two closes to reach the tiles again.
  await player.close();
  await player.close();
  await player.tap('view1');
  await player.tap('btnGo');
  expect([player.screen, player.text('titleName')]).toEqual(['ObservatoryMain', '观星·沙洲']);
});
