/** Tests of main tasks (主线任务). Players get them one after another, and see the current one on the city screen. */
import { beforeEach, expect, it } from 'vitest';
import { kindOf } from '../../../../sandbox/game/conditions';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { keptOf } from '../../../../sandbox/game/tasks';
import { table } from '../../../../sandbox/tables';
import { eFnId } from '../../../core/defs/eFnId';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { MainTaskRef } from '../../../model/task/MainTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/** Player level that unlocks all features to which main tasks lead. */
const LEVEL = 30;
/**
 * Sorting works in place, so the rows are copied first and the table keeps its own order. The
 * tests rely on ascending IDs being the order in which players get the tasks: road[0] is the first
 * task, and road[1] follows it.
 */
const road = [...table<MainTaskRef>('MainTaskRef')].sort((a, b) => a.id - b.id);

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

// Each test gets its own game with the city screen open, so progress and claimed rewards don't
// carry over. `merchant` is the record that the server functions take for the same player.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: LEVEL } }));
  merchant = player.record;
});

/**
 * Reads the client's view of the task, not the server's, so it changes only when an update has
 * arrived. It is undefined when no main task is left.
 */
const current = () => TaskProxy.re.getFirstMainTask()?.taskRefId;

/** Finishes the task: the server counts the player's missing actions as done. */
async function fulfil({ finishCondition }: MainTaskRef) {
  const { target, condition } = finishCondition;
  const kind = kindOf(finishCondition);
  // Progress made earlier can already count. With a target of 5 and a sum of 3, only 2 are added;
  // if the sum has reached the target, nothing is sent to the server.
  const missing = target - server.sum(merchant, kind, condition);
  // The cast only satisfies the type checker. The kind that was read from the condition is still
  // the one counted.
  if (missing > 0) server.count(merchant, kind as 'spend', missing, condition);
  // Gives the update time to reach the client before the caller looks at the screen.
  await player.wait(400);
}

it('leads through all main tasks: each has a link, counts progress at once, and is followed by the next', async () => {
  const { it: screens } = ViewMgr;
  for (const row of road) {
    await player.open('MainTaskDialogView');
    // The dialog breaks a long description into two lines, so the line break is taken out before
    // the comparison with the table. Only the first break is removed, so a second one would fail
    // here.
    expect([current(), player.text('lbDesc').replace('\n', '')]).toEqual([row.id, row.desc]);
    expect(row.reward.split(',').length, `task ${row.id} has more rewards than the dialog can show`).toBeLessThan(6);
    // A task can be finished already when its turn comes. Its button then claims the reward
    // instead of leading anywhere, so the link is checked only while the label is the one for
    // unfinished tasks.
    if (player.text('btnGo') === '前往') {
      await player.tap('btnGo');
      expect(player.screen, `the button of task ${row.id} opens no screen`).not.toBe('MainTaskDialogView');
    }
    // The dialog stays open below the screen that its button opened. Both must go, so that the
    // next `open` starts from the city.
    screens.popAllWithoutMainUI();
    await fulfil(row);
    await player.open('MainTaskDialogView');
    expect(player.text('btnGo')).toBe('领取');
    await player.tap('btnGo');
    // After the last claim the dialog stays open, because the check below needs it to show that
    // the button is gone.
    if (row !== road.at(-1)) screens.popAllWithoutMainUI();
  }
  // After the last task, there is nothing left to claim, and the city screen shows no task.
  expect([current(), player.sees('btnGo')]).toEqual([undefined, false]);
  // The dialog has a label named lbProgress too, so it must be closed before the check can apply
  // to the city screen.
  await player.close();
  expect(player.sees('lbProgress')).toBe(false);
});

it('opens the task dialog over the city when the reward can be claimed', async () => {
  await fulfil(road[0]);
  TaskProxy.re.autoOpenMainTask();
  await player.wait(400);
  // Makes the server refuse claims until the answer is set back to null. The task must then stay
  // current and its button must keep the claim label, so that the second tap can succeed.
  server.answer(CmdCode.TaskReward, error(1402));
  await player.tap('btnGo');
  const refused = [player.tip(), current(), player.text('btnGo')];
  server.answer(CmdCode.TaskReward, null);
  await player.tap('btnGo');
  expect([refused, current()]).toEqual([['尚未达成，再加把劲', road[0].id, '领取'], road[1].id]);
});

it('opens the task dialog after the pop-ups that were waiting for the player to return to the city', async () => {
  // Returns to the city once before the test, because the first dialog after the login opens later than others.
  await player.open('PetBag');
  await player.close();
  await player.wait(3000);
  await player.open('PetBag');
  await fulfil(road[0]);
  for (let shown = 0; shown < 3; shown++) DialogViewManager.ins().countOneMore();
  // The pop-up is queued while the bag covers the city. The task dialog is due as well by now, but
  // the pop-up must come first after the return.
  DialogViewManager.ins().pushNews('SoulmateUnlockDialog', [1]);
  await player.wait(400);
  expect(player.screen).toBe('PetBag');
  await player.close();
  await player.wait(3000);
  expect(player.screen).toBe('SoulmateUnlockDialog');
  await player.close();
  await player.wait(3000);
  expect(player.screen).toBe('MainTaskDialogView');
});

it('opens the task dialog only after the dialogs for new levels and new features', async () => {
  await player.open('PetBag');
  await player.close();
  await player.wait(3000);
  // Two screens now lie above the city, which is why two closes are needed further down before any
  // waiting dialog can appear.
  await player.open('MainlineChapterView');
  await player.open('PetBag');
  await fulfil(road[0]);
  // Sends two level-ups, from 28 to 29 and from 29 to 30, and each must get its own dialog.
  for (const newLevel of [LEVEL - 1, LEVEL])
    server.push(player.id, CmdCode.LevelUpBc, { oldLevel: newLevel - 1, newLevel });
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.pet, openTime: 5n }] });
  await player.wait(400);
  await player.close();
  await player.close();
  const levels: string[] = [];
  // Waits before every check, including the first, so that the next dialog has time to open. The
  // loop ends at the first screen that isn't a level dialog.
  for (await player.wait(600); player.screen === 'IdentityPromoteDialog'; await player.wait(600)) {
    levels.push(player.text('lblNew'));
    await player.close();
  }
  expect([levels, await player.closeUntil('MainTaskDialogView')]).toEqual([['LV.29', 'LV.30'], ['FuncOpenDialog']]);
});

it('tells the player about a finished task only after an open pop-up is closed', async () => {
  await player.open('TaskView');
  // An open pop-up keeps the dialog manager busy, so the message about the task is put off and
  // tried again every 500 ms.
  DialogViewManager.ins().push('SoulmateUnlockDialog', [1]);
  await player.wait(100);
  await fulfil(road[0]);
  const before = player.tip();
  ViewMgr.it.popByName('SoulmateUnlockDialog');
  // Longer than one retry interval, so at least one new attempt falls into this time.
  await player.wait(1_000);
  expect([before, player.tip()]).toEqual([undefined, '主线任务已完成，回城领赏']);
});

it('does not tell the player about a finished task after its reward is claimed, or after the logout', async () => {
  await player.open('TaskView');
  const tips: unknown[] = [];
  // In each round the pop-up holds the message back while the task is claimed or the player
  // leaves. When the pop-up closes, the retry must find no finished task and stay silent.
  for (const end of [() => TaskProxy.re.taskReward(CmdTaskType.mainType, road[0].id), () => player.leave()]) {
    DialogViewManager.ins().push('SoulmateUnlockDialog', [1]);
    await player.wait(100);
    // `tips` grows by one per round, so the first round finishes road[0] and the second road[1],
    // which became current through the claim.
    await fulfil(road[tips.length]);
    await end();
    ViewMgr.it.popByName('SoulmateUnlockDialog');
    await player.wait(1_000);
    tips.push(player.tip());
  }
  // Other messages may appear, for example about the reward, so only the text about the finished
  // task is ruled out.
  expect(tips).not.toContain('主线任务已完成，回城领赏');
});

// Confirming takes the player back to the skipped first task, and cancelling leaves them at the
// second one.
it.each([
  ['btnConfirm', road[0].id],
  ['btnCancel', road[1].id],
])('asks only once about tasks that an update added before the current one: %s', async (answer, next) => {
  // Moves the player on to the second task, though they haven't claimed the first one. The same happens if a new
  // version of the game adds a task before the current one.
  keptOf(server, merchant).mainId = road[1].id;
  // The record was changed directly on the server, without a message to the client. Logging in
  // again makes the client load it and creates a new city screen, which asks the question.
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  const asked = [current(), player.screen];
  await player.tap(answer);
  expect([asked, current()]).toEqual([[road[1].id, 'CommonAlertDialog'], next]);
  // The second login shows that the answer was kept: the city appears without the dialog, and the
  // chosen task is still current.
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  expect([player.screen, current()]).toEqual(['MainCityView', next]);
});

it('continues with the next task if an update has removed the current one', async () => {
  // The test depends on the table: it must not contain the first ID, and the second must be the
  // task that players get in its place.
  const [gone, next] = [10018, 10171];
  keptOf(server, merchant).mainId = gone;
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  expect([current(), player.screen]).toEqual([next, 'CommonAlertDialog']);
});
