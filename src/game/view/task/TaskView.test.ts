/** Daily tasks and achievements as the player meets them: done, claimed, and new at midnight. */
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
/** Her first level with tasks. */
const LEVEL = 2;

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'TaskView', player: { level: LEVEL } }));
});

/** To look in today, to train talents, and to do so further. Other features bring more. */
const [LOOK_IN, TRAIN, TRAIN_ON] = [1001, 1002, 1003];

/** Id and state of each of these, as listed. */
const rows = () =>
  player
    .find<List>('listTask')
    .array.map(({ ref, task }: TaskRow) => [ref.id, task.state])
    .filter(([id]) => id >= LOOK_IN && id <= TRAIN_ON);

async function train(count: number) {
  server.count(player.record, 'train', count);
  await player.wait(400);
}

it('counts a deed at once, gives what it brings, and shows the next task', async () => {
  const seen: unknown[] = [rows(), player.hasBadge('item0')];
  await player.tap('btnClaim');
  seen.push(rows(), player.text('lbPoints'));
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

it('opens a chest for points, once, and shows what is in the others', async () => {
  await player.tap('btnClaim');
  await player.tap('chest2');
  const preview = [player.screen, player.text('htmlDesc')];
  await player.close();
  const before = player.owns(eItem.DIAMONDS);
  await player.tap('chest1');
  const gained = player.owns(eItem.DIAMONDS) - before;
  expect([preview, gained, player.hasBadge('item0')]).toEqual([['ItemPreviewDialog', '解锁条件：40活跃'], 20, false]);
  await player.tap('chest1');
  expect(player.screen).toBe('ItemPreviewDialog');
});

it('claims all at once, and offers it only while there is something', async () => {
  await train(6);
  await player.tap('btnOnce');
  expect([rows().map(([, state]) => state), player.text('lbPoints'), player.find('btnOnce').disabled]).toEqual([
    [Finished, Finished, Finished],
    '今日活跃:60',
    true,
  ]);
});

it('changes nothing when the server refuses, and the same button works again', async () => {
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

it('begins anew at midnight, with the page left open', async () => {
  await train(2);
  await player.tap('btnOnce');
  await player.tap('chest1');
  server.ahead(12 * Hour);
  await player.wait(400);
  // Whoever plays through midnight has looked in.
  expect([rows(), player.text('lbPoints'), TaskProxy.re.isTakePhaseReward(dailyType, 101)]).toEqual([
    [
      [LOOK_IN, Achieved],
      [TRAIN, Accepted],
    ],
    '今日活跃:0',
    false,
  ]);
});

it('keeps the tasks that it has when the server refuses to list them', async () => {
  const count = () => TaskProxy.re.getTaskInfos(dailyType).length;
  const before = count();
  server.answer(CmdCode.TaskInfoList, error(1));
  const asked = TaskProxy.re.requestTaskInfo().catch(() => 'refused');
  expect([before > 0, count(), await asked, count()]).toEqual([true, 0, 'refused', before]);
});

it.each([
  [0, 0],
  [10, 0.5],
  [20, 1],
  [50, 2.25],
  [100, 3],
  [500, 3],
])('%i points fill the bar up to %f chests', (points, steps) => {
  expect(stepsReached(points, [20, 40, 80])).toBe(steps);
});
