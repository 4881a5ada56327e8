/** The phone's back key, where a tap could do something and where none could. */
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

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView' }));
});

/** The screens that are on top after each press. */
async function press(times: number) {
  const seen: string[] = [];
  for (let count = 0; count < times; count++) {
    handleBack();
    await player.wait(400);
    seen.push(player.screen);
  }
  return seen;
}

it('leaves screens by their own way out, then asks whether to leave the game', async () => {
  await player.open('SetUpView');
  await player.open('BagView');
  expect(await press(4)).toEqual(['SetUpView', 'MainCityView', 'CommonAlertDialog', 'MainCityView']);
});

it.each([
  ['never answers', '', 0],
  ['asks her itself, however long she thinks', '1', 1],
])('works in a shell that %s', async (_, answer, logouts) => {
  const heard = vi.fn();
  host.nativeRuntime = { setBackPressedCallback: heard } as Partial<NativeRuntime> as NativeRuntime;
  WindowMgr.ins().urlParams.native = '1';
  setBackPressedCallback();
  const shell = SdkPlatform.instance;
  const logout = vi.spyOn(shell, 'logout').mockReturnValue();
  const ask = vi.spyOn(shell, 'sendMessageToPlatform').mockReturnValue();
  await player.open('BagView');
  heard.mock.lastCall?.[0]();
  await player.wait(1000);
  if (answer) ask.mock.lastCall?.[1]?.(answer);
  host.nativeRuntime = null;
  expect([player.screen, logout.mock.calls.length]).toEqual(['MainCityView', logouts]);
});

it('puts a picture away before the screen that showed it', async () => {
  await player.open('SetUpView');
  showPicture('ui/jgg/jgg_35.png');
  expect(await press(2)).toEqual(['SetUpView', 'MainCityView']);
});

it.each([
  ['the connection is lost for good', () => GameMgr.it.onLogout()],
  ['something has to be said', () => UIHelper.showWayOn({ content: '请重新进入' }, () => {})],
])('leaves her no dead city when %s', async (_, happens) => {
  happens();
  await player.wait(400);
  expect(await press(2)).toEqual(['CommonAlertDialog', 'CommonAlertDialog']);
});

it('asks above what tells her that the line is being taken up again', async () => {
  ViewMgr.it.push(SocketReconnectDialog);
  await player.wait(400);
  const [question] = await press(1);
  const isAbove = ViewMgr.it.getTop()?.view.parent === LayerMgr.it.topLayer;
  expect([question, isAbove]).toEqual(['CommonAlertTopDialog', true]);
});
