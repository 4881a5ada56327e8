/** Tests of story scenes (dialogues), from the first line to the callbacks at the end. */
import { beforeEach, expect, it, vi } from 'vitest';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Box, Image, Label, stage } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DialogueRefMgr } from '../../../model/plot/config/DialogueRefMgr';
import { PlotUtil } from '../../../model/plot/PlotUtil';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { PlotItem } from './item/PlotItem';
import { PlotTalkBoxScript } from './PlotTalkBoxScript';

/**
 * Plays dialogue scenes in a running game and checks the lines, the choice, the resizing and the
 * calls at the end. Before each test, a game opens on the main city and the two mocks that record
 * the ending calls are cleared. All tests but the last start a scene through `open`. Where a test
 * plays a scene, it calls `nextDialogue` on the newest line and lets time pass with `player.wait`.
 * The last test drives the speech bubble's script on a bare box instead.
 */
const FIRST = 1011;
let player: TestPlayer;
const ended = vi.fn();
const raised = vi.fn();

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView' }));
  // Both mocks are shared by all tests. Without clearing them, calls from an earlier test would
  // add to the counts of 1 expected below.
  ended.mockClear();
  raised.mockClear();
  EventCenter.ED.on(NotifyName.MAINLINE_DIALOG_PASS_LEVEL, raised, raised);
});

/**
 * Starts a scene with both signals for its end, the `ended` callback and the notification, then
 * waits until the first line can be used.
 */
async function open(groupId = FIRST) {
  const { MAINLINE_DIALOG_PASS_LEVEL } = NotifyName;
  PlotUtil.openPlotDialogView2(groupId, eBackgroundMusic.Home, ended, 2, 1, false, MAINLINE_DIALOG_PASS_LEVEL);
  await player.wait(2_500);
}

/**
 * Looks the line up on each call, because the last child changes as the scene goes on.
 */
const line = () => player.find('boxLines').children.at(-1) as unknown as PlotItem;

it('types a line, continues after a tap, and completes the next line at once after another tap', async () => {
  await open();
  await player.wait(3_000);
  const [first, second] = DialogueRefMgr.it.getDialogueRefsByGroupId(FIRST) ?? [];
  expect(line().row).toBe(first);
  line().nextDialogue();
  await player.wait(200);
  expect(line().row).toBe(second);
  // The second line began at most 200 ms ago and is still being typed, so this tap completes it
  // instead of moving on.
  line().nextDialogue();
  expect(line().htmlContent.lettersShown).toBe(Number.POSITIVE_INFINITY);
});

it('fits the pictures of a dialogue line to the new screen height when the phone is turned', async () => {
  await open();
  ScreenAdapter.init(390, 844);
  stage.hooks.event('resize');
  // `height` is copied as a number here, while `spNpc` remains a live node. So the check below
  // compares the height after the first resize, but the picture's position after the second.
  const { height, spNpc } = line();
  const tall = ScreenAdapter.contentH;
  ScreenAdapter.init();
  stage.hooks.event('resize');
  expect([height, spNpc.y, line().height]).toEqual([tall, ScreenAdapter.contentH / 2, ScreenAdapter.contentH]);
});

it('continues with the chosen option, removes earlier lines, and runs the callbacks once', async () => {
  await open();
  // The limit of 40 taps ends the loop if no choice appears, so the test fails instead of running
  // on.
  for (let taps = 0; taps < 40 && !line().boxOptions.visible; taps++) {
    line().nextDialogue();
    await player.wait(600);
  }
  await player.choose('listOption', 1);
  expect(line().row.desc).toContain('这篮花我都要了');
  expect(player.find('boxLines').children.length).toBeLessThanOrEqual(2);
  for (let taps = 0; taps < 40 && player.screen === 'NewPlotDialog'; taps++) {
    line().nextDialogue();
    await player.wait(600);
  }
  expect([ended.mock.calls.length, raised.mock.calls]).toEqual([1, [[{ groupId: FIRST, stageRefId: 1 }]]]);
});

it.each([
  ['skipped', FIRST, () => player.tap('btnSkip')],
  ['closed by the back key', FIRST, () => ViewMgr.it.pop()],
  ['missing', 7, () => {}],
])('runs the callbacks after a scene that is %s', async (_, groupId, leave) => {
  await open(groupId);
  await leave();
  await player.wait(500);
  expect([player.screen, ended.mock.calls.length, raised.mock.calls.length]).toEqual(['MainCityView', 1, 1]);
});

it('rejects the promise of `talk` if the speech bubble begins another text before the end', async () => {
  const labels = { htmlContent: new Label(), imgStyleBg: new Image(), isDelay: false, isTalking: false };
  const box = Object.assign(new Box(), labels);
  const script = box.addComponent(PlotTalkBoxScript);
  const first = script.talk('茶凉了');
  // The expectation is attached before the second `talk`, since that call rejects the first
  // promise. Without a handler by then, the rejection would be reported as unhandled.
  const given = expect(first).rejects.toBeUndefined();
  const second = script.talk('再沏一壶');
  await given;
  // The end of the first text must not clear the flag while the second is in progress.
  expect(box.isTalking).toBe(true);
  // The bubble pops up first, then its text is typed.
  await player.wait(300);
  await player.wait(300);
  await second;
  expect([box.htmlContent.text, box.isTalking, box.isDelay]).toEqual(['再沏一壶', false, true]);
});
