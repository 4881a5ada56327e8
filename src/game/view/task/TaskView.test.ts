/** Daily tasks and achievements as the player meets them: done, claimed, and new at midnight. */
import { beforeEach, expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { Hour } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import type { List } from '../../../engine';
import { ItemProxy } from '../../../model/item/ItemProxy';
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

/** Id and state of each row, as listed. */
const rows = () => player.find<List>('listTask').array.map(({ ref, task }: TaskRow) => [ref.id, task.state]);

async function openBags(count: number) {
  server.take(server.world.byId(player.id) as Player, [[eItem.SILVER_SURFACE, count]]);
  await player.wait(400);
}

it('counts a deed at once, gives what it brings, and shows the next task', async () => {
  const seen: unknown[] = [rows(), player.hasBadge('item0')];
  await openBags(1);
  seen.push(rows(), player.hasBadge('item0'));
  await player.tap('btnClaim');
  seen.push(rows(), player.text('lbPoints'), player.text('lbProgress'));
  expect(seen).toEqual([
    [[1001, Accepted]],
    false,
    [[1001, Achieved]],
    true,
    [
      [1002, Accepted],
      [1001, Finished],
    ],
    '今日活跃:20',
    '1/3',
  ]);
});

it('opens a chest for points, and shows what is in the others', async () => {
  await openBags(1);
  await player.tap('btnClaim');
  await player.tap('chest2');
  const preview = [player.screen, player.text('htmlDesc')];
  await player.close();
  const before = ItemProxy.re.getCount(eItem.DIAMONDS);
  await player.tap('chest1');
  const { re: tasks } = TaskProxy;
  expect([preview, ItemProxy.re.getCount(eItem.DIAMONDS) - before, tasks.isTakePhaseReward(dailyType, 101)]).toEqual([
    ['ItemPreviewDialog', '解锁条件：40活跃'],
    20,
    true,
  ]);
  expect(player.hasBadge('item0')).toBe(false);
});

it('claims all at once, and offers it only while there is something', async () => {
  await openBags(3);
  await player.tap('btnOnce');
  const after = [rows(), player.text('lbPoints'), player.find('btnOnce').disabled];
  expect(after).toEqual([
    [
      [1001, Finished],
      [1002, Finished],
    ],
    '今日活跃:40',
    true,
  ]);
});

it('changes nothing when the server refuses, and the same button works again', async () => {
  await openBags(1);
  server.answer(CmdCode.TaskReward, error(1402));
  await player.tap('btnClaim');
  const refused = [player.tip(), rows(), player.text('lbPoints')];
  server.answer(CmdCode.TaskReward, null);
  await player.tap('btnClaim');
  expect([refused, player.text('lbPoints')]).toEqual([
    ['尚未达成，再加把劲', [[1001, Achieved]], '今日活跃:0'],
    '今日活跃:20',
  ]);
});

it('begins anew at midnight, with the page left open', async () => {
  await openBags(1);
  await player.tap('btnClaim');
  await player.tap('chest1');
  server.ahead(12 * Hour);
  await player.wait(400);
  expect([rows(), player.text('lbPoints'), TaskProxy.re.isTakePhaseReward(dailyType, 101)]).toEqual([
    [[1001, Accepted]],
    '今日活跃:0',
    false,
  ]);
  await openBags(1);
  expect(rows()).toEqual([[1001, Achieved]]);
});

it('keeps the tasks that it has when the server refuses to list them', async () => {
  server.answer(CmdCode.TaskInfoList, error(1));
  const asked = TaskProxy.re.requestTaskInfo().catch(() => 'refused');
  const meanwhile = TaskProxy.re.getTaskInfos(dailyType).length;
  expect([meanwhile, await asked, TaskProxy.re.getTaskInfos(dailyType).length]).toEqual([0, 'refused', 2]);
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
