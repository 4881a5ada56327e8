/** The road that main tasks lead along: whoever follows it finds each next place open, and is shown what to tap there. */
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

/** The renown that a task's deed brings besides its reward. */
function renownOf({ finishCondition: { type, condition = 0, target } }: MainTaskRef, told: number) {
  if (type === 'story') return 200 * levels.filter((id) => id > told && id <= condition).length;
  if (type === 'shopLevel') return target > 1 ? 30 : 50;
  if (type === 'identity') return 120;
  return type === 'visitor' ? 10 : 0;
}

/** What the story's chapters ask for. A level that is missing takes her some days. */
const openFrom = new Map(table<ChapterRef>('ChapterRef').map(({ refId, identityId }) => [refId, identityId]));
const MISSING = 1;

/** Visitors and extended shops bring so much on the way, in each minute; tasks are numbered by theirs. */
const BESIDES = 15;
const minuteOf = ({ id }: MainTaskRef) => (id - 10_000) / 10;

/** Nothing else is left to learn. */
const hints = table<GuideNewRef>('GuideNewRef').filter(
  ({ triggerType }) => triggerType === EGuideTrigger.MainTaskEvent,
);
/** The task whose hint she sees. */
const shown = () => (LayerMgr.it.guideLayer.children.some(({ visible }) => visible) ? Global.logGuideId : 0);

it('leads on to places that are open by then, and points at what is tapped there', async () => {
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
      wrong.push(`${task.id} ${task.desc}: opens at level ${asked}, not at ${her.level}`);
    // News of her rise would cover what she is led to.
    for (let news = 0; news < 5; news++) {
      ViewMgr.it.popAllWithoutMainUI();
      await player.wait(500);
    }
    EventCenter.event(NotifyName.MainTaskEvent, task.id, place);
    const isOpen = GetWayMgr.it.pushMediatorOfIdWithoutArgs(place);
    await player.wait(1500);
    // The market tells of its week when she first comes.
    if (player.screen === 'KFStallWeekPushView') await player.close();
    // A busy machine takes longer to load the screen.
    for (const end = Date.now() + 5000; !shown() && Date.now() < end; ) await player.wait(100);
    const pointed = shown();
    // A tap beside it ends the hint.
    tap(stage, 5, 5);
    await player.wait(100);
    if (!isOpen || pointed !== task.id || shown())
      wrong.push(`${task.id} ${task.desc}: ${isOpen ? `${player.screen} ${pointed} ${shown()}` : player.tip()}`);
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
