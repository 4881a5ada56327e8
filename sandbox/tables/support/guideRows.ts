/** Makes steps of the new-player guide, and hints that show players what to tap for a main task. */
import type { GuideNewRef } from '../../../src/core/config/GuideNewRef';
import { EGuideSkip } from '../../../src/core/defs/EGuideSkip';
import { EGuideTipLayout } from '../../../src/core/defs/EGuideTipLayout';
import { EGuideTips } from '../../../src/core/defs/EGuideTips';
import { EGuideTrigger } from '../../../src/core/defs/EGuideTrigger';
import { EnumGuideType } from '../../../src/core/defs/EnumGuideType';
import type { MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

/** Fields that most steps of the guide share. */
export const step = {
  must: 0,
  exeCount: 1,
  skipType: EGuideSkip.MaskAndNoSkip,
  tipType: EGuideTips.Dialog,
  tipLayout: EGuideTipLayout.None,
  uiId: 0,
  triggerType: EGuideTrigger.GameInit,
  triggerId: 0,
  triggerState: 0,
  guideType: EnumGuideType.force,
  resetRefId: '',
};

/**
 * Makes hints for tasks. After the player taps "前往" ("go there") at a task, a finger points at `control`, or at the
 * controls that `others` lists for the task's id, one after another. A tap anywhere else ends the hint.
 */
export const hints = (
  tasks: readonly MainTaskRef[],
  control: number,
  others: Readonly<Record<number, number | readonly number[]>> = {},
): GuideNewRef[] =>
  tasks.flatMap(({ id, targetLocation }) =>
    [others[id] ?? control].flat().map(
      (uiId, index): GuideNewRef => ({
        ...step,
        refId: index ? id * 10 + index : id,
        group: id,
        order: index + 1,
        uiId,
        skipType: EGuideSkip.MaskAndSkip,
        tipType: EGuideTips.Finger,
        triggerType: EGuideTrigger.MainTaskEvent,
        guideType: EnumGuideType.skip,
        // The task starts the first hint, and each hint starts the next one.
        exeInfo: index ? {} : { taskId: String(id), eventId: Number(targetLocation) },
      }),
    ),
  );
