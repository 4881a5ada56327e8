/** Tests how the client shows rewards for tasks. Each test makes up the server's replies. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { eItem } from '../../core/defs/eItem';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import { TaskProxy } from './TaskProxy';

const { Achieved, Finished } = TaskState;
const { dailyType, interactTarget, dynamicEasyPassDaily, dynamicEasyPassWeekly } = CmdTaskType;

let player: TestPlayer;
let server: GameServer;

// Every test starts in the city, so `MainCityView` as the expected screen means that no dialog has
// opened.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

const stack = (itemRefId: number, count: number) => ({ itemRefId, count: BigInt(count) });
/**
 * Tasks start as `Achieved`, so a state of `Finished` at the end has to come from claiming the
 * reward.
 */
const task = (type: CmdTaskType, taskRefId: number) => ({ type, taskRefId, state: Achieved, progress: 1n });

// The last two cases use the same task type, so only the item differs. Points are filtered out of
// the reward, which leaves nothing to show.
it.each([
  ['a short message for a daily task', dailyType, [stack(eItem.DIAMONDS, 5)], 'MainCityView', '钻石 +5'],
  ['a dialog for a social task', interactTarget, [stack(eItem.DIAMONDS, 5)], 'ItemRewardDialog', undefined],
  ['nothing for points', interactTarget, [stack(eItem.DAILY_POINT, 5)], 'MainCityView', undefined],
])('shows %s', async (_, type, reward, screen, tip) => {
  // The client has to know task 7 before the claim, because the test reads its state afterwards.
  server.push(player.id, CmdCode.TaskInfoVobc, { taskInfo: [task(type, 7)] });
  server.answer(CmdCode.TaskReward, { type, taskRefId: [7], reward });
  await player.wait(20);
  await TaskProxy.re.taskReward(type, 7);
  await player.wait(400);
  expect([TaskProxy.re.getTaskInfo(type, 7)?.state, player.screen, player.tip()]).toEqual([Finished, screen, tip]);
});

it('keeps the tasks of each activity apart, and shows the rewards of several tasks in one dialog', async () => {
  const { re: tasks } = TaskProxy;
  // Task 3 is a daily task, which `TaskProxy` filters out of an activity's list. That is why the
  // third list of states is empty below.
  const taskInfo = [task(dynamicEasyPassDaily, 1), task(dynamicEasyPassWeekly, 2), task(dailyType, 3)];
  server.answer(CmdCode.DynamicTaskInfoList, { taskInfo });
  await tasks.sendDyTaskList([dynamicEasyPassDaily, dynamicEasyPassWeekly], 'a');
  // Fetched before the claim, as a screen would do, to check that the claim also reaches lists
  // that are already held.
  const held = tasks.getActivityTask('a', dynamicEasyPassDaily);
  // The index gives the ids 1 and 2, which match the tasks in `taskInfo`. Each entry has its own
  // reward, and `sendDyTaskReward` joins them for a single dialog.
  const infos = [dynamicEasyPassDaily, dynamicEasyPassWeekly].map((type, index) => ({
    type,
    taskRefId: [index + 1],
    reward: [stack(eItem.DIAMONDS, 5)],
  }));
  server.answer(CmdCode.DynamicTaskReward, { infos });
  // Without a type and an id, this claims all rewards of the activity.
  await tasks.sendDyTaskReward('a');
  await player.wait(400);
  const states = [dynamicEasyPassDaily, dynamicEasyPassWeekly, dailyType].map((type) =>
    tasks.getActivityTask('a', type).map(({ state }) => state),
  );
  // Activity `b` never received tasks, so its list has to be empty although it asks for the same
  // type as `a`.
  expect([states, held[0].state, tasks.getActivityTask('b', dynamicEasyPassDaily), player.screen]).toEqual([
    [[Finished], [Finished], []],
    Finished,
    [],
    'ItemRewardDialog',
  ]);
});
