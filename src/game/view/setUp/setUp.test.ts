/** Tests of the settings screen, and of gift codes, which players enter for rewards. */
import { beforeEach, expect, it, vi } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GameMgr } from '../../../model/session/GameMgr';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { type SdkCallback, SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { SetUpView } from './SetUpView';
import type { UserCDKeyDialog } from './UserCDKeyDialog';

/**
 * Each test starts on the settings screen, reached by taps from the city screen as a player would
 * do it. The tests compare what the screen shows with the state behind it: volumes in
 * `MusicManager`, the number of exit calls, and the diamonds that the player owns.
 */
let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView' }));
  await player.tap('viewHead');
  await player.tap('boxSetUp');
});

it('keeps the volume and the muted sounds after the screen closes', async () => {
  const screen = () => (ViewMgr.it.getMediator('SetUpView') as SetUpView).view;
  // Assigning the value is enough to trigger the slider's change handler, which stores 0.35.
  screen().sliderMusic.value = 35;
  await player.tap('switchMusic');
  await player.close();
  await player.tap('boxSetUp');
  const { sliderMusic, switchMusic } = screen();
  expect([MusicManager.ins().musicVolume, sliderMusic.value, switchMusic.selected]).toEqual([0.35, 35, false]);
  // Turns the music on again, because the muted state outlives the screen.
  await player.tap('switchMusic');
});

it('logs the player out once, even if the platform answers too late', async () => {
  // Replaced by an empty function, so that exits are counted while the game keeps running.
  const leave = vi.spyOn(GameMgr.it, 'forceExitGame').mockImplementation(() => {});
  const answers: SdkCallback[] = [];
  SdkPlatform.instance = Object.assign(new SdkPlatform(), {
    // Stores the callback without calling it, which imitates a platform that hasn't answered yet.
    switchUser: (_: object, callback: SdkCallback) => answers.push(callback),
  });
  await player.tap('btnLogout');
  await player.tap('btnLogout');
  // Lasts as long as the screen's `PATIENCE`, so the timer causes the exit before the answers
  // below arrive.
  await player.wait(5000);
  for (const answer of answers) answer({});
  expect([answers.length, leave.mock.calls.length]).toEqual([1, 1]);
  leave.mockRestore();
});

it('gives the reward for a code once, and says what is wrong with other codes', async () => {
  await player.tap('btnCode');
  const before = player.owns(eItem.DIAMONDS);
  const tips = [];
  // The empty code is refused by the dialog itself. The valid code appears twice: its first use
  // gives 100 diamonds, its second the tip that it has been used.
  for (const code of ['', 'NOTHING', 'KAIZHANG', 'KAIZHANG']) {
    const top = ViewMgr.it.getMediator('UserCDKeyDialog') as UserCDKeyDialog;
    top.view.textInputCode.text = code;
    await player.tap('btnSure');
    // A successful code puts another screen on top, which is closed instead of adding a tip. Four
    // codes therefore give three tips.
    if (player.screen === 'UserCDKeyDialog') tips.push(player.tip());
    else await player.close();
  }
  expect([tips, player.owns(eItem.DIAMONDS) - before]).toEqual([
    ['请输入激活码', '无效激活码', '这个激活码已经用过了'],
    100,
  ]);
});
