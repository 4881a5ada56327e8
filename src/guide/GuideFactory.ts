/**
 * Creates the trigger of a step in the new-player guide. The trigger waits for the event that starts the step's group.
 * Steps without a trigger are never shown.
 */
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { GuideVO } from './GuideVO';
import { GuideCompleteGuideIdTrigger } from './triggers/GuideCompleteGuideIdTrigger';
import { GuideCustomTrigger } from './triggers/GuideCustomTrigger';
import { GuideFirstGotoTrigger } from './triggers/GuideFirstGotoTrigger';
import { GuideGameInitTrigger } from './triggers/GuideGameInitTrigger';
import { GuideMainChangeTrigger } from './triggers/GuideMainChangeTrigger';
import { GuideMainTaskEventTrigger } from './triggers/GuideMainTaskEventTrigger';
import { GuideMainTaskTrigger } from './triggers/GuideMainTaskTrigger';
import { GuideNewFnOpenTrigger } from './triggers/GuideNewFnOpenTrigger';
import { GuidePassStageTrigger } from './triggers/GuidePassStageTrigger';
import type { GuideTrigger } from './triggers/GuideTrigger';

/**
 * Looks up the class for a step's trigger type, creates an instance bound to that step and calls
 * its `addEvent`. `GuideVO` receives the method by assignment when this module loads, so the
 * module must run before steps can get triggers from it.
 */
const triggers: Partial<Record<EGuideTrigger, new (step: GuideVO) => GuideTrigger>> = {
  [EGuideTrigger.MainTask]: GuideMainTaskTrigger,
  [EGuideTrigger.Custom]: GuideCustomTrigger,
  [EGuideTrigger.NewFnOpen]: GuideNewFnOpenTrigger,
  [EGuideTrigger.MainTaskEvent]: GuideMainTaskEventTrigger,
  [EGuideTrigger.StroyWin]: GuideMainChangeTrigger,
  [EGuideTrigger.GameInit]: GuideGameInitTrigger,
  [EGuideTrigger.CompleteGuideId]: GuideCompleteGuideIdTrigger,
  [EGuideTrigger.FirstGotoGuide]: GuideFirstGotoTrigger,
  [EGuideTrigger.PassStage]: GuidePassStageTrigger,
};

export class GuideFactory {
  static createTrigger(step: GuideVO): GuideTrigger | null {
    // The cast checks nothing at runtime. A type without an entry, such as `EGuideTrigger.Obtain`,
    // gives undefined here and null for the caller.
    const Trigger = triggers[step.getTriggerType() as EGuideTrigger];
    if (!Trigger) return null;
    const trigger = new Trigger(step);
    // Runs after the constructor has returned, when the fields of the subclass are initialised
    // too.
    trigger.addEvent();
    return trigger;
  }
}

// Passed without binding, which works only while `createTrigger` doesn't use `this`: called
// through `GuideVO`, `this` would be `GuideVO`.
GuideVO.createTrigger = GuideFactory.createTrigger;
