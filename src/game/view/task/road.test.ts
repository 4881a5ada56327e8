/**
 * Tests that each main task leads to a screen that the player has already unlocked, and that a hint shows what to tap
 * there.
 */
import { expect, it } from 'vitest';
import { table } from '../../../../sandbox/tables';
import type { GuideNewRef } from '../../../core/config/GuideNewRef';
import { EGuideTrigger } from '../../../core/defs/EGuideTrigger';
import { eItem } from '../../../core/defs/eItem';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { stage } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { AppFacade } from '../../../framework/AppFacade';
import { EventCenter } from '../../../framework/EventCenter';
import { GuideMediator } from '../../../guide/GuideMediator';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import type { ChapterRef } from '../../../model/mainline/config/ChapterRefMgr';
import type { MainTaskRef } from '../../../model/task/MainTaskRefMgr';
import { game } from '../../../testing/game';

const levels = table<{ stageRefId: number }>('StageRef').map(({ stageRefId }) => stageRefId);

/** Returns the renown that the player gets for doing a task, besides the task's reward. */
function renownOf({ finishCondition: { type, condition = 0, target } }: MainTaskRef, told: number) {
  if (type === 'story') return 200 * levels.filter((id) => id > told && id <= condition).length;
  if (type === 'shopLevel') return target > 1 ? 30 : 50;
  if (type === 'identity') return 120;
  return type === 'visitor' ? 10 : 0;
}

/** Player level that unlocks each chapter of the story, by the chapter's ID. */
const openFrom = new Map(table<ChapterRef>('ChapterRef').map(({ refId, identityId }) => [refId, identityId]));
/**
 * The story chapter for a main task may still be locked when players get the task. The test allows this if they need at
 * most this many more levels, which they gain within a few days.
 */
const MISSING = 1;

/** Renown that the player earns in each minute from visitors and shops, in addition to renown from tasks. */
const BESIDES = 15;
/** Returns the minute of play in which players get a task. It is part of the task's ID: 10120 is minute 12. */
const minuteOf = ({ id }: MainTaskRef) => (id - 10_000) / 10;

/** Hints for main tasks. The test leaves out all other steps of the new-player guide. */
const hints = table<GuideNewRef>('GuideNewRef').filter(
  ({ triggerType }) => triggerType === EGuideTrigger.MainTaskEvent,
);
/** Returns the ID of the task whose hint is visible, or 0. */
const shown = () => (LayerMgr.it.guideLayer.children.some(({ visible }) => visible) ? Global.logGuideId : 0);

it('leads from each main task to an unlocked feature, and points at the control to tap there', async () => {
  const { player, server } = await game({ open: 'MainCityView', tables: { GuideNewRef: hints } });
  AppFacade.it.registerMediator(new GuideMediator());
  await player.wait(400);
  const her = player.record;
  const wrong: string[] = [];
  let told = 0;
  let minute = 0;
  for (const task of [...table<MainTaskRef>('MainTaskRef')].sort((a, b) => a.id - b.id)) {
    const { type, condition, target } = task.finishCondition;
    const place = Number(task.targetLocation);
    const asked = type === 'story' ? (openFrom.get(Math.floor(Number(condition) / 100)) ?? 0) : 0;
    if (asked > her.level + MISSING)
      wrong.push(`${task.id} ${task.desc}: the chapter opens at level ${asked}, but the player has level ${her.level}`);
    // Closes the dialogs that announce a higher player level. They would cover the screen that the task leads to.
    for (let news = 0; news < 5; news++) {
      ViewMgr.it.popAllWithoutMainUI();
      await player.wait(500);
    }
    EventCenter.event(NotifyName.MainTaskEvent, task.id, place);
    const isOpen = GetWayMgr.it.pushMediatorOfIdWithoutArgs(place);
    await player.wait(1500);
    // The cross-server market opens this dialog when the player visits it for the first time.
    if (player.screen === 'KFStallWeekPushView') await player.close();
    // Waits for the hint, because the screen can take longer to load on a busy computer.
    for (const end = Date.now() + 5000; !shown() && Date.now() < end; ) await player.wait(100);
    const pointed = shown();
    // The hint points at a control. A tap anywhere outside this control ends the hint.
    tap(stage, 5, 5);
    await player.wait(100);
    if (!isOpen || pointed !== task.id || shown())
      wrong.push(
        `${task.id} ${task.desc}: ${isOpen ? `opens ${player.screen}, shows hint ${pointed}, and hint ${shown()} after a tap` : player.tip()}`,
      );
    await player.open('MainCityView');
    if (type === 'shopLevel' && target === 1) {
      server.give(her, `1_${eItem.DOLLAR}_1000000`);
      await BuildingProxy.re.sendUnlockIndustry(Number(condition));
    }
    server.give(
      her,
      `${task.reward},1_${eItem.RENOWN}_${renownOf(task, told) + Math.round(BESIDES * (minuteOf(task) - minute))}`.replace(
        /,1_\d+_0$/,
        '',
      ),
    );
    minute = minuteOf(task);
    if (type === 'story') told = Number(condition);
    await player.wait(100);
  }
  expect(wrong).toEqual([]);
});
