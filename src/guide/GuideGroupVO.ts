/** Group of steps in the new-player guide. The player does them one after another. */
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';
import { GuideVO } from './GuideVO';

/** Events that can start the same group of guide steps several times. */
const REPEATED = [EGuideTrigger.Obtain, EGuideTrigger.MainTaskEvent];

export class GuideGroupVO {
  steps: GuideVO[] = [];

  private constructor(readonly groupId: number) {}

  /** Creates a group of guide steps in which all steps up to `finishedId` are done. */
  static create(groupId: number, finishedId = 0) {
    const group = new GuideGroupVO(groupId);
    group.reset(finishedId);
    return group;
  }

  reset(finishedId = 0) {
    this.clear();
    this.steps = GuideNewRefMgr.it.getGroupRefs(this.groupId).map((row) => GuideVO.create(row));
    const finished = this.steps.find(({ refId }) => refId === finishedId);
    if (finished) this.done(finished);
  }

  clear() {
    for (const step of this.steps) step.clear();
    this.steps = [];
  }

  // ---- steps of the group

  /** Returns the first step that isn't done, or null. */
  getTopGuide(): GuideVO | null {
    return this.steps.find(({ isDone }) => !isDone) ?? null;
  }

  getStartGuide(): GuideVO | undefined {
    return this.steps[0];
  }

  getEndGuide(): GuideVO | undefined {
    return this.steps.at(-1);
  }

  getNextGuide(refId: number): GuideVO | undefined {
    const index = this.steps.findIndex((step) => step.refId === refId);
    return index < 0 ? undefined : this.steps[index + 1];
  }

  /** Marks a step and all steps before it as done. */
  done(step: GuideVO) {
    const end = this.steps.indexOf(step);
    for (const passed of this.steps.slice(0, end + 1)) passed.done();
  }

  allDone() {
    for (const step of this.steps) step.done();
  }

  allRecover() {
    for (const step of this.steps) step.recover();
  }

  isDone() {
    return this.steps.every(({ isDone }) => isDone);
  }

  // ---- start conditions and finished steps

  isRepeat() {
    const start = this.getStartGuide();
    return !!start && REPEATED.includes(start.getTriggerType());
  }

  canTrigger(): boolean {
    return this.isRepeat() || !!this.getTopGuide()?.getTrigger()?.canTrigger();
  }

  /**
   * Returns true if an unfinished step of the new-player guide points to one of these controls and can start now. Also
   * returns true if no controls are given.
   */
  checkUIIds(uids: number | readonly number[] = []) {
    const list = [uids].flat();
    if (!list.length) return true;
    return this.steps.some(
      (step) => !step.isDone && list.includes(step.getUIId()) && !!step.getTrigger()?.canTrigger(),
    );
  }

  pushFinishAndSave(refId: number) {
    return GuideNewProxy.re.pushFinishAndSave(this.groupId, refId);
  }
}
