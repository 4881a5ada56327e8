/** The road that main tasks lead along: whoever follows it finds each next place open. */
import { expect, it } from 'vitest';
import { table } from '../../../../sandbox/tables';
import { eItem } from '../../../core/defs/eItem';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import type { MainTaskRef } from '../../../model/task/MainTaskRefMgr';
import { game } from '../../../testing/game';

const levels = table<{ stageRefId: number }>('StageRef').map(({ stageRefId }) => stageRefId);

/** The renown that a task's deed brings besides its reward. */
function renownOf({ finishCondition: { type, condition = 0, target } }: MainTaskRef, told: number) {
  if (type === 'story') return 200 * levels.filter((id) => id > told && id <= condition).length;
  if (type === 'shopLevel') return target > 1 ? 30 : 50;
  if (type === 'identity') return 120;
  return type === 'visitor' ? 10 : 0;
}

/** Visitors and extended shops bring so much on the way, in each minute; tasks are numbered by theirs. */
const BESIDES = 15;
const minuteOf = ({ id }: MainTaskRef) => (id - 10_000) / 10;

it('leads on to places that are open by then', { timeout: 240_000 }, async () => {
  const { player, server } = await game({ open: 'MainCityView' });
  const her = server.world.byId(player.id)!;
  const closed: string[] = [];
  let told = 0;
  let minute = 0;
  for (const task of [...table<MainTaskRef>('MainTaskRef')].sort((a, b) => a.id - b.id)) {
    if (!GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(task.targetLocation)))
      closed.push(`${task.id} ${task.desc}: ${player.tip()}`);
    await player.wait(500);
    await player.open('MainCityView');
    server.give(
      her,
      `${task.reward},1_${eItem.RENOWN}_${renownOf(task, told) + Math.round(BESIDES * (minuteOf(task) - minute))}`.replace(
        /,1_\d+_0$/,
        '',
      ),
    );
    minute = minuteOf(task);
    if (task.finishCondition.type === 'story') told = Number(task.finishCondition.condition);
    await player.wait(100);
  }
  expect(closed).toEqual([]);
});
