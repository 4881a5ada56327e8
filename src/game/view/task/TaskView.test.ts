/** Tests of daily tasks and achievements: players do tasks and claim rewards, and get new daily tasks at midnight. */
import { beforeEach, expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { stepsReached } from './sub/DailyTaskView';
import type { TaskRow } from './sub/taskRows';

const { Accepted, Achieved, Finished } = TaskState;
const { dailyType } = CmdTaskType;
/** First player level with daily tasks. */
const LEVEL = 2;

let player: TestPlayer;
let server: GameServer;

// Level 2 is just enough for daily tasks. Each test starts with the login task ready to claim and
// no task points.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'TaskView', player: { level: LEVEL } }));
});

/** IDs of three daily tasks: log in, upgrade talents (staff members), and upgrade more talents. */
const [LOOK_IN, TRAIN, TRAIN_ON] = [1001, 1002, 1003];

/** Returns ID and state of the daily tasks for logins and upgrades, in the order in which the screen lists them. */
const rows = () =>
  player
    .find<List>('listTask')
    .array.map(({ ref, task }: TaskRow) => [ref.id, task.state])
    .filter(([id]) => id >= LOOK_IN && id <= TRAIN_ON);

/**
 * One upgrade counts for both upgrade tasks, even while the second isn't listed yet. The wait lets
 * the update reach the screen.
 */
async function train(count: number) {
  server.count(player.record, 'train', count);
  await player.wait(400);
}

it('counts progress at once, gives the reward, and shows the next task', async () => {
  // `rows` builds a new array on every call, so the entries in `seen` keep the state of their
  // moment while the list goes on changing.
  const seen: unknown[] = [rows(), player.hasBadge('item0')];
  await player.tap('btnClaim');
  seen.push(rows(), player.text('lbPoints'));
  // Two upgrades finish the first upgrade task but not the second. The second appears only once
  // the first is claimed, and claimed tasks move to the end of the list. Each claim adds 20
  // points.
  await train(2);
  await player.tap('btnClaim');
  seen.push(rows(), player.text('lbPoints'));
  expect(seen).toEqual([
    [
      [LOOK_IN, Achieved],
      [TRAIN, Accepted],
    ],
    true,
    [
      [TRAIN, Accepted],
      [LOOK_IN, Finished],
    ],
    '今日活跃:20',
    [
      [TRAIN_ON, Accepted],
      [LOOK_IN, Finished],
      [TRAIN, Finished],
    ],
    '今日活跃:40',
  ]);
});

it('opens a chest for task points only once, and shows what is in the other chests', async () => {
  // Brings the points to 20, enough for the first chest but not for the second, which needs 40.
  // Tapping the second therefore only shows its contents.
  await player.tap('btnClaim');
  await player.tap('chest2');
  const preview = [player.screen, player.text('htmlDesc')];
  await player.close();
  // Read after the preview and right before the chest is opened, so that the difference holds only
  // what the chest gave.
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('chest1');
  const gained = player.owns(eItem.DIAMONDS) - before;
  expect([preview, gained, player.hasBadge('item0')]).toEqual([['ItemPreviewDialog', '解锁条件：40活跃'], 20, false]);
  // The chest is empty now, so a second tap shows the preview like a locked chest and gives
  // nothing.
  await player.tap('chest1');
  expect(player.screen).toBe('ItemPreviewDialog');
});

it('claims all rewards at once, and disables the button when nothing is left to claim', async () => {
  // Six upgrades are enough for both upgrade tasks. With the login task, one tap claims three
  // rewards of 20 points, including the task that was not listed before the claim.
  await train(6);
  await player.tap('btnOnce');
  expect([rows().map(([, state]) => state), player.text('lbPoints'), player.find('btnOnce').disabled]).toEqual([
    [Finished, Finished, Finished],
    '今日活跃:60',
    true,
  ]);
});

it('changes nothing if the server refuses a claim, and the same button works again', async () => {
  // Refuses claims until the answer is set to null again. In between, the row must still be
  // claimable and the points must stay at 0.
  server.answer(CmdCode.TaskReward, error(1402));
  await player.tap('btnClaim');
  const refused = [player.tip(), rows()[0], player.text('lbPoints')];
  server.answer(CmdCode.TaskReward, null);
  await player.tap('btnClaim');
  expect([refused, player.text('lbPoints')]).toEqual([
    ['尚未达成，再加把劲', [LOOK_IN, Achieved], '今日活跃:0'],
    '今日活跃:20',
  ]);
});

it('resets the daily tasks at midnight while the screen is open', async () => {
  await train(2);
  await player.tap('btnOnce');
  await player.tap('chest1');
  // Moves the server's time past midnight. Before that, two tasks were claimed and a chest was
  // opened, so the check below can tell a real reset from an untouched list: points, chest and
  // both tasks must start over.
  server.ahead(12 * Hour);
  await player.wait(400);
  // The task for logging in is finished at once, because the player is online at midnight.
  expect([rows(), player.text('lbPoints'), TaskProxy.re.isTakePhaseReward(dailyType, 101)]).toEqual([
    [
      [LOOK_IN, Achieved],
      [TRAIN, Accepted],
    ],
    '今日活跃:0',
    false,
  ]);
});

it('keeps the present tasks if the server refuses to send a new list', async () => {
  // Counts afresh on each call, because the request empties the list at once and fills it again
  // later.
  const count = () => TaskProxy.re.getTaskInfos(dailyType).length;
  const before = count();
  server.answer(CmdCode.TaskInfoList, error(1));
  // The request isn't awaited here, so that the empty list can be seen while the reply is pending.
  // The rejection is turned into a value, which lets the test go on to the check.
  const asked = TaskProxy.re.requestTaskInfo().catch(() => 'refused');
  // The elements are evaluated from left to right: the second sees the emptied list, then the
  // reply is awaited, and the last sees the old tasks restored.
  expect([before > 0, count(), await asked, count()]).toEqual([true, 0, 'refused', before]);
});

// Each chest is one step, and points between two chests count as a fraction. With chests at 20, 40
// and 80, 50 points pass two chests and cover 10 of the 40 points to the third, which gives 2.25.
// Beyond the last chest the result stays at 3.
it.each([
  [0, 0],
  [10, 0.5],
  [20, 1],
  [50, 2.25],
  [100, 3],
  [500, 3],
])('with %i points, the progress bar reaches %f chests', (points, steps) => {
  expect(stepsReached(points, [20, 40, 80])).toBe(steps);
});
