/** Tests of the phone's back key, on screens that it closes and on screens that it must not close. */
import { beforeEach, expect, it, vi } from 'vitest';
import { host, type NativeRuntime } from '../framework/host';
import { showPicture } from '../game/view/notice/showPicture';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { GameMgr } from '../model/session/GameMgr';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { SdkPlatform } from '../sdk/SdkPlatform';
import { game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';
import { handleBack, setBackPressedCallback } from './backKey';
import { SocketReconnectDialog } from './SocketReconnectDialog';

/**
 * Drives `handleBack` in a running test game and compares the name of the top screen after each
 * press. Each test begins with a new game in the main city, whose player is shared through this
 * variable. The test for installed apps goes through the registered callback instead, with the
 * platform's methods replaced by mocks.
 */
let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView' }));
});

/** Presses the back key several times. Returns the name of the top screen after each press. */
async function press(times: number) {
  const seen: string[] = [];
  for (let count = 0; count < times; count++) {
    handleBack();
    await player.wait(400);
    seen.push(player.screen);
  }
  return seen;
}

it('closes one screen after another, then asks whether to leave the game', async () => {
  await player.open('SetUpView');
  await player.open('BagView');
  // Presses 1 and 2 close the bag and the settings. The main city can't be closed, so press 3 asks
  // the question, and press 4 closes that question.
  expect(await press(4)).toEqual(['SetUpView', 'MainCityView', 'CommonAlertDialog', 'MainCityView']);
});

it.each([
  ['never answers', '', 0],
  ['asks the player itself and answers late', '1', 1],
])('works in an installed app that %s', async (_, answer, logouts) => {
  const heard = vi.fn();
  host.nativeRuntime = { setBackPressedCallback: heard } as Partial<NativeRuntime> as NativeRuntime;
  // Without this parameter, the callback would call `handleBack` directly and not ask the
  // platform.
  WindowMgr.ins().urlParams.native = '1';
  setBackPressedCallback();
  const shell = SdkPlatform.instance;
  const logout = vi.spyOn(shell, 'logout').mockReturnValue();
  const ask = vi.spyOn(shell, 'sendMessageToPlatform').mockReturnValue();
  await player.open('BagView');
  // Presses the key by calling the function that the client has handed to the runtime.
  heard.mock.lastCall?.[0]();
  // Waits longer than the 500 ms of `PATIENCE`, so the bag is closed before any answer arrives.
  // The late "1" then only adds the logout.
  await player.wait(1000);
  if (answer) ask.mock.lastCall?.[1]?.(answer);
  // Reset before the assertion, so a failure here doesn't leave the fake runtime to later tests.
  host.nativeRuntime = null;
  expect([player.screen, logout.mock.calls.length]).toEqual(['MainCityView', logouts]);
});

it('closes a full-screen picture before the screen that opened it', async () => {
  await player.open('SetUpView');
  showPicture('ui/jgg/jgg_35.png');
  // Press 1 only hides the picture, so the settings are still on top; press 2 closes them.
  expect(await press(2)).toEqual(['SetUpView', 'MainCityView']);
});

it.each([
  ['lost connection', () => GameMgr.it.onLogout()],
  ['message with one button', () => UIHelper.showWayOn({ content: '请重新进入' }, () => {})],
])("doesn't close a dialog if its button is the only way to continue: %s", async (_, happens) => {
  happens();
  await player.wait(400);
  // The name of this dialog isn't in the list of screens that can't be closed. It stays because
  // `leaveTop` does nothing here.
  expect(await press(2)).toEqual(['CommonAlertDialog', 'CommonAlertDialog']);
});

it('asks whether to leave the game in front of the dialog for a lost connection', async () => {
  ViewMgr.it.push(SocketReconnectDialog);
  await player.wait(400);
  const [question] = await press(1);
  // The name alone doesn't prove the position, so the parent node is compared with the top layer.
  const isAbove = ViewMgr.it.getTop()?.view.parent === LayerMgr.it.topLayer;
  expect([question, isAbove]).toEqual(['CommonAlertTopDialog', true]);
});
