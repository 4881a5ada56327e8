/** Runs the new-player guide: which group is on, which of its steps shows, and what follows. */
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { EnumGuideType } from '../core/defs/EnumGuideType';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { EventCenter } from '../framework/EventCenter';
import { single } from '../framework/single';
import { GuideMainUI } from '../gen/ui/ui/guide/GuideMainUI';
import { GuideUIMgr } from '../mg/guide/GuideUIMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { ViewTipsHelper } from '../mg/view/tips/ViewTipsHelper';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { LogEventConst } from '../runtime/log/LogEventConst';
import { SysLog } from '../runtime/log/loggers';
import type { GuideGroupVO } from './GuideGroupVO';
import { GuideMainScript } from './GuideMainScript';
import { GuideNewAuxiliaryRefMgr } from './GuideNewAuxiliaryRefMgr';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';
import type { GuideVO } from './GuideVO';

/** In a step's `resetRefId`: a later login goes on behind the step. */
const SKIPPED = -1;

export class GuideMgr {
  static get it() {
    return single(this);
  }

  /** This login has looked where it has to take up the guide. */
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

  /** Whether the step at hand is about a screen: it opens it, or waits until it closes. */
  isAbout(screen: string) {
    const info = this.curGroup?.getTopGuide()?.getExEInfo() ?? {};
    return Object.values(info).includes(screen);
  }

  isActive() {
    return !!this.curGroup;
  }

  /** The current step's target is shown and can be tapped. */
  isRunning() {
    return this.isTargetShown;
  }

  setRunnig(isRunning: boolean) {
    this.isTargetShown = isRunning;
  }

  // ---- starting a group

  /** Something happened that a group waits for. */
  async triggerAndStart(group: GuideGroupVO) {
    const { re: proxy } = GuideNewProxy;
    const { groupId } = group;
    if (group.isDone() || isFinished(groupId) || isUsedUp(group)) return;
    const last = GuideNewRefMgr.it.getLastGroupRefs(groupId);
    if (!last) return;
    if (last.guideType === EnumGuideType.function && !proxy.getGuideServerVO(groupId, last.refId))
      void isAccepted(proxy.sendGuideRecord(last));
    const { curGroupId } = proxy;
    const next = GuideNewRefMgr.it.getNextGroup(curGroupId);
    if (last.guideType === EnumGuideType.force && curGroupId && curGroupId !== groupId && next !== groupId) {
      SysLog.debug(`guide group ${groupId} waits: the server is at ${curGroupId}, then comes ${next}`);
      return;
    }
    if (!(await isAccepted(proxy.sendGuideStart(groupId)))) return;
    if (this.isTargetShown || this.curGroup?.getTopGuide()) return;
    proxy.pushTimeActivite(proxy.curGroupId);
    this.start();
  }

  /** Runs the group that was called for last, or the next one that waits. */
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
      // All that was left of it was to be skipped.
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

  /** Nobody is left before an empty stage, whatever the guide had to show. */
  fillStage() {
    if (!ViewMgr.it.hasFullScreen) ViewMgr.it.pushByName(LogEventConst.MAIN_CITY_VIEW);
  }

  // ---- showing a step

  run() {
    if (this.curGroup) this.play(GuideNewAuxiliaryRefMgr.it.getTopGuide() ?? this.curGroup.getTopGuide());
  }

  /** A screen tells that controls came up. */
  runByUIIds(uids: readonly number[]) {
    if (this.curGroup?.checkUIIds(uids)) this.run();
  }

  /** Points at one control, outside any group. What was pointed at before gives way once it is out of sight. */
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

  /** The phone's back key means what a tap beside the target does. Answers whether that passes the step. */
  leaveHint(): boolean {
    return !!this.script?.tapBeside();
  }

  private removeGuideUI() {
    this.view?.removeFromParent();
    this.view?.removeComponents(GuideMainScript);
    this.isTargetShown = false;
  }

  // ---- a step is done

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

  /** Who follows it is led on, where its group has another control to show. */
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
    if (!(await isAccepted(group.pushFinishAndSave(lastId)))) return;
    if (!(await isAccepted(proxy.sendGuideEnd(group.groupId)))) return;
    proxy.pushTimeActivite(proxy.curGroupId);
    this.finish(group);
  }

  /** Ends the whole group at once. */
  async end() {
    const group = this.curGroup;
    if (!group) return;
    this.removeGuideUI();
    group.allDone();
    if (await isAccepted(group.pushFinishAndSave(group.getEndGuide()?.refId ?? 0))) this.finish(group);
  }

  private finish(group: GuideGroupVO) {
    // Another one may have begun while the server was asked.
    const isCurrent = this.curGroup === group;
    if (isCurrent) this.setCurGroup(null);
    EventCenter.eventAll(NotifyName.GuideFinish, group);
    if (isCurrent) this.start();
  }

  /** A screen tells that the control behind one of the ids did its own work. */
  businessClickNext(uids: readonly number[]) {
    const top = this.curGroup?.getTopGuide();
    if (top && uids.includes(top.getUIId()) && GuideUIMgr.it.get(top.getUIId())) top.businessClickNext();
  }

  // ---- from outside

  async forceFinishGuide(groupId: number, refId: number) {
    this.removeGuideUI();
    this.setCurGroup(null);
    if (await isAccepted(GuideNewProxy.re.pushFinishAndSave(groupId, refId))) this.start();
  }

  /** Runs a group as if it had been done up to a step. */
  async forceStartGuide(groupId: number, refId: number) {
    const group = GuideNewRefMgr.it.getGroup(groupId);
    if (!group) return;
    group.reset(refId);
    for (const step of group.steps) step.init();
    await this.triggerAndStart(group);
  }

  clear() {
    this.removeGuideUI();
    this.view?.destroy();
    this.view = null;
    this.setCurGroup(null);
    GuideNewAuxiliaryRefMgr.it.clear();
  }
}

/** Whether the server did as it was asked; of a refusal the player has been told. */
async function isAccepted(request: Promise<unknown>): Promise<boolean> {
  try {
    await request;
    return true;
  } catch {
    return false;
  }
}

/** The server has the last key step of the group. */
function isFinished(groupId: number) {
  const lastMust = GuideNewRefMgr.it.getLastMust(groupId);
  return lastMust !== -1 && lastMust === GuideNewProxy.re.getServerLastMust(groupId);
}

/** The group has started as often as its first step allows. */
function isUsedUp(group: GuideGroupVO) {
  const start = group.getStartGuide();
  const record = start && GuideNewProxy.re.getGuideServerVO(group.groupId, start.refId);
  return !!record && record.count >= Number(start.getExEInfo().triggerCount ?? Number.POSITIVE_INFINITY);
}

/** Takes up a group at a later login: over the steps that lead back to where it was left, or behind those that can't be repeated. */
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
