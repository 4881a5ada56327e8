/** The base of what serves a guide step: finds its target, counts the taps, runs its behaviour and tells when it is done. */
import { REQ } from '../../core/defs/classes';
import { NotifyName } from '../../core/defs/NotifyName';
import type { Node } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { GuideUIMgr } from '../../mg/guide/GuideUIMgr';
import { SysLog } from '../../runtime/log/loggers';
import type { GuideBehaviour } from '../behaviours/GuideBehaviour';
import type { GuideGroupVO } from '../GuideGroupVO';
import { GuideMgr } from '../GuideMgr';
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideNewRefMgr } from '../GuideNewRefMgr';
import { GuideNodeUtils } from '../GuideNodeUtils';
import type { GuideVO } from '../GuideVO';

declare global {
  interface NewsBodies {
    [NotifyName.GuideNext]: GuideVO;
  }
}

export abstract class GuideTrigger {
  /** Taps towards the step's `exeCount`. */
  clickCount = 0;
  private behaviour: GuideBehaviour | null = null;
  private isRecording = false;
  private isBroken = false;

  constructor(private step: GuideVO | null) {}

  // ---- hooks

  /** Subscribes to what may start the group. */
  addEvent() {}

  removeEvent() {
    EventCenter.ED.offAllCaller(this);
  }

  /** Right after the step was made: may start the group at once. */
  initCheck() {}

  /** Whether the group may run now. */
  canTrigger(): boolean {
    return true;
  }

  // ---- the step

  getGuideVO() {
    return this.step;
  }

  /** The group that the step starts; steps that only lead back into one have none. */
  getGroupVO(): GuideGroupVO | null {
    const { step } = this;
    return step && !step.isAuxiliary ? GuideNewRefMgr.it.getGroup(step.getGroupId()) : null;
  }

  protected startGroup() {
    const group = this.getGroupVO();
    if (group) void GuideMgr.it.triggerAndStart(group);
  }

  // ---- the target

  needUI() {
    return !!this.step?.getUIId();
  }

  getUI(): Node | null {
    const { step } = this;
    if (!step) return null;
    const target = GuideUIMgr.it.get(step.getUIId());
    if (typeof target !== 'function') return target;
    step.returnInfo = null;
    try {
      return target(step.getExEInfo(), step) ?? null;
    } catch (error) {
      // Screens leave their targets behind when they close.
      SysLog.debug(`the guide's target ${step.getUIId()} can't be found`, error);
      return null;
    }
  }

  hasUI() {
    return !!this.getUI();
  }

  /** Whether the guide may point at the step's target now. */
  checkNodeEnable(): boolean {
    const target = this.needUI() ? this.getUI() : null;
    return !!target && GuideNodeUtils.isTop(target);
  }

  // ---- its end

  /** One tap on the target. The server counts the taps of key steps. */
  async guideNext() {
    const { step } = this;
    // A second tap while the first is being recorded would pass the next step as well.
    if (!step || this.isRecording) return;
    const row = step.getRef();
    if (row.must !== 1) {
      this.clickCount++;
    } else if (!(await this.recordTap(step))) {
      return;
    }
    if (this.clickCount < row.exeCount) return;
    this.clickCount = 0;
    this.guideNextNotify();
  }

  private async recordTap(step: GuideVO): Promise<boolean> {
    this.isRecording = true;
    try {
      await GuideNewProxy.re.sendGuideRecord(step.getRef());
    } catch {
      // The player was told; her next tap tries again.
      return false;
    } finally {
      this.isRecording = false;
    }
    const record = GuideNewProxy.re.getGuideServerVO(step.getGroupId(), step.refId);
    if (record) this.clickCount = record.count;
    else SysLog.error(`the server did not record guide step ${step.refId}`);
    return !!record;
  }

  /** The step is done. */
  guideNextNotify() {
    const { step } = this;
    if (!step) return;
    const row = step.getRef();
    if (row.must !== 1) GuideNewProxy.re.sendGuideRecord(row);
    EventCenter.eventAll(NotifyName.GuideNext, step);
  }

  // ---- its behaviour

  /** Runs in every frame in which the step is up. */
  exeStartScript() {
    if (this.isBroken) return;
    try {
      if (this.behaviour) this.behaviour.timeExeUI();
      else this.startBehaviour();
    } catch (error) {
      // Tried again in every frame, it would keep the player from everything else.
      this.isBroken = true;
      SysLog.error(`guide step ${this.step?.refId} can't do its part`, error);
    }
  }

  private startBehaviour() {
    const name = this.step?.getExEInfo().external;
    const Behaviour = name && (REQ(String(name)) as (new (owner: GuideTrigger) => GuideBehaviour) | undefined);
    if (!Behaviour) return;
    this.behaviour = new Behaviour(this);
    this.behaviour.exeUI();
  }

  clear() {
    this.removeEvent();
    this.clickCount = 0;
    this.step = null;
    this.behaviour?.clear();
    this.behaviour = null;
  }
}
