/**
 * Base class that controls one step of the new-player guide: starts the step's group, finds the control to tap (the
 * target), counts the taps, and ends the step.
 */
import { REQ } from '../../core/defs/classes';
import { NotifyName } from '../../core/defs/NotifyName';
import { type Node, timer } from '../../engine';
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

/** Milliseconds after which the player can tap again if the server hasn't recorded the last tap yet. */
const RECORD_PATIENCE = 5000;

export abstract class GuideTrigger {
  /** Taps so far. The step ends when they reach its `exeCount`. */
  clickCount = 0;
  private behaviour: GuideBehaviour | null = null;
  private isRecording = false;
  private isBroken = false;

  constructor(private step: GuideVO | null) {}

  // ---- methods that subclasses override

  /** Subclasses add listeners here for the events that can start the step's group. */
  addEvent() {}

  removeEvent() {
    EventCenter.ED.offAllCaller(this);
  }

  /** Called when the step has been created. Subclasses can override this to start the group at once. */
  initCheck() {}

  /** Returns true if the group can run now. */
  canTrigger(): boolean {
    return true;
  }

  // ---- the step and its group

  getGuideVO() {
    return this.step;
  }

  /**
   * Returns the group that the step can start. Null for extra steps, which only lead the player back to an interrupted
   * group.
   */
  getGroupVO(): GuideGroupVO | null {
    const { step } = this;
    return step && !step.isAuxiliary ? GuideNewRefMgr.it.getGroup(step.getGroupId()) : null;
  }

  protected startGroup() {
    const group = this.getGroupVO();
    if (group) void GuideMgr.it.triggerAndStart(group);
  }

  // ---- control for the player to tap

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
      // The function that finds the control belongs to a screen, which may have closed.
      SysLog.debug(`The guide can't find control ${step.getUIId()}`, error);
      return null;
    }
  }

  hasUI() {
    return !!this.getUI();
  }

  /** Returns true if the player can see and tap the target. */
  checkNodeEnable(): boolean {
    const target = this.needUI() ? this.getUI() : null;
    return !!target && GuideNodeUtils.isTop(target);
  }

  // ---- end of the step

  /** Counts a tap on the target. If the step's `must` is 1, the server counts the taps instead. */
  async guideNext() {
    const { step } = this;
    // Ignores taps while the server records the previous tap. Otherwise they could also end the next step.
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
    timer.once(RECORD_PATIENCE, this, this.endRecording);
    try {
      await GuideNewProxy.re.sendGuideRecord(step.getRef());
    } catch {
      // The player has already seen the error message, and can tap again.
      return false;
    } finally {
      this.endRecording();
    }
    const record = GuideNewProxy.re.getGuideServerVO(step.getGroupId(), step.refId);
    if (record) this.clickCount = record.count;
    else SysLog.error(`the server did not record guide step ${step.refId}`);
    return !!record;
  }

  private endRecording() {
    timer.clear(this, this.endRecording);
    this.isRecording = false;
  }

  /** Ends the step. */
  guideNextNotify() {
    const { step } = this;
    if (!step) return;
    const row = step.getRef();
    if (row.must !== 1) GuideNewProxy.re.sendGuideRecord(row);
    EventCenter.eventAll(NotifyName.GuideNext, step);
  }

  // ---- script of the step

  /** Starts or continues the script that the step's data row names. Called in every frame of the step. */
  exeStartScript() {
    if (this.isBroken) return;
    try {
      if (this.behaviour) this.behaviour.timeExeUI();
      else this.startBehaviour();
    } catch (error) {
      // Don't repeat the script in every frame, because its errors could block the player.
      this.isBroken = true;
      SysLog.error(`The script of guide step ${this.step?.refId} failed`, error);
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
    timer.clear(this, this.endRecording);
    this.clickCount = 0;
    this.step = null;
    this.behaviour?.clear();
    this.behaviour = null;
  }
}
