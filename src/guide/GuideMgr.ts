/**
 * Runs the new-player guide: starts groups of steps, shows their steps one after another, and reports them to the
 * server.
 */
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { EnumGuideType } from '../core/defs/EnumGuideType';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { timer } from '../engine';
import { EventCenter } from '../framework/EventCenter';
import { single } from '../framework/single';
import { GuideMainUI } from '../gen/ui/ui/guide/GuideMainUI';
import { GuideUIMgr } from '../mg/guide/GuideUIMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { ViewTipsHelper } from '../mg/view/tips/ViewTipsHelper';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { LogEventConst } from '../runtime/log/LogEventConst';
import { SysLog } from '../runtime/log/loggers';
import { repeatRequest } from '../runtime/net/repeatRequest';
import type { GuideGroupVO } from './GuideGroupVO';
import { GuideMainScript } from './GuideMainScript';
import { GuideNewAuxiliaryRefMgr } from './GuideNewAuxiliaryRefMgr';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';
import type { GuideVO } from './GuideVO';

/** Value of `resetRefId` for steps that are skipped if the player logs in again before finishing them. */
const SKIPPED = -1;

export class GuideMgr {
  static get it() {
    return single(this);
  }

  /** True after the guide has tried to resume an unfinished group of steps. It tries this once after each login. */
  isRunAuxiliary = false;
  private curGroup: GuideGroupVO | null = null;
  private isTargetShown = false;
  private view: GuideMainUI | null = null;

  getCurGroup() {
    return this.curGroup;
  }

  private setCurGroup(group: GuideGroupVO | null) {
    this.curGroup = group;
    if (!group) Global.logGuideId = 0;
  }

  /** Returns true if the current step opens this screen, closes it, or points at a control on it. */
  isAbout(screen: string) {
    const info = this.curGroup?.getTopGuide()?.getExEInfo() ?? {};
    return Object.values(info).includes(screen);
  }

  isActive() {
    return !!this.curGroup;
  }

  /** Returns true if the player can see and tap the control that the current step points at. */
  isRunning() {
    return this.isTargetShown;
  }

  setRunnig(isRunning: boolean) {
    this.isTargetShown = isRunning;
  }

  // ---- starting a group of steps

  /** Starts a group of steps after its trigger event, unless the group is done or other groups must come first. */
  async triggerAndStart(group: GuideGroupVO) {
    const { re: proxy } = GuideNewProxy;
    const { groupId } = group;
    if (group.isDone() || isFinished(groupId) || isUsedUp(group)) return;
    const last = GuideNewRefMgr.it.getLastGroupRefs(groupId);
    if (!last) return;
    if (last.guideType === EnumGuideType.function && !proxy.getGuideServerVO(groupId, last.refId))
      void this.insist(() => proxy.sendGuideRecord(last));
    const { curGroupId } = proxy;
    const next = GuideNewRefMgr.it.getNextGroup(curGroupId);
    if (last.guideType === EnumGuideType.force && curGroupId && curGroupId !== groupId && next !== groupId) {
      SysLog.debug(
        `Guide group ${groupId} has to wait: the server is at group ${curGroupId}, and group ${next} comes next`,
      );
      return;
    }
    await this.insist(() => proxy.sendGuideStart(groupId));
    if (this.isTargetShown || this.curGroup?.getTopGuide()) return;
    proxy.pushTimeActivite(proxy.curGroupId);
    this.start();
  }

  /** Runs the group that was started last. If there is none, starts the next waiting group. */
  start() {
    const group = GuideNewProxy.re.getTopGroup();
    if (!group?.canTrigger()) {
      this.startNext();
      return;
    }
    this.setCurGroup(group);
    if (!this.isRunAuxiliary) {
      this.isRunAuxiliary = true;
      resume(group);
      // `resume` skips steps that can't be repeated. If no others are left, the group is finished.
      if (group.isDone()) return void this.complete(group);
    }
    this.run();
  }

  private startNext() {
    this.setCurGroup(null);
    this.isTargetShown = false;
    const next = GuideNewProxy.re.getTimeActivite();
    if (next && GuideNewProxy.re.pushActivite(next.groupId)) this.start();
    else this.fillStage();
  }

  /** Opens the main city if no other screen of the game is open, so that the player never sees an empty stage. */
  fillStage() {
    if (!ViewMgr.it.isInGame) ViewMgr.it.pushByName(LogEventConst.MAIN_CITY_VIEW);
  }

  // ---- showing steps

  run() {
    if (this.curGroup) this.play(GuideNewAuxiliaryRefMgr.it.getTopGuide() ?? this.curGroup.getTopGuide());
  }

  /** Shows the current step when one of the controls that its group needs has appeared. */
  runByUIIds(uids: readonly number[]) {
    if (this.curGroup?.checkUIIds(uids)) this.run();
  }

  /** Shows a hint: a single step outside the current group. Does nothing while the player sees another step. */
  showSkipContact(step: GuideVO) {
    if (!this.script?.isStyleScript() || !this.isTargetShown) this.play(step);
  }

  private play(step: GuideVO | null) {
    Global.logGuideId = step?.refId ?? 0;
    this.view ??= new GuideMainUI();
    ViewTipsHelper.regScript(this.view, GuideMainScript)?.play(step);
  }

  get script(): GuideMainScript | undefined {
    return this.view?.getComponent(GuideMainScript);
  }

  /** Handles the phone's back key like a tap outside the target. Returns true if that skips the step. */
  leaveHint(): boolean {
    return !!this.script?.tapBeside();
  }

  private removeGuideUI() {
    this.view?.removeFromParent();
    this.view?.removeComponents(GuideMainScript);
    this.isTargetShown = false;
  }

  // ---- finishing steps

  next(step: GuideVO | null = null) {
    const group = this.curGroup;
    const top = group?.getTopGuide();
    if (step?.getTriggerType() === EGuideTrigger.MainTaskEvent && step.getUIId() !== top?.getUIId()) {
      this.endHint(step);
      return;
    }
    if (!group || !top) return;
    this.removeGuideUI();
    const auxiliary = GuideNewAuxiliaryRefMgr.it.getTopGuide();
    if (auxiliary) auxiliary.done();
    else group.done(top);
    if (group.isDone()) void this.complete(group);
    else this.run();
  }

  /** Ends a hint. If the player has tapped the control that it pointed at, shows the next hint of the same group. */
  endHint(step: GuideVO) {
    this.removeGuideUI();
    const group = step.isFollowed && !this.curGroup ? GuideNewRefMgr.it.getGroup(step.getGroupId()) : null;
    const next = group?.getNextGuide(step.refId);
    step.isFollowed = false;
    if (next) this.play(next);
    else if (this.curGroup) this.run();
    else this.startNext();
  }

  private async complete(group: GuideGroupVO) {
    const { re: proxy } = GuideNewProxy;
    const lastId = group.getEndGuide()?.refId ?? 0;
    await this.insist(() => group.pushFinishAndSave(lastId));
    await this.insist(() => proxy.sendGuideEnd(group.groupId));
    proxy.pushTimeActivite(proxy.curGroupId);
    this.finish(group);
  }

  /** Skips the rest of the current group. */
  async end() {
    const group = this.curGroup;
    if (!group) return;
    this.removeGuideUI();
    group.allDone();
    await this.insist(() => group.pushFinishAndSave(group.getEndGuide()?.refId ?? 0));
    this.finish(group);
  }

  private finish(group: GuideGroupVO) {
    // While the server saved the end of this group, another group may have started.
    const isCurrent = this.curGroup === group;
    if (isCurrent) this.setCurGroup(null);
    EventCenter.eventAll(NotifyName.GuideFinish, group);
    if (isCurrent) this.start();
  }

  /** Called when the player has finished an action with one of the given controls. Some steps wait for that. */
  businessClickNext(uids: readonly number[]) {
    const top = this.curGroup?.getTopGuide();
    if (top && uids.includes(top.getUIId()) && GuideUIMgr.it.get(top.getUIId())) top.businessClickNext();
  }

  // ---- forced start or end, and cleanup

  async forceFinishGuide(groupId: number, refId: number) {
    this.removeGuideUI();
    this.setCurGroup(null);
    await this.insist(() => GuideNewProxy.re.pushFinishAndSave(groupId, refId));
    this.start();
  }

  /** Starts a group at the step after `refId`, as if the player had done all steps before. */
  async forceStartGuide(groupId: number, refId: number) {
    const group = GuideNewRefMgr.it.getGroup(groupId);
    if (!group) return;
    group.reset(refId);
    for (const step of group.steps) step.init();
    await this.triggerAndStart(group);
  }

  /** Repeats a request until the server accepts it, because the guide can't go on without it. */
  private insist(request: () => Promise<unknown>) {
    return repeatRequest(this, request);
  }

  clear() {
    timer.clearAll(this);
    this.removeGuideUI();
    this.view?.destroy();
    this.view = null;
    this.setCurGroup(null);
    GuideNewAuxiliaryRefMgr.it.clear();
  }
}

/**
 * Returns true if the last step that the server has recorded for the group is the group's last key step (`must` is 1).
 */
function isFinished(groupId: number) {
  const lastMust = GuideNewRefMgr.it.getLastMust(groupId);
  return lastMust !== -1 && lastMust === GuideNewProxy.re.getServerLastMust(groupId);
}

/** Returns true if the group has already started as often as its first step allows. */
function isUsedUp(group: GuideGroupVO) {
  const start = group.getStartGuide();
  const record = start && GuideNewProxy.re.getGuideServerVO(group.groupId, start.refId);
  return !!record && record.count >= Number(start.getExEInfo().triggerCount ?? Number.POSITIVE_INFINITY);
}

/**
 * Resumes a group that the player didn't finish in an earlier session: adds steps that lead back to it, and skips steps
 * that can't be repeated.
 */
function resume(group: GuideGroupVO) {
  const top = group.getTopGuide();
  if (!top?.getRef().resetRefId || UserLocalStore.getGetInfoGuideNum() <= 1 || top.isCurView) return;
  const [auxiliary] = resetOf(top);
  if (auxiliary > 0) GuideNewAuxiliaryRefMgr.it.initGuideVO(auxiliary);
  for (let step: GuideVO | null = top; step && resetOf(step).includes(SKIPPED); step = group.getTopGuide())
    group.done(step);
}

function resetOf(step: GuideVO): number[] {
  return String(step.getRef().resetRefId ?? '')
    .split(',')
    .map(Number);
}
