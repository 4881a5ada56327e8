/** Steps of the new-player guide, and the hints that show what a main task has her tap. */
import type { GuideNewRef } from '../../../src/core/config/GuideNewRef';
import { EGuideSkip } from '../../../src/core/defs/EGuideSkip';
import { EGuideTipLayout } from '../../../src/core/defs/EGuideTipLayout';
import { EGuideTips } from '../../../src/core/defs/EGuideTips';
import { EGuideTrigger } from '../../../src/core/defs/EGuideTrigger';
import { EnumGuideType } from '../../../src/core/defs/EnumGuideType';
import type { MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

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
 * Points at a control where the "前往" of each of these tasks leads; `others` have one of their own, by the task's id, or
 * several, of which each leads to the next.
 * One tap beside it ends a hint.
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
        // The first one is called for by the task, the others by the one before.
        exeInfo: index ? {} : { taskId: String(id), eventId: Number(targetLocation) },
      }),
    ),
  );
